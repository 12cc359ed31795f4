using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>Two planets and a chest, joined by dots that light up.</summary>
abstract class RouteBoard<T>(T panel, float segmentTime) : MissionBoard<T>(panel) where T : MissionRoute
{
    /// <summary>From a planet's middle down to its title.</summary>
    protected const int TitleDrop = 165;

    private const int Segments = 6;

    protected static Vector2 First => new(-190, 370);

    protected static Vector2 Second => new(190, -30);

    protected static Vector2 Goal => new(-230, -370);

    /// <summary>Of the chest at the route's end.</summary>
    protected (SceneObject Shut, SceneObject Open) Lids { get; private set; }

    /// <summary>Places the planets behind the route, and returns the group that holds all else.</summary>
    protected SceneObject Route()
    {
        Missions.planetA = Planet(First.X, First.Y).Deep(1);
        Missions.planetB = Planet(Second.X, Second.Y).Deep(1);
        using var _ = Inside(Group("route"));
        (Missions.planet1glow, Missions.planet2glow, Missions.planet3glow) = (Glow(First), Glow(Second), Glow(Goal));
        using (Inside(Missions.buttons))
        {
            Touch(First, Missions.planet1glow);
            Touch(Second, Missions.planet2glow);
            Touch(Goal, Missions.planet3glow);
        }

        Dots(Missions.route1, new(-30, 370), new(190, 370), new(200, 140));
        Dots(Missions.route2, new(30, -30), new(-220, -10), new(-230, -220));
        Lids = Chest(Goal.X, Goal.Y);
        (Missions.planetgamename1, Missions.planetgamename2) = (Title(First), Title(Second));
        Text("goal", "Bonus", Goal.X, Goal.Y - 148, Letters.Golden with { Size = 50 }, 300);
        Missions.reward1scale = Reward(DailyRules.EachMission, 90, 475);
        Missions.reward2scale = Reward(DailyRules.EachMission, -120, 70);
        Missions.reward3scale = Reward(DailyRules.BothMissions, 35, -420);
        return Here;
    }

    /// <summary>At the upper right of a planet or of the chest.</summary>
    protected ScaleTween TickAt(Vector2 place)
    {
        var tick = DoneTick(place.X + 105, place.Y + 85);
        tick.Object.Get<Sprite>().Deep(2);
        return tick;
    }

    /// <summary>The planet that glows starts its game, as the button does. What comes later is heard to be locked.</summary>
    private void Touch(Vector2 place, SceneObject glow) =>
        Blocker("touch", PlanetSize, PlanetSize).At(place.X, place.Y).Object.Add<Button>().Calls(() =>
        {
            if (glow.Active)
                Missions.nextplanet();
            else
                Hub_SceneManager.PlaySound("locked");
        });

    private SceneObject Glow(Vector2 place) => Halo(place.X, place.Y, 420);

    private Label Title(Vector2 place) => Text("game", "", place.X, place.Y - TitleDrop, Letters.Light with { Size = 52 }, 400);

    private ScaleTween Reward(int coins, float x, float y)
    {
        using var _ = Inside(Group("reward", x, y));
        Image("coin", "coin", -85, 0, 96);
        Text("coins", $"+{coins}", 50, 0, Letters.Golden with { Size = 68 }, 180);
        return Scales(Here, 0, 1);
    }

    private void Dots(List<Animator> route, Vector2 from, Vector2 bend, Vector2 to)
    {
        for (var i = 0; i < Segments; i++)
        {
            var share = i / (Segments - 1f);
            var place = Vector2.Lerp(Vector2.Lerp(from, bend, share), Vector2.Lerp(bend, to, share), share);
            Sprite("way", Look.Circle(26), place.X, place.Y).Tinted(0x70FFFFFF);
            var dot = Sprite("segment", Look.Dot(48), place.X, place.Y).Object;
            route.Add(dot.Animated()
                .State(Rest, clip => clip.Hover(2, 5)).Loop()
                .State(MissionRoute.FillRoute, clip => clip.Value(width => dot.LocalScale = new(width, 1, 1), (0, 0), (segmentTime, 1))));
        }
    }
}
