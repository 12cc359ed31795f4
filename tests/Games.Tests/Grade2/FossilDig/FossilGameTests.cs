using System.Text.Json.Nodes;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade2.FossilDig;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.FossilDig;

public class FossilGameTests
{
    private static readonly string Eights = OpenGame.Records(3, new { question_object_1 = 8, question_object_2 = 0, question_param_1 = "h" });

    [Fact]
    public async Task The_slider_opens_with_the_last_square_of_a_fossil_however_much_else_was_cleared()
    {
        await using var open = await OpenGame.Open("P210", Eights);
        var game = open.Ask<DigGame>();
        IHand hand = open.Stage;
        foreach (var row in game.site.layout.Cells.Except(game.site.FossilCells).GroupBy(cell => cell.Row))
            foreach (var cell in row)
                hand.Dig(game.site, [cell]);
        hand.Dig(game.site, game.site.FossilCells.Skip(1)).Seconds(1).Tap(game.submit.Object).Seconds(0.3f);
        Assert.True(game.IsOpen && !game.isAreaAmountSliderOn);

        hand.Dig(game.site, [game.site.FossilCells[0]]).Seconds(1);
        Assert.True(game.IsOpen && game.isAreaAmountSliderOn);
    }

    [Fact]
    public async Task Every_square_of_a_fossil_shows_a_good_piece_of_it()
    {
        const int pixels = 50, line = 4;
        await using var open = await OpenGame.Open("P210", Eights);
        var site = open.Ask<DigGame>().site;
        foreach (var fossil in Fossil.Areas.Select(area => new Fossil(area, IsUpright: false)))
            for (var kind = 0; kind < 3; kind++)
            {
                var (columns, rows) = fossil.Size;
                site.Fill([fossil], new Excavation([fossil]).Bury(new(1)), [kind]);
                using var painted = new SKBitmap(columns * pixels, rows * pixels);
                using (var canvas = new SKCanvas(painted))
                {
                    canvas.Scale(pixels / site.layout.Pitch);
                    site.fossilObjectArray[0].Picture!.Paint(canvas);
                }
                foreach (var cell in new Cell(0, 0).Block(columns, rows))
                {
                    var bright = new Cell(cell.Column * pixels + line, cell.Row * pixels + line).Block(pixels - 2 * line, pixels - 2 * line)
                        .Count(pixel => painted.GetPixel(pixel.Column, pixel.Row).Red > 190);
                    Assert.True(bright > 0.2f * pixels * pixels, $"{fossil}, picture {kind}: {cell} looks empty");
                }
            }
    }

    [Theory]
    [InlineData("P210_AL")]
    [InlineData("P210")]
    [InlineData("P210_First")]
    public async Task A_stroke_from_beside_the_sand_wipes_it_but_one_from_a_button_does_not(string scene)
    {
        await using var open = await OpenGame.Open(scene, Eights);
        var game = open.Ask<DigGame>();
        var end = game.site.Object.OnStage(game.site.layout.PlaceOf(new Cell(2, 3)));
        open.Stage.Drag(open.Stage.PlaceOf(game.submit.Object), end);
        Assert.Empty(Wiped());
        open.Stage.Drag(new(-530, end.Y), end);
        Assert.Equal([new(0, 3), new(1, 3), new(2, 3)], Wiped());

        IEnumerable<Cell> Wiped() => game.site.layout.Cells.Where(cell => game.site[cell].isOpenSand);
    }

    /// <summary>The first level is still being named, and the sand lies there already.</summary>
    [Fact]
    public async Task Who_wipes_before_the_first_question_opens_need_not_lift_her_finger()
    {
        await using var open = await OpenGame.Open("P210_AL", Eights);
        var (stage, game) = (open.Stage, open.Stage.Find<DigGame>());
        stage.Until(() => game.TimesAsked == 1, "the first question").Seconds(0.5f);
        Assert.False(game.IsOpen);

        var (from, to) = (stage.PlaceOf(game.site[new(1, 3)].Object), stage.PlaceOf(game.site[new(4, 3)].Object));
        stage.Press(from);
        while (!game.IsOpen)
            stage.MoveTo(to, 0.2f).MoveTo(from, 0.2f);
        stage.MoveTo(to, 0.2f);
        Assert.True(game.site[new(4, 3)].isOpenSand);
    }

    [Fact]
    public async Task A_thumb_that_rests_beside_the_sand_leaves_it_to_another_finger()
    {
        await using var open = await OpenGame.Open("P210_AL", Eights);
        var site = open.Ask<DigGame>().site;
        var hand = new InputState { Fingers = { [1] = new(-530, 0) } };
        open.Stage.Game.Frame(hand);
        hand.Fingers[2] = site.Object.OnStage(site.layout.PlaceOf(new Cell(2, 3)));
        open.Stage.Game.Frame(hand);
        Assert.True(site[new(2, 3)].isOpenSand);
    }

