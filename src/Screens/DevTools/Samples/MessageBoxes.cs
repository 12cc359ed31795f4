/*
 * Lets a developer open the game's message boxes with texts and settings of their own.
 * MessageBoxScene serves the plain box, whose open button is hidden until the box is pressed or
 * closed by CloseLast. MessageFormScene has one form for three boxes: MessageForm hides the form,
 * a subclass opens its box, and the callback brings the form back. It also holds a demo that opens
 * and closes the newer box by key or button.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Samples;

[Tool("Tool.MessageBox", "Message box", "Set depth, height and place, and open the plain box")]
sealed class MessageBoxScene : ToolScene
{
    protected override void BuildTrial()
    {
        var test = Part<TestGameMessageBox>("test");
        Hero(Animals.Panda, 0, -130, 600);
        test.buttonObject = Button("open", 0, 625, Look.Go, "OPEN", 440, 140).Calls(test.ShowMessageBox).Object;
        var closes = Toggle("closes", -90, -582, "Closes when pressed", 96);
        // The toggle takes its first state from the test; from then on each press writes back to
        // it.
        closes.IsOn = test.isAutoClosed;
        closes.Calls(() => test.isAutoClosed = closes.IsOn);
        test.titleField = Field("Title", "Hello!");
        test.messageField = Field("Message", "A plain box.");
        test.depthField = Field("Depth", "2000", InputKind.Digits);
        test.heightField = Field("Height", "0", InputKind.Digits);
        test.placeField = Field("Moved up by", "0", InputKind.Number);
        // A box that stays open covers all else.
        foreach (var button in (SceneObject[])[test.buttonObject, Control("Close the last", test.CloseLast, Look.Orange).Object])
            button.Add<Panel>().Depth = 20001;
    }
}

/// <summary>Opens the plain box with all that can be set.</summary>
sealed class TestGameMessageBox : Behaviour
{
    public InputField titleField, messageField, depthField, heightField, placeField;
    public bool isAutoClosed = true;
    public SceneObject buttonObject;

    /// <summary>
    /// Hides the open button, so every way of finishing with the box has to show it again: OnClick
    /// does, and so does CloseLast.
    /// </summary>
    public void ShowMessageBox()
    {
        buttonObject.Hide();
        var box = GameMessageBox.ShowMessageBox2D(titleField.Value, messageField.Value, OnClick)
            .SetIsAutoClosed(isAutoClosed).SetDepth((int)ToolScene.Number(depthField));
        // Zero leaves the box at its own place, while 150 puts it 150 up and -80 puts it 80 down.
        if (ToolScene.Number(placeField) is var up and not 0)
            box.SetLocalPosition(new Vector3(0, up, 0));
        // Zero, the form's default, keeps the height the box has by itself.
        if (ToolScene.Number(heightField) is var height and > 0)
            box.SetHeight((int)height);
    }

    /// <summary>For a box that its own button leaves open.</summary>
    public void CloseLast()
    {
        GameMessageBox.DestroyLastMessageBox();
        // Shown here directly, so the button's return does not depend on OnClick being called.
        buttonObject.Show();
    }

    private void OnClick(GameMessageBox box)
    {
        GameLog.Debug("Button Clicked!");
        buttonObject.Show();
    }
}

/// <summary>One form, three boxes.</summary>
[Tool("Tool.MessageBoxes", "Boxes with a text", "Write a title and a message, and see them in each box")]
sealed class MessageFormScene : ToolScene
{
    protected override void BuildTrial()
    {
        using (Inside(Card("form", 0, 250, 940, 640)))
        {
            var title = InputField("title text", 0, 190, "Title", 840);
            var message = TextBox("message text", 0, -60, "Message", 840, 300);
            (title.Value, message.Value) = ("A title", "A message that is long enough to need a second line in the box.");
            // The three tests share the same two fields and the same card, which Here gives only
            // inside this block. Each part's name is also its button's caption.
            foreach (var test in (MessageForm[])[Part<TestGameMessageBox2>("Smart box"), Part<TestGameMessageBox3>("Universal box"), Part<TestAnnouncementBox>("Announcement")])
            {
                (test.titleInput, test.messageInput, test.containerObject) = (title, message, Here);
                Control(test.Name, test.Submit, Look.Go);
            }
        }
        Part<GameMessageBoxV2_Demo>("second generation");
        // Looks the demo up at each press; the part made just above is what lets the result be
        // taken as not null.
        Control("Newer box: Q", () => Finder.First<GameMessageBoxV2_Demo>()!.Turn());
    }
}

/// <summary>The form is hidden while its box is open.</summary>
abstract class MessageForm : Behaviour
{
    public InputField titleInput, messageInput;
    public SceneObject containerObject;

    /// <summary>
    /// The texts are read at the press, so later edits do not reach an open box.
    /// </summary>
    public void Submit()
    {
        containerObject.Hide();
        Open(titleInput.Value, messageInput.Value, _ => containerObject.Show());
    }

    /// <summary>
    /// An implementation must pass close on to its box; otherwise the form stays hidden after the
    /// box is gone.
    /// </summary>
    protected abstract void Open(string title, string message, GameMessageBox.OnClickCallback close);
}

sealed class TestGameMessageBox2 : MessageForm
{
    protected override void Open(string title, string message, GameMessageBox.OnClickCallback close) =>
        GameMessageBox.ShowSmartMessageBox2D(title, message, close);
}

sealed class TestGameMessageBox3 : MessageForm
{
    protected override void Open(string title, string message, GameMessageBox.OnClickCallback close) =>
        GameMessageBox.ShowSmartMessageBoxUniversal(title, message, Localiser.Translate("OK"), 300, close);
}

sealed class TestAnnouncementBox : MessageForm
{
    protected override void Open(string title, string message, GameMessageBox.OnClickCallback close) =>
        AnnouncementBox.ShowAnnouncementBox2D(GameRandom.Range(1, 4), title, message, close);
}

/// <summary>A key opens the newer box and closes it again.</summary>
sealed class GameMessageBoxV2_Demo : Behaviour
{
    public Key hotkey = Key.Q;

    /// <summary>
    /// The box opened last, or null. The box gets no callback, so nothing here is told when its own
    /// button closes it; Turn therefore asks Exists before using it.
    /// </summary>
    [NotCopied]
    public GameMessageBoxV2? gameMessageBoxComponent;

    protected override void Update()
    {
        // While an input field is selected the key belongs to the text being typed. With nothing
        // selected the check yields null and the key counts.
        if (Keys.Pressed(hotkey) && Pointer.Selected?.Find<InputField>() is null)
            Turn();
    }

    public void Turn()
    {
        if (gameMessageBoxComponent.Exists())
        {
            gameMessageBoxComponent.Close();
            // Forgets the closed box, so the next call opens a new one.
            gameMessageBoxComponent = null;
        }
        else
            gameMessageBoxComponent = GameMessageBoxV2.ShowMessageBoxWithOkay(GameMessageBoxV2.MessageType.GOOD, "How are you?", "I am fine.", null);
    }
}
