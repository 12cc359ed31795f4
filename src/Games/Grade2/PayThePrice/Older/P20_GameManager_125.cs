using Tolvik.Engine;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>The plain build, with a tutorial.</summary>
public sealed class P20_GameManager_125 : ShopGame
{
    private const float Rest = 1, Closing = 0.5f, Closed = 1;

    public P20_GameManager_125() => (retryStays, timeBeforeScore, timeAfterScore) = (1, Rest + Closed, 0);

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        feedbackTime = isRight ? 1.5f : 2;
        return base.ShowFeedback(isRight);
    }

    /// <summary>The bar is marked; then the curtain closes and the score follows.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P125 question, bool isRight)
    {
        if (!IsTutorial)
            After(Rest, () =>
            {
                if (currentGameStatus == GameStatus.GAME_ENDED)
                    return;
                StartRoutine(counter.curtain.Close(Closing));
                ScoreAtOnce();
            });
        yield break;
    }
}
