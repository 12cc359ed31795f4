using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Tests.Adaptive;

public class DisplayTests
{
    [Fact]
    public void A_paused_game_stands_still_and_goes_on()
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        var menu = frame.Engine.guiController.pauseMenuPanel;
        stage.Tap("pause").Seconds(0.5f);
        var time = GameClock.Time;
        stage.Seconds(2);
        Assert.Equal((time, true), (GameClock.Time, BackButtonScript.isEnablePauseMenu));
        // Closed and at once opened again, the menu must not vanish over a stopped game.
        stage.Key(Key.Escape).Key(Key.Escape).Seconds(1);
        Assert.True(GameClock.Scale == 0 && menu.pauseMenuPanelObject.ActiveInHierarchy);
        stage.Tap("go on").Seconds(0.5f);
        Assert.True(GameClock.Scale == 1 && !menu.blockerObjectOne.Active && !BackButtonScript.isEnablePauseMenu);
        frame.Answer("r").UntilAsked();

        DataManager.isPlayingAssignedGameFromPlaylist = true;
        stage.Tap("pause").Seconds(0.5f).Tap("menu").Frames(2);
        Assert.True(GameClock.Scale == 1 && DataManager.needToOpenPlaylist);
    }

    [Fact]
    public void The_instruction_repeats_until_it_is_closed()
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        var hints = frame.Engine.hintController;
        stage.Tap("instruction").Seconds(20);
        Assert.True(hints.isPlayingHintAnimation && stage.Shows("How to play"));
        stage.Tap("close").Seconds(0.5f);
        Assert.False(hints.isPlayingHintAnimation || hints.blockerObject!.Active);
    }

    [Fact]
    public void Decorations_come_and_go_with_their_levels()
    {
        using var frame = new AdaptiveFrame();
        frame.Open();
        var backgrounds = frame.Engine.backgroundController;
        var (three, four) = (backgrounds.backgroundObjectsForLevelThree, backgrounds.backgroundObjectsForLevelFour);
        var shared = three.Intersect(four).Single()!;
        backgrounds.ShowLevelThree();
        frame.Stage.Seconds(2);
        shared.Get<Animator>().Play("Disappear", 0);
        frame.Stage.Seconds(0.5f);
        backgrounds.ShowLevelFour();
        frame.Stage.Seconds(0.2f);
        // What belongs to both levels isn't brought in anew.
        Assert.Equal("Disappear", shared.Get<Animator>().Current.Name);
        Assert.Equal("Disappear", three[0]!.Get<Animator>().Current.Name);
        Assert.Equal("Appear", four[0]!.Get<Animator>().Current.Name);
        Assert.False(backgrounds.backgroundObjectsForLevelFive[0]!.Active);
    }
}
