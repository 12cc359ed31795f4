using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Grade3.TimeMachine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade3;

public class TimeGameTests
{
    private static Task<OpenGame> Open(string scene, int question, int answer) =>
        OpenGame.Open(scene, OpenGame.Records(5, new { question = $"{question}", answer = $"{answer}" }));

    /// <summary>The rail is shown larger than its units.</summary>
    private static Vector2 Across(SideHandle handle, float units) =>
        new(units * handle.Object.Parent!.LocalScale.X, 0);

    [Theory]
    [InlineData(16, 20, 184, "20", "1")]
    [InlineData(16, 20, -184, "10", "0")]
    [InlineData(14, 10, -600, "10", "1")]
    [InlineData(30, 30, 600, "30", "1")]
    [InlineData(996, 1000, 600, "1000", "1")]
    public async Task The_handle_answers_near_an_end(int question, int answer, int drawn, string recorded, string correct)
    {
        await using var open = await Open("P198_AL", question, answer);
        var (stage, game) = ((IHand)open.Stage, open.Ask<GameManager_P198_AL>());
        stage.Swipe(game.rail.handle.Object, Across(game.rail.handle, drawn));
        Assert.False(game.IsOpen);
        Assert.InRange(Math.Abs(game.rail.handle.Object.X), 180, game.rail.handle.reach);
        Assert.Equal((recorded, correct), open.OnlyAnswer());
    }

    [Theory]
    [InlineData("P198")]
    [InlineData("P198_First")]
    public async Task After_a_mistake_halfway_the_task_says_so_until_the_next_question(string scene)
    {
        await using var open = await Open(scene, 15, 20);
        var (stage, game) = (open.Stage, open.Ask<DialGame>());
        game.wheels.Value = 10;
        stage.Seconds(0.5f);
        if (game is GameManager_P198 plain)
            ((IHand)stage).Pull(plain.lever);
        else
            stage.Tap(OpenGame.Go);
        stage.Until(() => stage.Shows("Halfway goes up"), "the reason");
        open.OnlyAnswer();
        Assert.True(stage.Shows("Round to the nearest ten"));
    }

    [Fact]
    public async Task The_handle_springs_back_from_anywhere_else_and_waits_for_a_finger_that_went_too_far()
    {
        await using var open = await Open("P198_AL", 16, 20);
        var (stage, game) = ((IHand)open.Stage, open.Ask<GameManager_P198_AL>());
        var handle = game.rail.handle;
        stage.Swipe(handle.Object, Across(handle, 100)).Seconds(0.5f);
        Assert.Equal((true, 0), (game.IsOpen, handle.Object.X));
        var start = handle.Object.MiddleOnStage;
        stage.Press(start).MoveTo(start + Across(handle, 260)).MoveTo(start + Across(handle, 190)).Release();
        Assert.Equal((false, true), (game.IsOpen, handle.IsUp));
    }

    [Theory]
    [InlineData("P198", 20, "20", "1")]
    [InlineData("P198", 10, "010", "0")]
    [InlineData("P198_First", 20, "20", "1")]
    [InlineData("P198_First", 110, "110", "0")]
    public async Task The_wheels_start_at_the_number_and_are_read_as_one(string scene, int dialled, string recorded, string correct)
    {
        await using var open = await Open(scene, 16, 20);
        var (stage, game) = ((IHand)open.Stage, open.Ask<DialGame>());
        Assert.Equal(16, game.wheels.Value);
        game.wheels.Value = dialled;
        if (game is GameManager_P198 plain)
            stage.Pull(plain.lever);
        else
            stage.Tap(((timemachineGameManager)game).Submitbutton.Object);
        stage.Seconds(4);
        Assert.Equal(20, game.wheels.Value);
        Assert.Equal((recorded, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_tutorial_comes_again_until_the_ten_is_right()
    {
        await using var open = await Open("P198", 72, 70);
        var (stage, game) = ((IHand)open.Stage, open.Ask<GameManager_P198>(withTutorial: true));
        stage.Turn(game.wheels, 10).Pull(game.lever).Until(() => game.TimesAsked == 2 && game.IsOpen, "the second try");
        Assert.Equal((true, 16, true), (game.IsTutorial, game.wheels.Value, game.tutorialSteps!.tutorialStepObjectList[1].Active));
        stage.Turn(game.wheels, 20).Pull(game.lever).Until(() => !game.IsTutorial && game.IsOpen, "the game");
        Assert.Equal((72, 0, true), (game.wheels.Value, game.userAnswerList.Count, game.tutorialSteps!.successStep!.Active));
        stage.Tap(game.ruler.Object);
        Assert.False(game.tutorialSteps!.successStep!.Active);
    }
}
