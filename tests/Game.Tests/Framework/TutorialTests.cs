using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Framework;

public class TutorialTests
{
    [Fact]
    public void A_tutorial_shows_its_steps_and_its_exit_starts_the_game()
    {
        using var frame = new GameFrame().Open("Test.Explained.Steps");
        var (stage, tutorial) = (frame.Stage, frame.Stage.Find<GameTutorialAnimation>());
        stage.Tap("yes").Seconds(0.7f);
        Assert.True(stage.Shows("Read") && !stage.Shows("How much is it?"));
        Assert.Equal(1, tutorial.tutorialIndex);
        stage.Tap("Button_Next (Sprite)").Tap("Button_Next (Sprite)").Seconds(0.5f);
        Assert.Equal((3, true, false), (tutorial.tutorialIndex, stage.Shows("Choose"), stage.Shows("Read")));
        stage.Tap("Button_Replay (Sprite)").Seconds(0.5f).Tap("Button_Next (Sprite)").Seconds(0.5f);
        Assert.True(stage.Shows("Count") && !stage.Shows("Choose"));

        stage.Tap("Button_Exit (Sprite)").Seconds(0.5f);
        Assert.Equal(GameStatus.GAME_STARTED, frame.Game.GetCurrentGameStatus());
        Assert.True(stage.Shows("How much is it?") && !stage.Shows("How to play"));
        frame.Answer(rightly: true);
    }

    [Fact]
    public void Praise_for_the_tutorial_outlasts_a_pause_and_goes_with_a_touch_of_the_game()
    {
        using var frame = new GameFrame().Open();
        var (stage, steps) = (frame.Stage, frame.Game.tutorialSteps!);
        stage.Tap("yes").Until(() => frame.Game.IsOpen, "the tutorial");
        var praise = steps.successStep = steps.tutorialStepObjectList[0];
        stage.Tap("choice 0").Until(() => !praise.Active).Until(() => praise.Active && frame.Game.IsOpen, "the praise");
        stage.Tap("pause").Seconds(0.3f).Tap("resume").Seconds(0.3f);
        Assert.True(praise.Active);
        stage.Tap("board");
        Assert.False(praise.Active);
    }

    [Fact]
    public void An_instruction_goes_on_until_it_is_closed_and_leads_into_the_game()
    {
        using var frame = new GameFrame().Open("Test.Explained.AtOnce");
        var (stage, ui) = (frame.Stage, UiManager_Tolvik.Instance!);
        stage.Tap("yes").Seconds(10);
        Assert.Equal((true, GameStatus.TUTORIAL), (stage.Shows("Count"), frame.Game.GetCurrentGameStatus()));
        stage.Tap("close").Seconds(0.7f);
        Assert.Equal((false, GameStatus.GAME_STARTED), (ui.GetIsPlayingInstructionAnimation(), frame.Game.GetCurrentGameStatus()));
        frame.Answer(rightly: true);
    }

    [Fact]
    public void A_game_with_hint_buttons_starts_by_itself_and_its_hint_can_always_be_closed()
    {
        using var frame = new GameFrame();
        var stage = frame.Stage.Open("Test.Explained.Hint").Until(() => frame.Game.IsOpen, "the first question");
        Assert.True(UiManager_Tolvik.Instance!.hintAnimation!.IsShown);
        UiManager_Tolvik.Instance.StopHintAnimation();
        foreach (var button in new[] { "hint", "second hint" })
        {
            // The back key doesn't stop the clock beneath it.
            Assert.True(stage.Seconds(0.5f).Tap(button).Seconds(6).Key(Key.Escape).Shows("Count"));
            Assert.False(stage.Tap("close").Seconds(0.5f).Shows("Count"));
            frame.Answer(rightly: false);
        }
        Assert.DoesNotContain(stage.Game.LogEntries, entry => entry.Text.Contains("no picture", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("hint", "pause", false), InlineData("pause", "hint", false)]
    [InlineData("hint", "pause", true), InlineData("pause", "hint", true)]
    public void Two_fingers_never_open_the_hint_over_the_pause_menu(string first, string second, bool inOneFrame)
    {
        using var frame = new GameFrame();
        var stage = frame.Stage.Open("Test.Explained.Hint").Until(() => frame.Game.IsOpen, "the first question");
        stage.Tap("close").Seconds(1);
        var hand = new InputState { Fingers = { [1] = stage.PlaceOf(stage.Find(first)), [2] = stage.PlaceOf(stage.Find(second)) } };
        stage.Game.Frame(hand);
        foreach (var finger in (int[])[1, 2])
        {
            hand.Fingers.Remove(finger);
            if (!inOneFrame || hand.Fingers.Count == 0)
                stage.Game.Frame(hand);
        }
        stage.Seconds(0.5f);
        Assert.Equal((first == "hint", first == "pause"), (UiManager_Tolvik.Instance!.hintAnimation!.IsShown, GameClock.Scale == 0));
    }
}
