using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>The hook of the instruction: it sinks while the hand beside it presses.</summary>
sealed class ExampleHook : Behaviour
{
    private const float Shortest = 20, Longest = 360, Sinking = 260, Rising = 1400, ToBarb = 45;

    public Sprite line, barb;

    private float length = Shortest;

    private ShowingHand Hand => field ??= Object.Parent!.FindInChildren<ShowingHand>()!;

    protected override void Update()
    {
        var (goal, speed) = Hand.IsPressing ? (Longest, Sinking) : (Shortest, Rising);
        length = Kit.MoveTowards(length, goal, speed * GameClock.FrameTime);
        line.Height = (int)length;
        barb.At(0, -length - ToBarb);
    }
}
