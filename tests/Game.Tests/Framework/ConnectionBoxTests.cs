using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;
using static Tolvik.Game.Framework.InGameGetQuestionIssueMessageBox;

namespace Tolvik.Game.Tests.Framework;

public class ConnectionBoxTests
{
    [Theory]
    [InlineData(MessageType.TIME_OUT, false, "TIME-OUT", true)]
    [InlineData(MessageType.TIME_OUT, true, "TIME-OUT", false)]
    [InlineData(MessageType.TECHNICAL_ERROR, false, "Planet ID: 220", false)]
    public void The_box_closes_by_itself_unless_the_child_has_to_decide(MessageType type, bool waitsForChild, string text, bool closes)
    {
        using var frame = new GameFrame().Open();
        GameClock.Scale = 0;
        var closed = 0;
        var box = Templates.Make<InGameGetQuestionIssueMessageBox>("Prefabs/Panel_InGameGetQuestionIssueMessageBox", frame.Stage.Find("interface"))!;
        box.onCloseCallback = () => closed++;
        box.ShowMessage(type, "220", waitsForChild);
        Assert.True(frame.Stage.Seconds(1).Shows(text));
        frame.Stage.Seconds(1.5f);
        Assert.Equal(closes, closed == 1);
        if (closes)
            return;

        Assert.False(box.logOutButton.Enabled);
        Assert.True(frame.Stage.Shows("Log out (8)"));
        frame.Stage.Seconds(8);
        Assert.True(box.logOutButton.Enabled);
        frame.Stage.Tap("reconnect").Tap("reconnect").Seconds(0.5f);
        Assert.Equal((1, false), (closed, box.Exists()));
    }

    [Fact]
    public void A_service_that_never_answers_is_asked_twice_and_then_the_child_may_leave()
    {
        using var web = new TestWeb(call => new("{\"status\":\"success\"}", Lost: call.Path.EndsWith("/request-all", StringComparison.Ordinal)));
        using var stage = new PlayStage(settings: new Dictionary<string, string> { ["service_root"] = web.Root }, options: game => game with { FramesPerAnswer = 0 });
        stage.Game.Enter();
        StoredSettings.SetText("X-game-code", "mia");
        UserProfileManager.currentPlayerLoginMode = UserProfileManager.PlayerLoginMode.NORMAL_MODE;
        stage.Open("P9902_AL").Seconds(61);
        Assert.True(stage.Shows("TIME-OUT"));
        Assert.False(stage.Seconds(3).Shows("TIME-OUT"));
        Assert.True(stage.Seconds(75).Shows("TIME-OUT"));
        stage.Tap("log out").Until(() => stage.SceneName == GameSetting.SCENE_OF_PLAYER_LOGIN, "the way out");
    }
}
