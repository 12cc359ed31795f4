using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Grade6.FoldUpTown;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade6;

public class NetsGameTests
{
    private static readonly string TwoCubes = OpenGame.Records(7, new { question = "Cube0,Cube1", difficulty = "2" });

    [Theory]
    [InlineData("P318_AL", "Correct net")]
    [InlineData("P318", "Cube1, Cube0")]
    public async Task Either_net_of_a_cube_builds_either_cube(string scene, string answer)
    {
        await using var open = await OpenGame.Open(scene, TwoCubes, level: 2);
        var (stage, game) = (open.Stage, open.Ask<NetsGame>());
        stage.Put(Net(game, "Cube1"), game.questions_Parent[0].slot).Until(() => game.IsOpen, "the net to lie still");
        stage.Put(Net(game, "Cube0"), game.questions_Parent[1].slot).Until(() => !game.IsOpen, "the nets to fold");
        Assert.Equal((answer, "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_swipe_turns_a_building_by_a_quarter_and_a_net_sets_it_upright()
    {
        await using var open = await OpenGame.Open("P318_AL", TwoCubes, level: 2);
        var (stage, game) = (open.Stage, open.Ask<NetsGame>());
        var site = game.questions_Parent[0];
        foreach (var (way, angle) in new[] { (new Vector2(-1, 0), 270), (new(1, 0), 0), (new(1, 0), 90), (new(0, 1), 90) })
        {
            ((IHand)stage).Swipe(site.turner.Object, way * 120).Seconds(1);
            Assert.Equal(angle, site.building.Angle, 0.1f);
        }
        stage.Put(Net(game, "Cube0"), site.slot).Until(() => game.IsOpen, "the net to lie still");
        Assert.Equal((0, 0), (site.building.Angle, Net(game, "Cube0").Object.Angle));
    }

    private static SnapPiece Net(NetsGame game, string name) =>
        game.answers_Parent.First(piece => piece.Object.FindInChildren<NetFigure>()!.Net!.Name == name);
}
