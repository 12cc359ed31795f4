using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>For the panel with the right answer: shapes that make the area, and beside them the same area in single squares.</summary>
public sealed class SolvedField : Behaviour
{
    public const int Size = 376;

    public CellGrid field, squares;

    /// <summary>The shapes on the panel's field.</summary>
    public Sprite[] shapes = [];

    /// <summary>The areas of the shapes, added up.</summary>
    public Label sum;

    /// <param name="given">What lay there from the beginning.</param>
    /// <param name="colors">Of each button's shapes.</param>
    public void Show(FarmOrder order, int side, IReadOnlyCollection<LaidShape> given, IReadOnlyList<Color> colors)
    {
        field.Layout = squares.Layout = new(side, side, Size / side) { RowsRunDown = true };
        squares.paper.Paint(squares.Layout.Cells.Take(order.Target), Tint.Indigo);
        var all = order.Solve(side, given);
        foreach (var (i, sprite) in shapes.Index())
        {
            sprite.Object.Active = i < all.Length;
            if (i >= all.Length)
                continue;
            sprite.Become(FarmArt.Shape(all[i].Shape, field.Layout.Pitch));
            sprite.Color = i < given.Count ? FarmArt.GivenColor : colors[all[i].Offer];
            sprite.Object.LocalPosition = new(field.Layout.PlaceOf([.. all[i].Block]), 0);
        }
        sum.ShowSum($"{string.Join('+', all.Select(laid => laid.Shape.Area))}={order.Target}");
    }
}
