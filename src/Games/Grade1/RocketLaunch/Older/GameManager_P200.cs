namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>The plain build, with a guided tutorial.</summary>
public sealed class GameManager_P200 : LaunchGame
{
    private const int SlideStep = 0, ShiftStep = 1, AnswerStep = 2;

    public GameManager_P200() => (feedbackTime, timeAfterScore) = (1, 0.1f);

    protected override ResponseQuestion_P200 TutorialQuestion => FuelSum.Tutorial(CurrentLevel).ToRecord();

    protected override bool ScorePulsesAlways => true;

    public override void OnAnswerChanged() => tutorialSteps!.Done(AnswerStep, answer.Value == Asked.Result);

    protected override void OnTanksIn() => ShowStep(Asked.Adds ? SlideStep : ShiftStep);

    protected override void OnSentenceIn() => ShowStep(AnswerStep);

    /// <summary>A step that was passed doesn't come again in a second try.</summary>
    private void ShowStep(int step)
    {
        if (IsTutorial && tutorialSteps!.tutorialIndex <= step)
            tutorialSteps.ShowStep(step);
    }
}
