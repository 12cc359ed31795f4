using Tolvik.Engine;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>The plain build. After a mistake the robot's bubble shows the right sum and its batteries.</summary>
public sealed class GameManager_P298 : TransferGame
{
    public GameManager_P298() => (totalGameTime, timeBeforeScore, timeAfterScore) = (240, 0, 0);

    /// <summary>It is written as soon as the robot wakes up.</summary>
    protected override bool ShowsScoreInPlay => false;

    protected override void WakeRobot()
    {
        base.WakeRobot();
        ScoreAtOnce();
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!isRight)
        {
            yield return 1;
            // The batteries stand there as the child has filled them, and need the task's place, too.
            task.Text = "";
            textbubble.Hide();
            solved.Show(Sum);
        }
        ShowVerdict(isRight);
        yield return isRight ? 2.5f : 3.5f;
    }
}
