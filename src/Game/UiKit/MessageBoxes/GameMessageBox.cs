using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>
/// A notice, an error or a question over everything else: title, message, buttons. Build one with a Show method, then
/// chain what is special about it. Texts are shown as they come: the caller translates them.
/// </summary>
public sealed class GameMessageBox : Behaviour
{
    private const string UniversalTemplate = "Prefabs/GameMessageBox_Universal_Smart_2";
    private const int HighestBox = 1720;

    /// <summary>From this height on a box has room for its side bars.</summary>
    private const int HeightWithBars = 1100;

    /// <summary>A message lower than this stands in the middle of its room.</summary>
    private const int LowestMessage = 195;

    public delegate void OnClickCallback(GameMessageBox messageBox);

    private static readonly Shared<List<GameMessageBox>> Open = new(() => []);

    public SceneObject panelForPosition;
    public Sprite panelForHeight;
    public Label titleLabel, messageLabel;

    /// <summary>Button i runs callback i.</summary>
    public Button[] buttonList = [];

    /// <summary>What only a high box has room for.</summary>
    public SceneObject[] sideBars = [];

    /// <summary>Any click closes the box, after its callback.</summary>
    public bool isAutoClosed = true;

    [NotCopied] public Panel thisUiPanel;

    /// <summary>The open boxes, newest last.</summary>
    public static IReadOnlyList<GameMessageBox> gameMessageBoxList => Open.Value;

    public static GameMessageBox ShowMessageBox(string templatePath, string title, string message, params OnClickCallback?[] callbacks)
    {
        var root = Finder.First<InterfaceRoot>()?.Object ?? GameMessageBoxUiRoot.Instance.Object;
        var box = Templates.Make<GameMessageBox>(templatePath, root) ?? throw new ArgumentException($"{templatePath} makes no message box");
        box.SetUp(title, message, callbacks);
        Open.Value.Add(box);
        return box;
    }

    public static GameMessageBox ShowMessageBox2D(string title, string message, params OnClickCallback?[] callbacks) =>
        ShowMessageBox("Prefabs/GameMessageBox_2D", title, message, callbacks);

    public static GameMessageBox ShowMessageBox3D(string title, string message, params OnClickCallback?[] callbacks) =>
        ShowMessageBox("Prefabs/GameMessageBox_3D", title, message, callbacks);

    public static GameMessageBox ShowSmartMessageBox2D(string title, string message, params OnClickCallback?[] callbacks) =>
        ShowMessageBox("Prefabs/GameMessageBox_2D_Smart", title, message, callbacks).FitToMessage(806);

    public static GameMessageBox ShowSmartMessageBox3D(string title, string message, params OnClickCallback?[] callbacks) =>
        ShowMessageBox("Prefabs/GameMessageBox_3D_Smart", title, message, callbacks).FitToMessage(806);

    /// <summary>The common box with one button, "OK".</summary>
    public static GameMessageBox ShowSmartMessageBoxUniversal(string title, string message, params OnClickCallback?[] callbacks) =>
        ShowSmartMessageBoxUniversal(title, message, GameSetting.GetLocalizedString("OK"), 300, callbacks);

    public static GameMessageBox ShowSmartMessageBoxUniversal(string title, string message, string buttonLabel, int buttonWidth, params OnClickCallback?[] callbacks) =>
        ShowSmartMessageBoxUniversal(UniversalTemplate, title, message, buttonLabel, buttonWidth, callbacks);

    /// <summary>The common box, with a planet: that is where coins are earned.</summary>
    public static GameMessageBox ShowMissingCoins(string title, string message) =>
        ShowSmartMessageBoxUniversal(CoinMessageBoxTemplate.Path, title, message, GameSetting.GetLocalizedString("OK"), 300);

