using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

[Scene("Test.Empty")]
sealed class EmptyScene : GameDesign
{
    protected override void Build() => Backdrop();
}

[Scene("Test.Deep")]
sealed class DeepScene : GameDesign
{
    protected override void Build() => InterfaceCamera(CameraEventMode.World3D);
}

public class GameMessageBoxTests
{
    [Fact]
    public void A_click_runs_the_callback_and_then_closes_the_box()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Empty");
        var heard = new List<string>();
        var box = GameMessageBox.ShowSmartMessageBoxUniversal("Title", "Message", clicked => heard.Add($"{clicked.titleLabel.Text} {GameMessageBox.HasMessageBox()}"));

        Assert.True(stage.Frames(20).Shows("Message"));
        stage.Tap("Button_OK").Frames(2);

        Assert.Equal(["Title True"], heard);
        Assert.False(box.Exists() || GameMessageBox.HasMessageBox());
        GameMessageBox.DestroyLastMessageBox();
    }

    [Fact]
    public void A_box_that_is_not_closed_by_clicks_stays_over_the_scene_until_the_scene_goes()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Empty");
        var clicks = 0;
        GameMessageBox.ShowSmartMessageBoxUniversal("", "", "Update", 380, _ => clicks++).SetDepth(20000).SetIsAutoClosed(false);
        stage.Frames(20).Tap("Button_OK").Tap("Button_OK");
        Assert.Equal((2, true), (clicks, GameMessageBox.HasMessageBox()));

        stage.Open("Test.Empty");
        Assert.False(GameMessageBox.HasMessageBox());
    }

    [Theory]
    [InlineData(1, 660 + 65, false)]
    [InlineData(8, 660 + 523, true)]
    [InlineData(40, 1720, true)]
    public void The_box_grows_with_its_message_up_to_a_limit(int lines, int height, bool hasBars)
    {
        using var stage = new PlayStage();
        stage.Open("Test.Empty");
        var box = GameMessageBox.ShowSmartMessageBoxUniversal("Title", string.Join('\n', Enumerable.Repeat("line", lines)));
        Assert.InRange(box.GetHeight(), height - 25, height + 25);
        Assert.Equal(Math.Min(box.GetMessageLabel().Height + 660, 1720), box.GetHeight());
        Assert.Equal(hasBars, box.Object.Find("Box/Bar_Left")!.Active);
    }

    [Theory]
    [InlineData("Test.Empty", 0, 0)]
    [InlineData("Test.Deep", -7, -1)]
    public void In_a_deep_scene_the_box_steps_in_front_of_the_game(string scene, float depth, float buttonDepth)
    {
        using var stage = new PlayStage();
        stage.Open(scene);
        var box = GameMessageBox.ShowSmartMessageBoxUniversal("", "");
        Assert.Equal((depth, buttonDepth), (MathF.Round(box.Object.Position.Z, 3), box.buttonList[0].Object.LocalPosition.Z));
    }
}
