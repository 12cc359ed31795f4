using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade3.RatioConverter;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade3;

public class RatioGameTests
{
    private static Task<OpenGame> Open(string scene) => OpenGame.Open(scene, OpenGame.Records(6, new
    {
        question = "2000g:2kg", answer = "1000/1", answer_option_1 = "1:1000", answer_option_2 = "1:100", answer_option_3 = "100:1",
    }));

    private static SceneObject Thing(RatioGame game, string unit) => game.converter.things[Array.IndexOf([.. Conversion.Units], unit)];

    [Theory]
    [InlineData("P239_AL", 0, "1000:1", "1")]
    [InlineData("P239_AL", 2, "1:100", "0")]
    [InlineData("P239", 0, "1000:1", "1")]
    [InlineData("P239", 3, "100:1", "0")]
    [InlineData("P239_First", 0, "1000:1", "1")]
    [InlineData("P239_First", 1, "1:1000", "0")]
    public async Task The_dropped_ratio_decides_what_comes_out(string scene, int tile, string recorded, string correct)
    {
        await using var open = await Open(scene);
        var (stage, game) = ((IHand)open.Stage, open.Ask<RatioGame>());
        stage.Put(game.tiles[tile], game.slot).Seconds(2.3f);
        Assert.False(Thing(game, "g").Active);
        Assert.Equal((correct == "1", correct == "0"), (Thing(game, "kg").Active, game.converter.dust.Active));
        Assert.Equal((recorded, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_tile_beside_the_slot_goes_home_and_answers_nothing()
    {
        await using var open = await Open("P239_AL");
        var (stage, game) = ((IHand)open.Stage, open.Ask<RatioGame>());
        var tile = game.tiles[0];
        stage.Drag(tile.Object, game.converter.right.Object).Seconds(0.5f);
        Assert.Equal((true, tile.Home), (game.IsOpen, tile.Object.LocalPosition));
    }

    [Theory]
    [InlineData("P239")]
    [InlineData("P239_First")]
    public async Task The_tutorial_comes_again_until_the_ratio_is_right(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = ((IHand)open.Stage, open.Ask<RatioGame>(withTutorial: true));
        stage.Put(game.tiles[1], game.slot).Until(() => game.TimesAsked == 2 && game.IsOpen, "the second try");
        Assert.True(game.IsTutorial);
        stage.Put(game.tiles[0], game.slot);
        new Playthrough(open.Stage).ReachQuestion();
        Assert.Equal((false, 0), (game.IsTutorial, game.userAnswerList.Count));
    }
}
