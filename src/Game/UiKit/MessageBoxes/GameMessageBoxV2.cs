using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>A small box with a sign for good news, a warning or a lost connection. It scales in and out.</summary>
public sealed class GameMessageBoxV2 : Behaviour
{
    private const string RootTag = "GameMessageBoxV2";
    private const float Scaling = 0.25f, UntilGone = 0.33f;

    public enum MessageType { GOOD, WARNING, OFFLINE }

    public delegate void OnClickCallback(GameMessageBoxV2 messageBox);

    public SceneObject panelBase;
    public MessageIcon[] messageIcons = [];
    public Label titleLabel, messageLabel;
    [NotCopied] public MessageType selectedMessageType;

    /// <summary>A box has either the first or the other two.</summary>
    public Button? okayButton, yesButton, noButton;

    private bool isClosing;

    [CopiedWithOwner]
    public sealed class MessageIcon
    {
        public MessageType selectedType;
        public SceneObject iconObject;
    }

    public static GameMessageBoxV2 ShowMessageBoxWithOkay(MessageType messageType, string title, string message, OnClickCallback? okayCallback) =>
        ShowMessageBox("Prefabs/GameMessageBoxV2_Okay", messageType, title, message, okayCallback, null, null);

    public static GameMessageBoxV2 ShowMessageBoxWithYesAndNo(
        MessageType messageType, string title, string message, OnClickCallback? yesCallback, OnClickCallback? noCallback) =>
        ShowMessageBox("Prefabs/GameMessageBoxV2_YesNo", messageType, title, message, null, yesCallback, noCallback);

    public static GameMessageBoxV2 ShowMessageBox(
        string templatePath, MessageType messageType, string title, string message,
        OnClickCallback? okayCallback, OnClickCallback? yesCallback, OnClickCallback? noCallback)
    {
        var root = Finder.Tagged(RootTag) ?? Templates.Make("Prefabs/GameMessageBoxV2_UiRoot");
        var box = Templates.Make<GameMessageBoxV2>(templatePath, root) ?? throw new ArgumentException($"{templatePath} makes no message box");
        box.Show(messageType, title, message, okayCallback, yesCallback, noCallback);
        return box;
    }

    public void Show(
        MessageType messageType, string title, string message, OnClickCallback? okayCallback, OnClickCallback? yesCallback, OnClickCallback? noCallback)
    {
        selectedMessageType = messageType;
        foreach (var icon in messageIcons)
            if (icon.selectedType == messageType)
                icon.iconObject.Show();
        titleLabel.Text = title;
        messageLabel.Text = message;
        Bind(okayButton, okayCallback);
        Bind(yesButton, yesCallback);
        Bind(noButton, noCallback);
        panelBase.ScaleTo(1, Scaling, Ease.InOut);
    }

    public void Close() => StartRoutine(RunClosing());

    public IEnumerator<Wait> RunClosing()
    {
        isClosing = true;
        panelBase.ScaleTo(0, Scaling, Ease.InOut);
        yield return UntilGone;
        Object.Destroy();
    }

    private void Bind(Button? button, OnClickCallback? callback) => button?.Calls(() =>
    {
        // A quick second tap meets a box that is on its way out.
        if (isClosing)
            return;
        callback?.Invoke(this);
        Close();
    });
}

[Template("Prefabs/GameMessageBoxV2_UiRoot")]
sealed class SignBoxRootTemplate : GameDesign
{
    protected override void Build()
    {
        Here.Tag = "GameMessageBoxV2";
        Here.Layer = Core.InterfaceCamera.Layer;
        Here.Add<InterfaceRoot>();
    }
}

[Template("Prefabs/GameMessageBoxV2_Okay")]
class SignBoxTemplate : GameDesign
{
    protected override void Build()
    {
        Here.Add<Panel>().Depth = 15000;
        var box = Here.Add<GameMessageBoxV2>();
        box.panelBase = Group("Base");
        box.panelBase.LocalScale = default;
        using var _ = Inside(box.panelBase);
        Veil();
        Sprite("Sheet", Look.Dialog(940, 820), 0, 0);
        box.messageIcons =
        [
            Sign(GameMessageBoxV2.MessageType.GOOD, "party-popper", Tint.Green),
            Sign(GameMessageBoxV2.MessageType.WARNING, "warning", Tint.Orange),
            Sign(GameMessageBoxV2.MessageType.OFFLINE, "satellite-dish", Tint.Red),
        ];
        box.titleLabel = Text("Title", "", 0, 200, Letters.Heading with { Size = 80 }, 780);
        box.messageLabel = Text("Message", "", 0, 15, Letters.Body with { Size = 54 }, 760, 250);
        BuildButtons(box);
    }

    protected virtual void BuildButtons(GameMessageBoxV2 box) => box.okayButton = Button("Button_Okay", 0, -235, Look.Go, "OK", 340, 160);

    private GameMessageBoxV2.MessageIcon Sign(GameMessageBoxV2.MessageType type, string picture, Tint tint) => new()
    {
        selectedType = type,
        iconObject = Badge($"Icon_{type}", picture, 385, tint).Object.Hidden(),
    };
}

[Template("Prefabs/GameMessageBoxV2_YesNo")]
sealed class SignQuestionTemplate : SignBoxTemplate
{
    protected override void BuildButtons(GameMessageBoxV2 box)
    {
        box.noButton = Button("Button_No", -200, -235, Look.Blue, "NO", 370, 160);
        box.yesButton = Button("Button_Yes", 200, -235, Look.Go, "YES", 370, 160);
    }
}
