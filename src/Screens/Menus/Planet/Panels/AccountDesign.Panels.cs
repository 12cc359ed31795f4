using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.Accounts;

public abstract partial class AccountDesign
{
    /// <summary>Whose work is in the game. Who they are is written alike in every language.</summary>
    protected static readonly (string Picture, string What, string Who)[] Makers =
    [
        ("palette", "Pictures", "Fluent Emoji"), ("pencil", "Letters", "Fredoka, Lora,\nOpen Sans, Noto Sans SC"),
        ("drum", "Sounds", "Sonic Pi, SuperSonic"), ("microphone", "Voice", "Festival, CMU ARCTIC"),
        ("gear", "Libraries", ".NET, MonoGame, SkiaSharp,\nSoundFlow, NVorbis,\nAether.Physics2D, SQLite"),
    ];

    /// <summary>An empty sheet over a veil, which Escape closes.</summary>
    protected ScalingPanel Scaling(string name, int depth, int height, Tint? tint = null)
    {
        var panel = Panel(name, depth).Hidden().Object.Add<ScalingPanel>();
        Keyboard(panel, null, panel.Close);
        using var _ = Inside(panel);
        Veil();
        panel.sheet = Sprite("sheet", Look.Dialog(940, height, tint)).Object;
        return panel;
    }

    /// <summary>A wide button of a list, with a picture before its words.</summary>
    protected Button PictureRow(string caption, string picture, ButtonLook look)
    {
        var button = Button(caption, 0, 0, look, "", 760, 156);
        using var _ = Inside(button);
        Image("sign", picture, -285, 8, 104);
        Text("caption", caption, 55, 8, look.Letters(58), 540);
        return button;
    }

    protected CreditsScript Credits(int depth, int noticesDepth)
    {
        const int window = 1000, step = 330, pageHeight = 1700;
        var credits = Part<CreditsScript>("credits");
        var notices = Notices(noticesDepth, pageHeight);
        var panel = credits.creditsPanel = Scaling("credits panel", depth, 1560);
        Keyboard(panel, null, credits.OnClickCancelButton);
        using var _ = Inside(panel.sheet);
        IconButton("close", 410, 730, Icon.Close, 140, Tint.Red).Calls(credits.OnClickCancelButton);
        Text("title", "Credits", 0, 630, Letters.Heading with { Size = 84 }, 600);
        Button("Licenses", 0, -610, Look.Blue, "Licenses", 520).Calls(notices.Open);
        var view = ScrollView("window", 0, 30, 820, window);
        (view.Object.Get<Panel>().Depth, view.Enabled) = (depth + 1, false);
        using var __ = Inside(view);
        var roll = credits.labelsParent = Part<PositionTween>("names");
        (roll.From, roll.To) = (new(0, 250, 0), new(0, (Makers.Length - 1) * step - 200, 0));
        (roll.Duration, roll.Delay, roll.Enabled) = (18, 2, false);
        using var ___ = Inside(roll);
        foreach (var (i, (picture, what, who)) in Makers.Index())
        {
            Image("sign", picture, -300, -i * step, 160);
            Text("what", what, 110, 70 - i * step, Letters.Value with { Align = TextAlign.Left }, 580);
            // Names are the same in every language.
            var names = Paragraph("who", "", 110, 20 - i * step, Letters.Body with { Size = 44, Align = TextAlign.Left }, 580);
            credits.names.Add((names, who));
        }
        return credits;
    }

    private LicenceNotices Notices(int depth, int height)
    {
        const int window = 1240;
        var panel = Scaling("licence notices", depth, height);
        var notices = panel.Object.Add<LicenceNotices>();
        using var _ = Inside(panel.sheet);
        IconButton("close", 410, height / 2 - 50, Icon.Close, 140, Tint.Red).Calls(panel.Close);
        Text("title", "Licenses", 0, 720, Letters.Heading, 600);
        IconButton("notice before", -240, -710, Icon.Back, 140).Calls(() => notices.Turn(-1));
        IconButton("notice after", 240, -710, Icon.Next, 140).Calls(() => notices.Turn(1));
        notices.number = Text("number", "", 0, -705, Letters.Heading with { Size = 56 }, 280);
        var view = notices.view = ScrollView("page", 0, 15, 840, window);
        view.Object.Get<Panel>().Depth = depth + 1;
        using (Inside(view))
            notices.words = Paragraph("words", "", 0, window / 2f, Letters.Body with { Size = 36, Align = TextAlign.Left, Markup = false }, 800);
        return notices;
    }
}
