using Tolvik.Engine;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>The plain build. After a mistake the robot's bubble shows the right sum.</summary>
public sealed class GameManager_P298 : TransferGame
{
    private const int PointsPerRobot = 1000;

    public GameManager_P298() => (totalGameTime, timeBeforeScore, timeAfterScore) = (240, 0, 0);

    /// <summary>It is written as soon as the robot wakes up.</summary>
    protected override bool ShowsScoreInPlay => false;

    protected override void WakeRobot()
    {
        base.WakeRobot();
        // This answer is counted when the robot has been seen.
        if (!IsTutorial)
            SetUserScore($"{(userCorrectCount + 1) * PointsPerRobot}");
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!isRight)
        {
            yield return 1;
            ShowWish(Sum.Total.ToMixed());
        }
        ShowVerdict(isRight);
        yield return isRight ? 2.5f : 3.5f;
    }
}
