using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>The hook of the instruction: it sinks while the hand beside it presses, and comes up with the fish.</summary>
sealed class ExampleHook : Behaviour
{
    private const float Shortest = 20, Longest = 300, Sinking = 260, Rising = 600, ToBarb = 45, ToFish = 185;

    public Sprite line, barb;
    public SceneObject swimming, hanging, tick;

    private float length = Shortest;
    private bool hasBitten, wasTicked;

    private ShowingHand Hand => field ??= Object.Parent!.FindInChildren<ShowingHand>()!;

    protected override void Update()
    {
        var (goal, speed) = Hand.IsPressing ? (Longest, Sinking) : (Shortest, Rising);
        length = Kit.MoveTowards(length, goal, speed * GameClock.FrameTime);
        line.Height = (int)length;
        barb.At(0, -length - ToBarb);
        // The example begins anew when its tick goes.
        hasBitten = !Hand.IsPressing && (length > Shortest || hasBitten) && (tick.Active || !wasTicked);
        (swimming.Active, hanging.Active, wasTicked) = (!hasBitten, hasBitten, tick.Active);
        hanging.LocalPosition = new(0, -length - ToFish, 0);
    }
}
