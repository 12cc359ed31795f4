using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.DailyLoginRewardSystem;

namespace Tolvik.Screens.Hub;

/// <summary>The days of the series on tiles. Today's chest stands large above them.</summary>
sealed class ChestBoard(DailyLoginRewardSystem chests) : DailyDesign
{
    private const int TileWidth = 196, TileHeight = 230, Pitch = 212, InFirstRow = 4, ChestSize = 160, ChestY = -18, HintY = -650;
    private const float Large = 2.7f;

    private static readonly Vector2 Showcase = new(0, 330);

    protected override void Build()
    {
        (chests.openchestaudio, chests.rewardappearaudio) = (Resources.Sound("gift")!, Resources.Sound("coins")!);
        void Tap() => chests.openchest(chests.tapToOpen);
        Keyboard(Here.Get<Panel>(), Tap, Tap);
        Veil(0.7f);
        chests.tapcoll = Blocker("chest tap");
        // It lies over the button that opens the board.
        chests.tapcoll.IsFinal = true;
        chests.tapcoll.Object.Add<Button>().Calls(Tap);

        // It hides the bar's counter, which knows of the reward already.
        Sprite("cover", Look.Rounded(290, BarHeight, BarHeight / 2), CounterX, BarY).Tinted(Tint.Night.Upper);
        chests.fakecoinlabel = Counter("coins", "", CounterX, BarY, 290, Resources.Picture("coin"), BarHeight);

        using var _ = Inside(Sprite("sheet", Look.Dialog(940, 1560, Tint.Teal), 0, SheetY));
        chests.selftweenscale = Scales(Here, 1, 0);
        Spoken(Text("title", "Daily Reward", 0, 660, Letters.Heading, 700));
        Sky(270, 620);
        chests.particle.Add(Halo(Showcase.X, Showcase.Y - 40, 620));
        using (Inside(chests.tomorrow = Group("tomorrow", Showcase.X, Showcase.Y)))
        {
            Sprite("chest", DailyArt.ChestBody(360), 0, 20);
            Sprite("lid", DailyArt.Lid(360), 0, 20);
            Image("sleep", "sleep", 220, 130, 130);
            Text("words", "Come back tomorrow!", 0, -260, Letters.Title with { Size = 68 }, 760);
        }

        using (Inside(chests.mainpanel = Group("row")))
            Row();
        using (Inside(chests.todaycoin = Group("today's coins", 0, 40)))
        {
            Image("coin", "coin", -90, 0, 130);
            chests.todaycoinlabel = Text("amount", "", 65, 0, Letters.Golden with { Size = 120 }, 190);
        }

        chests.particle.Add(Part<ParticleSystem>("sparkle", Showcase.X, Showcase.Y).Sparkle().Scaled(1.6f).Object);
        using (Inside(chests.tapToOpen = Group("tap to open")))
        {
            Text("words", "Tap to open!", 0, HintY, Letters.Heading, 700);
            Bobs(Sprite("hand", Look.Hand(190), 250, 170));
        }

        chests.tapToClose = Text("tap to close", "Tap to go on", 0, HintY, Letters.Heading, 700).Object;
    }

    private static Vector2 PlaceOf(int day) => day < InFirstRow
        ? new((day - (InFirstRow - 1) / 2f) * Pitch, -185)
        : new((day - InFirstRow - (Days - InFirstRow - 1) / 2f) * Pitch, -435);

    private void Row()
    {
        for (var day = 0; day < Days; day++)
            using (Inside(Card($"day {day + 1}", PlaceOf(day).X, PlaceOf(day).Y, TileWidth, TileHeight, Tint.Cream)))
            {
                Text("number", $"{day + 1}", 0, 76, Letters.Heading with { Size = 52 }, 100);
                chests.tick.Add(DoneTick(0, ChestY, 100));
            }

        using (Inside(chests.dupcoin = Group("today")))
        {
            Sprite("frame", Look.Frame(TileWidth + 16, TileHeight + 16, Tint.Orange));
            Bobs(Image("coin", "coin", 0, ChestY - 8, 120));
        }

        var confetti = Part<ParticleSystem>("confetti", Showcase.X, Showcase.Y).Confetti().Deep(1).Hidden().Object;
        for (var day = 0; day < Days; day++)
            Chest(PlaceOf(day) + new Vector2(0, ChestY), confetti);
        var coins = HiddenCoins();
        for (var day = 0; day < Days; day++)
            chests.rewardanim.Add(Group("reward").Animated().State(Rest)
                .State(CoinInPosition + day, clip => FlyToCounter(clip, coins, Showcase, CoinTime)));
    }

    private void Chest(Vector2 place, SceneObject confetti)
    {
        using var _ = Inside(Group("chest", place.X, place.Y));
        var top = Group("top");
        SceneObject shut, open;
        using (Inside(top))
            (shut, open) = (Sprite("lid", DailyArt.Lid(ChestSize)).Object, Sprite("open lid", DailyArt.OpenLid(ChestSize)).Hidden().Object);
        chests.chesttop.Add(top);
        chests.chestbody.Add(Sprite("body", DailyArt.ChestBody(ChestSize)).Object);

        AnimationClip Shown(AnimationClip clip) => clip.Position((0, Showcase.X, Showcase.Y)).Scale((0, Large));
        chests.chestanim.Add(Here.Animated().State(Rest)
            .State(Waiting, 1.4f, clip => Shown(clip).Wobble(0.2f, 0.7f, 6)).Loop()
            .State(Opening, clip => Shown(clip).Wobble(0, RattleTime, 12).Jump(40, RattleTime, 0.4f)
                .On(confetti).Shown((0, false), (RattleTime, true))
                .On(shut).Shown((0, true), (RattleTime, false)).On(open).Shown((0, false), (RattleTime, true))));
    }
}
