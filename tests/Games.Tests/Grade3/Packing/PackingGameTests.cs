using Tolvik.Engine;
using Tolvik.Games.Grade3.Packing;

namespace Tolvik.Games.Tests.Packing;

public class PackingGameTests
{
    private static string Orders(string asked, string left, string right, int difficulty = 1) =>
        OpenGame.Records(7, new { question = asked, question_object_1 = left, question_object_2 = right, difficulty });

    private static void Tap(OpenGame open, Source source, int times)
    {
        for (var i = 0; i < times; i++)
            ((IHand)open.Stage).Tap(source.button.Object).Seconds(0.4f);
    }

    private static void Submit(OpenGame open) => open.Stage.Tap(OpenGame.Go);

    [Theory]
    [InlineData("P243", "mℓ", 2, 2, "800", "1")]
    [InlineData("P243", "mℓ", 2, 1, "700", "0")]
    [InlineData("P243_AL", "mℓ", 2, 2, "300mℓ:2\n 100mℓ:2", "1")]
    [InlineData("P246", "g", 2, 2, "800", "1")]
    [InlineData("P246", "g", 1, 0, "300", "0")]
    [InlineData("P246_AL", "g", 1, 5, "300g:1\n 100g:5", "1")]
    public async Task Only_the_exact_amount_passes(string scene, string unit, int lefts, int rights, string answer, string correct)
    {
        await using var open = await OpenGame.Open(scene, Orders($"800{unit}", $"300{unit}", $"100{unit}"));
        var game = open.Ask<PackingGame>();
        Tap(open, game.left, lefts);
        Tap(open, game.right, rights);
        Submit(open);
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_held_tap_pours_until_the_container_is_full_and_the_drain_empties_it()
    {
        await using var open = await OpenGame.Open("P243_AL", Orders("800mℓ", "300mℓ", "100mℓ"));
        var game = open.Ask<JuiceGame>();
        IHand hand = open.Stage;
        hand.Press(game.left.button.Object).Seconds(0.2f);
        Assert.Equal(300, game.Packed);
        hand.Seconds(0.8f);
        Assert.Equal(600, game.Packed);
        hand.Seconds(4).Release().Seconds(0.5f);
        Assert.Equal((1000, 4, JuiceGame.FullHeight), (game.Packed, game.left.Times, game.fillVolumeSpriteObject.Height));
        Assert.False(((JuiceTap)game.left).liquid.Object.Active);
        Assert.Equal(1.5f, game.waterPourAudioSource.Pitch, 0.01f);
        Tap(open, game.right, 1);
        Assert.Equal(0, game.right.Times);

        hand.Tap(game.resetButtonObject).Tap(game.right.button.Object).Seconds(3);
        Assert.Equal((100, 0, 1), (game.Packed, game.left.Times, game.right.Times));
        Assert.Equal(JuiceGame.FullHeight / 10, game.fillVolumeSpriteObject.Height);
    }

    [Fact]
    public async Task An_orange_that_is_tapped_leaves_the_scale_at_once_and_its_press_still_counts()
    {
        await using var open = await OpenGame.Open("P246_AL", Orders("3kg", "1kg", "500g"));
        var game = open.Ask<OrangeGame>();
        Tap(open, game.left, 1);
        Tap(open, game.right, 2);
        open.Stage.Seconds(2);
        Assert.Equal((2000, "10 kg"), (game.Packed, game.maxLabel.Text));
        Assert.Equal(["1,000 g", "500 g", "500 g"], game.Loads.Select(load => load.massLabelObject.Text));
        Assert.Equal(360 - 36, game.containerObject.meterNeedleObject.Angle, 1f);

        ((IHand)open.Stage).Tap(game.Loads.First().Object).Seconds(0.1f);
        Assert.Equal((1000, 1), (game.Packed, game.left.Times));
    }

    [Fact]
    public async Task Oranges_can_also_be_drawn_into_the_box_and_out_of_it()
    {
        await using var open = await OpenGame.Open("P246_AL", Orders("3kg", "1kg", "500g"));
        var game = open.Ask<OrangeGame>();
        IHand hand = open.Stage;
        hand.Drag(game.left.button.Object, game.containerObject.Object).Seconds(2);
        Assert.Equal(1000, game.Packed);
        hand.Drag(game.Loads.Single().Object, game.left.button.Object).Seconds(0.5f);
        Assert.Equal(0, game.Packed);
    }

    [Fact]
    public async Task Where_the_buttons_hide_the_mass_a_load_still_tells_it()
    {
        await using var open = await OpenGame.Open("P246_AL", Orders("7kg", "2kg", "1500g"), level: 5);
        var game = open.Ask<OrangeGame>();
        Tap(open, game.left, 1);
        Assert.Equal("2,000 g", game.Loads.Single().massLabelObject.Text);
    }

    [Fact]
    public async Task Oranges_that_find_no_room_vanish_and_the_box_can_be_emptied()
    {
        await using var open = await OpenGame.Open("P246", Orders("3kg", "1kg", "500g"));
        var game = open.Ask<OrangeGame>();
        for (var i = 0; i < 40; i++)
            ((IHand)open.Stage).Tap(game.left.button.Object).Seconds(0.1f);
        open.Stage.Seconds(4);
        Assert.InRange(game.Loads.Count(), 4, 20);
        Assert.All(game.Loads, load => Assert.InRange(load.Object.Y, -300, 900));

        ((IHand)open.Stage).Tap(game.resetButtonObject).Tap(game.left.button.Object).Seconds(2);
        Assert.Equal((1000, 1), (game.Packed, game.Loads.Count()));
    }

    [Fact]
    public async Task The_box_has_room_for_whoever_packs_small_oranges_alone()
    {
        var maker = new OrangeQuestions();
        var drawn = Enumerable.Range(0, 1000).Select(seed => maker.Make(seed % 5 + 1, seed).Order);
        var order = drawn.Where(order => order.Amount % order.RightGives == 0).MaxBy(order => order.Amount / order.RightGives)!;
        await using var open = await OpenGame.Open("P246_AL", Orders(order.Asked, order.Left, order.Right));
        var game = open.Ask<PackingGame>();
        // One may fall beside the box.
        for (var tap = 0; tap < 12 && game.Packed < order.Amount; tap++)
            ((IHand)open.Stage).Tap(game.right.button.Object).Seconds(1.5f);
        Assert.Equal(order.Amount, game.Packed);
    }

    [Theory]
    [InlineData("P243", "1", "300 ml")]
    [InlineData("P243", "4", "?")]
    [InlineData("P243_AL", "4", "300 ml")]
    public async Task The_question_hides_amounts_in_the_plain_build_and_the_level_in_the_adaptive_one(
        string scene, string difficulty, string shown)
    {
        await using var open = await OpenGame.Open(scene, Orders("800mℓ", "300mℓ", "100mℓ", int.Parse(difficulty)));
        Assert.Equal(shown, open.Ask<PackingGame>().left.label.Text);
    }

    [Theory]
    [InlineData("P243")]
    [InlineData("P246")]
    public async Task A_mistake_in_the_tutorial_asks_the_same_from_an_empty_container(string scene)
    {
        await using var open = await OpenGame.Open(scene);
        var game = open.Ask<PackingGame>(withTutorial: true);
        Tap(open, game.left, 1);
        Submit(open);
        open.Stage.Until(() => game is { IsOpen: true, TimesAsked: 2 }, "the second try");
        Assert.Equal((0, 800), (game.Packed, game.Order.Amount));
        Tap(open, game.left, 2);
        Tap(open, game.right, 2);
        Submit(open);
        open.Stage.Until(() => game.closingCards[0].Object.Active, "the end of the tutorial");
        Assert.Empty(game.userAnswerList);
    }
}
