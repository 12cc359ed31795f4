using Tolvik.Engine;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>The plain build: after a fall the right numbers appear on the bridge, in red.</summary>
public sealed class GameManager_P203 : BridgeGame
{
    public GameManager_P203() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (2.5f, 2.5f, 0, 0);

    protected override float CrossingTime => 2.5f;

    protected override string AnswerText => "";

    protected override float TimeTo(int step) => step switch { 0 => 0.42f, 2 => 1.2f, _ => 2 };

    protected override IEnumerator<Wait> RunCrossing()
    {
        ScoreAtOnce();
        return base.RunCrossing();
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) => isRight ? base.ShowFeedback(isRight) : RunCorrecting();

    private IEnumerator<Wait> RunCorrecting()
    {
        ShowWrong();
        lake.Correct();
        yield return 1;
        PlaySound(losingSoundClip);
        yield return 1.5f;
    }
}
