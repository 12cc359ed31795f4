using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.MissingNumberDoors;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade1;

public class DoorGameTests
{
    private const string Machine =
        """[{"id":"7","question":"12-5=?,?+5=12","answer":"7"},{"id":"8","question":"9-2=?,?+2=9","answer":"7"}]""";
    private const string Monster = """[{"id":"7","question":"?+5=12","answer":"7"},{"id":"8","question":"9-2=?","answer":"7"}]""";

    public static TheoryData<string> Scenes => ["P242", "P242_Proto", "P242_AL", "P245", "P245_AL"];

    private static Task<OpenGame> Open(string scene) => OpenGame.Open(scene, scene.StartsWith("P242") ? Machine : Monster);

    private static AnswerKey Key(DoorGame game, bool isRight) => game.Keys.First(key => key.label.Text == $"{game.Asked.Answer}" == isRight);

    private static PlayStage Choose(PlayStage stage, DoorGame game, bool isRight) =>
        stage.Tap(Key(game, isRight).Object).Until(() => game.IsOpen);

    private static (string? Id, string? Answer, string? Correct) FirstRecord(PlayStage stage, DoorGame game)
    {
        new Playthrough(stage).ReachQuestion();
        var record = Assert.Single(game.userAnswerList);
        return (record.question_id, record.answer, record.correct);
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task The_last_choice_is_judged_and_recorded(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        var (id, wrong) = (game.Question.id, Key(game, isRight: false).label.Text);
        Choose(stage, game, isRight: true);
        Choose(stage, game, isRight: false).Tap(game.button_Submit).Tap(game.button_Submit);
        Assert.Equal((id, wrong, "0"), FirstRecord(stage, game));
        Assert.Equal(5, game.Keys.Select(key => key.label.Text).Distinct().Count());
        Assert.Equal(game is MachineDoorGame ? "0" : "?", game.Display.Text);
    }

    [Theory]
    [InlineData("P242", "?")]
    [InlineData("P242_Proto", "0")]
    public async Task Submitting_without_a_choice_is_wrong(string scene, string shown)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        Assert.Equal(("7", shown, "0"), FirstRecord(stage.Tap(game.button_Submit), game));
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task What_is_tapped_while_the_finger_moves_comes_next(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        var id = game.Question.id;
        stage.Tap(Key(game, isRight: false).Object).Tap(Key(game, isRight: true).Object).Tap(game.button_Submit);
        Assert.Equal((id, "7", "1"), FirstRecord(stage, game));
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task The_fingertip_lands_on_the_key(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        foreach (var key in game.Keys)
        {
            stage.Tap(key.Object).Until(() => game.Display.Text == key.label.Text);
            var off = stage.Find("finger").Position * Camera.UnitsPerWorld - new Vector3(stage.PlaceOf(key.Object), 0);
            Assert.InRange(off.Length(), 0, 70);
            stage.Until(() => game.IsOpen);
        }
    }

    [Fact]
    public async Task The_first_sentence_has_a_tile_for_each_character()
    {
        await using var open = await Open("P242");
        var game = open.Ask<PanelDoorGame>();
        // Six characters share 980 - 200 units: 780 / 6.6 is 118, and the first stands 5.9 inside.
        var tiles = game.node_Parent1.Children;
        Assert.Equal("12-5=?".Select(character => Sums.Write($"{character}")), tiles.Select(tile => tile.Get<CharacterTile>().label.Text));
        Assert.All(tiles.Index(), tile => Assert.Equal(-384.1 + tile.Index * 129.8, tile.Item.X, 0.01));
        Choose(open.Stage, game, isRight: true).Tap(game.button_Submit);
        open.Ask<PanelDoorGame>();
        Assert.Equal((5, 5), (game.node_Parent1.ChildCount, game.answer_Parent.ChildCount));
    }

    [Theory]
    [InlineData("P242_AL", 0x000000u, 0x0097A5u)]
    [InlineData("P245_AL", 0x8C00A3u, 0x009BDAu)]
    public async Task Only_the_chosen_key_is_marked_and_the_submit_button_calls_until_it_is_pressed(string scene, uint ink, uint mark)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        var call = game.button_Submit.Get<GoButton>();
        Assert.Equal(GoState.Quiet, call.State);
        Choose(stage, game, isRight: true);
        Choose(stage, game, isRight: false);
        Assert.Equal(game.Keys.Select(key => Color.Hex(key == Key(game, isRight: false) ? mark : ink)),
            game.Keys.Select(key => key.label.Color));
        Assert.Same(Key(game, isRight: false), Assert.Single(game.Keys, key => key.ring.Active));
        Assert.Equal(GoState.Ready, call.State);
        stage.Tap(game.button_Submit);
        Assert.Equal(GoState.Closed, call.State);
        open.Ask<DoorGame>();
        Assert.All(game.Keys, key => Assert.Equal((Color.Hex(ink), false), (key.label.Color, key.ring.Active)));
    }

    [Theory]
    [InlineData("P242_AL")]
    [InlineData("P245_AL")]
    public async Task A_wrong_answer_is_followed_by_the_sentences_and_their_number(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        Choose(stage, game, isRight: false).Tap(game.button_Submit).Until(() => stage.Shows("Tap to go on")).Seconds(20);
        Assert.Equal([.. game.Question.question!.Split(',').Select(sum => Sums.Write(sum, "7")), Sums.Write("?="), "7"],
            game.panelAnswerDisplay!.UI.AllInChildren<Label>().Select(label => label.Text));
        Assert.Empty(game.userAnswerList);
    }

    [Theory]
    [InlineData("P242")]
    [InlineData("P242_Proto")]
    [InlineData("P245")]
    public async Task Without_a_panel_the_card_beside_the_door_tells_the_right_number(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        Choose(stage, game, isRight: false).Tap(game.button_Submit).Until(() => game.solved.Text.EndsWith(Sums.Write(game.Asked.Second, "7")));
        Assert.Equal("7", game.Question.id);
        Assert.Null(Finder.Named("refused"));
    }

    /// <summary>An adaptive game has no such points, and tells the statistics how long it has lasted.</summary>
    [Theory]
    [InlineData("P242", true)]
    [InlineData("P245_AL", false)]
    public async Task Reading_the_right_number_costs_no_points_for_time(string scene, bool hasPointsForTime)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        var began = game.gameStartedTime;
        Choose(stage, game, isRight: false).Tap(game.button_Submit);
        open.Ask<DoorGame>();
        Assert.Equal(hasPointsForTime, game.gameStartedTime > began);
    }

