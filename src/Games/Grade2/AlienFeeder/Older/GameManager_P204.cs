namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>The plain build, with a tutorial.</summary>
public sealed class GameManager_P204 : OneBiteGame
{
    public GameManager_P204() => (feedbackTime, timeBeforeScore, timeAfterScore, totalGameTime) = (1, 0.5f, 0.1f, 300);

    protected override int Level => QuestionLevel;

    protected override bool ScorePulsesAlways => userCorrectCount > 0;

    protected override void OnChosen(Food chosen)
    {
        PlaySound("whoosh");
        base.OnChosen(chosen);
    }
}
