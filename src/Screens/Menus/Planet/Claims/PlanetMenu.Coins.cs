using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

// Coins that arrive while the menu is open.
public abstract partial class PlanetMenu
{
    private const float Sixtieth = 1 / 60f;

    /// <summary>The coins.</summary>
    public Label labelUserInfo4;

    public ParticleSystem particleQuizRewardGain;
    public ScaleTween tweenScaleSpriteCoin;

    /// <summary>In sixtieths of a second.</summary>
    public int quizRewardGainIncreaseDelay = 20, quizRewardGainIncreaseDuration = 100;

    private Routine? counting;

    public IEnumerator<Wait> CoinIncreaseEffect(int coinStart, int coinEnd)
    {
        tweenScaleSpriteCoin.Restart();
        yield return quizRewardGainIncreaseDelay * Sixtieth;
        for (var progress = 0f; progress < 1; progress += GameClock.FrameTime / (quizRewardGainIncreaseDuration * Sixtieth))
        {
            labelUserInfo4.ShowNumber(coinStart + (long)(progress * ((long)coinEnd - coinStart)));
            yield return Wait.Frame;
        }
        labelUserInfo4.ShowNumber(coinEnd);
    }

    /// <summary>What the map says, unless the label is still counting up to it.</summary>
    protected void ShowCoins()
    {
        if (counting is not { IsOver: false })
            labelUserInfo4.Text = IsPractising ? "_" : Thousands.Write(Coins);
    }

    /// <summary>The held map has the new total at once, so that the next claim counts on from there.</summary>
    protected void CountCoinsUp(int from, int to)
    {
        Map!.profile!.coin = $"{to}";
        counting?.Stop();
        counting = StartRoutine(CoinIncreaseEffect(from, to));
    }
}
