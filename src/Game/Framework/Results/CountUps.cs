using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>How result pages let a child watch a number grow.</summary>
public static class CountUps
{
    private const float CardsAside = -2000;

    /// <summary>One ticking step in each frame, each of a size between the two given.</summary>
    public static IEnumerator<Wait> CountUp(this Label label, int from, int to, int smallestStep, int largestStep, Action tick, string unit = "")
    {
        for (var shown = from; shown < to; shown += GameRandom.Range(smallestStep, largestStep + 1))
        {
            label.Text = Thousands.Write(shown) + unit;
            yield return Wait.Frame;
            tick();
        }
        label.Text = Thousands.Write(to) + unit;
    }

    /// <summary>Evenly, in so many seconds. A label with a scale tween then plays it.</summary>
    public static IEnumerator<Wait> CountUp(this Label label, int from, int to, float seconds, Action tick)
    {
        if (to <= 0)
        {
            label.Text = "0";
            yield break;
        }
        for (var time = 0f; time < seconds; time += GameClock.FrameTime)
        {
            label.ShowNumber((long)double.Lerp(from, to, time / seconds));
            tick();
            yield return Wait.Frame;
        }
        label.ShowNumber(to);
        if (label.Object.Find<ScaleTween>() is { } pop)
            yield return pop.Forward();
    }

    /// <summary>A card flies in, its coins are added to the total, and it flies on.</summary>
    public static IEnumerator<Wait> EarnCoins(SceneObject card, Label total, int from, int to, Action tick)
    {
        card.MoveTo(default, 0.25f, Ease.BounceIn);
        yield return 0.85f;
        yield return Wait.For(total.CountUp(from, to, 0, 7, tick));
        card.MoveTo(new(CardsAside, 0, 0), 0.25f, Ease.BounceOut);
        card.FadeTo(0, 0.4f);
    }
}
