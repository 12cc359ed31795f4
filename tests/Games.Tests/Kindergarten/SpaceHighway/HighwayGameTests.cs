using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Kindergarten.SpaceHighway;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.SpaceHighway;

public class HighwayGameTests
{
    private const string Adaptive = "P07_SpaceHighway_288_AL", Plain = "P288";

    /// <summary>Four ships and three decoys meet two ships, and then the same again.</summary>
    private static Task<OpenGame> OpenPlain(int difficulty)
    {
        var question = $$"""
            {"id":"7","difficulty":"{{difficulty}}","question":"Show the correct sign!","answers":{"answer":">"},
             "questions":{"left_question_1":"4","left_question_2":"3","right_question_1":"2","right_question_2":""} }
            """;
        return OpenGame.Open(Plain, $"[{question},{question}]");
    }

    private static bool StandInRows(HighwayGame game) =>
        game.traffic.Ships.Select(ship => MathF.Round(MathF.Abs(ship.Object.X))).Distinct().Count() == 1;

    [Theory]
    [InlineData(1, 6, true)]
    [InlineData(2, 6, false)]
    [InlineData(3, 9, true)]
    [InlineData(4, 9, false)]
    public async Task The_difficulty_brings_decoys_and_decides_whether_the_rows_stay(int difficulty, int ships, bool stay)
    {
        await using var open = await OpenPlain(difficulty);
        var game = open.Ask<HighwayGame>();
        Assert.Equal(ships, game.traffic.Ships.Count);
        Assert.Equal(4, game.traffic.Ships.Count(ship => ship.Color == game.Livery.Left));
        Assert.False(StandInRows(game));

        open.Stage.Tap(game.patrol.figure.Object).Seconds(14);
        Assert.Equal((true, stay ? 0 : 1), (StandInRows(game), game.gauge.Object.Alpha));
        open.Stage.Seconds(2);
        Assert.Equal(stay, StandInRows(game));
        open.Stage.Tap(game.whistle).Seconds(3);
        Assert.True(StandInRows(game));
    }

    [Theory]
    [InlineData(0, 0, Relation.Equal)]
    [InlineData(0, 40, Relation.Less)]
    [InlineData(0, 400, Relation.Less)]
    [InlineData(0, -40, Relation.More)]
    [InlineData(120, 0, Relation.More)]
    [InlineData(-120, 0, Relation.Less)]
    public async Task A_drag_turns_the_wheel_by_one_line_and_a_tap_brings_its_line(float from, float way, Relation chosen)
    {
        await using var open = await OpenPlain(1);
        var game = open.Ask<HighwayGame>();
        var start = open.Stage.Seconds(1).PlaceOf(game.wheel.Object) + new Vector2(0, from);
        open.Stage.Drag(start, start + new Vector2(0, way)).Seconds(1);
        Assert.Equal(chosen, game.wheel.Chosen);
        Assert.Equal(0, game.wheel.lines[(int)chosen].Y);
    }

    [Fact]
    public async Task The_sign_in_the_middle_is_chosen_only_once_it_was_touched()
    {
        await using var open = await OpenPlain(1);
        var game = open.Ask<HighwayGame>();
        open.Stage.Seconds(1);
        Assert.Equal((GoState.Quiet, 0f), (game.go.State, game.wheel.window.Alpha));
        open.Stage.Tap(game.wheel.Object).Seconds(1);
        Assert.Equal((GoState.Ready, 1f, Relation.Equal), (game.go.State, game.wheel.window.Alpha, game.wheel.Chosen));
        Assert.False(Finder.First<ShowingHand>() is { IsInSight: true }, "The hand hurries her to GO.");
    }

    [Fact]
    public async Task Who_taps_a_sign_twice_slowly_gets_that_one()
    {
        await using var open = await OpenPlain(1);
        var wheel = open.Ask<HighwayGame>().wheel;
        open.Stage.Seconds(1).TapQuickly(open.Stage.PlaceOf(wheel.lines[(int)Relation.More]), apart: 0.9f);
        Assert.Equal(Relation.More, wheel.Chosen);
    }

