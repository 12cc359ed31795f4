namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>The plain build, with a tutorial. Each question says how its people stand.</summary>
public sealed class GameManager_P208 : OlderCarriageGame
{
    public GameManager_P208() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1, 2, 0.5f, 0.1f);

    protected override int LayoutLevel => Question.Level() ?? 5;

    protected override ResponseQuestion_P208 TutorialQuestion => new Sharing(4, 2).ToRecord();

    protected override bool ScorePulsesAlways => true;
}
