using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>Pushes the bin below each part in turn, and waits at the dial for the right answer or for another.</summary>
public sealed class FactoryPlayer : GamePlayer<FactoryGame>
{
    /// <summary>The dial may turn while the finger comes down for a later pull.</summary>
    private const float LatestPull = 1;

    /// <summary>Goes to where the next part will fall, and waits until it is in the bin or has gone by.</summary>
    public static void CatchNext(FactoryGame game, IHand hand)
    {
        var (floor, bin) = (game.floor, game.floor.draggableBin.Object);
        var before = (floor.objectPartsInContainer.Count, floor.partsMissed);
        hand.Drag(bin.MiddleOnStage, bin.MiddleOnStage with { X = floor.NextPart!.XAt(FactoryFloor.BinY) })
            .Until(() => !game.IsCatching || before != (floor.objectPartsInContainer.Count, floor.partsMissed), "the part to fall");
    }

    protected override void Answer(FactoryGame game, IHand hand, bool rightly)
    {
        while (game.IsCatching)
        {
            CatchNext(game, hand);
            if (game.floor.objectPartsInContainer.Count == 3)
                hand.Moment("catch");
        }
        hand.Until(() => !game.IsBetweenMoves, "the machine");
        Pull(game, hand, rightly);
        // The oldest tutorial takes nothing but the right answer.
        Pull(game, hand, rightly || game.IsTutorial);
    }

    private static void Pull(FactoryGame game, IHand hand, bool rightly)
    {
        var (dial, lever) = (game.machine.dial, game.machine.lever);
        bool IsTime() => lever.IsReady && dial.Current == game.Order.Answer == rightly && dial.ShownFor is > 0.4f and < LatestPull;
        if (game.IsDialling)
            hand.Until(IsTime, "the answer to come round").Moment("dial").Pull(lever).Seconds(0.1f);
    }
}
