using Tolvik.Engine;

namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>Shows a tray: on the cart, and again on the answer panel.</summary>
public sealed class TrayView : Behaviour
{
    /// <summary>The side of the square in which the cells lie.</summary>
    public float side;
    public Sprite board;
    public FoodStrip[] strips = [];

    public void Lay(FoodTray tray)
    {
        board.Picture = FoodArt.Board(tray.Size);
        var cell = side / tray.Size;
        foreach (var (i, strip) in strips.Index())
        {
            strip.Object.Active = i < tray.Pieces.Count;
            if (!strip.Object.Active)
                continue;
            var piece = tray.Pieces[i];
            strip.Object.LocalPosition = new((piece.Column + 0.5f) * cell - side / 2, side / 2 - (piece.Row + 0.5f) * cell, 0);
            strip.Lay(piece, cell);
        }
    }
}
