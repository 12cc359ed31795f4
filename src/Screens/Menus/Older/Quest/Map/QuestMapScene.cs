/*
 * Builds the quest map and wires it to its two controllers, Navigator for walking and
 * Quest_Prototype_QV for the quest. Build makes these parts first, because the methods after it
 * store objects in their fields and bind buttons to their methods. Map lays the ground, sets a
 * node on each place of QuestRoad, then adds ship, gift, child and clouds. Signs and stations move
 * with the map, while description panels, buttons and the quest panel stay outside it. The Start
 * methods of the controllers then hide or show what was built, according to the kept progress.
 */
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

[Scene(QuestScenes.Map)]
sealed partial class QuestMapScene : ScreenDesign
{
    /// <summary>
    /// Higher depths lie in front: the clouds cover signs and child, an opened panel covers the
    /// clouds, and the loading page covers everything else here.
    /// </summary>
    private const int PathDepth = 10, CoverDepth = 40, ChildDepth = 30, PanelDepth = 50, ButtonsDepth = 100, QuestDepth = 200, LoadingDepth = 900;
    private const int SignSize = 250, ChildHeight = 280, Target = 150;

    /// <summary>The games along the path, with what is said about them.</summary>
    private static readonly (string Planet, string Line)[] Games =
    [
        ("275", "Count the stars!"), ("286", "Bake an apple pie!"), ("299", "Count the animals!"), ("285", "Fix the train track!"), ("289", "Find the shapes!"),
    ];

    private Navigator map;
    private Quest_Prototype_QV quest;

