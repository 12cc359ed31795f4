using Tolvik.Engine;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>The later builds: a shopkeeper takes the money and wraps up the item, or says what was paid.</summary>
public abstract class ShopGame : PriceGame
{
    public const float WalletOutside = -1500;

    public Counter counter;

    /// <summary>Where the wallet lies while a question is open.</summary>
    public float walletY;

    /// <summary>Seconds for the shopkeeper's words.</summary>
    protected virtual float Speaking => 2;

    protected sealed override IEnumerator<Wait> RunArrival()
    {
        const float walletComes = 0.5f, walletIsThere = 1;
        counter.SetUp();
        wallet.Object.MoveTo(0, WalletOutside, 0);
        yield return Wait.For(counter.RunOffering());
        PlaySound("question");
        wallet.Object.MoveTo(0, walletY, walletComes, Ease.InOut);
        yield return walletIsThere;
    }

    protected sealed override IEnumerator<Wait> RunOutcome(bool isRight)
    {
        const float beat = 0.3f, counting = 1.6f;
        yield return beat;
        wallet.AddUp(Purchase.Price, counting);
        if (isRight)
        {
            yield return Wait.For(counter.RunCollecting());
            yield return Wait.For(counter.RunHandingOver());
        }
        else
            yield return Wait.For(counter.RunRefusing(wallet.Total, Speaking));
    }

    protected sealed override IEnumerator<Wait> RunPractice(bool isRight)
    {
        if (isRight)
            yield return Wait.For(counter.RunCollecting());
    }
}
