using Tolvik.Games.Grade1.SpyHeights;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade1;

public class SpyHeightsGameTests
{
    private static PlayStage Tap(PlayStage stage, SpyHeightsGame game, params int[] heights)
    {
        foreach (var height in heights)
            stage.Tap($"slot {game.Heights.ToList().IndexOf(height) + 1}").Seconds(0.05f);
        return stage;
    }

    [Theory]
    [InlineData(false, 2, 0)]
    [InlineData(false, 0, 0, 2)]
    [InlineData(true, 0, 1)]
    [InlineData(true, 1, 0, 2)]
    public async Task Both_ends_are_picked_in_any_order_and_the_middle_one_spoils_it(bool isWrong, params int[] heights)
    {
        await using var open = await OpenGame.Open("P213", level: 5);
        var game = open.Ask<SpyHeightsGame>();
        Tap(open.Stage, game, heights).Seconds(2);
        Assert.Equal((isWrong, !isWrong), (game.isIncorrect, game.objectSubmitButton.Active));
    }

    [Fact]
    public async Task Tapping_everything_while_the_task_is_read_does_not_win()
    {
        await using var open = await OpenGame.Open("P213", level: 1);
        var (stage, game) = (open.Stage, open.Ask<SpyHeightsGame>());
        Tap(stage, game, game.Asked.Wanted);
        stage.Until(() => game.TimesAsked == 2 && !game.spriteScreenCover.cover.Object.Active, "the next task");
        Assert.False(game.IsOpen);
        Tap(stage, game, 1, game.Asked.Wanted[0]).Seconds(1.5f);
        Assert.True(game.isIncorrect);
    }

    [Fact]
    public async Task Two_taps_swap_and_a_second_tap_on_the_same_takes_it_back()
    {
        await using var open = await OpenGame.Open("P213_AL", level: 2);
        var game = open.Ask<SpyHeightsGame>();
        var dealt = game.Heights.ToArray();
        Tap(open.Stage, game, dealt[1]).Seconds(0.6f);
        Tap(open.Stage, game, dealt[1], dealt[0], dealt[2]).Seconds(1.5f);
        Assert.Equal([dealt[2], dealt[1], dealt[0]], game.Heights);
        Assert.Equal([-200, 0, 200], game.listObjectHeights.Select(thing => (int)MathF.Round(thing.Object.X)));
    }

    [Fact]
    public async Task What_is_drawn_to_the_spy_is_picked_and_what_is_drawn_onto_another_changes_places_with_it()
    {
        await using var open = await OpenGame.Open("P213", level: 5);
        var (stage, game) = (open.Stage, open.Ask<SpyHeightsGame>());
        foreach (var end in new[] { 0, 2 })
            stage.Drag(game.lanes[game.Heights.ToList().IndexOf(end)], game.spritePlayerCharacter.Object).Seconds(0.5f);
        var dealt = game.Heights.ToArray();
        stage.Until(() => game.IsOpen, "the order").Drag(game.lanes[0], game.lanes[2]).Seconds(0.5f);
        Assert.Equal([dealt[2], dealt[1], dealt[0]], game.Heights);
    }

    [Fact]
    public async Task Who_taps_on_and_on_after_a_swap_takes_the_same_place_for_the_next_one()
    {
        await using var open = await OpenGame.Open("P213_AL", level: 2);
        var (stage, game) = (open.Stage, open.Ask<SpyHeightsGame>());
        Tap(stage, game, game.Heights.ToArray()[..2]);
        stage.TapOnAndOn(stage.PlaceOf(stage.Find("slot 2")), 0.3f, () => game.listObjectHeights[1].ring.Active, "the second swap");
    }

    [Fact]
    public async Task A_double_tap_on_the_last_pick_chooses_nothing_for_a_swap()
    {
        await using var open = await OpenGame.Open("P213", level: 5);
        var game = open.Ask<SpyHeightsGame>();
        Tap(open.Stage, game, 0, 2, 2).Seconds(2);
        Assert.True(game.IsOpen);
        Assert.All(game.listObjectHeights, thing => Assert.False(thing.ring.Active));
    }

    [Fact]
    public async Task After_a_wrong_pick_the_panel_shows_the_same_row_with_both_ends_ticked()
    {
        await using var open = await OpenGame.Open("P213_AL", level: 5);
        var game = open.Ask<GameManager_RivudadiSpyV3>();
        Tap(open.Stage, game, 1).Until(() => game.tapToContinueCorrectAnswer!.Active, "the right answer");
        Assert.Equal(
            game.listObjectHeights.Select(thing => (thing.objectHeight, thing.Shape, thing.objectHeight != 1)),
            game.listAnswerDisplayObject.OrderBy(thing => thing.Object.X)
                .Select(thing => (thing.objectHeight, thing.Shape, thing.tick.Active)));
    }

    [Fact]
    public async Task The_story_and_the_score_to_beat_can_be_read()
    {
        await using var open = await OpenGame.Open("P213_First");
        Assert.Equal([], open.Stage.Seconds(1).LayoutFaults(withTargets: false));
    }

    [Fact]
    public async Task The_tutorial_refuses_mistakes_and_stays_open()
    {
        await using var open = await OpenGame.Open("P213_First", level: 3);
        var (stage, game) = (open.Stage, open.Ask<SpyHeightsGame>(withTutorial: true));
        Tap(stage, game, 2, 1, 0).Seconds(2);
        if (game.Heights.SequenceEqual([0, 1, 2]))
            Tap(stage, game, 0, 1);
        stage.Tap("submit").Seconds(0.2f);
        Assert.True(game is { IsOpen: true, IsTutorial: true, isIncorrect: false } && game.tutorialStepObjectList[^1].Active);
    }
}
