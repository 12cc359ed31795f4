using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>A warm sky, a cup with room for the two badges, and the numbers on one card.</summary>
[Template(ResultPageScript.NORMAL_RESULT_PAGE_PATH)]
sealed class NormalResultTemplate : ResultTemplate
{
    protected override void Build()
    {
        var page = Here.Add<ResultPageScript_Normal>();
        Here.Hide();
        Here.Add<AudioSource>().AsEffect();
        Here.Add<Panel>().Depth = PanelDepths.Result;
        (page.s_stat, page.s_rank, page.s_badge, page.s_star) = (Resources.Sound("tick"), Resources.Sound("count"), Resources.Sound("star"), Resources.Sound("win"));

        Blocker("blocker");
        page.lblGameTitle = Text("title", "", 0, 872, Letters.Light with { Size = 60 }, 960);
        using (Inside(page.passedShow = Group("passed")))
        {
            Backdrop(Backdrops.Sunset());
            Part<ParticleSystem>("confetti", 0, 420).Confetti().Deep(3);
            Image("trophy", "trophy", 0, 396, 450).Animated().State("Stand", clip => clip.Breathe());
            Sprite("star", Look.Star(210), 0, 694).Animated().State("Arrive", clip => clip.PopIn(0.2f)).Then("Float").State("Float", clip => clip.Hover()).Loop();
            Text("praise", "Great job!", 0, 84, Letters.Golden with { Size = 132 });
        }
        using (Inside(page.failedShow = Group("failed").Hidden()))
        {
            Backdrop(QuietSky);
            Comforter(0, 450, 540);
            Text("praise", "Good try!", 0, 84, Letters.Title with { Size = 132 });
        }
        page.badgeSpeed = Badge("speed", -320, "stopwatch", "Fast!", 10);
        page.badgeAccuracy = Badge("accuracy", 320, "bullseye", "Sharp!", -10);

        using (Inside(Card("card", 0, -330, 900, 560, Tint.Cream)))
        {
            page.lblScore = Row("score", 192, "star", "Score", Letters.Value with { Size = 68 });
            page.lblWorldScore = Row("world", 96, "earth", "World best", Letters.Value with { Size = 46, Color = 0x6B2F6B }).Object;
            page.lblAccuracy = Row("accuracy", 0, "bullseye", "Accuracy", Letters.Value);
            page.lblRank = Row("rank", -96, "medal", "Rank", Letters.Value with { Size = 52 });
            page.lblTotalCoinEarned = Row("coins", -192, "coin", "Coins", Letters.Value);
            (page.lblScoreObj, page.lblAccuracyObj, page.lblRankObj) = (page.lblScore.Object, page.lblAccuracy.Object, page.lblRank.Object);
            (page.lblScore.Text, page.lblAccuracy.Text, page.lblTotalCoinEarned.Text) = ("0", "0%", "0");
            page.lblNewHighScoreTitle = Ribbon("record", "New record!", 270, 278, 370, 78).Cloth.Turned(4).Hidden().Object;
        }

        using (Inside(page.okButtonObject = Group("buttons").Hidden()))
        {
            Button("again", -242, -760, Look.Blue, "AGAIN", 404, 160).Calls(page.restart);
            Button("next", 242, -760, Look.Go, "NEXT", 404, 160).Calls(page.nextScene);
        }

        (page.win, page.lblWinReward) = CoinCard("win", "You did it!");
        (page.firstWin, page.lblWinOfTheDay) = CoinCard("first win", "First win today!");
        page.panelYouGotAStar = NewStar(page);
    }

    /// <summary>The place of a badge, and over it the badge itself until it is earned.</summary>
    private SceneObject Badge(string name, float x, string emblem, string word, float angle)
    {
        Sprite("no " + name, Look.StarEmpty(190), x, 560).Turned(angle);
        using (Inside(Sprite(name, Look.Star(190), x, 560).Turned(angle).Scaled(0).Hidden()))
        {
            Image("emblem", emblem, 0, -6, 84);
            Text("word", word, 0, -112, Letters.Light with { Size = 44 }, 260);
            return Here;
        }
    }

    /// <summary>Flies in from the right when its coins are counted.</summary>
    private (SceneObject Card, SceneObject Amount) CoinCard(string name, string word)
    {
        using (Inside(Panel(name, PanelDepths.ResultCards, 2000).Hidden()))
        {
            Sprite("card", Look.Dialog(760, 480, Tint.Yellow));
            Text("word", word, 0, 130, Letters.Heading, 640);
            Image("coin", "coin", -130, -40, 200);
            return (Here, Text("amount", "", 130, -40, Letters.Value with { Size = 120 }, 260).Object);
        }
    }

    private SceneObject NewStar(ResultPageScript_Normal page)
    {
        using (Inside(Panel("new star", PanelDepths.ResultCards + 1).Hidden()))
        {
            Blocker("blocker");
            Backdrop(Backdrops.Space(3));
            Rays(200, 0.7f).Tinted(0xFFD25A);
            Part<ParticleSystem>("confetti", 0, 200).Confetti().Deep(3);
            Sprite("star", Look.Star(520), 0, 200).Animated().State("Arrive", clip => clip.PopIn(0, 0.6f)).Then("Float").State("Float", clip => clip.Hover()).Loop();
            Text("word", "You got a star!", 0, -240, Letters.Golden, 960);
            Button("take", 0, -520, Look.Go, "HOORAY!", 480, 170).Calls(page.OnClickGetStarButton);
            return Here;
        }
    }
}
