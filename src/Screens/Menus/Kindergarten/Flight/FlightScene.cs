using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Menus;

/// <summary>Space with its three planets, and everything that lies over it.</summary>
[Scene(GameSetting.SCENE_OF_KINDERGARTEN_FLIGHT)]
sealed partial class FlightScene : AccountDesign
{
    private const int SkyDepth = 0, SpaceDepth = 10, RippleDepth = 20, InterfaceDepth = 100, WindowDepth = 200, SecondWindowDepth = 300, NoticeDepth = 850, BlockerDepth = 990;

    private const int PlanetSize = 480, ShipSize = 240;

    /// <summary>The first stands in sight of a new player's ship, the others within four seconds of it.</summary>
    private static readonly (float X, float Y, string Body)[] Places =
        [(0, -1840, "Count and find numbers."), (-1480, -180, "Put together and take away."), (1450, 280, "Build, sort and measure.")];

    private static readonly (float X, float Y, int Size)[] Rocks =
    [
        (-350, -2230, 150), (390, -2900, 120), (-980, -2900, 190), (1250, -1700, 170), (-300, -1250, 110), (420, -900, 180), (-2250, -1200, 200), (2300, -900, 150),
        (-650, 380, 160), (250, 900, 200), (2250, 1300, 180), (-1900, 1500, 130), (-500, 2100, 190), (1100, 2300, 150), (-2400, 2750, 170), (2500, 2900, 200),
    ];

    private SystemMenuV4 menu;

