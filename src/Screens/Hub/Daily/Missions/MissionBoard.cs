using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>A mission panel as a small screen on a stand, whose foot is at (0, 0) of <c>Here</c>. A tap lets it grow.</summary>
abstract class MissionBoard<T>(T panel) : DailyDesign where T : MissionPanel
{
    protected const int SkyY = -10, SkyHeight = 1120, PlanetSize = 330;

    private const int Height = 1560, ScreenY = 290;
    private const float Small = 0.27f;

    protected T Missions => panel;

    protected sealed override void Build()
    {
        using (Inside(panel.popUpHolder))
        using (Inside(panel.blocker = Panel("missions' veil", PopUpDepth).Hidden().Object))
        {
            Keyboard(Here.Get<Panel>(), panel.nextplanet, panel.closepanel);
            Veil(0.7f);
            // The sheet itself always hangs on the wall, small.
            Speaks(Here, "Daily Missions");
        }

        Sprite("stand", DailyArt.Stand(), 0, 50);
        using var _ = Inside(Bobs(Button("mission screen", 0, ScreenY, Look.Rounded(270, 438, 34)).Calls(panel.openpanel)));
        Here.Get<Sprite>().Tinted(0xFFE9A0);
        using var __ = Inside(panel.popUp = Panel("missions", 1).Object);
        panel.wholepanelscale = Scales(Here, Small, 1, 0.35f);
        panel.wholepanelmove = Here.Add<PositionTween>();
        (panel.wholepanelmove.To, panel.wholepanelmove.Method) = (new(0, SheetY, 0), Ease.Out);
        panel.wholepanelscale.Method = Ease.Out;

        Sprite("sheet", Look.Dialog(940, Height, Tint.Orange));
        Image("sign", "rocket", -320, 645, 130);
        Text("title", "Daily Missions", 30, 645, Letters.Heading, 540);
        Sky(SkyY, SkyHeight);
        panel.buttons = Group("buttons");
        BuildPlanets();
        using var ___ = Inside(panel.buttons);
        panel.closebuttoncoll = IconButton("close", 420, 740, Icon.Close, 140, Tint.Red).Calls(panel.closepanel).Object.Get<BoxCollider>();
        panel.nextbuttoncoll = Button("next", 0, -658, Look.Go, "PLAY", 520, 150).Calls(panel.nextplanet).Object.Get<BoxCollider>();
    }

    /// <summary>All that stands before the sky.</summary>
    protected abstract void BuildPlanets();

    protected Sprite Planet(float x, float y) => Sprite("planet", null, x, y, PlanetSize, PlanetSize).Hidden();

    protected (SceneObject Shut, SceneObject Open) Chest(float x, float y)
    {
        using var _ = Inside(Group("bonus", x, y));
        var lids = (Sprite("lid", DailyArt.Lid(250)).Object, Sprite("open lid", DailyArt.OpenLid(250)).Hidden().Object);
        Sprite("chest", DailyArt.ChestBody(250));
        return lids;
    }
}
