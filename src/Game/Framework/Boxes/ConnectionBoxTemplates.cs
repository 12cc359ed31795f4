using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>A sheet with a picture, a few words and two ways on.</summary>
abstract class ConnectionBoxTemplate : GameDesign
{
    protected Label Title { get; private set; }

    protected Label Message { get; private set; }

    protected void Build(InGameConnectionBox box, string picture, string title, string message)
    {
        Here.LocalScale = default;
        Here.Add<Panel>().Depth = PanelDepths.ConnectionBox;
        Veil();
        box.clickingSound = Resources.Sound("tap");
        using (Inside(Sprite("sheet", Look.Dialog(920, 1260))))
        {
            Image("picture", picture, 0, 410, 270).Animated().State("Float", clip => clip.Hover()).Loop();
            Title = Text("title", title, 0, 205, Letters.Heading, 760);
            Message = Text("message", message, 0, 0, Letters.Body, 780, 270);
            Message.Fit = LabelFit.Shrink;
            Button("reconnect", 0, -270, Look.Go, "TRY AGAIN", 620, 160).Calls(box.ClickToReconnectToInternet);
            box.logOutButton = Button("log out", 0, -460, Look.Blue, "Log-out", 520, Finger).Calls(box.ClickToLogout);
            box.logOutButtonLabel = box.logOutButton.Caption!.Get<Label>();
        }
    }
}

[Template("Prefabs/Panel_InGameOfflineMessageBox")]
sealed class OfflineMessageBoxTemplate : ConnectionBoxTemplate
{
    protected override void Build() => Build(Here.Add<InGameOfflineMessageBox>(), "satellite-dish", "OFFLINE",
        "Please make sure you are connected to the internet so that you can continue to play the game.");
}

[Template("Prefabs/Panel_InGameGetQuestionIssueMessageBox")]
sealed class GetQuestionIssueMessageBoxTemplate : ConnectionBoxTemplate
{
    protected override void Build()
    {
        var box = Here.Add<InGameGetQuestionIssueMessageBox>();
        Build(box, "satellite-dish", "", "");
        (box.titleLabel, box.messageLabel) = (Title, Message);
    }
}
