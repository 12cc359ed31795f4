using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>
/// The hook of the instruction: it sinks while the hand beside it presses, and comes up with the fish. The example has the sign of the
/// question that is open.
/// </summary>
sealed class ExampleHook : Behaviour
{
    private const float Shortest = 20, Longest = 300, Sinking = 260, Rising = 600, ToBarb = 45, ToFish = 185;

    public Sprite line, barb;
    public FishingGame game;
    public Label asked;
    public FishPicture wrong, right, caught;
    public SceneObject tick;

    private float length = Shortest;
    private bool hasBitten, wasTicked;

    private ShowingHand Hand => field ??= Object.Parent!.FindInChildren<ShowingHand>()!;

    protected override void OnEnabled()
    {
        var relation = game.Shoal.Asked.Relation;
        var (number, fitting, other) = relation switch { Relation.More => (3, 2, 5), Relation.Less => (2, 3, 1), _ => (2, 2, 5) };
        asked.Text = $"{number} {relation.Sign()} [orange]?[-]";
        wrong.Show(other, 0);
        right.Show(fitting, 1);
        caught.Show(fitting, 1);
    }

    protected override void Update()
    {
        var (goal, speed) = Hand.IsPressing ? (Longest, Sinking) : (Shortest, Rising);
        length = Kit.MoveTowards(length, goal, speed * GameClock.FrameTime);
        line.Height = (int)length;
        barb.At(0, -length - ToBarb);
        // The example begins anew when its tick goes.
        hasBitten = !Hand.IsPressing && (length > Shortest || hasBitten) && (tick.Active || !wasTicked);
        (right.Object.Active, caught.Object.Active, wasTicked) = (!hasBitten, hasBitten, tick.Active);
        caught.At(0, -length - ToFish);
    }
}
