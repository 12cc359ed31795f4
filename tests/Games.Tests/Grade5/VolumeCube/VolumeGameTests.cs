using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Grade5.VolumeCube;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.VolumeCube;

public class VolumeGameTests
{
    private static readonly object Box = new { number_1 = "5", number_2 = "2", number_3 = "3", answer = "30" };

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public async Task From_level_4_on_the_edges_are_written_in_place_of_gaps(int level, bool isMeasured)
    {
        await using var open = await OpenGame.Open("P276_AL", OpenGame.Records(5, Box), level: level);
        var game = open.Ask<GameManager_VolumeCube>();
        Assert.Equal((isMeasured, isMeasured), (game.edges.Object.Active, game.pile.gap == 0));
        if (isMeasured)
            Assert.Equal(["5", "2", "3"], game.edges.numbers.Select(number => number.Text));
    }

    [Fact]
    public async Task However_the_box_is_turned_each_number_stands_beside_its_own_edge_and_off_the_cubes()
    {
        await using var open = await OpenGame.Open("P276_AL", OpenGame.Records(5, Box), level: 4);
        var (stage, game) = (open.Stage, open.Ask<GameManager_VolumeCube>());
        IHand hand = stage;
        foreach (var way in new Vector2[] { new(200, 0), new(0, 150), new(-170, 90), new(60, -200), new(-220, -30), new(130, 130) })
        {
            hand.Swipe(game.pile.Object, way);
            stage.Seconds(1.5f);
            foreach (var plate in game.edges.plates)
                Assert.DoesNotContain(game.pile.Cubes.Values.SelectMany(Corners), corner =>
                    Math.Abs(corner.X - plate.X) < 50 && Math.Abs(corner.Y - plate.Y) < 48);
        }

        IEnumerable<Vector3> Corners(SolidView cube) => CubePile.Box(2, 2, 2)
            .Select(corner => game.edges.Object.ToLocal(cube.Object.ToWorld((corner - new Vector3(0.5f)) * game.pile.Unit)));
    }

    [Fact]
    public async Task A_wrong_number_bursts_the_cubes_and_the_panel_counts_them_in_layers()
    {
        await using var open = await OpenGame.Open("P276_AL", OpenGame.Records(5, Box), level: 4);
        var (stage, game) = (open.Stage, open.Ask<GameManager_VolumeCube>());
        stage.Tap(OpenGame.Go);
        Assert.True(game.IsOpen, "0 is no answer");

        stage.Step(game.answer, 10).Tap(OpenGame.Go);
        stage.Seconds(0.5f);
        Assert.False(game.stage.Active);
        Assert.Equal(30, game.shatter.template.Object.Parent!.ChildCount - 1);
        stage.Until(() => game.tapToContinueCorrectAnswer!.Active);
        Assert.Equal(1, game.shatter.template.Object.Parent!.ChildCount);
        var pile = game.solved.pile;
        var cells = pile.Cubes.Keys;
        Assert.Equal(2, cells.Select(cell => cell.Y).Distinct().Count());
        // The upper layer hides no cube of the lower one.
        var toViewer = Vector3.Transform(-Vector3.UnitZ, Quaternion.Inverse(pile.pivot.WorldTurn));
        Assert.All(cells, lower => Assert.DoesNotContain(cells.Where(cell => cell.Y > lower.Y), upper =>
        {
            var aside = lower - upper + toViewer / toViewer.Y * (upper.Y - lower.Y - 1);
            return Math.Abs(aside.X) < 0.5f && Math.Abs(aside.Z) < 0.5f;
        }));
    }
}
