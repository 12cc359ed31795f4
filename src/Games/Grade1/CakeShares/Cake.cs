using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.CakeShares;

/// <summary>A cake that can be cut in every layout. It has pieces for the finest, and hides those that it doesn't need.</summary>
public sealed class Cake : Behaviour
{
    public const float Radius = 260;

    public List<PartitionCakeScript> cakeSlicesScriptList = [];

    [NotCopied] public CakeLayout Layout { get; private set; } = CakeLayout.Of(CakeShape.Rectangle, 2, 0);

    /// <summary>It is being handed out, and takes no topping until it is cut anew.</summary>
    [NotCopied] public bool IsServed;

    public IEnumerable<PartitionCakeScript> Pieces => cakeSlicesScriptList.Take(Layout.Pieces.Count);

    /// <summary>All pieces are bare afterwards.</summary>
    public void Cut(CakeLayout layout)
    {
        (Layout, IsServed) = (layout, false);
        foreach (var (i, piece) in cakeSlicesScriptList.Index())
        {
            piece.Object.Active = i < layout.Pieces.Count;
            if (!piece.Object.Active)
                continue;
            var middle = layout.Middle(i) * Radius;
            piece.At(middle.X, middle.Y).Scaled(1).InitializeGrid();
            (piece.sponge.Picture, piece.icing.Picture) = (CakeArt.Sponge(layout, i), CakeArt.Top(layout, i));
            piece.sponge.UseNaturalSize();
            piece.icing.UseNaturalSize();
            piece.fruit.Width = piece.fruit.Height = layout.Pieces.Count switch { 2 => 180, 4 => 140, 8 => 100, _ => 82 };
        }
    }

    /// <param name="place">From the cake's middle.</param>
    public PartitionCakeScript? PieceAt(Vector2 place) => Layout.PieceAt(place / Radius) is { } i ? cakeSlicesScriptList[i] : null;

    public int Count(ToppingType topping) => Pieces.Count(piece => piece.isOccupied && piece.currentToppyingType == topping);
}

/// <summary>Tells the game of a touch on its cake.</summary>
sealed class CakeTap : Behaviour, IPressed, IClicked
{
    public CakeGame game;

    public void OnPress(bool isPressed) => game.OnPressPieces(isPressed);

    public void OnClick() => game.OnClickPieces();
}
