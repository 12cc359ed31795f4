using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade6.CubeCannon;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade6;

public class PrismGameTests
{
    private static readonly string Halves = OpenGame.Records(7, new { question = "3/2,4/2,1/2" });

    [Theory]
    [InlineData("P319_AL", "Width: 3, Length: 4, Height: 1")]
    [InlineData("P319", "3, 4, 1")]
    public async Task Cubes_follow_the_sliders_and_the_counts_are_recorded(string scene, string answer)
    {
        await using var open = await OpenGame.Open(scene, Halves);
        var (stage, game) = (open.Stage, open.Ask<PrismGame>());
        Assert.Single(game.site.pile.Cubes);
        Slide(stage, game, 3, 6, 1);
        // Six cubes along the length, three along the width: all are seen.
        var cubes = game.site.pile.Cubes.Keys;
        Assert.Equal((18, 5f, 2f), (cubes.Count(), cubes.Max(cell => cell.X), cubes.Max(cell => cell.Z)));
        Slide(stage, game, 3, 4, 1);
        stage.Tap(stage.Find<GoButton>().Object);
        Assert.Equal((answer, "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_slider_keeps_one_cube_and_stands_still_while_the_tower_is_built()
    {
        await using var open = await OpenGame.Open("P319_AL", Halves);
        var (stage, game) = (open.Stage, open.Ask<PrismGame>());
        Slide(stage, game, 2, 2, 2);
        Slide(stage, game, 0, 2, 2);
        Assert.Equal(new Prism(1, 2, 2), game.Set);
        stage.Tap(stage.Find<GoButton>().Object).Seconds(1);
        Slide(stage, game, 5, 5, 5);
        Assert.Equal((new Prism(1, 2, 2), 1 / 6f), (game.Set, game.sliders[0].slider.Value));
    }

    [Fact]
    public async Task Go_waits_for_each_edge_and_after_a_mistake_the_plain_build_tells_the_right_ones()
    {
        await using var open = await OpenGame.Open("P319", Halves);
        var (stage, game, go) = (open.Stage, open.Ask<PrismGame>(), OpenGame.Go.Get<GoButton>());
        Slide(stage, game, 3);
        Assert.Equal(GoState.Quiet, go.State);
        // The height is one cube, as it stands.
        Slide(stage, game, 3, 3);
        Assert.Equal(GoState.Ready, go.State);
        stage.Tap(go.Object).Until(() => game.task.Text == Sums.Write("3×4×1=12"), "the right edges");
    }

    [Fact]
    public async Task The_hand_hands_in_no_tower_for_a_child()
    {
        await using var open = await OpenGame.Open("P319_AL", Halves);
        Slide(open.Stage, open.Ask<PrismGame>(), 2, 2, 2);
        Assert.False(open.HandPressesGo());
    }

    [Fact]
    public async Task The_tutorial_leads_from_the_small_cube_to_the_whole_tower()
    {
        await using var open = await OpenGame.Open("P319", Halves);
        var (stage, game) = (open.Stage, open.Ask<PrismGame>(withTutorial: true));
        Assert.True(stage.Shows("A small cube is 1/2 long. Drag it onto the site!"));
        stage.Put(stage.Find<SnapPiece>(), stage.Find<SnapSlot>());
        Assert.True(stage.Shows("Slide to add cubes along an edge."));
        // The sliders stop at the answer.
        Slide(stage, game, 6, 6, 1);
        Assert.True(stage.Shows("Make all three edges as long as they should be."));
        Slide(stage, game, 6, 6, 6);
        Assert.True(stage.Shows("Now press GO!") && game.Set == new Prism(1, 2, 3));
        stage.Tap(stage.Find<GoButton>().Object).Until(() => stage.Shows("Well done! Now it counts."));
        open.Ask<PrismGame>();
        Assert.Equal((false, 0, "3/2,4/2,1/2"), (game.IsTutorial, game.userAnswerList.Count, game.Asked.Text));
    }

    private static void Slide(PlayStage stage, PrismGame game, params int[] counts)
    {
        foreach (var (slider, count) in game.sliders.Zip(counts))
            stage.Slide(slider, count);
    }
}
