using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.DevTools.Consoles;

/// <summary>Dark sheets that nobody takes for a child's screen. They lie over all that a screen shows, and fade in and out.</summary>
abstract class ConsoleDesign : AccountDesign
{
    protected const int Depth = 700, Wide = 820;

    protected static readonly TextStyle Words = Letters.Light with { Size = 44, Outline = 0, ShadowOffset = default, Markup = false };

    /// <summary>Brings the whole template in and out.</summary>
    protected AlphaTween Fades()
    {
        Here.Need<Panel>().Depth = Depth;
        var fade = Here.Add<AlphaTween>();
        (fade.From, fade.To, fade.Duration, fade.Value) = (0, 1, 0.2f, 0);
        return fade;
    }

    /// <summary>A sheet to fill, which Return confirms and Escape closes.</summary>
    protected SceneObject Sheet(string name, string title, int depth, int height, Action? confirm, Action close, Action fill)
    {
        var panel = Panel(name, depth).Hidden();
        Keyboard(panel, confirm, close);
        using var _ = Inside(panel);
        Veil(0.75f);
        using var __ = Inside(Sprite("sheet", Look.Display(SheetWidth, height)));
        Touchable(Here.Get<Sprite>());
        Text("title", title, -60, height / 2f - 110, Words with { Size = 64, Weight = 700 }, 740);
        IconButton("close", SheetWidth / 2 - 110, height / 2f - 110, Icon.Close, 120, Tint.Grey).Calls(close);
        fill();
        return panel.Object;
    }

    /// <summary>
    /// A button for the debug mode. It is made of two, one for on and one for off, and the
    /// console shows the one that is true.
    /// </summary>
    protected (SceneObject On, SceneObject Off) DebugMode(float y, Action toggle) => (
        Button("debug on", 0, y, Look.Go, "DEBUG MODE: ON", Wide, 140).Calls(toggle).Object,
        Button("debug off", 0, y, Look.Grey, "DEBUG MODE: OFF", Wide, 140).Calls(toggle).Object);
}
