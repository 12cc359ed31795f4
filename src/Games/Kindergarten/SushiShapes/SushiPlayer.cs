using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>Its mistake is a child's: the last piece has another shape.</summary>
sealed class SushiPlayer : GamePlayer<SushiGame>
{
    protected override void Answer(SushiGame game, IHand hand, bool rightly)
    {
        var shapes = game.Order.WantedPieces.ToList();
        if (!rightly)
            shapes[^1] = game.Order.Laid.Last(portion => game.Order.Wanted.All(wanted => wanted.Shape != portion.Shape)).Shape;
        // What the guest doesn't want goes back to the others.
        foreach (var served in game.bowl.servedPieces.Where(served => served.Object.Active && !shapes.Remove(served.Sushi.Shape)).ToArray())
            hand.Drag(served.Object.MiddleOnStage, served.Object.MiddleOnStage with { Y = SushiBoard.MiddleY });
        foreach (var shape in shapes)
            hand.Until(() => game.board.IsAwake && !game.bowl.belt.IsMoving, "the bowl and the pieces")
                .Drag(game.board.Lying.First(piece => piece.Sushi.Shape == shape).Object, game.bowl.mouth);
        hand.Seconds(0.3f).Moment("served").Tap(game.go.Object);
    }
}
