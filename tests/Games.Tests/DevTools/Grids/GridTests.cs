using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.DevTools.Grids;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.DevTools.Grids;

public sealed class GridTests : IDisposable
{
    private readonly PlayStage stage = new(settings: new Dictionary<string, string> { ["development"] = "true" });

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("3", new float[] { -120, 0, 120 }, new[] { -1, 0, 1 })]
    [InlineData("4", new float[] { -180, -60, 60, 180 }, new[] { -2, -1, 0, 1 })]
    [InlineData("5", new float[] { -240, -120, 0, 120, 240 }, new[] { -2, -1, 0, 1, 2 })]
    [InlineData("0", new float[0], new int[0])]
    public void Columns_lie_round_the_middle_and_count_on_without_a_gap(string columns, float[] places, int[] labels)
    {
        Open("Tool.CoordinateGrid", ("Columns", columns), ("Rows", "1"), ("Cell width", "100"));
        stage.Tap("Make the grid").Seconds(0.1f);
        var points = stage.Find<CoordinateGridPointGenerator>().tempObjectList;
        Assert.Equal(places, points.Select(static point => point.X));
        Assert.Equal(labels.Select(static x => $"Point:({x},0)"), points.Select(static point => point.Name));
        Assert.Equal(labels, points.Select(static point => (int)point.Get<CoordinatePoint_RuzodededoZuzodi>().GetPointCoordinate().X));
    }

    [Theory]
    [InlineData("2", "5")]
    [InlineData("5", "3")]
    public void Points_lie_on_the_corners_of_the_cells(string columns, string rows)
    {
        Open("Tool.PointGrid", ("Columns", columns), ("Rows", rows), ("First x", "-1"), ("First y", "4"));
        stage.Tap("Cells").Tap("Points").Seconds(0.1f);
        var (cells, points) = (stage.Find("cells").Get<CaptainCoord>().tempObjectList, stage.Find("points").Get<CaptainCoord>().tempPointObjectList);
        var corners = cells.SelectMany(static cell => from x in (float[])[-70, 70] from y in (float[])[-70, 70] select cell.LocalPosition + new Vector3(x, y, 0));
        Assert.Equal(corners.ToHashSet(), points.Select(static point => point.LocalPosition).ToHashSet());
        var (last, highest) = (int.Parse(columns) - 1, int.Parse(rows) + 4);
        Assert.Equal(("Point:(-1,4)", $"Point:({last},{highest})"), (points[0].Name, points[^1].Name));
        Assert.Equal(new Vector2(last, highest), points[^1].Get<Point_ZevadeReridodERO>().coordinate);

        // The next grid counts on.
        stage.Tap("Points");
        Assert.Equal($"Point:(-1,{highest + 1})", stage.Find("points").Get<CaptainCoord>().tempPointObjectList[0].Name);
    }

    [Theory]
    [InlineData("(0,0);(3,4)", 36.87f, 2)]
    [InlineData("(1.5,2);(1.5,-3)", 180, 2)]
    [InlineData("(1,1);(-2,1);", -90, 2)]
    [InlineData("(1,1);2,1;(3,3)", 0, 1)]
    [InlineData("(1);(", 0, 0)]
    public void Points_are_read_as_far_as_they_are_points_whatever_the_device_speaks(string text, float angle, int read)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new("de-DE");
        try
        {
            Open("Tool.PointLine", ("Points", text));
            stage.Tap("Line").Seconds(0.1f);
            Assert.Equal((read, read > 1), (stage.Find("plane/points").ChildCount, Finder.Named("line") is { ActiveInHierarchy: true }));
            if (read > 1)
                Assert.Equal(angle, float.Parse(Assert.Single(GameLog.Entries.TakeLast(3), static line => line.Text.StartsWith("Angle ")).Text[6..], CultureInfo.InvariantCulture), 0.01f);
            Assert.Equal(text.Count(static letter => letter == ';') + 1 == read, !stage.Errors.Any());
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void A_part_of_a_grid_takes_the_places_of_a_smaller_one()
    {
        Open("Tool.CellCloning", ("Columns", "4"), ("Rows", "4"), ("Distance", "100"), ("Shown columns", "2"), ("Shown rows", "2"));
        stage.Tap("Fill").Tap("Show a part").Seconds(0.1f);
        var cloning = stage.Find<CellCloning>();
        Assert.Equal([new(-150, -150, 0), new(-150, -50, 0), new(-50, -150, 0), new(-50, -50, 0)],
            cloning.tempObjectList.Where(static cell => cell.Active).Select(static cell => cell.LocalPosition));
        Assert.Equal(16, cloning.tempObjectList.Count);

        // "Clear" leaves what stands in another place, and cleared cells don't come back.
        stage.Tap("Clear").Tap("Show a part").Tap("Hearts in rows").Tap("Clear").Seconds(0.1f);
        Assert.Equal(12, stage.Find("hearts").ChildCount);
        Assert.Empty(stage.Errors);

        // Nor do those that the list had lost stay below the next grid.
        stage.Tap("Fill").Tap("Hearts in rows").Tap("Fill").Seconds(0.1f);
        Assert.Equal(16, stage.Find("cells").ChildCount);
        stage.Find("Shown rows").Get<InputField>().Value = "9";
        stage.Tap("Show a part");
        Assert.Single(stage.Errors);
    }

    private void Open(string scene, params (string Field, string Value)[] fields)
    {
        stage.Open(scene).Seconds(0.5f);
        foreach (var (field, value) in fields)
            stage.Find(field).Get<InputField>().Value = value;
    }
}
