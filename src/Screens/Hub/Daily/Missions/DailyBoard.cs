using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>The route with its stars, ticks and flying coins, and what is seen on a day without missions.</summary>
sealed class DailyBoard(DailyMission panel) : RouteBoard<DailyMission>(panel, DailyMission.SegmentTime)
{
    protected override void BuildPlanets()
    {
        var missions = Missions;
        using (Inside(missions.Display = Route()))
        {
            (missions.planet1starpanelscale, missions.planet1staranim, missions.planet1progressscale, missions.planet1progressnum) =
                Stars(First);
            (missions.planet2starpanelscale, missions.planet2staranim, missions.planet2progressscale, missions.planet2progressnum) =
                Stars(Second);
            (missions.planet1tickscale, missions.planet2tickscale, missions.planet3tickscale) = (TickAt(First), TickAt(Second), TickAt(Goal));
            (missions.shutLid, missions.openLid) = Lids;
            Bobs(Sprite("guide", Cast.Robot(Mood.Cheering, 250), 290, -440));
            using (Inside(missions.planet3glow))
                Text("farewell", "New missions tomorrow!", -Goal.X, -660 - Goal.Y, Letters.Heading with { Size = 60 }, 800);
            FlyingCoins();
        }

        using (Inside(missions.NoMission = Group("no mission").Hidden()))
        {
            Image("moon", "crescent-moon", 190, 350, 260);
            Image("sleep", "sleep", -190, 0, 220);
            Text("title", "No mission today", 0, -360, Letters.Title, 760);
            Text("words", "Come back tomorrow!", 0, -660, Letters.Heading with { Size = 60 }, 800);
        }
    }

    private (ScaleTween Panel, Animator Stars, ScaleTween Progress, Label Number) Stars(Vector2 planet)
    {
        const int pitch = 56, left = -156;
        using var _ = Inside(Sprite("stars", Look.Pill(400, 76), planet.X, planet.Y - TitleDrop - 76));
        var stars = new SceneObject[DailyMission.Stars];
        for (var i = 0; i < stars.Length; i++)
        {
            Sprite("empty star", Look.Star(56), left + i * pitch, 0).Faded(0.25f);
            stars[i] = Sprite("star", Look.Star(64), left + i * pitch, 0).Hidden().Object;
        }

        var animator = Here.Animated().State(Rest, clip => clip.Breathe()).Loop().State(DailyMission.StarAnimation, clip =>
        {
            foreach (var (i, star) in stars.Index())
                clip.On(star).Shown((0, true)).PopIn(i * 0.2f).At(i * 0.2f, static () => PlaySound("star"));
        });
        var number = Text("progress", "0", 122, 0, Letters.Counter with { Size = 44 }, 40);
        Text("of", $"/{stars.Length}", 160, 0, Letters.Counter with { Size = 44 }, 56);
        return (Scales(Here, 1, 0), animator, Scales(number.Object, 1, 1.3f), number);
    }

    private void FlyingCoins()
    {
        using var _ = Inside(Group("coins"));
        var coins = HiddenCoins();
        Array.ForEach(coins, coin => coin.Get<Sprite>().Deep(3));
        var confetti = Part<ParticleSystem>("confetti", 0, 100).Confetti().Deep(3).Hidden().Object;
        Missions.coinanim = Here.Animated().State(Rest)
            .State(DailyMission.FirstWinReward, clip => Win(clip, First, 1.5f, "coins"))
            .State(DailyMission.SecondWinReward, clip => Win(clip, Second, 1.5f, "coins"))
            .State(DailyMission.FinalWinReward, clip => Win(clip, Goal, 1.2f, "win").On(confetti).Shown((0, true)));

        AnimationClip Win(AnimationClip clip, Vector2 from, float seconds, string sound) =>
            FlyToCounter(clip, coins, from, seconds).At(0, () => PlaySound(sound));
    }
}
