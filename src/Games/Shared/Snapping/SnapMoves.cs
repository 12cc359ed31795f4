using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public static class SnapMoves
{
    /// <summary>Carries a piece to a slot and waits until it lies still.</summary>
    public static IHand Put(this IHand hand, SnapPiece piece, SnapSlot slot) => hand.Drag(piece.Object, slot.Object).Seconds(Feel.GlideTime);

    /// <summary>Carries a piece out of its slot, back to where it waited.</summary>
    public static IHand TakeOut(this IHand hand, SnapPiece piece)
    {
        // Lifted, it is among the waiting pieces again, where its home is measured.
        hand.Press(piece.Object);
        var way = piece.Object.Parent!.ToWorld(piece.Home) - piece.Object.Position;
        return hand.MoveTo(piece.Object.MiddleOnStage + new Vector2(way.X, way.Y) * Camera.UnitsPerWorld).Release().Seconds(Feel.GlideTime);
    }
}
