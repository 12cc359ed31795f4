using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>The oldest build: somebody comes up to cheer a right answer, and the time bonus runs whenever no card is seen.</summary>
public sealed class MultiSelector_GameManager : OreGame
{
    private const float Rise = 420, RiseTime = 0.4f;

    public Hero guy;

    private bool isCardShown;

    public MultiSelector_GameManager() => (feedbackTime, timeBeforeScore, timeAfterScore) = (2, 0, 0);

    protected override bool TimeBonusRuns => currentGameStatus != GameStatus.GAME_ENDED && !isCardShown;

    protected override IEnumerator<Wait> RunFarewell(bool isRight)
    {
        const float seen = 0.25f;
        if (!isRight)
            yield break;
        yield return Move(Rise);
        guy.Answer(isRight);
        yield return seen;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        isCardShown = true;
        yield return Wait.For(base.ShowFeedback(isRight));
        isCardShown = false;
        if (isRight)
            Move(-Rise);
    }

    private Tween Move(float way) => guy.Object.MoveTo(guy.Object.LocalPosition.X, guy.Object.LocalPosition.Y + way, RiseTime, Ease.InOut);
}
