using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>The box with one button that nearly every message comes in.</summary>
[Template("Prefabs/GameMessageBox_Universal_Smart_2")]
class MessageBoxTemplate : GameDesign
{
    /// <summary>Room for a picture over the title.</summary>
    protected virtual int Head => 0;

    protected override void Build()
    {
        Here.Layer = Core.InterfaceCamera.Layer;
        Here.Add<Panel>().Depth = 15000;
        Veil();
        var box = Here.Add<GameMessageBox>();
        box.panelForPosition = PopsIn(Group("Box"));
        using var _ = Inside(box.panelForPosition);
        box.panelForHeight = Sprite("Background", Look.Dialog(940, 900));
        box.sideBars = [SideBar("Bar_Left", -1), SideBar("Bar_Right", 1)];
        using (Inside(Edge("Top", box.panelForHeight, 1)))
        {
            BuildHead(box);
            box.titleLabel = Text("Title", "", 0, -155 - Head, Letters.Heading, 760);
            box.messageLabel = Paragraph("Message", "", 0, -265 - Head, Letters.Body, 760);
        }
        using (Inside(Edge("Foot", box.panelForHeight, -1)))
            box.buttonList = [Button("Button_OK", 0, 170, Look.Go, "OK", 300)];
    }

    protected virtual void BuildHead(GameMessageBox box) { }

    private SceneObject SideBar(string name, int side) =>
        Sprite(name, Look.Rounded(28, 420, 14), side * 457, 0).Tinted(Tint.Yellow.Lower).Object;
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
        box.messageLabel.Height = 360;
    }
}

/// <summary>Wears a badge over its title.</summary>
[Template("Prefabs/GameMessageBox_2D_Smart"), Template("Prefabs/GameMessageBox_3D_Smart")]
sealed class BadgeMessageBoxTemplate : MessageBoxTemplate
{
    protected override int Head => 146;

    protected override void BuildHead(GameMessageBox box) => Sprite("Badge", Look.Round(Icon.Speak).Up(230, 230), 0, -75);
}

[Template("Prefabs/AnnouncementBox_2D"), Template("Prefabs/AnnouncementBox_3D"), Template("Prefabs/AnnouncementBox_Universal")]
sealed class AnnouncementBoxTemplate : MessageBoxTemplate
{
    protected override int Head => 550;

    protected override void BuildHead(GameMessageBox box)
    {
        var announcement = box.Object.Add<AnnouncementBox>();
        Sprite("Rays", Look.Rays(620), 0, -330).Tinted(0xFFD970);
        announcement.messageTypeIcon = Image("Icon", "megaphone", 0, -330, 0).Scaled(1.5f);
        announcement.iconDataList =
        [
            new() { iconTypeId = 1, iconSpritePath = "megaphone" },
            new() { iconTypeId = 2, iconSpritePath = "gift" },
            new() { iconTypeId = 3, iconSpritePath = "wrench" },
        ];
    }
}
