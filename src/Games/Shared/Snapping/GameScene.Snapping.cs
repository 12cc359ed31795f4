using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>What pieces and slots belong to. It shows nothing itself.</summary>
    protected SnapBoard SnapBoard(string name = "board") => Part<SnapBoard>(name);

    /// <summary>A tile with a number or a sum on it, to be dragged into the board's slots.</summary>
    protected SnapPiece SnapTile(SnapBoard board, string name, string value, float x, float y, Tint tint, int width = 190, int height = 210)
    {
        var look = Look.Tile(tint);
        var piece = SnapPiece(board, Sprite(name, look.Up(width, height), x, y).Deep(1));
        using (Inside(piece))
            piece.label = Sum("value", "", 0, look.Lift(width, height), look.Letters(MathF.Round(height * 0.5f)), width - 36, height - 36).Deep(1);
        piece.Value = value;
        return piece;
    }

    /// <summary>Makes a piece of any picture.</summary>
    protected static SnapPiece SnapPiece(SnapBoard board, Widget picture)
    {
        Touchable(picture);
        var piece = picture.Object.Add(new SnapPiece { board = board });
        (piece.liftSound, piece.snapSound, piece.homeSound) = (Resources.Sound("pick-up"), Resources.Sound("snap"), Resources.Sound("drop"));
        return piece;
    }

    /// <summary>An empty place in the shape of a tile, with a "?" that the tile will cover.</summary>
    protected SnapSlot SnapSlot(SnapBoard board, string name, float x, float y, int width = 190, int height = 210)
    {
        var slot = SnapSlot(board, Sprite(name, Look.Slot(width, height), x, y));
        using (Inside(slot))
            slot.mark = Sum("mark", "?", 0, 4, Letters.Heading with { Size = MathF.Round(height * 0.5f) }, width - 36, height - 36);
        return slot;
    }

    /// <summary>Makes a slot of any picture. It takes what is let go on it or a finger's width beside it.</summary>
    protected SnapSlot SnapSlot(SnapBoard board, Widget picture)
    {
        const int beside = 70, ring = 18;
        var slot = picture.Object.Add(new SnapSlot { board = board, reach = new(picture.Width + beside * 2, picture.Height + beside * 2) });
        using (Inside(slot))
            slot.ring = Sprite("ring", Look.Frame(picture.Width + ring * 2, picture.Height + ring * 2)).Deep(picture.Depth).Hidden().Object;
        return slot;
    }
}
