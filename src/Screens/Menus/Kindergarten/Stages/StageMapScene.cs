/*
 * Builds the scene of a planet's map: the manager with its sounds, a scrolling map with land,
 * hill, dwellers, ship, signs, child and bubbles, and then the fixed buttons and the ending. Each
 * scene class gives only the key of its planet, and the number of that planet's games sets the
 * length of the road. The build methods share the fields road and map, and hand what they make to
 * the manager by filling its members. Their order matters, as later ones read or extend what
 * earlier ones have set. The signs get their locks, stars and glow here, but PlanetStageScript
 * decides what shows.
 */
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>
/// The key given to the base must be the Key of exactly one planet in KindergartenPlanets.
/// </summary>
[Scene("AdaptiveLearning_NumberRecognition")]
sealed class NumbersMapScene() : StageMapScene("NumberRecognition");

[Scene("AdaptiveLearning_PlusMinus")]
sealed class SignsMapScene() : StageMapScene("PlusMinus");

/// <summary>
/// This key is not named in the switches for tint and art, so the planet takes their last branches.
/// </summary>
[Scene("AdaptiveLearning_ShapeMeasurement")]
sealed class ShapesMapScene() : StageMapScene("ShapeMeasurement");

/// <summary>A map whose stages are all open, with a slider that moves the child.</summary>
[Scene("Gallery.StageMap")]
sealed class DemoMapScene() : StageMapScene("PlusMinus", isDebug: true);

/// <summary>A kindergarten planet: its landscape, its road and a sign for each of its games.</summary>
abstract partial class StageMapScene(string key, bool isDebug = false) : ScreenDesign
{
    /// <summary>
    /// Bubbles lie over the map, the buttons over the bubbles, and the ending over all of them.
    /// </summary>
    private const int BubbleDepth = 20, InterfaceDepth = 100, EndingDepth = 300;

    private const int SignSize = 250, Target = 160, ChildHeight = 270;

    /// <summary>
    /// Single throws when no planet or more than one has the key, so a wrong key fails as soon as
    /// the scene is made.
    /// </summary>
    private readonly KindergartenPlanet planet = KindergartenPlanets.All.Single(each => each.Key == key);

    private StageRoad road;
    private GameManager_KPlanet1 map;

    /// <summary>One of the planet's own, and guests who stand out against its ground.</summary>
    private Cast.Creature[] Folk => [.. StarFolk.All.Except([StarFolk.Of(planet.Key)]).Take(3).Prepend(StarFolk.Of(planet.Key))];

    private Tint Tint => planet.Key switch { "NumberRecognition" => Tint.Blue, "PlusMinus" => Tint.Orange, _ => Tint.Purple };