    protected override void Build()
    {
        Part<Prototype_Data>("notes");
        map = Part<Navigator>("navigator");
        quest = Part<Quest_Prototype_QV>("quest state");
        (quest.questGameSceneName, quest.endSceneName) = (QuestScenes.Game, QuestScenes.End);
        Sound("music", Resources.Sound("music/playful"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        map.audioSource = Sound("voice").Follows(AudioSettingType.SOUND_EFFECT);
        // Near is the upper limit to which Navigator.MapFor clamps, so the map is built at one end
        // of its range. Navigator.Start then moves it to the kept place.
        using (Inside(map.draggedMapObject = Group("map", 0, Navigator.Near)))
            Map();
        using (Inside(Panel("buttons", ButtonsDepth)))
            Buttons();
        // Alarm and board become children of this one object, so hiding questPanel takes both
        // away.
        using (Inside(quest.questPanel = Panel("quest panel", QuestDepth).Object))
            QuestPanel();
        // The map hides it as soon as it is there.
        map.loadingPanel = quest.loadingPanel = LoadingPage(LoadingDepth);
    }

    private void Map()
    {
        var top = QuestRoad.Top;
        foreach (var strip in QuestArt.Strips())
        {
            // A sprite is placed by its middle, hence half the height. The first strip reaches
            // from 1180 to 120, and the second starts at 122. Through this overlap the third lies
            // 4 units higher than it was painted.
            Movable(Sprite("ground", strip, 0, top - strip.Height / 2).Deep(-100));
            // They overlap a little, or a dark line shows between two.
            top -= (int)strip.Height - 2;
        }
        using (Inside(map.pathObject = Panel("path", PathDepth).Object))
            foreach (var (i, place) in QuestRoad.Places.Index())
            {
                // Places without a game get a node too, as the child walks over them.
                var node = Part<PathNode_QV>($"place {i}", place.X, place.Y);
                node.navigatorScript = map;
                // Every fourth place is a landmark. Place 0 gives game -1 and belongs to the ship,
                // places 4, 8, 12, 16 and 20 give games 0 to 4, and place 24 gives 5, which is
                // past the list and belongs to the gift.
                if (i % QuestRoad.Steps == 0 && i / QuestRoad.Steps - 1 is var game && game >= 0 && game < Games.Length)
                    using (Inside(node))
                        Game(node, game);
            }
        Ship();
        Gift();
        Child();
        // It hides the games of the new zone.
        const int coverBottom = -660;
        // Reaches from 1180 down to -660 and so is 1840 high with its middle at 260. The second
        // game's sign, around y -800 and 250 high, ends at -675, just below the clouds. The third
        // game, near -400, lies under them.
        using (Inside(map.zoneCoverPanel = Panel("clouds", CoverDepth).Object))
            Movable(Sprite("clouds", QuestArt.Clouds(QuestRoad.Width, QuestRoad.Top - coverBottom), 0, (QuestRoad.Top + coverBottom) / 2f));
    }

    private void Game(PathNode_QV node, int number)
    {
        var (planet, line) = Games[number];
        // Signs alternate between right and left, as the landmarks do: the first game's place is
        // at x 100 and its sign 255 further right, the second at -100 with its sign to the left.
        // Both stay within the width of 1080.
        var side = number % 2 == 0 ? 1 : -1;
        (node.isGame, node.zoneIndex) = (true, number < 2 ? 1 : 2);
        node.linkedGameSceneName = KindergartenPlanet.SceneOf(planet) ?? "";
        node.descriptionAudio = Narrator.Line(line);
        // A planet that isn't found, or has an empty emblem, gets a star.
        var emblem = PlanetCatalog.Find(planet) is { Emblem.Length: > 0 } known ? known.Emblem : "star";
        node.gameBGSpriteClass = Sprite("sign", Look.Round(number < 2 ? Tint.Orange : Tint.Purple).Up(SignSize, SignSize), side * 255, 50);
        node.containerObject = node.gameBGSpriteClass.Object;
        using (Inside(node.containerObject))
        {
            Movable(node.gameBGSpriteClass);
            AddButton(Here).Calls(node.OnClickGameButton);
            Image("thing", emblem, 0, 8, 160).Deep(1);
            node.lockSpriteObject = Image("lock", "lock", 70, -74, 112).Deep(2).Object;
            node.unlockedParticle = Part<ParticleSystem>("unlocked").StarBurst().Deep(3).Hidden().Object;
            if (number == 0)
                map.firstPress = Taps(Sprite("hand", Look.Hand(200), 24, -104).Deep(4)).Hidden().Object;
        }
        // It doesn't move with the map, where it would cover the next sign.
        using var _ = Inside(map);
        // Scaled to 0, the panel is there but can't be seen until it is scaled up.
        using var __ = Inside(node.gameDescriptionPanel = Panel("description", PanelDepth, 0, -505).Scaled(0).Object);
        Touchable(Card("card", 0, 0, 760, 400)).TouchOnly = true;
        Image("thing", emblem, -235, 30, 240).Deep(1);
        Text("words", line, 130, 105, Letters.Heading with { Size = 56 }, 440, 130).Deep(1);
        var play = Button("play", 130, -65, Look.Go, "", 360, 180).Calls(node.OnClickPlayButton);
        node.playButtonObject = play.Object;
        using (Inside(play))
            Sprite("go", Look.Sign(Icon.Play, 110, Color.White), 0, Look.Go.Lift(360, 180)).Deep(2);
    }

    /// <summary>At the path's beginning: it grows with the child, and then leads to the end of the story.</summary>
    private void Ship()
    {
        const int size = 400;
        var place = QuestRoad.Places[0];
        using var _ = Inside(Panel("ship", PathDepth, place.X - 210, place.Y + 90));
        // The touch area belongs to the station and not to a ship picture, because quest.Start
        // swaps the two pictures.
        var area = Touchable(Part<Widget>("station"));
        area.Size = new(size * 0.7f, size * 0.9f);
        var station = Station(area.Object, 0, "Let's fly!");
        using var __ = Inside(station);
        quest.defaultShipObject = Sprite("plain ship", Spaceships.OfPlayer(0, size)).Object;
        using (Inside(quest.upgradedShipObject = Group("rocket").Hidden()))
        {
            Sprite("glow", Look.Glow(620)).Tinted(0xFFFFF2A0);
            Sprite("rocket", QuestArt.Rocket(size)).Deep(1).Animated().State("Ready", clip => clip.Hover(1.6f, 16)).Loop();
        }
        // An empty group: this station shows no title, but PathNode switches titleText on and off
        // whenever it closes or opens and needs an object there.
        station.titleText = Group("title");
        using (Inside(station.enterGamePanel = Panel("way out", PanelDepth, 340, 420).Hidden().Object))
        {
            Touchable(Card("card", 0, 0, 460, 330)).TouchOnly = true;
            var home = Button("home", 0, 0, Look.Tile(Tint.Indigo), "", 340, 240).Calls(quest.OnClickBackSpaceButton);
            using (Inside(home))
                Image("planet", "planet", 0, 10, 170);
        }
    }

    /// <summary>Waits at the path's end.</summary>
    private void Gift()
    {
        var place = QuestRoad.Places[^1];
        using var _ = Inside(Panel("gift", PathDepth, place.X + 300, place.Y + 70));
        var gift = Image("station", "gift", 0, 0, 250);
        Touchable(gift);
        // The index is that of the last place, 24. Navigator.OnArrived compares it with the place
        // reached to find the station whose panel it opens.
        var station = Station(gift.Object, QuestRoad.Places.Length - 1, "Daily Reward");
        gift.Animated().State("Call", 2.4f, clip => clip.Wobble(0, 0.7f, 8)).Loop();
        (station.isLevel, station.gameLevelName) = (true, QuestScenes.Daily);
        using var __ = Inside(station);
        station.titleText = Image("star", "glowing-star", 0, 180, 90).Object;
        using (Inside(station.enterGamePanel = Panel("open", PanelDepth, -240, -265).Hidden().Object))
        {
            Touchable(Card("card", 0, 0, 460, 300)).TouchOnly = true;
            var open = Button("open", 0, 0, Look.Go, "", 340, 200).Calls(station.EnterLevel);
            using (Inside(open))
                Image("gift", "gift", 0, 14, 130);
        }
    }

    private PathNode Station(SceneObject thing, int index, string spoken)
    {
        // Tapping uses nav and index to send the child here, and the clip is spoken when the panel
        // opens.
        var station = thing.Add<PathNode>();
        (station.nav, station.index, station.clip) = (map, index, Narrator.Line(spoken));
        // Without this entry the navigator would neither open the panel on arrival nor close it
        // with the others.
        map.stations.Add(station);
        return station;
    }

    private void Child()
    {
        // Both figures are built hidden under one parent, which moves whichever of them is shown.
        // Navigator.Character picks one by the player's gender.
        using var _ = Inside(map.characterObjectParent = Panel("child", ChildDepth).Object);
        map.maleCharacterObject = Figure("boy", KindergartenArt.Boy);
        map.femaleCharacterObject = Figure("girl", KindergartenArt.Girl);

        Animator Figure(string name, Cast.Creature who)
        {
            var figure = Sprite(name, who.Feeling(Mood.Happy, ChildHeight), 0, -30).Hidden();
            figure.Pivot = new(0.5f, Cast.Soles);
            figure.Animated().State(Navigator.Appear, clip => clip.PopIn().Jump(70, 0.3f)).Then(Navigator.Idle);
            figure.Animated().State(Navigator.Idle, clip => clip.Breathe()).Loop();
            // Two hops of 0.25 s fill the 0.5 s loop, and the tilt ends at -5 where it began, so
            // the run repeats without a jerk.
            figure.Animated().State(Navigator.Run, 0.5f, clip => clip.Jump(26, 0, 0.25f).Jump(26, 0.25f, 0.25f).Turn((0, -5), (0.25f, 5), (0.5f, -5))).Loop();
            return figure.Animated();
        }
    }

    /// <summary>
    /// Lets the map be moved by a touch on this widget as well. The ground, clouds and signs need
    /// it, since they would otherwise catch the touch. The widget is returned so that the call can
    /// wrap its creation.
    /// </summary>
    private T Movable<T>(T widget) where T : Widget
    {
        Touchable(widget);
        widget.Object.Add<MapHandle>().navigator = map;
        return widget;
    }
}
