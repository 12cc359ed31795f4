using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Kindergarten.MatchingMachine;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.MatchingMachine;

public class MatterGameTests
{
    private const string Adaptive = "P33_MatterManipulator_P290_Proto", Plain = "P290";

    private static string Questions(params (string Word, string Pair)[] asked) => $"[{string.Join(',', asked.Select((question, i) =>
        $$"""{"id":"{{i + 1}}","answer":"{{question.Word}}","question_param_2":"{{question.Pair}}"}"""))}]";

    private static void Feed(IHand hand, MatterGame game, Measure measure) => hand.Put(game.buttons[(int)measure].piece, game.machine.slotin);

    [Theory]
    [InlineData(230, 431, true)]
    [InlineData(-190, 2, true)]
    [InlineData(235, 230, false)]
    [InlineData(0, -3, false)]
    public async Task A_word_is_taken_near_the_tray_and_else_goes_back_to_its_place_in_the_row(float x, float y, bool isTaken)
    {
        await using var open = await OpenGame.Open(Adaptive, level: 3);
        var game = open.Ask<MatterGame>();
        var word = game.Offered.MinBy(word => word.piece.Home.X)!.Object;
        var place = word.Parent!.ToWorld(new(x, y, 0)) * Camera.UnitsPerWorld;
        IHand hand = open.Stage;
        hand.Press(word).MoveTo(new Vector2(place.X, place.Y)).Release().Seconds(0.5f);
        Assert.Equal(isTaken, !game.IsOpen);
        Assert.Equal(isTaken, word.LocalPosition != new Vector3(-304, -228, 0));
    }

    /// <summary>English has one word for both. A Chinese child would look for another measure.</summary>
    [Theory]
    [InlineData("length", "一样短")]
    [InlineData("height", "一样矮")]
    public async Task In_Chinese_a_short_pencil_and_a_short_tree_differ(string measure, string words)
    {
        var question = $$"""{"id":"1","answer":"{{measure}}","question_param_1":"Make B as short as A","question_param_2":"1,2"}""";
        await using var open = await OpenGame.Open(Adaptive, $"[{question}]", () => GameUtilTolv.SetSelectedLanguageCode(ChineseWatch.Language), level: 2);
        Assert.EndsWith(words, open.Ask<MatterGame>().proftext.Text);
    }

    [Fact]
    public async Task The_right_word_makes_B_like_A_and_a_wrong_one_leaves_a_difference()
    {
        var questions = Questions(("height", "1,2"), ("height", "2,1"), ("weight", "2,1"), ("size", "1,2"));
        await using var open = await OpenGame.Open(Plain, questions);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P290>());
        var bench = game.bench;
        Assert.Equal((240, 386), (bench.a.body.Height, bench.b.body.Height));
        Feed(stage, game, Measure.Size);
        Feed(stage, game, Measure.Height);
        stage.Until(() => game.showcorrect.Active);
        Assert.Equal((240, 386), (bench.a.body.Height, bench.b.body.Height));
        // As high as A now, but too thin.
        Assert.Equal(240 / 386f, bench.b.body.Object.LocalScale.X, 0.01f);
        Assert.True(game.machine.screen.Active);

        stage.Until(() => game.IsOpen);
        Assert.False(game.machine.screen.Active);
        Assert.Equal((386, 240), (bench.a.body.Height, bench.b.body.Height));
        Feed(stage, game, Measure.Height);
        stage.Until(() => game.userCorrectCount == 1);
        Assert.Equal(386, bench.b.body.Height);

        stage.Until(() => game.IsOpen).Seconds(0.5f);
        Assert.Equal(100, bench.RightBucket.Y - bench.leftBucket.Y, 0.1f);
        Feed(stage, game, Measure.Weight);
        stage.Until(() => game.userAnswerList.Count == 3);
        Assert.Equal(bench.leftBucket.Y, bench.RightBucket.Y);
        Assert.Equal([("size", "0"), ("height", "1"), ("weight", "1")],
            game.userAnswerList.Select(answer => (answer.answer, answer.correct)));
    }

    [Fact]
    public async Task A_balance_that_B_has_pulled_down_comes_level_the_short_way()
    {
        await using var open = await OpenGame.Open(Plain, Questions(("weight", "1,2"), ("size", "1,2")));
        var (stage, game, steepest) = (open.Stage, open.Ask<MatterGame>(), 0f);
        Feed(stage, game, Measure.Weight);
        stage.Until(() =>
        {
            steepest = Math.Max(steepest, MathF.Abs(Kit.DeltaAngle(0, game.bench.beam.Angle)));
            return game.IsOpen;
        });
        Assert.InRange(steepest, 11, 13);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public async Task The_answer_panel_makes_B_like_A_only_where_that_was_asked(int level, bool isMatched)
    {
        await using var open = await OpenGame.Open(Adaptive, level: level);
        var (stage, game) = (open.Stage, open.Ask<MatterGame>());
        Feed(stage, game, game.Offered.First(word => word.measure != game.Experiment.Measure).measure);
        stage.Until(() => game.tapToContinueCorrectAnswer!.Active);
        Assert.Equal(isMatched, game.solved.bench.a.Amount == game.solved.bench.b.Amount);
    }

    [Fact]
    public async Task After_a_mistake_in_the_tutorial_a_touch_brings_its_first_step_back()
    {
        await using var open = await OpenGame.Open(Plain);
        var (stage, game) = (open.Stage, open.Ask<MatterGame>(withTutorial: true));
        var steps = game.tutorialSteps!;
        Feed(stage, game, Measure.Volume);
        stage.Until(() => game.IsOpen);
        Assert.True(steps.retryStep!.Active);
        stage.Tap(game.buttons[0].Object).Seconds(0.5f);
        Assert.Equal((false, true), (steps.retryStep.Active, steps.tutorialStepObjectList[0].Active));

        Feed(stage, game, Measure.Length);
        stage.Until(() => game.IsOpen);
        Assert.Equal((false, 0), (game.IsTutorial, game.userCorrectCount));
        Assert.Empty(game.userAnswerList);
    }

    [Fact]
    public async Task A_child_who_answers_before_the_professor_speaks_is_not_asked_afterwards()
    {
        await using var open = await OpenGame.Open(Adaptive);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P290_Proto>());
        game.TrySubmit();
        stage.Seconds(1);
        Assert.False(game.isPlayingQuestionAudio);
    }

    [Fact]
    public async Task The_question_can_be_heard_again_and_a_lifted_word_is_said()
    {
        await using var open = await OpenGame.Open(Adaptive);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P290_Proto>());
        stage.Until(() => game.isPlayingQuestionAudio).Until(() => !game.isPlayingQuestionAudio);
        stage.Tap(stage.Find<SpokenTask>().Object).Seconds(0.2f);
        Assert.True(game.narrator.IsAnybodySpeaking);

        stage.Until(() => !game.isPlayingQuestionAudio);
        IHand hand = stage;
        var word = game.Offered.First();
        hand.Press(word.Object).Seconds(0.2f);
        Assert.True(game.narrator.IsAnybodySpeaking && word.pointer.Active);
        hand.Release();
        Assert.False(word.pointer.Active);
    }
}
