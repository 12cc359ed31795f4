using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>What the panels of missions and chests place alike.</summary>
abstract class DailyDesign : HubDesign
{
    /// <summary>The x of the bar's coin counter.</summary>
    public const int CounterX = 105;

    /// <summary>The middle of a sheet lies this high on the screen, clear of the bar.</summary>
    protected const int SheetY = -70;

    protected const string Rest = "Rest";

    /// <summary>The coin of the bar's counter, seen from a sheet.</summary>
    private static readonly Vector2 Purse = new(CounterX - 90, BarY - SheetY);

    protected static ScaleTween Scales(SceneObject thing, float from, float to, float seconds = 0.3f)
    {
        var tween = thing.Add<ScaleTween>();
        (tween.From, tween.To, tween.Duration) = (new(from, from, 1), new(to, to, 1), seconds);
        tween.Method = to > from ? Ease.BackOut : Ease.BackIn;
        return tween;
    }

    /// <summary>They hop out of a place on the sheet, one after the other, and all are in the counter after this time.</summary>
    protected static AnimationClip FlyToCounter(AnimationClip clip, SceneObject[] coins, Vector2 from, float seconds)
    {
        const float flight = 0.8f;
        foreach (var (i, coin) in coins.Index())
        {
            var (at, side) = (0.02f + (seconds - flight - 0.04f) * i / (coins.Length - 1), (i * 3 % 5 - 2) * 80);
            clip.On(coin).Shown((0, false), (at, true), (at + flight, false))
                .Position((at, from.X, from.Y), (at + 0.3f, from.X + side, from.Y + 170), (at + flight, Purse.X, Purse.Y))
                .Scale((at, 0.4f), (at + 0.3f, 1.2f), (at + flight, 0.7f));
        }

        return clip;
    }

    protected SceneObject[] HiddenCoins() => [.. Enumerable.Range(0, 8).Select(_ => Image("flying coin", "coin", 0, 0, 120).Hidden().Object)];

    /// <summary>A window on the stars.</summary>
    protected void Sky(float y, int height) => Sprite("sky", DailyArt.Sky(height), 0, y);

    /// <summary>Warm light with rays that turn.</summary>
    protected SceneObject Halo(float x, float y, int size)
    {
        using var _ = Inside(Group("halo", x, y));
        Sprite("glow", Look.Glow(256), 0, 0, size, size).Tinted(0xE0FFD86A);
        var turn = Sprite("rays", Look.Rays(400), 0, 0, size, size).Tinted(0xC0FFF2B0).Object.Add<RotationTween>();
        (turn.To, turn.Duration, turn.Style, turn.Enabled) = (new(0, 0, -360), 24, TweenStyle.Loop, true);
        return Here;
    }

    /// <summary>Played forward it appears.</summary>
    protected ScaleTween DoneTick(float x, float y, int size = 110) => Scales(Sprite("tick", Look.Right(size), x, y).Object, 0, 1.2f);
}
