using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>The box with one button that nearly every message comes in.</summary>
[Template("Prefabs/GameMessageBox_Universal_Smart_2")]
class UniversalMessageBoxTemplate : GameDesign
{
    protected virtual int Head => 0;

    protected override void Build()
    {
        Here.Layer = Core.InterfaceCamera.Layer;
        Here.Add<Panel>().Depth = 15000;
        Veil();
        var box = Here.Add<GameMessageBox>();
        box.panelForPosition = Group("Box");
        using var _ = Inside(PopsIn(box.panelForPosition.Add<Widget>()));
        box.panelForHeight = Sprite("Background", Look.Dialog(940, 900));
        box.sideBars = [SideBar("Bar_Left", -1), SideBar("Bar_Right", 1)];
        using (Inside(Edge("Top", box.panelForHeight, 1)))
        {
            BuildHead();
            box.titleLabel = Text("Title", "", 0, -155 - Head, Letters.Heading, 760);
            box.messageLabel = Paragraph("Message", "", 0, -265 - Head, Letters.Body, 760);
        }
        using (Inside(Edge("Foot", box.panelForHeight, -1)))
            box.buttonList = [Button("Button_OK", 0, 170, Look.Go, "OK", 300)];
    }

    protected virtual void BuildHead() { }

    private SceneObject SideBar(string name, int side) =>
        Sprite(name, Look.Rounded(28, 420, 14), side * 457, 0).Tinted(Tint.Yellow.Lower).Object;
}
