using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class CellGridTests() : PieceTests("CellGrid")
{
    private CellGrid Field(Choosing choosing)
    {
        var field = The<CellGrid>("field");
        field.Clear();
        field.choosing = choosing;
        return field;
    }

    private static string Written(IEnumerable<Cell> cells) => string.Join(' ', cells.Select(static cell => $"{cell.Column}{cell.Row}"));

    [Theory]
    [InlineData(0, 0, false, 100, 0, 0, -150, -100)]
    [InlineData(0, 0, true, 100, 0, 0, -150, 100)]
    [InlineData(0, 0, true, 100, 3, 1, 150, 0)]
    [InlineData(-2, -1, false, 100, 0, 1, 50, 100)]
    [InlineData(0, 0, true, 160, 3, 1, 240, 0)]
    public void Cell_and_place_lead_to_each_other(
        int firstColumn, int firstRow, bool runsDown, float across, int column, int row, float x, float y)
    {
        var layout = new CellLayout(4, 3, 100) { First = new(firstColumn, firstRow), RowsRunDown = runsDown, PitchAcross = across };
        Assert.Equal(new Vector2(x, y), layout.PlaceOf(new Cell(column, row)));
        Assert.Equal(new Cell(column, row), layout.CellAt(new(x + across / 2 - 1, y - 49)));
        Assert.Null(layout.CellAt(new(-2 * across - 1, y)));
        Assert.Null(layout.CellAt(new(x, 151)));
    }

    [Fact]
    public void A_layout_around_points_has_one_more_on_each_side_and_fits_the_room()
    {
        var layout = CellLayout.Around([new(-3, 2), new(4, 0)], new(500, 500), largestPitch: 90);
        Assert.Equal(new CellLayout(10, 5, 50) { First = new(-4, -1) }, layout);
        Assert.Equal(90, CellLayout.Around([default], new(500, 500), largestPitch: 90).Pitch);
    }

    [Fact]
    public void A_stroke_misses_no_cell_however_quick_and_one_from_a_chosen_cell_takes_away()
    {
        var field = Field(Choosing.Stroke);
        Hand.Drag(On(field, -390, -195), On(field, 900, -195), seconds: 0);
        Assert.Equal("00 10 20 30 40 50 60", Written(field.Chosen));
        Hand.Stroke(field, new Cell(5, 0), new Cell(1, 0)).Stroke(field, new Cell(1, 1), new Cell(3, 3));
        Assert.Equal("00 60 11 22 33", Written(field.Chosen));
        Assert.Equal(5, field.paper.marks.Children.Count(static mark => mark.Active));
    }

    [Fact]
    public void A_block_grows_and_shrinks_with_the_finger_and_leaves_out_what_is_forbidden()
    {
        var field = Field(Choosing.Block);
        field.mayChoose = static cell => cell != new Cell(1, 1);
        Hand.Stroke(field, new Cell(2, 2), new Cell(6, 0), new Cell(1, 1));
        Assert.Equal("12 21 22", Written(field.Chosen.OrderBy(static cell => (cell.Column, cell.Row))));
        field.IsLocked = true;
        Hand.Tap(field, new(5, 3));
        Assert.Equal(3, field.Chosen.Count);
    }

    [Fact]
    public void A_new_layout_is_empty_and_takes_touches_all_over()
    {
        var field = The<CellGrid>("field");
        (field.choosing, field.Layout) = (Choosing.One, new(10, 2, 100));
        Assert.Empty(field.Chosen);
        Hand.Tap(field, new(0, 0)).Tap(field, new(9, 1));
        Assert.Equal("91", Written(field.Chosen));
    }

    [Theory]
    [InlineData(1, 2, "12 22 13 23")]
    [InlineData(3, 1, "31 41 32 42")]
    [InlineData(6, 3, "52 62 53 63")]
    [InlineData(2, 0, "41 51 42 52")]
    [InlineData(3, 5, "41 51 42 52")]
    public void A_piece_takes_the_nearest_block_if_that_is_free(int column, int row, string cells)
    {
        var (yard, box) = (The<CellGrid>("yard"), Stage.Find("box"));
        // Aimed at the last cell, it would hang over the edge.
        Hand.Drag(box, yard, column == 6 ? [new(column, row)] : new Cell(column, row).Block(2, 2));
        Assert.Equal(cells, Written(yard.CellsOf(box)));
        Assert.Equal(0, Vector2.Distance(yard.Object.OnStage(yard.Layout.PlaceOf([.. yard.CellsOf(box)])), box.MiddleOnStage), 0.1f);
    }

    [Fact]
    public void A_destroyed_piece_frees_its_cells_and_one_larger_than_the_grid_never_fits()
    {
        var (yard, box) = (The<CellGrid>("yard"), Stage.Find("box"));
        Assert.False(yard.TryPut(box, yard.BlockUnder(box, 8, 1)));
        Assert.False(yard.Fits(box, [new(0, 0)]));
        Stage.Find("plank").DestroyNow();
        Assert.True(yard.Fits(box, [new(0, 0)]));
    }
}

public class CoordinateGridTests() : PieceTests("CoordinateGrid")
{
    [Fact]
    public void The_point_that_is_touched_is_the_one_that_the_axes_name()
    {
        var plane = The<CellGrid>("plane");
        Vector2[] Numbers(string text) =>
            [.. plane.paper.numbers.Children.Where(number => number.Get<Label>().Text == text).Select(static number => number.MiddleOnStage)];
        Hand.Tap(new Vector2(Numbers("−3").Min(static place => place.X), Numbers("4").Max(static place => place.Y)));
        Assert.Equal([new Cell(-3, 4)], plane.Chosen);
    }
}
