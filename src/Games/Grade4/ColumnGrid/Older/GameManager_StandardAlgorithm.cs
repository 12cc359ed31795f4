using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>The oldest build works row by row, and records the grid before and after the child's work.</summary>
public sealed class GameManager_StandardAlgorithm : ColumnGame
{
    private string string_ToPush = "";
    private bool isCardShown;

    public GameManager_StandardAlgorithm() => (feedbackTime, timeBeforeScore, timeAfterScore) = (2, 0, 0);

    protected override string AnswerText => $"{string_ToPush};{Asked.Layout(grid.Written)}";

    protected override float TimeToLook => 0.3f;

    /// <summary>From the first moment on, through the tutorial too.</summary>
    protected override bool TimeBonusRuns => !isCardShown && currentGameStatus != GameStatus.GAME_ENDED;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P193 question)
    {
        // Who learns it can wait for a rocket below its gap.
        conveyor.steady = IsTutorial ? null : (Crossing: 5, Delay: 1);
        yield return Wait.For(base.BringIn(question));
        string_ToPush = Asked.Layout(grid.Written);
    }

    protected override bool Judge(ResponseQuestion_P193 question) => Asked.IsTrueRowByRow(grid.Written);

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        isCardShown = true;
        yield return Wait.For(base.ShowFeedback(isRight));
        isCardShown = false;
        if (IsTutorial)
            yield return 0.4f;
    }

    /// <summary>The next sum comes too soon for a flight.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P193 question, bool isRight)
    {
        yield break;
    }
}
