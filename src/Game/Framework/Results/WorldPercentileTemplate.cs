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
        Blocker("blocker");
        using (Inside(Group("container")))
        {
            var open = page.containerTweenScale = Here.Add<ScaleTween>();
            (open.From, open.To, open.Duration, open.Method) = (default, new(1), 0.3f, Ease.BackOut);
            Here.LocalScale = default;

            Backdrop(Backdrops.Space(4));
            Sprite("glow", Look.Glow(1000), 0, 440).Tinted(new Color(1, 0.8f, 0.95f, 0.35f));
            Image("earth", "earth", 0, 440, 560);
            using (Inside(page.badgeContainerObject = Group("badges", 0, 440)))
            {
                page.badgeParticleObject = Rays(0, 0.7f, 1100).Tinted(0xFFD25A).Deep(-1).Hidden().Object;
                page.badgeObjects = [.. Badges.Select(badge => Image(badge, badge, 0, -20, 420).Hidden().Object)];
            }
            (var board, page.worldTopPercentageLabel) = Ribbon("board", "", 0, 110, 760, 130);
            page.worldTopPercentageBoard = board.Object;
            page.worldPercentileDescription = Text("description", "", 0, -100, Letters.Light with { Size = 60 }, 900, 180);
            using (Inside(Card("card", 0, -500, 900, 480, Tint.Cream)))
            {
                page.bestGameLabel = Fact("Your best game", "star", 112);
                page.totalPlayTimeLabel = Fact("You have played for", "stopwatch", -96);
            }
        }
        page.backButtonUiWidget = Button("back", -400, 828, BackCorner()).Calls(page.ClickToClose).Hidden().Object.Get<Sprite>();
    }

    /// <summary>A round button of the usual size; the whole corner around it takes the tap.</summary>
    private static Picture BackCorner() => Look.Paint("back corner", 256, 256, canvas =>
    {
        canvas.Translate(20, 28);
        Look.Round(Icon.Back).Up(140, 140).Paint(canvas);
    });

    private Label Fact(string word, string picture, float y)
    {
        Image(word + " sign", picture, -330, y, 130);
        Text(word, word, 80, y + 42, Letters.Value with { Size = 46, Color = Tint.Cream.Ink, Align = TextAlign.Left }, 620);
        return Text(word + " text", "", 80, y - 32, Letters.Value with { Align = TextAlign.Left, Markup = false }, 620);
    }
}
