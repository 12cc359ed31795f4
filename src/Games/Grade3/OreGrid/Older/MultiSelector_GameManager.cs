using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>The oldest build: somebody comes up to cheer a right answer, and the time bonus runs whenever no card is seen.</summary>
public sealed class MultiSelector_GameManager : OreGame
{
    /// <summary>Heights of his feet on the stage.</summary>
    public const float Hidden = -1360, Cheering = -940;

    private const float RiseTime = 0.4f;

    public Hero guy;

    private bool isCardShown;

    public MultiSelector_GameManager() => (feedbackTime, timeBeforeScore, timeAfterScore) = (2, 0, 0);

    protected override bool TimeBonusRuns => currentGameStatus != GameStatus.GAME_ENDED && !isCardShown;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        // A tutorial may be left in the middle of the cheers.
        Settle();
        return base.BringIn(question);
    }

    protected override IEnumerator<Wait> RunFarewell(bool isRight)
    {
        const float seen = 0.25f;
        if (!isRight)
            yield break;
        yield return MoveGuy(Cheering);
        guy.Answer(isRight);
        yield return seen;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        isCardShown = true;
        return base.ShowFeedback(isRight);
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion question, bool isRight)
    {
        Settle();
        return base.TakeOut(question, isRight);
    }

    private void Settle()
    {
        isCardShown = false;
        MoveGuy(Hidden);
    }

    private Tween MoveGuy(float feet) => guy.Object.MoveTo(guy.Object.X, feet, RiseTime, Ease.InOut);
}
