using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>
/// The kindergarten edition's box. A builder makes it, <see cref="Show"/> brings it in. The device's back key answers no, or
/// okay where there is no other answer.
/// </summary>
public sealed class MessageBoxForZEza : Behaviour
{
    private static readonly Shared<List<MessageBoxForZEza>> Open = new(() => []);

    /// <summary>All labels of the template.</summary>
    public Label[] labels = [];

    public Panel panelForDepth;
    public Sprite panelForHeight;
    public Label labelForAutoSize;
    public bool autoSizeBasedOnText;
    public bool isBackButtonEnabled = true;

    [NotCopied] public Action? actionForYes, actionForNo, actionForOkay;

    /// <summary>A second press of a button does nothing more.</summary>
    public bool isActionTriggeredOnce = true;

    [NotCopied] public Action? onMessageBoxClosed;
    [NotCopied] public bool isAnimating, isClosing;

    public static IReadOnlyList<MessageBoxForZEza> messageBoxList => Open.Value;

    private ScaleTween Scaling => Object.Need<ScaleTween>();

    public static MessageBoxForZEza CreateSmartMessageBoxUniversalWithOkay(SceneObject? uiRoot, string message, Action? actionForOkay = null) =>
        CreateSmartMessageBoxUniversalWithOneButton(uiRoot, message, GameSetting.GetLocalizedString("OK"), 400, actionForOkay);

    public static MessageBoxForZEza CreateSmartMessageBoxUniversalWithOneButton(
        SceneObject? uiRoot, string message, string buttonLabel, int buttonWidth, Action? actionForOkay = null)
    {
        var box = ShowSmartMessageBoxUniversal("Prefabs/MessageBoxForZEza_GeneralMessage_OK", uiRoot, message);
        box.Object.Find("ButtonContainer/Button_OK")?.Find<Button>()?.Rename(buttonLabel, buttonWidth);
        box.actionForOkay = actionForOkay ?? box.Close;
        return box;
    }

    public static MessageBoxForZEza CreateSmartMessageBoxUniversalWithYesNo(
        SceneObject? uiRoot, string message, Action? actionForYes = null, Action? actionForNo = null)
    {
        var box = ShowSmartMessageBoxUniversal("Prefabs/MessageBoxForZEza_GeneralMessage_YesNo", uiRoot, message);
        (box.actionForYes, box.actionForNo) = (actionForYes ?? box.Close, actionForNo ?? box.Close);
        return box;
    }

    /// <summary>Only makes the box; it stays hidden until <see cref="Show"/>.</summary>
    public static MessageBoxForZEza ShowSmartMessageBoxUniversal(string templatePath, SceneObject? uiRoot, string message)
    {
        var box = Templates.Make<MessageBoxForZEza>(templatePath, uiRoot) ?? throw new ArgumentException($"{templatePath} makes no message box");
        box.SetUp(message, GameSetup.UI_PANEL_DEPTH_OF_POP_UP_MESSAGE_BOX);
        box.SetAutoHeightBasedOnMessage(421, 1720);
        Open.Value.Add(box);
        return box;
    }

    public static void DestroyMessageBox(MessageBoxForZEza messageBox)
    {
        messageBox.Object.Destroy();
        Open.Value.Remove(messageBox);
    }

    public static bool HasMessageBox() => Open.Value.Count > 0;

    public static void CloseAllMessageBoxes()
    {
        foreach (var box in Open.Value.Where(box => box.Exists() && !box.isClosing).ToArray())
            box.Close();
    }

    public void SetUp(string message, int depth)
    {
        labelForAutoSize.Text = message;
        panelForDepth.Depth = depth;
    }

    public MessageBoxForZEza SetAutoHeightBasedOnMessage(int extraHeight, int maximumBoxHeight)
    {
        panelForHeight.FitAround(labelForAutoSize, extraHeight, maximumBoxHeight);
        return this;
    }

    public MessageBoxForZEza SetIsActionTriggeredOnce(bool once)
    {
        isActionTriggeredOnce = once;
        return this;
    }

    public MessageBoxForZEza SetIsBackButtonEnabled(bool enabled)
    {
        isBackButtonEnabled = enabled;
        return this;
    }

    public Label[] GetLabels() => labels;

    public bool GetIsClosing() => isClosing;

    public void Show()
    {
        isAnimating = true;
        Object.Show();
        Scaling.Restart();
        After(Scaling.Duration, OnShowingAnimationComplete);
    }

    public void Close()
    {
        isAnimating = isClosing = true;
        Scaling.Reverse();
        After(Scaling.Duration, HideThis);
    }

    public void SelectYes() => Run(ref actionForYes);

    public void SelectNo() => Run(ref actionForNo);

    public void SelectOkay() => Run(ref actionForOkay);

    protected override void Update()
    {
        if (isBackButtonEnabled && !isAnimating && Keys.Pressed(Key.Escape))
            (actionForNo ?? actionForOkay)?.Invoke();
    }

    protected override void OnDestroyed() => Open.Value.Remove(this);

    private void OnShowingAnimationComplete() => isAnimating = isClosing;

    private void HideThis()
    {
        onMessageBoxClosed?.Invoke();
        DestroyMessageBox(this);
    }

    private void Run(ref Action? action)
    {
        var chosen = action;
        if (isActionTriggeredOnce)
            action = null;
        chosen?.Invoke();
    }
}

[Template("Prefabs/MessageBoxForZEza_GeneralMessage_OK")]
class KindergartenBoxTemplate : GameDesign
{
    protected override void Build()
    {
        Here.Hide();
        Here.Layer = Core.InterfaceCamera.Layer;
        var tween = Here.Add<ScaleTween>();
        (tween.From, tween.To, tween.Duration, tween.Method) = (new(0), new(1), 0.3f, Ease.BackOut);
        var box = Here.Add<MessageBoxForZEza>();
        (box.panelForDepth, box.autoSizeBasedOnText) = (Here.Add<Panel>(), true);
        Veil();
        box.panelForHeight = Sprite("Background", Look.Dialog(960, 900, Tint.Orange));
        using (Inside(Edge("Top", box.panelForHeight, 1)))
        {
            // It looks over the edge from behind.
            Sprite("Alien", Cast.Alien(Mood.Happy, 520), 0, 130).Deep(-1).Animated().State("Idle", clip => clip.Breathe()).Loop();
            box.labelForAutoSize = Paragraph("Message", "", 0, -90, Letters.Heading with { Size = 64 }, 780);
        }
        using (Inside(Edge("ButtonContainer", box.panelForHeight, -1)))
            box.labels = [box.labelForAutoSize, .. BuildButtons(box).Select(button => button.Caption!.Get<Label>())];
    }

    protected virtual Button[] BuildButtons(MessageBoxForZEza box) =>
        [Button("Button_OK", 0, 175, Look.Go, "OK", 400, 170).Calls(box.SelectOkay)];
}

[Template("Prefabs/MessageBoxForZEza_GeneralMessage_YesNo")]
sealed class KindergartenQuestionTemplate : KindergartenBoxTemplate
{
    protected override Button[] BuildButtons(MessageBoxForZEza box) =>
    [
        Button("Button_No", -205, 175, Look.Red, "NO", 370, 170).Calls(box.SelectNo),
        Button("Button_Yes", 205, 175, Look.Go, "YES", 370, 170).Calls(box.SelectYes),
    ];
}
