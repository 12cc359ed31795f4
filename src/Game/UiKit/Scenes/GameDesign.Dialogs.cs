using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>Darkens what lies behind and takes its touches.</summary>
    protected Sprite Veil(float strength = 0.6f)
    {
        var veil = Sprite("veil", Look.Rectangle(8, 8), 0, 0, 4000, 4000).Tinted(new Color(0.05f, 0.02f, 0.18f, strength)).Deep(-100);
        Touchable(veil);
        veil.Object.Get<BoxCollider>().TouchOnly = true;
        return veil;
    }

    /// <summary>
    /// A question or a message over the scene, as high as its text, with its buttons side by side below. What the buttons do
    /// follows on what they return: <c>Dialog(…, ("Stay", Look.Blue), ("Leave", Look.Go))</c>.
    /// </summary>
    protected Dialog Dialog(string name, string title, string text, int depth, params ReadOnlySpan<(string Caption, ButtonLook Look)> buttons)
    {
        const int width = 940, foot = 270;
        var panel = Panel(name, depth);
        using var _ = Inside(panel);
        Veil();
        var sheet = Sheet("Sheet", 0, 0, width, width);
        using var __ = Inside(sheet);
        var titleLabel = Text("Title", title, 0, 0, Letters.Heading, 760);
        var message = Paragraph("Message", text, 0, 0, Letters.Body, 760);
        var high = 240 + message.Height + 40 + (buttons.Length > 0 ? foot : 60);
        sheet.Picture = Look.Dialog(width, high);
        sheet.Height = high;
        titleLabel.At(0, high / 2f - 145);
        message.At(0, high / 2f - 240);
        var made = new Button[buttons.Length];
        var room = 800 / Math.Max(1, buttons.Length);
        for (var i = 0; i < buttons.Length; i++)
            made[i] = Button($"Button_{i + 1}", (i - (buttons.Length - 1) / 2f) * room, 170 - high / 2f, buttons[i].Look, buttons[i].Caption, Math.Min(420, room - 30)).Final();
        return new(panel, titleLabel, message, made);
    }

    /// <summary>
    /// Asks before something is lost; <see cref="ConfirmationDialogBox.SetUp"/> says what follows. Green keeps it, for who can't read.
    /// </summary>
    protected ConfirmationDialogBox YesNoDialog(string name, string title, string text, int depth)
    {
        var dialog = Dialog(name, title, text, depth, ("NO", Look.Go), ("YES", Look.Orange));
        var box = dialog.Panel.Object.Add<ConfirmationDialogBox>();
        dialog.Calls(box.ClickNo, box.ClickYes);
        return box;
    }

    /// <summary>The sheet of a message. It pops in whenever it is shown, also while the game is paused.</summary>
    protected Sprite Sheet(string name, float x, float y, int width, int height, Tint? tint = null) =>
        PopsIn(Sprite(name, Look.Dialog(width, height, tint), x, y));

    /// <summary>A picture in a round frame, to sit on the upper edge of a sheet: it says what a message is about to who can't read yet.</summary>
    protected Sprite Badge(string name, string picture, float y, Tint? tint = null, int size = 230)
    {
        var look = Look.Round(tint ?? Tint.Indigo);
        var (frame, lift) = (Sprite(name, look.Up(size, size), 0, y), look.Lift(size, size));
        using var _ = Inside(frame);
        Sprite("face", Look.Circle(size * 0.76f), 0, lift).Tinted(Tint.Night.Upper);
        Image("picture", picture, 0, lift, (int)(size * 0.58f));
        return frame;
    }

    /// <summary>A place on an edge of a widget that stays there when its size changes: 1 the upper, −1 the lower.</summary>
    protected SceneObject Edge(string name, Widget of, int side)
    {
        var edge = Part<Anchor>(name);
        edge.Top.Set(of.Object, side > 0 ? 1 : 0, 0);
        return edge.Object;
    }

    /// <summary>Takes all touches at once, while it is shown. Only a longer wait is dimmed and named, so a short one passes without a flash.</summary>
    protected SceneObject LoadingPage(int depth)
    {
        using var _ = Inside(Panel("loading", depth));
        Blocker("blocker").TouchOnly = true;
        using (Inside(Panel("sign", depth + 1)))
        {
            Here.Animated().State("Wait", clip => clip.Alpha((0, 0), (0.4f, 0), (0.7f, 1)));
            Veil();
            Image("rocket", "rocket", 0, 150, 300).Animated().State("Fly", clip => clip.Hover(0.9f, 24)).Loop();
            Text("words", "Loading...", 0, -110, Letters.Title);
        }
        return Here;
    }

    /// <summary>Lets a hand tap where it stands.</summary>
    protected static Sprite Taps(Sprite hand)
    {
        hand.Animated().State("Tap", 1.5f, clip => clip
            .Offset((0, 50, -60), (0.5f, 0, 0), (0.9f, 0, 0), (1.5f, 50, -60)).Scale((0.4f, 1), (0.55f, 0.86f), (0.75f, 1))).Loop();
        return hand;
    }

    /// <summary>Grows a little too far and back whenever it is shown.</summary>
    protected static SceneObject PopsIn(SceneObject thing)
    {
        thing.Add<PopIn>();
        return thing;
    }

    /// <inheritdoc cref="PopsIn(SceneObject)"/>
    protected static T PopsIn<T>(T part) where T : Component
    {
        PopsIn(part.Object);
        return part;
    }

    private sealed class PopIn : Behaviour
    {
        protected override void OnEnabled()
        {
            Object.LocalScale = new(0.7f);
            Object.ScaleTo(1, 0.25f, Ease.BackOut);
        }
    }
}

/// <summary>The parts of a dialog that was just placed.</summary>
public sealed record Dialog(Panel Panel, Label Title, Label Message, Button[] Buttons)
{
    /// <summary>What each button does, in order.</summary>
    public Dialog Calls(params ReadOnlySpan<Action> handlers)
    {
        for (var i = 0; i < handlers.Length; i++)
            Buttons[i].Calls(handlers[i]);
        return this;
    }
}
