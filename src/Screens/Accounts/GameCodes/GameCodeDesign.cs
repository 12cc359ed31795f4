using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Accounts;

/// <summary>The sheets and notes of which the game-code scenes are made.</summary>
abstract class GameCodeDesign : WelcomeDesign
{
    protected const int CodeLimit = 100;

    protected Label VersionLabel() => Text("version", "", 0, -915, Letters.Light with { Size = 34 }, 300);

    /// <summary>A hidden white sheet over a veil. <paramref name="content"/> is given its upper edge.</summary>
    /// <param name="back">For the arrow and Escape; they hide the sheet unless told otherwise.</param>
    protected SceneObject Page(string name, string title, int depth, int height, Action? confirm, Action<float> content, Action? back = null)
    {
        var (panel, top) = (Panel(name, depth).Hidden(), height / 2f);
        Keyboard(panel, confirm, back ??= panel.Object.Hide);
        using var _ = Inside(panel);
        Veil(0.45f);
        using var __ = Inside(PopsIn(Card("Sheet", 0, 0, SheetWidth, height)));
        IconButton("Back", 110 - SheetWidth / 2, top - 110, Icon.Back, 140).Calls(back);
        Text("Title", title, 40, top - 110, Letters.Heading, 660, 130);
        content(top);
        return panel.Object;
    }

    /// <summary>A sign, a few words and OK.</summary>
    protected (SceneObject Panel, Label Message) Note(string name, bool isGood, string text, bool canBeClosed = true)
    {
        var panel = Panel(name, MessageDepth).Hidden();
        Action? close = canBeClosed ? panel.Object.Hide : null;
        Keyboard(panel, close, close);
        using var _ = Inside(panel);
        Veil();
        using var __ = Inside(PopsIn(Card("Sheet", 0, 0, 900, canBeClosed ? 760 : 560)));
        var lift = canBeClosed ? 0 : -100;
        Sprite("sign", isGood ? Look.Right(180) : Resources.Picture("warning"), 0, 230 + lift, 180);
        if (close is not null)
            Button("OK", 0, -240, Look.Go, "OK", 380, 150).Calls(close);
        return (panel.Object, Text("Message", text, 0, lift, Letters.Body with { Size = 54 }, 780, 240));
    }

    protected Button Confirm(string caption, float y, Action does) => Button("Submit", 0, y, Look.Go, caption, 560, 160).Calls(does);
}
