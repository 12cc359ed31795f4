using Tolvik.Engine;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>In five questions, with a tutorial. The right nets come up on the tablet.</summary>
public sealed class GameManager_P318 : NetsGame
{
    public SolvedNets correctAns;

    protected override ResponseQuestion_P318? TutorialQuestion => new() { id = "0", question = BuiltIn(CurrentLevel) };

    protected override bool ScorePulsesAlways => true;

    protected override string AnswerText => string.Join(", ", Sites.Select(site => site.Net?.Net?.Name));

    protected override string TaskFor(int buildings) =>
        buildings == 1 ? "Pick the correct net for the building." : "Pick the correct net for these buildings.";

    protected override void OnStart()
    {
        base.OnStart();
        (feedbackTime, timeBeforeScore, timeAfterScore) = (1, 0.5f, 0.5f);
    }

    protected override IEnumerator<Wait> RunMistake()
    {
        const float beforeNets = 0.25f;
        q_Label.Text = "";
        yield return beforeNets;
        foreach (var site in Sites)
            site.Object.Hide();
        correctAns.Show(Asked);
        correctAns.Object.LocalScale = default;
        correctAns.Object.Show();
        yield return correctAns.Object.ScaleTo(1, SlideTime, Ease.BackOut);
        StartRoutine(correctAns.RunOpening());
        yield return Wait.For(base.RunMistake());
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P318 question, bool isRight)
    {
        if (!isRight)
        {
            yield return correctAns.Object.ScaleTo(0, SlideTime, Ease.In);
            correctAns.Object.Hide();
        }
        yield return Wait.For(base.TakeOut(question, isRight));
    }
}
