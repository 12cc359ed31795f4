using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class GridMarkerTests() : PieceTests("GridMarker")
{
    private GridMarker Corner(int i) => The<GridMarker>($"corner {i}");

    private static void AssertOn(Cell cell, GridMarker marker)
    {
        Assert.Equal(cell, marker.Cell);
        AssertAt(On(marker.grid, marker.grid.Layout.PlaceOf(cell).X, marker.grid.Layout.PlaceOf(cell).Y), marker);
    }

    [Fact]
    public void It_snaps_to_the_nearest_free_point_and_frees_its_own()
    {
        var (one, other) = (Corner(0), Corner(1));
        Hand.Drag(one, new Cell(4, 4));
        AssertOn(new(4, 4), one);
        // A little to the left of the other's middle, so that is the nearest one left.
        Hand.Drag(other.Object.MiddleOnStage, one.Object.MiddleOnStage - new Vector2(20, 0)).Seconds(0.5f);
        AssertOn(new(3, 4), other);
        Hand.Drag(other, new Cell(-3, -2));
        AssertOn(new(-3, -2), other);
        Hand.Drag(one.Object.MiddleOnStage, new(2000, 60)).Seconds(0.5f);
        Assert.Equal(4, one.Cell.Column);
    }

    [Fact]
    public void One_that_slides_along_an_axis_keeps_its_height_and_may_cross_others()
    {
        var laser = Corner(2);
        (laser.moves, laser.mayShare) = (Vector2.UnitX, true);
        Hand.Drag(laser.Object.MiddleOnStage, Corner(1).Object.MiddleOnStage).Seconds(0.5f);
        AssertOn(new(-1, 1), laser);
    }

    [Fact]
    public void Swipes_step_it_until_the_edge_or_another_stops_it()
    {
        var (fish, sea) = (The<GridMarker>("fish"), The<SwipeArea>("sea").Object);
        foreach (var way in new Vector2[] { new(300, 40), new(300, 0), new(0, 200), new(-90, -70), new(30, 20), new(-200, 200) })
            Hand.Swipe(sea, way).Seconds(0.3f);
        AssertOn(new(3, -2), fish);
        Corner(0).Cell = new(3, -1);
        Assert.False(fish.Step(0, 1));
        fish.Cell = new(3, -1);
        Stage.Seconds(0.5f);
        AssertOn(new(3, -1), fish);
    }

    [Fact]
    public void A_path_is_drawn_side_by_side()
    {
        var path = The<GridPath>("outline");
        int Sides() => path.view.line.Object.Parent!.Children.Count(side => side.Active);
        Assert.Equal(3, Sides());
        path.StartRoutine(path.Trace([new(0, 0), new(2, 0), new(2, 2)], secondsEach: 1));
        Stage.Seconds(0.5f);
        Assert.Equal(1, Sides());
        Stage.Seconds(1);
        Assert.Equal(2, Sides());
        path.Clear();
        Assert.Equal(0, Sides());
    }
}