    [Theory]
    [InlineData("P210", 5, "0")]
    [InlineData("P210", 8, "1")]
    [InlineData("P210_First", 11, "0")]
    public async Task As_many_squares_go_black_as_were_answered(string scene, int answer, string correct)
    {
        await using var open = await OpenGame.Open(scene, Eights);
        var game = open.Ask<DigGame>();
        IHand hand = open.Stage;
        Answer(hand, game, answer);
        hand.Seconds(3);
        Assert.Equal(answer, game.site.sandGridObjectArray.Count(cell => cell.sandTop.Color.R < 0.5f));
        Assert.Equal(($"{answer}", correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task While_squares_are_counted_a_finger_marks_them_and_still_wipes_the_sand_beside()
    {
        await using var open = await OpenGame.Open("P210", Eights);
        var game = open.Ask<DigGame>();
        IHand hand = open.Stage;
        var fossil = game.site.FossilCells;
        hand.Dig(game.site, fossil).Until(() => game.IsOpen && game.isAreaAmountSliderOn, "the slider");
        Assert.Empty(Marked());
        hand.Dig(game.site, game.site.layout.Cells.Where(cell => cell.Row == fossil[0].Row));
        Assert.Equal(fossil.Take(4), Marked());
        hand.Dig(game.site, [fossil[1]]);
        Assert.Equal([fossil[0], fossil[2], fossil[3]], Marked());
        Assert.Equal(4 + 7, game.site.sandGridObjectArray.Count(cell => cell.isOpenSand));

        IEnumerable<Cell> Marked() => fossil.Where(cell => game.site[cell].light.Object.Active);
    }

    [Fact]
    public async Task After_a_mistake_in_the_tutorial_the_open_site_can_be_counted_again()
    {
        await using var open = await OpenGame.Open("P210", Eights);
        var game = open.Ask<DigGame>(withTutorial: true);
        IHand hand = open.Stage;
        Answer(hand, game, 7);
        hand.Until(() => game.TimesAsked == 2 && game.IsOpen, "the second try");
        Assert.True(game.isAreaAmountSliderOn && game.site.IsAllFound && game.slider.Mark == 7);
        hand.Slide(game.slider, 8).Tap(game.submit.Object).Until(() => game.closingCards[0].Object.Active, "the praise");
    }

    [Fact]
    public async Task The_oldest_build_buries_its_fossils_anew_when_the_child_starts_again()
    {
        await using var open = await OpenGame.Open("P210_First", Eights);
        var game = open.Ask<P26_GameManager_210>();
        IHand hand = open.Stage;
        hand.Dig(game.site, game.site.FossilCells).Seconds(1);
        Assert.True(game.isAreaAmountSliderOn);
        game.OnClickResetButton();
        hand.Seconds(0.5f);
        Assert.True(game.IsOpen && !game.isAreaAmountSliderOn);
        Assert.Equal((0, 8), (game.site.sandGridObjectArray.Count(cell => cell.isOpenSand), game.site.FossilCells.Count));
    }

    [Fact]
    public async Task The_oldest_build_posts_numbers_as_such()
    {
        await using var open = await OpenGame.Open("P210_First", before: () => PendingResults.Latest = null);
        new Playthrough(open.Stage).Play();
        var posted = JsonNode.Parse(PendingResults.Latest!.game_result!)!;
        Assert.InRange((int)posted["score"]!, 8000, 30000);
        Assert.Equal((5, 1), (posted["answers"]!.AsArray().Count, (int)posted["answers"]![0]!["correct"]!));
    }

    [Theory]
    [InlineData("P210", 8)]
    [InlineData("P210_First", 9)]
    public async Task Only_the_oldest_build_lets_a_finger_wipe_on_while_the_answer_is_shown(string scene, int wiped)
    {
        await using var open = await OpenGame.Open(scene, Eights);
        var game = open.Ask<DigGame>();
        IHand hand = open.Stage;
        Answer(hand, game, 8);
        hand.Seconds(0.5f).Dig(game.site, [game.site.layout.Cells.Except(game.site.FossilCells).First()]);
        Assert.Equal(wiped, game.site.sandGridObjectArray.Count(cell => cell.isOpenSand));
    }

    private static void Answer(IHand hand, DigGame game, int squares) =>
        hand.Dig(game.site, game.site.FossilCells).Until(() => game.IsOpen && game.isAreaAmountSliderOn, "the slider")
            .Slide(game.slider, squares).Tap(game.submit.Object);
}