    protected override void Build()
    {
        menu = Sound("menu").Follows(AudioSettingType.SOUND_EFFECT).Object.Add<SystemMenuV4>();
        menu.uiRootReference = Here;
        (menu.clipButtonAdvance, menu.clipButtonBack) = (Resources.Sound("open"), Resources.Sound("close"));
        (menu.clipBoundaryPushback, menu.clipShipLand, menu.clipCongratulations) = (Resources.Sound("ship-bump"), Resources.Sound("land"), Resources.Sound("win"));
        menu.audioMusic = Sound("music", Resources.Sound("music/space"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC);
        var voice = Voice("narrator");
        menu.narrator = voice.Object.Add(new Narrator { voice = voice });

        Sky();
        Space();
        Ways();
        PlayerInterface();
        PlanetInfo();
        Hand();
        GalaxyMap();
        Records();
        Puzzles();
        Settings();
        Questions();
        Gate();
        Congratulations();
        Debug();
        Covers();
    }

    /// <summary>Three layers, each nearer than the last; a finger on them steers.</summary>
    private void Sky()
    {
        using var _ = Inside(Panel("sky", SkyDepth));
        var wave = menu.shipBoundaryPushbackImpactWave = RippleOver();
        // What lies farthest may be soft, which saves most of its memory.
        var mist = Backdrop(Look.Paint("far space", StageSize.X, StageSize.Y, Backdrops.Space().Paint, sharpest: 0.6f));
        // Wide enough for the way that it goes.
        (mist.Width, mist.Height) = (1580, 2500);
        StarLayer Stars(string name, int count, float size, Color tint)
        {
            var layer = Part<StarLayer>(name).Tinted(tint);
            (layer.picture, layer.count, layer.size, layer.wave) = (Look.Particle(Bit.Spark, 48), count, size, wave);
            return layer;
        }
        menu.objectBackgroundParallax = [mist.Object, Stars("far stars", 60, 16, 0xC0D8D0FF).Object, Stars("stars", 34, 30, 0xD8FFF3D0).Object, Stars("near stars", 12, 54, 0xFFFFFF).Object];
        menu.floatBackgroundParallaxPositionMultiplier = [0.08f, 0.2f, 0.42f, 0.7f];
        var finger = Blocker("steering").Object.Add<EventTrigger>();
        finger.Pressed.Add(menu.EnableShipThruster);
        finger.Released.Add(menu.DisableShipThruster);
    }

    private ImpactWave RippleOver()
    {
        using var _ = Inside(Panel("ripples", RippleDepth));
        return Part<ImpactWave>("ripple");
    }

    private void Space()
    {
        using var _ = Inside(Panel("space", SpaceDepth));
        using var __ = Inside(menu.objectGroupNavigation = Group("navigation"));
        Edges();
        foreach (var (picture, x, y, size, right, up) in new[] { ("comet", 1200, 1900, 190, -230, -130), ("satellite", -1500, -1500, 170, 46, 20), ("ufo", -1200, 900, 160, 90, -24) })
        {
            var prop = Image(picture, picture, x, y, size).Faded(0.75f).Object.Add<SystemMenuV4_ObjectLooping>();
            (prop.constantMovementDirection, prop.positionReplacementBox) = (new(right, up, 0), new(3500, 4000));
        }
        foreach (var (planet, (x, y, body)) in KindergartenPlanets.All.Zip(Places))
        {
            var ball = Sprite(planet.Key, KindergartenArt.Planet(planet, PlanetSize), x, y).Deep(1);
            ball.Animated().State("Float", clip => clip.Hover(4 + x % 3 / 3, 16)).Loop();
            Touchable(ball);
            var info = ball.Object.Add<SystemMenuV4_PlanetInfo>();
            (info.planetInfoHeader, info.planetInfoBody, info.planetSceneName) = (planet.Title, body, planet.SceneName);
            ball.Object.Add<EventTrigger>().Pressed.Add(() => menu.PlanetTouch(info));
        }
        foreach (var (i, (x, y, size)) in Rocks.Index())
        {
            var rock = Sound("rock").Follows(AudioSettingType.SOUND_EFFECT).Object.Add<SystemMenuV4_ShipCollidable>();
            rock.Object.Add(new Sprite { Picture = Rock(i % 3, size), Width = size, Height = size, Depth = 2 });
            rock.At(x, y);
            (rock.boxMovementRandom, rock.rangeRotationRandom) = (new(36, 36), new(-40, 40));
            (rock.shipCollisionDistance, rock.shipCollisionMovementSpeed, rock.clipCollision) = (size / 2f + 95, 320, Resources.Sound("ship-clatter"));
        }
        var dust = menu.panelShipLandParticle = Part<ParticleSystem>("dust").Smoke().Deep(3).Hidden();
        (dust.Burst, dust.Speed, dust.Size, dust.Lifetime) = (30, (160, 520), (130, 230), (1, 1.7f));
        PlayerShip();
        menu.particleSystemSpark = Part<ParticleSystem>("spark").StarBurst().Deep(7).Hidden();
    }

    private void PlayerShip()
    {
        menu.objectPlayerShip = Group("ship").Hidden();
        using var _ = Inside(menu.objectPlayerShip);
        menu.particleShipThrusters = Part<ParticleSystem>("thrusters", 0, -100).Flame().Deep(4);
        menu.particleShipThrusters.PlaysOnEnabled = false;
        menu.audioSourceThrusters = Sound("thrusters sound", Resources.Sound("rocket-loop"), loop: true).Follows(AudioSettingType.SOUND_EFFECT);
        menu.objectPlayerShipType = ShipOfEachType(ShipSize, 5);
    }

    private SceneObject[] ShipOfEachType(int size, int depth) =>
        [.. Enumerable.Range(0, Spaceships.Types).Select(type => Sprite($"type {type}", Spaceships.OfPlayer(type, size)).Deep(depth).Hidden().Object)];

    private void Edges()
    {
        const int thickness = 800, offset = 128;
        var box = menu.shipBoundaryBox + new System.Numerics.Vector2(offset);
        menu.shipBoundaryPushbackParticle = [Edge("north", 0, box.Y, 0, box.X), Edge("south", 0, -box.Y, 180, box.X), Edge("west", -box.X, 0, 90, box.Y), Edge("east", box.X, 0, -90, box.Y)];

        AlphaTween Edge(string name, float x, float y, float angle, float half)
        {
            var glow = Sprite(name, Glow(thickness), x, y, 2 * (int)half + thickness, thickness).Turned(angle).Faded(0.6f).Object.Add<AlphaTween>();
            (glow.From, glow.To, glow.Duration, glow.Enabled) = (1, 0.6f, 1.2f, false);
            return glow;
        }
    }

    /// <summary>A bright line with light on both of its sides.</summary>
    private static Picture Glow(float height) => Look.Paint("edge of space", 16, height, canvas =>
    {
        using var light = Brush.Vertical(0, height, 0x018A5BFF, 0x188A5BFF, 0x3C8A5BFF, 0x707C6BFF, 0xB07C8BFF, 0xFFC8F8FF, 0xB05FC8FF, 0x705FC8FF, 0x3C5FC8FF, 0x185FC8FF, 0x015FC8FF);
        canvas.DrawRect(0, 0, 16, height, light);
    }, sharpest: 0.5f);

    private static Picture Rock(int kind, float size) => Look.Paint($"space rock {kind}", size, size, canvas =>
    {
        canvas.Scale(size / 200);
        (string outline, Color color) = kind switch
        {
            0 => ("M100 12C140 8 176 40 186 84C194 130 168 176 122 188C74 196 28 170 14 124C6 76 52 18 100 12Z", Color.Hex(0x9A8AB8)),
            1 => ("M70 22C112 2 168 26 184 70C200 108 180 130 176 154C150 194 92 192 56 172C14 150 6 112 22 80C30 52 44 34 70 22Z", Color.Hex(0x8798C4)),
            _ => ("M112 14C150 24 190 60 184 108C182 160 140 190 96 184C50 184 8 150 16 98C18 54 66 6 112 14Z", Color.Hex(0xB08A9C)),
        };
        canvas.Clay(Brush.Path(outline), color, 16);
        foreach (var (x, y, radius) in new[] { (72f, 76f, 22f), (132f, 112f, 28f), (84f, 142f, 14f), (128f, 52f, 12f) })
        {
            using var hole = Brush.Vertical(y - radius, y + radius, color.Shade(-0.45f), color.Shade(-0.1f));
            canvas.DrawOval(x, y, radius, radius * 0.9f, hole);
        }
    });
}
