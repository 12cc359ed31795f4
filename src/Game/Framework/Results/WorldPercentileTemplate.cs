using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>For the menus that show how a child stands in the world.</summary>
[Template("Prefabs/Panel_WorldPercentile")]
sealed class WorldPercentileTemplate : ResultTemplate
{
    private static readonly string[] Badges = ["trophy", "gold-medal", "silver-medal", "bronze-medal", "medal"];

    protected override void Build()
    {
        var page = Here.Add<WorldPercentilePopUpPage>();
        Here.Hide();
        Here.Add<Panel>().Depth = PanelDepths.Result;
        Veil(0.75f);
        using (Inside(Group("container")))
        {
            var open = page.containerTweenScale = Here.Add<ScaleTween>();
            (open.From, open.To, open.Duration, open.Method) = (default, new(1), 0.3f, Ease.BackOut);
            Here.LocalScale = default;

            Sprite("sheet", Look.Dialog(960, 1340), 0, -80);
            using (Inside(page.badgeContainerObject = Group("badges", 0, 380)))
            {
                page.badgeParticleObject = Rays(0, 0.8f, 900).Tinted(0xFFD25A).Hidden().Object;
                page.badgeObjects = [.. Badges.Select(badge => Image(badge, badge, 0, 0, 400).Hidden().Object)];
            }
            using (Inside(Sprite("board", Look.Button(Tint.Orange).Up(620, 130), 0, 110)))
            {
                page.worldTopPercentageBoard = Here;
                page.worldTopPercentageLabel = Text("top", "", 0, 6, Look.Button(Tint.Orange).Letters(62), 560);
            }
            page.worldPercentileDescription = Text("description", "", 0, -60, Letters.Body, 780, 160);
            page.bestGameLabel = Row("Your best game", "star", -270);
            page.totalPlayTimeLabel = Row("You have played for", "stopwatch", -500);
        }
        page.backButtonUiWidget = IconButton("back", -448, 864, Icon.Back, 128).Calls(page.ClickToClose).Hidden().Object.Get<Sprite>();
    }

    private Label Row(string word, string picture, float y)
    {
        Image(word + " sign", picture, -330, y, 110);
        Text(word, word, 60, y + 46, Letters.Small, 600);
        return Text(word + " text", "", 60, y - 24, Letters.Value with { Size = 52 }, 600);
    }
}