    [Theory]
    [InlineData(Relation.More, true, 0)]
    [InlineData(Relation.More, true, 0.6f)]
    [InlineData(Relation.Equal, false, 3)]
    public async Task Ships_stand_in_rows_without_gaps_after_GO_and_then_pass_or_bump(Relation chosen, bool isRight, float sinceWhistle)
    {
        await using var open = await OpenPlain(3);
        var game = open.Ask<HighwayGame>();
        open.Stage.Seconds(1).Turn(game.wheel, (int)chosen);
        if (sinceWhistle > 0)
            open.Stage.Tap(game.whistle).Seconds(sinceWhistle);
        open.Stage.Tap(game.go.Object).Until(() => !game.IsBetweenMoves, "the rows");
        Assert.True(StandInRows(game));
        Assert.Equal((4 + 2, 4), (game.traffic.Ships.Count, game.traffic.Ships.Select(ship => MathF.Round(ship.Object.Y)).Distinct().Count()));

        open.Stage.Until(() => game.userAnswerList.Count > 0);
        Assert.Equal(("", isRight ? "1" : "0"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        Assert.Equal(isRight, game.traffic.Ships.All(ship => ship.Object.X * ship.Side < 0));
        Assert.Equal(!isRight, game.traffic.Ships.Any(ship => ship.stars.Active));
    }

    [Fact]
    public async Task Another_tap_on_the_panda_brings_the_hand_once_the_ships_stand_in_rows_and_until_a_sign_is_chosen()
    {
        await using var open = await OpenPlain(1);
        var (game, stage) = (open.Ask<HighwayGame>(), open.Stage);
        Assert.False(HandAfterTap());
        Assert.False(HandAfterTap());
        stage.Seconds(3);
        Assert.True(HandAfterTap());
        stage.Tap(game.wheel.lines[(int)Relation.Less]).Seconds(1);
        Assert.False(HandAfterTap());

        bool HandAfterTap()
        {
            stage.Tap(game.whistle).Seconds(0.3f);
            return Finder.First<ShowingHand>()?.IsInSight == true;
        }
    }

    [Fact]
    public async Task The_tutorial_leads_from_the_panda_to_the_wheel_and_leaves_no_step_over_the_outcome()
    {
        await using var open = await OpenPlain(1);
        var (game, stage) = (open.Ask<HighwayGame>(withTutorial: true), open.Stage);
        stage.Seconds(1).Tap(game.go.Object).Until(() => !game.IsBetweenMoves).Seconds(0.5f);
        Assert.False(stage.Shows("Turn the wheel"));

        stage.Until(() => game.retryCard!.Object.Active).Seconds(1).Tap(game.retryCard!.button.Object).Until(() => game.IsOpen).Seconds(1);
        Assert.True(stage.Shows("Tap the panda"));
        stage.Tap(game.whistle).Seconds(2);
        Assert.Equal((false, true), (stage.Shows("Tap the panda"), stage.Shows("Turn the wheel")));
        Assert.Empty(game.userAnswerList);
        stage.Tap(game.wheel.lines[(int)Relation.More]).Until(
            () => Finder.All<ShowingHand>().Any(hand => hand.IsInSight && Pointer.At(hand.fingertip.MiddleOnStage)?.Object == game.go.Object),
            "the hand on GO");
    }

    [Fact]
    public async Task Who_taps_the_panda_before_the_task_is_said_hears_it_after_the_next_step_and_then_the_chosen_sign()
    {
        await using var open = await OpenPlain(1);
        var (game, stage) = (open.Ask<HighwayGame>(withTutorial: true), open.Stage);
        stage.Seconds(0.5f).Tap(game.whistle);
        var before = stage.Game.Heard.Count;
        stage.Seconds(12).Tap(game.wheel.lines[(int)Relation.More]).Seconds(0.5f);
        Assert.Equal(
            ["TurnTheWheelToTheRightSignThenTapGO", .. game.QuestionLines.Select(Narrator.ClipOf), "IsMoreThan"],
            stage.Game.Heard.Skip(before).Where(name => name.StartsWith("VoiceOver", StringComparison.Ordinal))
                .Select(name => name.Split('_')[^1]));
    }

    [Fact]
    public async Task A_mistake_is_counted_out_without_the_decoys_and_the_sign_is_recorded()
    {
        await using var open = await OpenGame.Open(Adaptive, level: 4);
        var game = open.Ask<GameManager_SpaceHighway_Proto>();
        var (meeting, sentence) = (game.Meeting, game.solved.sentence);
        var wrong = meeting.Answer == Relation.More ? Relation.Less : Relation.More;
        IHand hand = open.Stage;
        hand.Turn(game.wheel, (int)wrong).Tap(game.go.Object).Until(() => game.tapToContinueCorrectAnswer!.Active, "the panel");
        Assert.Equal(
            ($"{meeting.Left.Ships}", meeting.Answer.Words(), $"{meeting.Right.Ships}", meeting.Left.Ships + meeting.Right.Ships),
            (sentence.left.Text, sentence.words.Text, sentence.right.Text, game.solved.ships.Children.Count()));

        hand.Tap(Vector2.Zero).Until(() => game.userAnswerList.Count > 0, "the record");
        Assert.Equal(wrong.Sign(), game.userAnswerList[0].answer);
    }

    [Fact]
    public async Task Ships_beyond_the_tenth_set_off_and_are_counted_too()
    {
        const string question = """{"id":"7","answer":">","left_question_1":"13","right_question_1":"11"}""";
        await using var open = await OpenGame.Open(Adaptive, $"[{question},{question}]", level: 1);
        var game = open.Ask<GameManager_SpaceHighway_Proto>();
        open.Stage.Tap(game.go.Object).Until(() => !game.IsBetweenMoves, "the rows");
        var last = game.traffic.Ships.MaxBy(ship => ship.Place)!.Object;
        var slot = last.LocalPosition;

        open.Stage.Until(() => game.tapToContinueCorrectAnswer!.Active, "the panel");
        Assert.NotEqual(slot, last.LocalPosition);
        Assert.Equal(("13", "11"), (game.solved.sentence.left.Text, game.solved.sentence.right.Text));
    }

    [Fact]
    public async Task The_question_and_both_ships_can_be_heard_again()
    {
        await using var open = await OpenGame.Open(Adaptive, level: 1);
        var game = open.Ask<GameManager_SpaceHighway_Proto>();
        foreach (var button in new[] { "hear", "left ship", "right ship" })
        {
            open.Stage.Until(() => !game.isPlayingQuestionAudio).Tap(button).Seconds(0.6f);
            Assert.True(game.narrator.IsAnybodySpeaking);
        }
        Assert.Empty(open.Stage.Errors);
    }
}
