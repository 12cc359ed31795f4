using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>The box with one button that nearly every message comes in.</summary>
[Template("Prefabs/GameMessageBox_Universal_Smart_2")]
class MessageBoxTemplate : GameDesign
{
    private const int Width = 940;

    /// <summary>From the upper edge to the middle of the title.</summary>
    protected virtual int Head => 205;

    protected override void Build()
    {
        Here.Layer = Core.InterfaceCamera.Layer;
        Here.Add<Panel>().Depth = 15000;
        Veil();
        var box = Here.Add<GameMessageBox>();
        box.panelForPosition = PopsIn(Group("Box"));
        using var _ = Inside(box.panelForPosition);
        box.panelForHeight = Sprite("Background", Look.Dialog(Width, 900));
        box.sideBars = [SideBar("Bar_Left", -1), SideBar("Bar_Right", 1)];
        using (Inside(Edge("Top", box.panelForHeight, 1)))
        {
            BuildHead(box);
            box.titleLabel = Text("Title", "", 0, -Head, Letters.Heading with { Size = 80 }, 780);
            box.messageLabel = Paragraph("Message", "", 0, -Head - 80, Letters.Body with { Size = 54 }, 760);
        }
        using (Inside(Edge("Foot", box.panelForHeight, -1)))
            box.buttonList = [Button("Button_OK", 0, 175, Look.Go, "OK", 300, 160)];
    }

    protected virtual void BuildHead(GameMessageBox box) => Badge("Badge", "bell", -25);

    /// <summary>A gleam along the frame, so that a high one doesn't look flat.</summary>
    private SceneObject SideBar(string name, int side) =>
        Sprite(name, Look.Rounded(8, 520, 4), side * (Width / 2 - 15), 120).Tinted(Color.White.WithAlpha(0.3f)).Object;
}

/// <summary>Says that coins are missing, and shows where they come from.</summary>
[Template(Path)]
sealed class CoinMessageBoxTemplate : MessageBoxTemplate
{
    public const string Path = "Prefabs/GameMessageBox_Coins";

    protected override void BuildHead(GameMessageBox box) => Badge("Badge", "planet", -25, Tint.Orange);
}

/// <summary>Keeps its height: a long message is written smaller.</summary>
[Template("Prefabs/GameMessageBox_2D"), Template("Prefabs/GameMessageBox_3D")]
sealed class PlainMessageBoxTemplate : MessageBoxTemplate
{
    protected override void Build()
    {
        base.Build();
        var box = Here.Find<GameMessageBox>()!;
        foreach (var bar in box.sideBars)
            bar.Hide();
        box.messageLabel.Fit = LabelFit.Shrink;
        box.messageLabel.Height = 320;
    }
}

/// <summary>The game's own alien brings the message.</summary>
[Template("Prefabs/GameMessageBox_2D_Smart"), Template("Prefabs/GameMessageBox_3D_Smart")]
sealed class SmartMessageBoxTemplate : MessageBoxTemplate
{
    protected override int Head => 395;

    protected override void BuildHead(GameMessageBox box)
    {
        Sprite("Shadow", Look.SoftShadow(280, 60), 0, -305);
        Sprite("Alien", Cast.Alien(Mood.Happy, 400), 0, -115).Animated().State("Idle", clip => clip.Breathe()).Loop();
    }
}

[Template("Prefabs/AnnouncementBox_2D"), Template("Prefabs/AnnouncementBox_3D"), Template("Prefabs/AnnouncementBox_Universal")]
sealed class AnnouncementBoxTemplate : MessageBoxTemplate
{
    protected override int Head => 850;

    protected override void BuildHead(GameMessageBox box)
    {
        var announcement = box.Object.Add<AnnouncementBox>();
        using var _ = Inside(Sprite("Window", Look.Display(808, 680), 0, -406));
        Sprite("Glow", Look.Glow(660)).Tinted(0xB9A2FF);
        Sprite("Rays", Look.Rays(660)).Tinted(0xFFD970).Animated().State("Turn", clip => clip.Turn((0, 0), (40, 360)).Eased(Ease.Linear)).Loop();
        announcement.messageTypeIcon = Image("Icon", "megaphone", 0, 0, 0).Scaled(1.6f);
        announcement.iconDataList =
        [
            new() { iconTypeId = 1, iconSpritePath = "megaphone" },
            new() { iconTypeId = 2, iconSpritePath = "gift" },
            new() { iconTypeId = 3, iconSpritePath = "wrench" },
        ];
    }
}
