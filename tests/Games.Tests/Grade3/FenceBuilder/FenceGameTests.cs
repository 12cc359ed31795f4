using Tolvik.Engine;
using Tolvik.Games.Grade3.FenceBuilder;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.FenceBuilder;

public class FenceGameTests
{
    private static readonly string Squares = OpenGame.Records(7, new { answer = "4,8", difficulty = 5 });

    [Theory]
    [InlineData("P296_AL", "Area: 4, Perimeter: 8")]
    [InlineData("P296", "4, 8")]
    public async Task Only_the_field_that_was_begun_first_is_judged_and_nothing_clears_it_meanwhile(string scene, string answer)
    {
        await using var open = await OpenGame.Open(scene, Squares, level: 5);
        var game = open.Ask<FenceGame>();
        IHand hand = open.Stage;
        hand.Dig(game.selector, Field.Parse("- - - - 56"));
        open.Stage.Tap("reset");
        hand.Dig(game.selector, Field.Parse("- 23 23 - -")).Dig(game.selector, Field.Parse("56 - - - 0"));
        Assert.Equal(("Area: 7", "Perimeter: 18"), (game.land.area_Label.Text, game.land.peri_Label.Text));

        hand.Tap(OpenGame.Go);
        game.Grid_Reset();
        Assert.Equal(("Area: 4", "Perimeter: 8"), (game.land.area_Label.Text, game.land.peri_Label.Text));
        Assert.Equal((answer, "1"), open.OnlyAnswer());
    }

    /// <summary>Through corners, closely past one, along a row, outside around the land's own corner, and out and back beside the field.</summary>
    [Theory]
    [InlineData(5, "2,1", "4,3")]
    [InlineData(5, "4,3", "2,1")]
    [InlineData(6, "0,0", "3,2")]
    [InlineData(4, "1,2", "4,2")]
    [InlineData(1, "1,0", "1,-1", "-1,-1", "-1,1", "0,1")]
    [InlineData(2, "1,0", "1,-1", "2,-1", "2,0")]
    public async Task One_stroke_makes_one_field(int area, params string[] way)
    {
        await using var open = await OpenGame.Open("P296_AL", Squares, level: 5);
        var (hand, game) = ((IHand)open.Stage, open.Ask<FenceGame>());
        hand.Trace(way.Select(plot => game.selector.Object.OnStage(game.land.layout.PlaceOf(Cell.Read(plot)))));
        Assert.Equal(area, game.Field.Area);
        hand.Tap(OpenGame.Go);
        Assert.Equal(area, game.Field.Area);
    }

    [Fact]
    public async Task A_tap_that_trembles_over_an_edge_digs_one_plot()
    {
        await using var open = await OpenGame.Open("P296_AL", Squares, level: 5);
        var game = open.Ask<FenceGame>();
        ((IHand)open.Stage).Trace(new[] { 68, 80 }.Select(x => game.selector.Object.OnStage(new(x, 0))));
        Assert.Equal(1, game.Field.Area);
    }

    [Fact]
    public async Task A_fence_and_plots_are_counted_and_then_set_against_the_wish()
    {
        await using var open = await OpenGame.Open("P296_AL", Squares, level: 5);
        var game = open.Ask<FenceGame>();
        IHand hand = open.Stage;
        hand.Dig(game.selector, Field.Parse("- 23 2 - -")).Tap(OpenGame.Go)
            .Until(() => Tally() == "Area 0\nPerimeter 8", "the fence").Until(() => Tally().Contains('<'), "the end");
        Assert.Equal("Area 3 < 4\nPerimeter 8 = 8", Tally().Replace("[E0641B]", "").Replace("[-]", ""));

        string Tally() => game.tallyLabel.Text.Replace('\u00A0', ' ');
    }

    [Fact]
    public async Task The_tutorial_asks_as_the_first_question_will_and_comes_again_after_a_mistake()
    {
        await using var open = await OpenGame.Open("P296", OpenGame.Records(7, new { answer = ">9", difficulty = 3 }));
        var game = open.Ask<FenceGame>(withTutorial: true);
        IHand hand = open.Stage;
        Assert.Equal(new FenceOrder(4, null, IsMore: true), game.Order);
        Assert.Equal(1, game.tutorialSteps!.tutorialIndex);
        hand.Dig(game.selector, Field.Parse("- - 1234 - -"));
        Assert.Equal(2, game.tutorialSteps.tutorialIndex);

        hand.Tap(OpenGame.Go).Until(() => game.TimesAsked == 2 && game.IsOpen, "the second try");
        Assert.Equal(0, game.Field.Area);
        hand.Dig(game.selector, Field.Parse("- - 12345 - -")).Tap(OpenGame.Go);
        hand.Until(() => !game.IsTutorial && game.IsOpen, "the first question");
        Assert.Equal(9, game.Order.Area);
    }
}
