using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Startup;

public class SceneTransitionTests
{
    [Theory]
    [InlineData("Test.Shore", "go")]
    [InlineData("AllScenes", "back")]
    public void A_child_gets_to_the_next_scene_behind_a_curtain_that_always_opens(string from, string button)
    {
        using var stage = new PlayStage(settings: new Dictionary<string, string> { ["development"] = "true" }).Open(from).Seconds(1);
        var (heard, taps) = (new List<string>(), 0);
        var transition = SceneTransition.Instance;
        transition.OnTransitionStarted = () => heard.Add("started in " + stage.SceneName);
        transition.OnTransitionEnded = () => heard.Add("ended in " + stage.SceneName);
        stage.Find(button).Get<Button>().Calls(() => taps++);
        // A game that was paused when it was left holds nothing up.
        GameClock.Scale = 0;

        transition.LoadScene("Test.Island");
        stage.Frames(5).Tap(button);
        Assert.Equal(0, taps);
        stage.Until(() => heard.Count == 2);

        Assert.Equal(["started in " + from, "ended in Test.Island"], heard);
        Assert.Equal(from, SceneTransition.lastScene);
        stage.Find("go").Get<Button>().Calls(() => taps++);
        stage.Frames(2).Tap("go");
        Assert.Equal(1, taps);
        Assert.DoesNotContain(stage.Texts, text => text == from);
    }

    [Fact]
    public void Who_changes_their_mind_while_the_curtain_closes_gets_where_they_asked_last()
    {
        using var stage = new PlayStage().Open("Test.Shore");
        SceneTransition.Instance.LoadScene("Hub");
        stage.Frames(10);
        SceneTransition.Instance.LoadScene("Test.Island");
        stage.Seconds(2);
        Assert.Equal(("Test.Island", "Test.Shore"), (stage.SceneName, SceneTransition.lastScene));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_scene_that_cannot_be_opened_brings_the_child_back_with_a_word_about_it(bool behindCurtain)
    {
        using var stage = new PlayStage().Open("Test.Shore");
        if (behindCurtain)
            SceneTransition.Instance.LoadScene("Test.Atlantis");
        else
        {
            // Older menus go through the scene between scenes by themselves.
            SceneTransition.lastScene = "Test.Shore";
            StoredSettings.SetText("LoadLevel", "Test.Atlantis");
            SceneLoader.Load("TransitionScene");
        }
        stage.Until(() => stage.Shows("Oops!"));
        stage.Seconds(1).Tap("Button_OK").Frames(2);
        Assert.Equal("Test.Shore", stage.SceneName);
        Assert.False(stage.Shows("Oops!") || Pointer.EventsIgnored);
    }

    [Fact]
    public void The_hub_travels_fast_without_a_curtain()
    {
        using var stage = new PlayStage().Open("Test.Shore");
        var ended = 0;
        SceneTransition.Instance.OnTransitionEnded = () => ended++;
        SceneTransition.lastScene = "Hub";
        SceneLoader.Load("Test.Island");
        stage.Seconds(2);
        Assert.Equal((0, true), (ended, stage.Shows("Test.Island")));
    }
}
