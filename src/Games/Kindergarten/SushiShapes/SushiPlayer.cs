using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>Its mistake is a child's: the last piece has another shape.</summary>
sealed class SushiPlayer : GamePlayer<SushiGame>
{
    protected override void Answer(SushiGame game, IHand hand, bool rightly)
    {
        var shapes = game.Order.WantedPieces.ToArray();
        if (!rightly)
            shapes[^1] = game.Order.Laid.Last(portion => game.Order.Wanted.All(wanted => wanted.Shape != portion.Shape)).Shape;
        if (game.bowl.Served.Count > 0 && !game.IsTutorial)
            hand.Tap(game.resetButton.Object).Until(() => game.IsOpen, "new pieces");
        foreach (var shape in shapes)
            hand.Until(() => game.board.IsAwake && !game.bowl.belt.IsMoving, "the bowl and the pieces")
                .Drag(game.board.Lying.First(piece => piece.Sushi.Shape == shape).Object, game.bowl.mouth);
        hand.Seconds(0.3f).Moment("served").Tap(game.go.Object);
    }
}
