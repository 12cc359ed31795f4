using Tolvik.Engine;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>The plain build. After a mistake the slider moves to the right number.</summary>
public sealed class P26_GameManager_210_NewUI : SaucerDigGame
{
    public const string TutorialText1 = "First tap to clear the dig site. Then, tap and drag to select the fossil.";
    public const string TutorialWrongFeedback = "That's not right. Try again.";
    public const string TutorialCorrectFeedback = "Well done, good luck to you in the upcoming challenges.";

    private const float Rest = 1, Covering = 0.5f, Covered = 1;

    public P26_GameManager_210_NewUI() => (retryStays, timeBeforeScore, timeAfterScore, totalGameTime) = (1, Rest + Covered, 0, 300);

    protected override ResponseQuestion_P210 TutorialQuestion => new Excavation([new(8, IsUpright: false)]).ToRecord();

    protected override float ReactionTime(bool isRight) => 2;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P210 question) =>
        IsTutorial && TimesAsked > 1 ? CountAgain() : base.BringIn(question);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P210 question, bool isRight)
    {
        if (!IsTutorial)
            yield return Wait.For(base.ShowOutcome(question, isRight));
        else if (isRight)
            yield return Wait.For(RunLifting());
    }

    protected override void OnLifted(bool isRight)
    {
        feedbackTime = isRight ? 1.5f : 2;
        if (isRight)
            return;
        slider.Mark = Excavation.Total;
        userFossilAreaLabelClass.Text = Tint.Red.Lower.Write($"{Excavation.Total}");
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P210 question, bool isRight)
    {
        if (!IsTutorial)
            After(Rest, () =>
            {
                Cover(Covering);
                ScoreAtOnce();
            });
        yield break;
    }

    /// <summary>The site stays as it is, and the slider can be moved on.</summary>
    private IEnumerator<Wait> CountAgain()
    {
        ShowSlider(true);
        yield break;
    }
}