    [Fact]
    public async Task Buttons_that_were_chosen_in_mid_hop_stand_in_their_row_again()
    {
        await using var open = await Open("P242_AL");
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        foreach (var key in game.Keys)
            stage.Tap(key.Object).Until(() => game.IsOpen);
        stage.Tap(game.button_Submit).Frames(2);
        Assert.Equal([0, 0, 0, 0, 40], game.Keys.Select(key => MathF.Round(key.ring.Y)));
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task A_right_number_takes_the_place_of_each_question_mark(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        var solved = Sums.Write(game.Asked.Second, "7");
        Choose(stage, game, isRight: true).Tap(game.button_Submit).Frames(2);
        Assert.Equal(solved, (game is MachineDoorGame machine ? machine.q_Label2 : ((PanelDoorGame)game).node_Parent2).Text);
        stage.Until(() => game.solved.Object.Parent!.Active);
        Assert.EndsWith(solved, game.solved.Text);
    }

    [Fact]
    public async Task The_voice_reads_the_sentence_repeats_when_it_is_done_and_stops_with_the_answer()
    {
        await using var open = await OpenGame.Open("P245_AL", """[{"id":"7","question":"?+5=12","answer":"7"}]""");
        var (stage, game) = (open.Stage, open.Ask<DoorGame>());
        var coach = game.coach!;
        string Said() =>
            string.Join(' ', stage.Game.Heard.Where(name => name.Contains("_Game_") || name.Contains("_Generic"))
                .Select(name => name.Split('_')[^1]));
        const string first = "TapTheNumberThatStandsForThenTapGO TheDoorIsLocked FindTheMissingNumber What Plus 5 EqualsTo 12";
        stage.Tap("explain").Seconds(3).Tap("hear").Until(() => !coach.isPlayingVO);
        Assert.Equal(first, Said());
        stage.Tap("explain").Until(() => !coach.isPlayingVO);
        Choose(stage, game, isRight: true).Tap("hear").Until(() => Said().EndsWith("What"))
            .Tap(game.button_Submit).Seconds(4);
        Assert.Equal(first + " TapTheNumberThatFits FindTheMissingNumber What", Said());
        open.Ask<DoorGame>();
        stage.Seconds(0.8f).Tap("explain").Until(() => !coach.isPlayingVO);
        Assert.EndsWith("What TheDoorIsLocked FindTheMissingNumber What Plus 5 EqualsTo 12", Said());
    }

    [Fact]
    public async Task The_newer_tutorial_repeats_until_it_is_right_and_its_last_step_starts_the_game()
    {
        await using var open = await Open("P242_Proto");
        var (stage, game) = (open.Stage, open.Ask<DoorGame>(withTutorial: true));
        Assert.Equal(new("2-1=?", "?+1=2", 1), game.Asked);
        Assert.False(Choose(stage, game, isRight: false).Shows("Now press GO!"));
        stage.Tap(game.button_Submit).Until(() => game.IsOpen);
        Assert.True(stage.Shows("Try once more!"));
        Assert.True(Choose(stage, game, isRight: true).Shows("Now press GO!"));
        stage.Tap(game.button_Submit).Until(() => stage.Shows("Ready to play?")).Seconds(20);
        Assert.True(game.IsTutorial);
        stage.Tap("next").Until(() => game.IsOpen);
        Assert.Equal(("7", false, 0), (game.Question.id, game.IsTutorial, game.userAnswerList.Count));
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task Wild_tapping_leaves_a_game_that_can_be_finished(string scene)
    {
        await using var open = await OpenGame.Open(scene);
        var (stage, game, dice) = (open.Stage, open.Ask<DoorGame>(withTutorial: true), new Random(5));
        // Anywhere below the bar, until two answers have slipped through.
        for (var taps = 0; taps < 3000 && game.userAnswerList.Count < 2; taps++)
            stage.Press(new Vector2(dice.Next(-540, 540), dice.Next(-960, 740))).Frames(dice.Next(1, 9)).Release();
        Assert.Equal(2, game.userAnswerList.Count);
        Assert.True(new Playthrough(stage).Play().IsStored);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData("P242", "7-3=?", "4")]
    [InlineData("P245", "?+1=3", "two")]
    public async Task A_question_that_does_not_fit_the_door_leads_back_kindly(string scene, string question, string answer)
    {
        await using var open = await OpenGame.Open(scene, $$"""[{"id":"7","question":"{{question}}","answer":"{{answer}}"}]""");
        var stage = open.Stage;
        Assert.True(stage.Until(() => stage.Shows("I KNOW IT")).Seconds(0.5f).Tap("no").Seconds(1).Shows("Oops!"));
    }
}
