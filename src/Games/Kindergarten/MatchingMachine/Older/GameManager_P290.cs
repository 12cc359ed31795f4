using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>The plain build: always with all five words, and with a tutorial. A shutter falls between the questions.</summary>
public sealed class GameManager_P290 : MatterGame
{
    private const float TransitionTime = 0.5f, PopTime = 0.35f;
    private const int PointsPerAnswer = 1000;

    public SceneObject TextBoxscale, showcorrect, wavelengthdeco, transition;

    public GameManager_P290() => (feedbackTime, timeBeforeScore, timeAfterScore) = (2.5f, TransitionTime, 0);

    protected override ResponseQuestion_P290 TutorialQuestion => new Experiment(Measure.Length, 1, 2).ToRecord(Experiment.HowToMatch);

    protected override void OnStart() => wavelengthdeco.Hide();

    protected override void OnGameStarted()
    {
        SetUserScore("0"); // The tutorial's points were for practice.
        wavelengthdeco.Show();
    }

    protected override IReadOnlyList<Measure> Prepare()
    {
        showcorrect.Hide();
        TextBoxscale.LocalScale = Vector3.Zero;
        return Measures.All;
    }

    protected override void Announce() => TextBoxscale.ScaleTo(1, PopTime, Ease.BackOut);

    protected override void OnTrayClosing()
    {
        TextBoxscale.ScaleTo(0, 0);
        PlaySound(CDTrayClose);
    }

    protected override void OnMatching() => SetUserScore($"{(userCorrectCount + 1) * PointsPerAnswer}");

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        showcorrect.Active = !isRight;
        solved.Show(Experiment);
        return base.ShowFeedback(isRight);
    }

    // In the game the shutter falls during the rest that follows the record.
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P290 question, bool isRight)
    {
        transition.Replay();
        if (IsTutorial)
            yield return TransitionTime;
    }
}
