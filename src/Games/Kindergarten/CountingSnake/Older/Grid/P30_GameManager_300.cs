using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The plain build: eggs anywhere on the board, and a panel with the task before the first question.</summary>
public sealed class P30_GameManager_300 : BoardGame
{
    private const int PointsForEach = 1000;

    public P30_GameManager_300() => (timeBeforeScore, timeAfterScore) = (0, 1);

    protected override bool SpreadsEggs => false;

    protected override float StepVolume => 1;

    protected override float CardTime(bool isRight) => isRight ? 1.5f : 2;

    protected override void PlayHeadOut() => PlaySound("snake-ding");

    protected override IEnumerator<Wait> RunUncovering()
    {
        yield return 0.1f;
        yield return Wait.For(RunBlanketAway());
        ShowEggs(0.5f);
        yield return 0.5f;
    }

    protected override IEnumerator<Wait> RunGreeting()
    {
        if (currentQuestionIndex == 0)
            yield return Wait.For(RunInstructionPanel(3));
    }

    protected override IEnumerator<Wait> ClearBoard(bool isRight)
    {
        if (IsTutorial)
            yield break;
        yield return 0.1f;
        blanket.ScaleTo(1, 0.5f);
        SetUserScore($"{userCorrectCount * PointsForEach}");
    }
}