    /// <summary>
    /// Fills road and map first, since all the methods called below use them.
    /// </summary>
    protected override void Build()
    {
        road = new(planet.Games.Length);
        // PlanetStageScript finds the manager by this tag and reads isDebug when it is created, so
        // both are set before any sign is built.
        map = Sound("game manager").Follows(AudioSettingType.SOUND_EFFECT).Tagged("GameManager").Object.Add<GameManager_KPlanet1>();
        (map.SubName, map.path, map.isDebug) = (planet.Key, road.Points, isDebug);
        // Two more than the stages, for the ship at 0 and the hill at the end. The list runs
        // beside map.stages, index by index: five games give seven entries in each.
        map.stagesPercentage = [.. Enumerable.Range(0, road.Stages + 2).Select(road.PartAt)];
        (map.s_showDialog, map.s_backToSpace, map.s_deny) = (Resources.Sound("open"), Resources.Sound("magic"), Resources.Sound("locked"));
        map.gameBGM = Sound("music", Resources.Sound("music/playful"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC);
        map.gameBGM.PlayOnEnabled = true;
        var voice = Voice("narrator");
        map.narrator = voice.Object.Add(new Narrator { voice = voice });

        var view = ScrollView("map", 0, 0, StageRoad.Width, 1920).Tagged("One");
        map.mainScrollView = view.Object.Get<Panel>();
        view.VerticalBar = map.verticleScrollBar = Part<ScrollBar>("place on the map");
        view.VerticalBar.Direction = SliderDirection.Down;
        // What is built in here scrolls with the map.
        using (Inside(view))
        {
            // A sprite is placed by its middle, counted from the middle of the map. With a height
            // of 2500 the first strip, 1048 high, lies at 726 and the second at -314, so they
            // overlap by 8.
            foreach (var (i, strip) in StageArt.Strips(planet, road).Index())
                Sprite($"land {i}", strip, 0, road.Height / 2f - i * StageArt.Strip - strip.Height / 2).Deep(-10);
            // Before the dwellers: it sets the two lists for after the ending, and Dweller adds to
            // them.
            Hill();
            foreach (var stage in Enumerable.Range(1, road.Stages))
                Dweller(stage);
            // Sets startObject, which the list of stages and the space bubble need.
            Ship();
            map.stages = [map.startObject, .. planet.Games.Select(Stage), map.endObject];
            // Ship and hill have no PlanetStageScript and drop out, so the lock at 0 belongs to
            // the stage at 1.
            map.lockSprite = [.. map.stages.Select(stage => stage.Find<PlanetStageScript>()).OfType<PlanetStageScript>().Select(stage => stage.imgLock)];
            Child();
            map.handOnMap = Hand(road.SignOf(1).X + 40, road.SignOf(1).Y - 90, 30);
            DetailBubble();
            SpaceBubble();
        }
        Buttons();
        Ending();
    }

    /// <summary>The end of the road, with the star folk: sad below the storm, and glad below the rainbow.</summary>
    private void Hill()
    {
        var top = road.Points[^1];
        // The names run on along the road: the ship is 0, the signs count from 1, and the hill
        // comes after the last.
        using var _ = Inside(map.endObject = Group($"{road.Stages + 1}", top.X, top.Y));
        using (Inside(Group("before")))
        {
            Floats(Sprite("storm", StageArt.StormCloud(560), 0, 420), 4);
            People(Mood.Sad);
            // A new list, not an addition. Here is the group that is open at this moment, so the
            // whole half is switched at once.
            map.afterEndingHideObjects = [Here];
        }
        using (Inside(Group("after").Hidden()))
        {
            Sprite("rainbow", StageArt.Rainbow(980), 0, 330).Deep(-2);
            People(Mood.Cheering);
            map.afterEndingShowObjects = [Here];
        }

        void People(Mood mood)
        {
            foreach (var (i, who) in Folk.Index())
            {
                // Four in a row at -255, -85, 85 and 255, the middle two a little higher.
                var one = Sprite($"person {i}", who.Feeling(mood, 230), i * 170 - 255, i is 1 or 2 ? 170 : 110);
                if (mood == Mood.Cheering)
                    one.Animated().State("Joy", 2.4f, clip => clip.Joy(i * 0.3f)).Loop();
            }
        }
    }

    /// <summary>
    /// Puts two sprites in one place, asleep and awake, so that the ending needs only to hide one
    /// and show the other.
    /// </summary>
    private void Dweller(int stage)
    {
        const int size = 240;
        var place = road.DwellerAt(stage);
        map.afterEndingHideObjects = [.. map.afterEndingHideObjects, Sprite($"sleeper {stage}", StageArt.Dweller(planet, stage - 1, Mood.Blinking, size), place.X, place.Y).Object];
        var awake = Sprite($"dweller {stage}", StageArt.Dweller(planet, stage - 1, Mood.Happy, size), place.X, place.Y).Hidden();
        // Starts are shifted by the stage modulo four, 0.3 seconds each, so that neighbours don't
        // dance in step.
        awake.Animated().State("Dance", 2, clip => clip.Jump(40, stage % 4 * 0.3f).Wobble(stage % 4 * 0.3f, 1, 6)).Loop();
        map.afterEndingShowObjects = [.. map.afterEndingShowObjects, awake.Object];
    }

    private void Ship()
    {
        const int size = 330;
        var place = road.Points[0];
        // The index is the type of ship, so the manager can swap the picture by it. The sprite
        // starts with type 0.
        map.spaceShipSprite = [.. Enumerable.Range(0, Spaceships.Types).Select(type => Spaceships.OfPlayer(type, size))];
        map.playerSpaceship = Sprite("0", map.spaceShipSprite[0], place.X - 300, place.Y + 60).Deep(1);
        map.startObject = map.playerSpaceship.Object;
        Touchable(map.playerSpaceship);
        // The same call that a sign makes when it is released, so the ship is a goal like any
        // stage.
        map.startObject.Add<EventTrigger>().Clicked.Add(() => map.walkToPercentage(map.startObject));
    }

    /// <summary>
    /// The index counts from 0 and the number from 1: index 2 is stage 3, and its lock depends on
    /// the game at index 1.
    /// </summary>
    private SceneObject Stage(string game, int index)
    {
        var (number, place) = (index + 1, road.SignOf(index + 1));
        using var _ = Inside(Sprite($"{number}", Look.Round(Tint).Up(SignSize, SignSize), place.X, place.Y).Deep(1));
        Touchable(Here.Get<Sprite>());
        var stage = Here.Add<PlanetStageScript>();
        (stage.stage_id, stage.stage_pid, stage.stage_previous_pid) = ($"{number}", game, index > 0 ? planet.Games[index - 1] : "");
        (stage.sceneName, stage.s_LetsGo) = (KindergartenPlanet.SceneOf(game) ?? "", Resources.Sound("VoiceOver/us/us_Game_LetsPlay"));
        // The first has no game before it, so it is open from the start. For the others
        // PlanetStageScript works it out from the result of the previous game.
        stage.isFirstStage = stage.stage_isAvailableToPlay = index == 0;

        using (Inside(stage.imgLock = Group("lock")))
        {
            Sprite("shade", Look.Circle(SignSize - 22), 0, 6).Tinted(0x883A3468).Deep(4);
            Image("padlock", "lock", 66, -72, 108).Deep(5);
        }
        // The open padlock has the place and size of the closed one, so that the lock seems to
        // spring open and fade. PlanetStageScript shows this group just after storing that the
        // stage is unlocked.
        using (Inside(stage.imgUnlocked = Group("unlocked").Hidden()))
        {
            Part<ParticleSystem>("burst").StarBurst().Deep(7);
            var open = Image("padlock", "lock-open", 66, -72, 108).Deep(6);
            open.Animated().State("Open", clip => clip.Jump(140, 0, 0.8f).Turn((0, 0), (0.8f, 40)).Scale((0, 1), (0.3f, 1.3f), (0.8f, 0.4f)).Alpha((0.4f, 1), (0.8f, 0)));
        }
        using (Inside(stage.starRow = Sprite("stars", Look.Rounded(290, 68, 34), 0, -148).Tinted(0xD8352F66).Deep(3).Object))
            stage.stars = [.. Enumerable.Range(0, 5).Select(i =>
            {
                // Slots lie 53 apart, from -106 to 106. Only the full star is handed on, hidden;
                // the script shows as many as were won, from the left, so the order counts.
                using var __ = Inside(Sprite($"slot {i + 1}", Look.StarEmpty(52), (i - 2) * 53).Deep(4));
                return Sprite("star", Look.Star(58)).Deep(5).Hidden().Object;
            })];
        // Below the sign. The ring is built inside it, so it pulses and disappears with the glow.
        stage.glow = Sprite("glow", Look.Glow(460)).Tinted(0xFFFFF2A0).Deep(0).Object;
        stage.glow.Animated().State("Call", 1.6f, clip => clip.Pulse(0, 1.6f, 1.16f)).Loop();
        using (Inside(stage.glow))
            Sprite("ring", Look.Ring(SignSize + 26, 14)).Tinted(0xFFE25A).Deep(2);
        // A game that the catalogue doesn't know, or whose emblem is empty, gets a star.
        var thing = Image("thing", PlanetCatalog.Find(game) is { Emblem.Length: > 0 } known ? known.Emblem : "star", 0, 0, 158).Deep(3);
        (stage.rocking, thing.Object.LocalPosition) = (thing.Object.Add<PositionTween>(), new(0, 6, 0));
        (stage.rocking.From, stage.rocking.To, stage.rocking.Style, stage.rocking.Method) = (new(0, 1, 0), new(0, 13, 0), TweenStyle.PingPong, Ease.InOut);
        return Here;
    }

    /// <summary>
    /// Girl and boy are both built with the same three states, under the names that CharacterScript
    /// uses.
    /// </summary>
    private void Child()
    {
        using var _ = Inside(Sound("child").Follows(AudioSettingType.SOUND_EFFECT));
        map.character = Here.Add<CharacterScript>();
        map.character.s_walk = Resources.Sound("step");
        foreach (var (name, who) in new[] { ("girl", KindergartenArt.Girl), ("boy", KindergartenArt.Boy) })
        {
            var figure = Sprite(name, who.Feeling(Mood.Happy, ChildHeight)).Deep(12);
            // The soles are the pivot, so the figure stands with its feet on its place on the
            // road.
            figure.Pivot = new(0.5f, Cast.Soles);
            figure.Animated()
                .State(CharacterScript.Idle, clip => clip.Breathe()).Loop()
                .State(CharacterScript.Run, 0.5f, clip => clip.Jump(26, 0, 0.25f).Jump(26, 0.25f, 0.25f).Turn((0, -5), (0.25f, 5), (0.5f, -5))).Loop()
                .State(CharacterScript.Deny, clip => clip.Pictures(1, who.Feeling(Mood.Sad, ChildHeight)).ShakeNo());
        }
    }

    /// <summary>Hangs below the stage that the child has reached.</summary>
    private void DetailBubble()
    {
        // One bubble serves all the stages, so its words and numbers are only fillers until
        // PanelStageDetailScript sets them.
        const int width = 720, height = 440;
        var body = Bubble("stage", width, height, 0, out var bubble, out var point);
        map.PanelStageDetail = bubble;
        bubble.Object.Add(new AudioSource()).Follows(AudioSettingType.SOUND_EFFECT);
        var detail = bubble.Object.Add<PanelStageDetailScript>();
        (detail.rootPoint, detail.imgPointer) = (body, point);
        using var _ = Inside(body);
        Sprite("place of the piece", Look.Slot(150, 150), -255, 110);
        Image("no piece", "jigsaw", -255, 114, 112).Deep(1).Tinted(0x30303070);
        // Lies over the pale piece in the same spot, so hiding it leaves the pale one to be seen.
        detail.imgJigsawOn = Image("piece", "jigsaw", -255, 114, 126).Deep(2).Object;
        detail.lblDesc = Text("skill", "", 85, 148, Letters.Heading with { Size = 48 }, 500, 124);
        detail.progressSkill = Bar(20, 50, 360);
        detail.lblSkillPercentage = Text("share", "0%", 270, 50, Letters.Value with { Size = 50 }, 130);
        var play = Button("play", 0, -100, Look.Go, "", 420, 190).Calls(detail.loadScene);
        detail.btnPlay = play.Object;
        play.Animated().State("Call", 1.8f, clip => clip.Pulse(0, 0.8f, 1.05f)).Loop();
        using (Inside(play))
            Sprite("sign", Look.Sign(Icon.Play, 116, Color.White), 0, 10);
        // Still inside the body, so the hand comes and goes with the bubble.
        map.handInPanel = Hand(110, -190, 5);
    }

    private Sprite Bar(float x, float y, int length)
    {
        Sprite("bar", Look.Bar(length, 52), x, y);
        // The filling is 12 shorter and 12 lower than the bar, which leaves a rim of 6 all round.
        // It is returned so that the share can be set.
        return Sprite("filling", Look.BarFill(length - 12, 40), x, y).Deep(1).Filled(FillKind.Right);
    }

    /// <summary>At the ship: off to the stars?</summary>
    private void SpaceBubble()
    {
        var ship = map.startObject.LocalPosition;
        // The body stands 60 to the right, while the point stays under the ship.
        using var _ = Inside(Bubble("space", 400, 360, 60, out var bubble, out var _));
        map.PanelBackToSpace = bubble;
        bubble.At(ship.X, ship.Y - 100);
        using var __ = Inside(Button("fly", 0, 0, Look.Tile(Tint.Indigo), "", 320, 280).Calls(map.backToSpace));
        foreach (var (x, y, size) in new[] { (-100, 80, 40), (104, 50, 52), (-96, -40, 34), (90, -60, 30) })
            Sprite("star", Look.Star(size), x, y);
        Image("rocket", "rocket", 0, 12, 180).Animated().State("Fly", clip => clip.Hover(1.4f, 18)).Loop();
    }

    /// <summary>A bubble below what it belongs to. Its body may stand aside; the point then stays.</summary>
    private SceneObject Bubble(string name, int width, int height, float aside, out ScalingPanel bubble, out SceneObject point)
    {
        // Starts hidden. The caller gets the body back, and the panel and the point through the
        // out parameters.
        bubble = Panel(name, BubbleDepth).Hidden().Object.Add<ScalingPanel>();
        (bubble.shrinks, bubble.rate) = (true, 6);
        using var _ = Inside(bubble);
        using var __ = Inside(bubble.sheet = Group("sheet", 0, -70));
        // The height cancels out: at 440 the body is at -260 and the point 242 above that, at 360
        // they are -220 and 202. Either way the point ends 18 below the sheet's origin. The same
        // holds for aside, which the point takes back.
        using var ___ = Inside(Group("body", aside, -height / 2f - 40));
        point = Sprite("point", Look.Triangle(90, 60), -aside, height / 2f + 22).Deep(-1).Object;
        Touchable(Sprite("card", Look.Card(width, height), 0, 0).Deep(-1)).TouchOnly = true;
        // Read before the groups close, so this is the body; callers open it again to fill it.
        return Here;
    }

    private void Buttons()
    {
        // A panel of its own outside the scroll view, so the buttons stay while the map moves.
        using var _ = Inside(Panel("buttons", InterfaceDepth));
        map.backButton = IconButton("back", -440, 850, Icon.Back, Target).Calls(map.backToSpace).Object;
        using (Inside(map.iconRocket = Group("way to the ship", -440, -850).Hidden().Add<ScalingPanel>()))
        {
            map.iconRocket.shrinks = true;
            var ship = Button("to the ship", 0, 0, Look.Round(Tint.Indigo), "", Target, Target).Calls(() => map.walkToPercentage(map.startObject));
            // The panel's sheet is the button itself, with the rocket inside it.
            map.iconRocket.sheet = ship.Object;
            using var __ = Inside(ship);
            Image("rocket", "rocket", 0, 8, 100);
        }
        // Hidden here, though it is already tied to the manager.
        map.scrollbarDebug = Slider("place", 60, 850, 600).Hidden().Calls(map.onScrollDebugChanged);
    }

    /// <summary>Taps until the child does.</summary>
    private SceneObject Hand(float x, float y, int depth)
    {
        // The group is returned and not the finger, so hiding it takes the tapping along.
        using var _ = Inside(Group("hand", x, y));
        Taps(Sprite("finger", Look.Hand(190)).Deep(depth));
        return Here;
    }

    private static Sprite Floats(Sprite sprite, float seconds)
    {
        sprite.Animated().State("Float", clip => clip.Hover(seconds, 16)).Loop();
        return sprite;
    }
}
