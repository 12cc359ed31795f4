using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.Fishing;

// The hook, the view that follows it, and the fish, step by step.
public abstract partial class FishingGame
{
    /// <summary>The lake is drawn at so much of its size, so that boat and bed fit on one screen.</summary>
    public const float LakeScale = 0.85f;

    private const float wavetime = 9, HalfScreen = 960;

    /// <summary>In steps of the hook. Who presses for longer has seen it sink.</summary>
    private const int LongestTap = 20;

    /// <summary>How far the view moves in one step, in half screens.</summary>
    private const float inte = 0.012f;

    /// <summary>For so many seconds the tutorial's fish wait, and so far from the hook the wrong ones.</summary>
    private const float Patience = 40, Aside = 260;

    private bool gamestart, areSwimming;
    private float timer2, viewY, swimOnAt;

    protected abstract float SinkStep { get; }

    protected abstract bool CatchesOnTheWayDown { get; }

    /// <summary>Whether a finger lowers the hook. A finger on a button doesn't.</summary>
    private bool IsLowering => IsOpen && Pointer.Held() && Pointer.Over?.Object.FindInParents<Button>() is null;

    /// <summary>The hook sinks to the fish that fits in so many seconds.</summary>
    public float SecondsToFish =>
        (GameHook.Tip.Y - FishInPlay.First(fish => fish.Number == Shoal.Right).depth) / SinkStep * GameClock.PhysicsSeconds;

    /// <summary>Where the lake stands on the stage for a view.</summary>
    public static float ShiftFor(float view) => (Depths.SurfaceView - view) * HalfScreen * LakeScale;

    protected override void OnGameEnded()
    {
        gamestart = false;
        GameHook.stopreelsound();
    }

    protected void Angle()
    {
        if (GameClock.Scale == 0 || IsExplaining)
        {
            GameHook.stopreelsound();
            return;
        }
        if ((timer2 += GameClock.FrameTime) >= wavetime)
        {
            timer2 = 0;
            PlaySound("lake-wave");
        }
        for (var i = 0; areSwimming && i < FishInPlay.Count; i++)
            if (FishInPlay[i] != GameHook.hooked && !Waits(FishInPlay[i]))
                FishInPlay[i].Swim(GameClock.FrameTime);
        if (!gamestart)
            return;
        var isLowering = IsLowering;
        if (isLowering)
            Lower();
        else
            Raise();
        if (IsOpen && (CatchesOnTheWayDown || !isLowering) && GameHook.Catch(FishInPlay))
            Lock(RunReelingIn(), then: TrySubmit);
    }

    /// <summary>At first the tutorial's right fish stays below the hook and the others beside it: who copies the hand gets it.</summary>
    private bool Waits(Fish fish) =>
        IsTutorial && GameClock.Time < swimOnAt
        && (GameHook.Tip.X - fish.Bite.X) * fish.Heading <= (fish.Number == Shoal.Right ? 0 : Aside);

    private void Lower()
    {
        tutorialSteps?.Done(0);
        GameHook.Lower(SinkStep, Depths.Lowest);
        if (GameHook.Y <= Depths.ViewFollowsAt)
            Look(Math.Max(viewY - inte, Depths.LowestView));
    }

    private void Raise()
    {
        // Many a child taps the fish that she wants, again and again.
        if (GameHook.IsSinking && GameHook.Y > HookRest.Y - LongestTap * SinkStep)
            RandomTScaleScript.ShowHandNow();
        GameHook.Raise();
        if (GameHook.Y >= Depths.ViewReturnsAt)
            Look(Math.Min(viewY + inte, Depths.SurfaceView));
    }

    private void Look(float y) => view.LocalPosition = new(0, ShiftFor(viewY = y), 0);

    private IEnumerator<Wait> RunReelingIn()
    {
        PlaySound("bite");
        yield return Wait.Until(() => GameHook.IsAtRest);
        PlaySound("splash");
        splash.Replay();
    }
}
