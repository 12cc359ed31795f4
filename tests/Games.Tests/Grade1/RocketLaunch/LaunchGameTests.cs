using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.RocketLaunch;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade1;

public class LaunchGameTests
{
    private static Task<OpenGame> Open(string scene, string question, string answer) =>
        OpenGame.Open(scene, OpenGame.Records(5, new { question, answer }));

    /// <summary>The place on the slider where the left tank holds so much.</summary>
    private static Vector2 At(LaunchGame game, int left) =>
        game.slider.Object.MiddleOnStage + new Vector2(game.slider.Filling!.Width * ((float)left / game.Held.Result - 0.5f), 0);

    private static void Tap(PlayStage stage, Component control, int times = 1)
    {
        for (var i = 0; i < times; i++)
            stage.Tap(control.Object).Seconds(0.3f);
    }

    [Theory]
    [InlineData("8+5=?", 13, "10+3=?")]
    [InlineData("8+5=?", 0, "3+10=?")]
    public async Task The_slider_stops_at_a_ten_though_the_finger_goes_on(string question, int to, string made)
    {
        await using var open = await Open("P200", question, "13");
        var (stage, game) = (open.Stage, open.Ask<LaunchGame>());
        Tap(stage, game.button_Submit);
        stage.Drag(At(game, 8), At(game, to), 3).Until(() => game.TakesAnswer);
        Assert.True(stage.Shows(Sums.Write(made)));
        Assert.Equal(game.Held.Left / 13f, game.slider.Value, 0.001f);
        Tap(stage, game.answer.more, 13);
        Tap(stage, game.button_Submit);
        Assert.Equal(("13", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task No_tank_of_a_sum_runs_dry_and_a_given_ten_must_be_made_again()
    {
        await using var open = await Open("P200", "10+3=?", "13");
        var (stage, game) = (open.Stage, open.Ask<LaunchGame>());
        stage.Seconds(3).Tap(At(game, 13)).Seconds(0.1f);
        Assert.Equal(("12+1=?", true), (game.Held.Sentence, game.TakesFuel));
        stage.Tap(At(game, 10)).Seconds(0.1f);
        Assert.True(game.IsTenMade);
    }

    [Fact]
    public async Task A_difference_that_was_lowered_to_nothing_can_be_raised_again()
    {
        await using var open = await Open("P200", "9-2=?", "7");
        var (stage, game) = (open.Stage, open.Ask<LaunchGame>());
        Tap(stage, game.bothDown, 4);
        Assert.Equal("7-0=?", game.Held.Sentence);
        Tap(stage, game.bothUp, 5);
        Assert.Equal("10-3=?", game.Held.Sentence);
    }

    [Fact]
    public async Task Go_comes_with_the_first_answer_and_the_panel_solves_the_sentence_that_was_made()
    {
        await using var open = await Open("P200_AL", "11-2=?", "9");
        var (stage, game) = (open.Stage, open.Ask<GameManager_P200_AL>());
        // In the middle of the greeting, which the question would follow.
        stage.Seconds(0.8f).Tap(game.bothDown.Object).Until(() => game.TakesAnswer).Seconds(0.1f);
        Assert.False(game.button_Submit.Object.Active);
        Tap(stage, game.answer.more);
        Tap(stage, game.answer.less);
        Tap(stage, game.button_Submit);
        stage.Until(() => stage.Shows("Tap to go on"));
        Assert.Equal(
            (Sums.Write("10-1=?", "9"), "9"), (game.panelAnswerDisplay!.corrAnsUi_qLabel().Text, game.correctAnsDisplay_AnsLabel.Text));
        Assert.Single(stage.Game.Heard, clip => clip.EndsWith("HowMuchFuelIsLeft", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(3, "Slide the knob until one tank shows 10.")]
    [InlineData(4, "Change both tanks until one shows 10.")]
    public async Task What_is_new_at_a_level_is_explained_to_who_begins_there(int level, string howToPlay)
    {
        await using var open = await OpenGame.Open("P200_AL", level: level);
        open.Stage.Until(() => open.Stage.Texts.Any(text => text.StartsWith(howToPlay, StringComparison.Ordinal)), howToPlay);
    }

    [Fact]
    public async Task The_speaker_beside_the_sentence_says_what_it_asks_before_the_ten_is_made()
    {
        await using var open = await Open("P200_AL", "8+7=?", "15");
        var (stage, game) = (open.Stage, open.Ask<GameManager_P200_AL>());
        bool WasAsked() => stage.Game.Heard.Any(clip => clip.EndsWith("HowMuchFuelInAll", StringComparison.Ordinal));
        stage.Until(() => !game.isPlayingQuestionAudio);
        Assert.False(WasAsked());
        stage.Tap(game.panel_Game.Find("say sentence")!).Until(WasAsked);
    }

    [Theory]
    [InlineData("8+5=?", "13")]
    [InlineData("13-5=?", "8")]
    public async Task A_child_who_waits_is_shown_how_a_ten_is_made(string question, string answer)
    {
        await using var open = await Open("P200_AL", question, answer);
        var hand = open.Ask<LaunchGame>().idleHint!.preMotionHandObject!.FindInChildren<ShowingHand>(hiddenToo: true)!;
        open.Stage.Until(() => hand.IsInSight, "the hand");
    }

    [Fact]
    public async Task Who_taps_the_knob_or_a_grey_button_is_shown_what_moves()
    {
        await using var open = await Open("P200", "8+5=?", "13");
        var (stage, game) = (open.Stage, open.Ask<LaunchGame>());
        var hand = game.idleHint!.preMotionHandObject!.FindInChildren<ShowingHand>(hiddenToo: true)!;
        stage.Tap(At(game, 8)).Frames(2);
        Assert.True(hand.IsInSight);
        stage.Tap(At(game, 10)).Until(() => game.TakesAnswer);
        Tap(stage, game.answer.less, 2);
        Assert.True(hand.IsInSight);
        for (; hand.IsInSight; stage.Frames(1))
            Assert.NotEqual(game.answer.less.Object, Pointer.At(hand.fingertip.MiddleOnStage)?.Object);
    }

    [Theory]
    [InlineData(3, "Slide the knob until one tank shows 10. Then set the answer.")]
    [InlineData(4, "Change both tanks until one shows 10.")]
    public async Task The_instruction_shows_the_levels_own_control(int level, string text)
    {
        await using var open = await OpenGame.Open("P200_AL", level: level);
        open.Stage.Until(() => open.Stage.Shows(text), "the instruction");
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(4, 1)]
    public async Task The_tutorial_explains_the_levels_own_control_and_asks_again_after_a_mistake(int level, int firstStep)
    {
        await using var open = await OpenGame.Open("P200", level: level);
        var (stage, game) = (open.Stage, open.Ask<LaunchGame>(withTutorial: true));
        int Shown() => game.tutorialSteps!.tutorialStepObjectList.FindIndex(step => step.Active);
        Assert.Equal(firstStep, Shown());
        stage.Tap(game.Asked.Adds ? At(game, 10) : game.bothDown.Object.MiddleOnStage).Until(() => game.TakesAnswer).Seconds(0.1f);
        Assert.Equal(2, Shown());
        Tap(stage, game.answer.more, game.Asked.Result);
        Assert.Equal(3, Shown());
        Tap(stage, game.answer.more);
        Assert.Equal(2, Shown());
        Tap(stage, game.button_Submit);
        stage.Until(() => game.TakesFuel);
        Assert.True(game.IsTutorial && game.tutorialSteps!.retryStep!.Active);
    }
}
