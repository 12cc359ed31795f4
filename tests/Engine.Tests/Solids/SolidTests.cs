using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests;

[Scene("Test.Solids")]
public sealed class SolidScene : SceneDesign
{
    protected override void Build()
    {
        using (Inside(Part<SolidGroup>("group")))
            Group("block");
    }
}

public sealed class SolidTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Solids");
    private readonly DrawList frame = new();
    private readonly SceneObject block;

    public SolidTests() => block = stage.Find("block");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Of_cubes_on_a_grid_the_nearest_is_seen_however_they_are_turned()
    {
        Color[] colors = [Color.Red, Color.Green, Color.Blue];
        var (cube, dice) = (SolidShape.Cube(100), new Random(5));
        for (var i = 0; i < 27; i++)
            if (dice.Next(3) > 0)
                new SceneObject("cube", block) { LocalPosition = new Vector3(i % 3 - 1, i / 3 % 3 - 1, i / 9 - 1) * 100 }
                    .Add(new SolidView { Shape = cube, Color = colors[dice.Next(3)] });
        var seen = 0;
        for (var turn = 0; turn < 40; turn++)
        {
            block.LocalAngles = new(dice.Next(360), dice.Next(360), dice.Next(360));
            stage.Game.Draw(frame);
            for (var look = 0; look < 40; look++)
            {
                var eye = new Vector2(dice.Next(-250, 250), dice.Next(-250, 250));
                if (Nearest(eye) is not { } nearest)
                    continue;
                Assert.Equal(nearest, Seen(eye));
                seen++;
            }
        }
        Assert.True(seen > 200, $"{seen}");
    }

    [Fact]
    public void Lines_trace_the_edges_that_are_seen_and_none_across_a_round_side()
    {
        var solid = block.Add(new SolidView { Shape = SolidShape.Cube(200), Color = Color.Red, Lines = Color.Blue });
        block.LocalAngles = new(0, 30, 0);
        stage.Game.Draw(frame);
        // The upright edge in front stands at x 36.6, the one behind at -36.6.
        Assert.Equal((Color.Blue, Color.Red), (Seen(new(36.6f, 0)), Seen(new(-36.6f, 0))));

        solid.Shape = SolidShape.Cylinder(200, 200);
        stage.Game.Draw(frame);
        Assert.All(Enumerable.Range(-90, 180), x => Assert.Equal(Color.Red, Seen(new(x, 0))));
        Assert.Equal(Color.Blue, Seen(new(5, 99)));
    }

    [Fact]
    public void A_picture_stands_upright_and_unmirrored_on_each_face_that_is_turned_to_the_viewer()
    {
        var picture = Look.Star(50);
        block.Add(new SolidView { Shape = SolidShape.Cube(100), Picture = picture });
        foreach (var angles in new Vector3[] { new(0, 0, 0), new(0, 90, 0), new(0, 180, 0), new(0, 270, 0), new(-90, 0, 0) })
        {
            block.LocalAngles = angles;
            stage.Game.Draw(frame);
            var batch = frame.Batches.ToArray().Single(batch => batch.Picture == picture);
            Assert.Equal(6, batch.IndexCount);
            foreach (var index in frame.Indices.AsSpan(batch.FirstIndex, batch.IndexCount))
            {
                var corner = frame.Vertices[index];
                Assert.Equal((corner.U > 0.5f, corner.V < 0.5f), (corner.X > 0, corner.Y > 0));
            }
        }
    }

    [Fact]
    public void Every_shape_is_closed()
    {
        foreach (var shape in new[]
        {
            SolidShape.Cuboid(1, 2, 3), SolidShape.Prism(3, 100, 50), SolidShape.Prism(6, 100, 50), SolidShape.Cylinder(100, 100),
            SolidShape.Pyramid(4, 100, 100), SolidShape.Cone(100, 100), SolidShape.Sphere(100),
            SolidShape.Plate([new(0, 0, 0), new(90, 0, 30), new(0, 80, 50)], 8),
        })
        {
            Assert.Equal(2 * shape.Edges.Length, shape.Faces.Sum(face => face.Corners.Length));
            Assert.Equal(2, shape.Points.Length - shape.Edges.Length + shape.Faces.Length);
            Assert.All(shape.Faces, face => Assert.True(face.Normals.All(normal => MathF.Abs(normal.Length() - 1) < 0.001f)));
        }
    }

    [Fact]
    public void A_finger_turns_a_solid_about_the_axes_of_the_screen()
    {
        var place = block.ToWorld(new(0, 0, -100));
        block.LocalAngles = new(20, 130, 70);
        var mark = block.ToLocal(place);
        for (var i = 0; i < 9; i++)
            block.TurnBy(Vector3.UnitY, -10);
        // What lay in front now lies to the right.
        Assert.Equal(0, Vector3.Distance(new(100, 0, 0), block.ToWorld(mark) * Camera.UnitsPerWorld), 0.01f);
    }

    [Fact]
    public void A_turning_block_leaves_no_garbage()
    {
        for (var i = 0; i < 50; i++)
            new SceneObject("cube", block) { LocalPosition = new(i * 10, 0, 0) }.Add(new SolidView { Shape = SolidShape.Cube(100) });
        Turn();
        Garbage.IsNotLeftBy(Turn);

        void Turn()
        {
            for (var i = 0; i < 40; i++)
            {
                block.Angle += 3;
                stage.Game.Draw(frame);
            }
        }
    }

    /// <summary>The colour of the first cube that a look straight into the screen meets; null near an edge or past all.</summary>
    private Color? Nearest(Vector2 eye)
    {
        (float Depth, Color? Color) nearest = (float.MaxValue, null);
        foreach (var cube in block.Children)
        {
            var from = cube.ToLocal(new Vector3(eye, -1000) / Camera.UnitsPerWorld);
            var way = cube.ToLocal(new Vector3(eye, 1000) / Camera.UnitsPerWorld) - from;
            // Past an edge rounding and soft lines decide: such a look tells nothing.
            if (Enter(from, way, 54) is null != Enter(from, way, 46) is null)
                return null;
            if (Enter(from, way, 50) is { } depth && depth < nearest.Depth)
                nearest = (depth, cube.Get<SolidView>().Color);
        }
        return nearest.Color;
    }

    private static float? Enter(Vector3 from, Vector3 way, float half)
    {
        var (near, far) = (0f, 1f);
        for (var axis = 0; axis < 3; axis++)
        {
            var (one, other) = ((-half - from[axis]) / way[axis], (half - from[axis]) / way[axis]);
            (near, far) = (Math.Max(near, Math.Min(one, other)), Math.Min(far, Math.Max(one, other)));
        }
        return near < far ? near : null;
    }

    /// <summary>The strongest part of the colour that was drawn last over a point.</summary>
    private Color Seen(Vector2 eye)
    {
        for (var i = frame.IndexCount - 3; i >= 0; i -= 3)
        {
            var (a, b, c) = (frame.Vertices[frame.Indices[i]], frame.Vertices[frame.Indices[i + 1]], frame.Vertices[frame.Indices[i + 2]]);
            var (ab, bc, ca) = (Side(a, b, eye), Side(b, c, eye), Side(c, a, eye));
            if ((ab < 0 || bc < 0 || ca < 0) && (ab > 0 || bc > 0 || ca > 0) || (b.Color & c.Color) >> 24 != 255)
                continue;
            var (red, green, blue) = (a.Color & 255, a.Color >> 8 & 255, a.Color >> 16 & 255);
            return red > green && red > blue ? Color.Red : green > blue ? Color.Green : Color.Blue;
        }
        return Color.Clear;
    }

    private static float Side(Vertex from, Vertex to, Vector2 point) => (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
}
