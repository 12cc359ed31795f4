using Tolvik.Engine;
using Tolvik.Games.Grade3.HouseBuilder;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.HouseBuilder;

public class HouseBuilderGameTests
{
    private static readonly string Perimeters = OpenGame.Records(7, new
    {
        question = "What is the Perimeter?", answer = 18, question_length_a = 3, question_width_a = 6,
    });

    [Theory]
    [InlineData("P248", 18, "18", "1")]
    [InlineData("P248", 9, "9", "0")]
    [InlineData("P248_AL", 18, "Perimeter : 18", "1")]
    public async Task What_was_dialled_is_recorded_and_stands_behind_the_gates(string scene, int number, string answer, string correct)
    {
        await using var open = await OpenGame.Open(scene, Perimeters);
        var game = open.Ask<HouseBuilderGame>();
        IHand hand = open.Stage;
        hand.Turn(game.wheels, number).Tap(OpenGame.Go).Seconds(1.9f);
        Assert.Equal("18", game.labelQuestion.Text);
        Assert.DoesNotContain(game.site.foundationBuildingCorrect.Append(game.site.foundationBuildingWrong), building => building.Active);
        open.Stage.Until(() => Shown() == $"6+3+6+3{(correct == "1" ? "=" : "≠")}{number}m", "the sum with this number");
        open.Stage.Until(() => game.userAnswerList.Count > 0, "the record");
        Assert.Equal((answer, correct), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        Assert.Equal("6+3+6+3=18m", Shown());
        Assert.Equal(correct == "0", game.site.foundationBuildingWrong.Active);
        Assert.Equal(correct == "1" ? 1 : 0, game.site.foundationBuildingCorrect.Count(building => building.Active));

        string Shown() => string.Concat(game.labelQuestion.Text.Where(sign => !char.IsWhiteSpace(sign)));
    }

    [Theory]
    [InlineData("What is the Area?", "Area : 18")]
    [InlineData("What is the area?", "18")]
    public async Task An_adaptive_answer_names_what_was_asked_in_the_words_of_the_service(string question, string answer)
    {
        await using var open = await OpenGame.Open("P248_AL", OpenGame.Records(7, new
        {
            question, answer = 18, question_length_a = 3, question_width_a = 6,
        }));
        var game = open.Ask<HouseBuilderGame>();
        ((IHand)open.Stage).Turn(game.wheels, 18).Tap(OpenGame.Go);
        open.Stage.Until(() => game.userAnswerList.Count > 0, "the record");
        Assert.Equal(answer, game.userAnswerList[0].answer);
    }

    [Fact]
    public async Task A_very_long_side_still_fits_onto_the_blueprint()
    {
        await using var open = await OpenGame.Open("P248_AL", OpenGame.Records(7, new
        {
            question = "What is the Perimeter?", answer = 96, question_length_a = 8, question_width_a = 40,
        }));
        Assert.InRange(((SidesDrawing)open.Ask<HouseBuilderGame>().drawing).blueprintArea1.Width, 300, 500);
    }

    [Theory]
    [InlineData("P248", 10)]
    [InlineData("P248_AL", 5)]
    public async Task A_hand_shows_the_wheels_to_a_child_who_waits_and_sooner_only_in_the_adaptive_build(string scene, int idle)
    {
        await using var open = await OpenGame.Open(scene, Perimeters, level: 1);
        var hint = open.Ask<HouseBuilderGame>().idleHint!.preMotionHandObject!;
        IHand hand = open.Stage;
        hand.Seconds(idle - 0.5f);
        Assert.False(hint.Active);
        hand.Seconds(1);
        Assert.True(hint.Active);
    }

    [Fact]
    public async Task The_step_buttons_turn_the_wheels_and_stop_at_both_ends()
    {
        await using var open = await OpenGame.Open("P248_AL", Perimeters);
        var game = open.Ask<GameManager_TolvConstructions>();
        IHand hand = open.Stage;
        hand.Tap(Step(-1)).Tap(OpenGame.Go).Seconds(0.5f);
        Assert.Equal((0, true), (game.wheels.Value, game.IsOpen));

        hand.Turn(game.wheels, 97).Tap(Step(5));
        Assert.Equal(99, game.wheels.Value);
        hand.Tap(Step(-5)).Tap(Step(1));
        Assert.Equal(95, game.wheels.Value);

        SceneObject Step(int by) => game.desk.Object.AllInChildren<Button>().Single(button => button.Name == $"step {by}").Object;
    }

    [Theory]
    [InlineData("P248", false)]
    [InlineData("P252", true)]
    public async Task The_tutorial_explains_a_solved_plan_before_it_asks_and_some_explain_it_again(string scene, bool again)
    {
        await using var open = await OpenGame.Open(scene);
        var game = open.Ask<HouseBuilderGame>(withTutorial: true);
        Assert.Equal(scene == "P248" ? 6 : 4, game.Plan!.Answer);
        IHand hand = open.Stage;
        hand.Turn(game.wheels, 1).Tap(OpenGame.Go);
        open.Stage.Until(() => game.retryCard!.Object.Active, "the card after the mistake");
        hand.Seconds(0.5f).Tap(game.retryCard!.button.Object);
        open.Stage.Until(() => game.IsOpen || game.tutorialStepObjectList[0].Object.Active, "the second try");
        Assert.Equal(again, game.tutorialStepObjectList[0].Object.Active);
        Assert.Empty(game.userAnswerList);
    }
}