    public static GameMessageBox ShowSmartMessageBoxUniversal(
        string templatePath, string title, string message, string buttonLabel, int buttonWidth, params OnClickCallback?[] callbacks)
    {
        var box = ShowMessageBox(templatePath, title, message, callbacks).FitToMessage(660);
        if (box.messageLabel.Height < LowestMessage)
            box.messageLabel.Object.LocalPosition -= new Vector3(0, (LowestMessage - box.messageLabel.Height) / 2f, 0);
        if (box.Button("Button_OK") is { } button)
            button.Rename(buttonLabel, buttonWidth);
        box.StepInFront();
        return box;
    }

    public static void DestroyMessageBox(GameMessageBox messageBox)
    {
        messageBox.Object.Destroy();
        Open.Value.Remove(messageBox);
    }

    public static void DestroyLastMessageBox()
    {
        if (HasMessageBox())
            DestroyMessageBox(Open.Value[^1]);
    }

    public static bool HasMessageBox() => Open.Value.Count > 0;

    public GameMessageBox SetIsAutoClosed(bool autoClosed)
    {
        isAutoClosed = autoClosed;
        return this;
    }

    public GameMessageBox SetLocalPosition(Vector3 position)
    {
        panelForPosition.LocalPosition = position;
        return this;
    }

    /// <summary>Among all panels; 20000 lies over everything.</summary>
    public GameMessageBox SetDepth(int depth)
    {
        thisUiPanel.Depth = depth;
        return this;
    }

    public GameMessageBox SetHeight(int height)
    {
        panelForHeight.Height = height;
        return this;
    }

    /// <summary>Makes the box so much higher than its message. What is too long for the highest box is written smaller.</summary>
    public GameMessageBox SetAutoHeightBasedOnMessage(int extraHeightForBoxResizingBasedOnMessage, int maximumBoxHeight)
    {
        panelForHeight.FitAround(messageLabel, extraHeightForBoxResizingBasedOnMessage, maximumBoxHeight);
        return this;
    }

    /// <summary>Translates the box again whenever the language changes. Only for a box with "OK".</summary>
    public GameMessageBox FollowLanguage(string titleTerm, string messageTerm)
    {
        titleLabel.ShowTerm(titleTerm);
        messageLabel.ShowTerm(messageTerm);
        Button("Button_OK")?.Caption?.Find<Label>()?.ShowTerm("OK");
        return this;
    }

    public int GetHeight() => panelForHeight.Height;

    public Label GetMessageLabel() => messageLabel;

    /// <summary>Where touches are read in depth, the box has to stand before the game.</summary>
    internal void StepInFront()
    {
        if (GameSetup.GetCurrentGameDimensionType() != GameSetup.GameDimensionType.THREE_DIMENSIONAL)
            return;
        if (Button("Button_OK") is { } button)
            button.Object.LocalPosition = button.Object.LocalPosition with { Z = -1 };
        Object.Position = Object.Position with { Z = GameSetup.Z_POSITION_OF_GAME_MESSAGE_BOX };
    }

    protected override void OnDestroyed() => Open.Value.Remove(this);

    private void SetUp(string title, string message, OnClickCallback?[] callbacks)
    {
        titleLabel.Text = title;
        messageLabel.Text = message;
        for (var i = 0; i < buttonList.Length; i++)
        {
            if (i < callbacks.Length && callbacks[i] is { } callback)
                buttonList[i].Clicked.Add(() => callback(this));
            buttonList[i].Clicked.Add(ProcessClickEvent);
            buttonList[i].Final();
        }
        thisUiPanel = Object.Get<Panel>();
    }

    private void ProcessClickEvent()
    {
        if (isAutoClosed)
            DestroyMessageBox(this);
    }

    private GameMessageBox FitToMessage(int extraHeight)
    {
        SetAutoHeightBasedOnMessage(extraHeight, HighestBox).SetLocalPosition(new(0, 10, 0));
        if (GetHeight() < HeightWithBars)
            foreach (var bar in sideBars)
                bar.Hide();
        return this;
    }

    private Button? Button(string name) => Array.Find(buttonList, button => button.Name == name);
}
