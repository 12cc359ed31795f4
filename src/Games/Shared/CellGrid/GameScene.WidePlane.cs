using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>
    /// The lines of a plane that is larger than the stage, with a plate for each number on its axes. The game moves over it, and
    /// the layout tells where its points lie. Place it in a panel with a <c>ClipSize</c>, as its numbers pass the stage's edge.
    /// The numbers stay in sight where a thing lies over their plates, each named after its point: "number at (3, 0)".
    /// </summary>
    protected SceneObject WidePlane(string name, CellLayout layout, Color line, Color axis)
    {
        const int thin = 5, thick = 12, plateWidth = 66, narrow = 44, plateHeight = 54;
        var (corner, beside) = (layout.First, Vector2.Min(new Vector2(layout.PitchAcross, layout.Pitch) / 2, new(60)));
        var columns = Enumerable.Range(corner.Column, layout.Columns).ToArray();
        var rows = Enumerable.Range(corner.Row, layout.Rows).ToArray();
        using var _ = Inside(Group(name));
        foreach (var isAxis in new[] { false, true })
        {
            foreach (var x in columns.Where(x => x == 0 == isAxis))
                Line($"x = {x}", new(layout.PlaceOf(new Cell(x, 0)).X, 0), new(isAxis ? thick : thin, layout.Size.Y), isAxis);
            foreach (var y in rows.Where(y => y == 0 == isAxis))
                Line($"y = {y}", new(0, layout.PlaceOf(new Cell(0, y)).Y), new(layout.Size.X, isAxis ? thick : thin), isAxis);
        }
        // Close to the middle, or it would seem to stand half a step before it.
        Number(0, new(0, 0), new(-narrow / 2 - thick, -beside.Y), narrow);
        foreach (var x in columns.Where(x => x != 0))
            Number(x, new(x, 0), new(0, -beside.Y));
        foreach (var y in rows.Where(y => y != 0))
            Number(y, new(0, y), new(-beside.X, 0));
        return Here;

        void Line(string name, Vector2 place, Vector2 size, bool isAxis) =>
            Sprite(name, Look.Rectangle(8, 8), place.X, place.Y, (int)size.X, (int)size.Y).Tinted(isAxis ? axis : line);

        void Number(int number, Cell point, Vector2 beside, int width = plateWidth)
        {
            var place = layout.PlaceOf(point) + beside;
            using var _ = Inside(Sprite($"number at {point}", Look.Rounded(width, plateHeight, 18), place.X, place.Y).Tinted(0xFFFDF6));
            Sum("number", $"{number}", 0, 0, Letters.Heading with { Size = 42 }, width, plateHeight).Deep(2);
        }
    }
}
