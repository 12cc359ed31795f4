using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>Dangles the hook in the lane of one fish until it bites, and on the way there lets the others pass.</summary>
sealed class FishingPlayer : GamePlayer<FishingGame>
{
    private const float Berth = 330, Above = 150, Patience = 60;

    private static readonly Vector2 Sky = new(380, 480);

    protected override void Answer(FishingGame game, IHand hand, bool rightly) =>
        Catch(game, hand, game.FishInPlay.First(fish => game.Shoal.Asked.IsTrueFor(fish.Number) == rightly));

    private static void Catch(FishingGame game, IHand hand, Fish wanted)
    {
        var (hook, end) = (game.GameHook, GameClock.Time + Patience);
        while (game.IsOpen && GameClock.Time < end)
        {
            hand.Press(Sky).Until(() => !game.IsOpen || !GoesDown() || !Pointer.Held(), "the hook to sink");
            hand.Release().Until(() => !game.IsOpen || GoesDown(), "the hook to rise");
        }
        hand.Seconds(0.2f).Moment("hooked").Until(() => hook is { hooked: not null, IsAtRest: true }, "a fish to be landed");

        bool GoesDown() => hook.Tip.Y > wanted.depth && (game is not GameManager_P279 || !game.FishInPlay.Any(IsInTheWay));

        bool IsInTheWay(Fish fish) =>
            fish != wanted && hook.Tip.Y - fish.depth is > Above * 0.6f and < Above
            && fish.Bite.X * fish.Heading is > -Berth and < Berth / 2;
    }
}
