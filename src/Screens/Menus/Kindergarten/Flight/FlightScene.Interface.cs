using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

// What is seen in flight: the buttons, the ways to planets out of sight, the planet that was reached, and the maps.
sealed partial class FlightScene
{
    private const int Target = 150;

    private void PlayerInterface()
    {
        var panel = Panel("interface", InterfaceDepth).Faded(0);
        menu.groupPlayerInterface = panel.Object;
        using var _ = Inside(panel);
        using (Inside(PictureButton("records", -450, Tint.Purple).Calls(menu.PanelRecordsOpen)))
        {
            menu.objectPlayerGenderMale = Sprite("boy", KindergartenArt.Boy.Feeling(Mood.Happy, 130), 0, 8).Hidden().Object;
            menu.objectPlayerGenderFemale = Sprite("girl", KindergartenArt.Girl.Feeling(Mood.Happy, 130), 0, 8).Hidden().Object;
        }
        using (Inside(PictureButton("puzzles", -280, Tint.Blue).Calls(menu.PanelJigsawPuzzlePiecesOpen)))
            Image("piece", "jigsaw", 0, 8, 90);
        IconButton("settings", 450, 860, Icon.Settings, Target, Tint.Indigo).Calls(menu.PanelSettingsOpen);

        using (Inside(Button("small map", 430, 650, Look.Display(190, 216)).Calls(menu.ToggleMapDisplay)))
        {
            menu.cameraMain = Here;
            menu.multiplierRadarPosition = 0.025f;
            foreach (var (planet, (x, y, _)) in KindergartenPlanets.All.Zip(Places))
                Sprite(planet.Key, KindergartenArt.Planet(planet, 46), x * menu.multiplierRadarPosition, y * menu.multiplierRadarPosition).Deep(1);
            menu.objectRadarPlayerShipSprite = Sprite("ship", Look.Triangle(20, 28)).Tinted(0xFFE07A).Deep(2).Object;
        }
    }

    private void Ways()
    {
        using var _ = Inside(Panel("ways", InterfaceDepth - 1));
        var ways = Part<PlanetWays>("ways");
        (ways.menu, menu.ways) = (menu, ways);
        using (Inside(ways))
            ways.signs = [.. menu.objectGroupNavigation.AllInChildren<SystemMenuV4_PlanetInfo>().Zip(KindergartenPlanets.All, WayTo)];
    }

    private Button PictureButton(string name, float x, Tint tint) => Button(name, x, 860, Look.Round(tint), "", Target, Target);

    private PlanetWays.Sign WayTo(SystemMenuV4_PlanetInfo info, KindergartenPlanet planet)
    {
        using var _ = Inside(Group("way to " + planet.Key).Hidden());
        var arrow = Group("arrow");
        using (Inside(arrow))
            Sprite("tip", Look.Triangle(84, 60), 0, 94).Tinted(0xFFE07A);
        using (Inside(Button("planet", 0, 0, Look.Round(Tint.Indigo), "", Target, Target).Calls(() => menu.PlanetTouch(info))))
            Sprite("picture", KindergartenArt.Planet(planet, 124), 0, 6).Deep(1);
        return new(info, Here, arrow);
    }

    /// <summary>A card that points at the planet. Who can't read has heard its name and sees the way in.</summary>
    private void PlanetInfo()
    {
        using var _ = Inside(Panel("planet info", InterfaceDepth + 10));
        using var __ = Inside(menu.tweenerPlanetInfo = Popping(Group("box", 0, -730).Hidden()));
        menu.tweenerPlanetInfo.Object.LocalScale = default;
        menu.objectPlanetInfoPointer = Sprite("pointer", Look.Triangle(110, 70), 0, 205).Tinted(Color.White).Object;
        Touchable(Card("card", 0, 0, 1000, 360));
        var style = Letters.Heading with { Align = TextAlign.Left };
        menu.labelPlanetInfoHeader = Text("name", "", -160, 60, style with { Size = 84 }, 590, 130);
        menu.labelPlanetInfoBody = Text("about", "", -160, -70, Letters.Body with { Size = 46, Align = TextAlign.Left }, 590, 130);
        var enter = Button("enter", 320, 0, Look.Round(Icon.Play, Tint.Green), "", 280, 280).Calls(menu.EnterSelectedPlanet);
        enter.Animated().State("Call", 1.5f, clip => clip.Pulse(0, 0.7f, 1.07f)).Loop();
        menu.objectButtonEnterPlanet = enter.Object;
    }

    private void Hand()
    {
        using var _ = Inside(Panel("hand", InterfaceDepth + 20));
        using var __ = Inside(menu.objectPlayerShipHighlight = Group("first touch").Hidden());
        Sprite("ring", Look.Ring(560, 16)).Tinted(0xFFE07A).Animated().State("Call", 1.4f, clip => clip.Scale((0, 0.7f), (1.2f, 1.1f)).Alpha((0, 0), (0.4f, 1), (1.2f, 0))).Loop();
        Taps(Sprite("hand", Look.Hand(260), 90, -150).Deep(1));
    }

    private void GalaxyMap()
    {
        using var _ = Inside(Panel("galaxy map", WindowDepth).Hidden());
        menu.objectGalaxyMap = Here;
        menu.multiplierMapIconPosition = 0.15f;
        Veil().Object.Add<EventTrigger>().Clicked.Add(menu.ToggleMapDisplay);
        using var __ = Inside(PopsIn(Sprite("glass", Look.Display(1020, 1220))));
        // A tap beside a planet doesn't close the map.
        Touchable(Here.Get<Sprite>()).TouchOnly = true;
        IconButton("close", 430, 690, Icon.Close, Target, Tint.Red).Calls(menu.ToggleMapDisplay);
        foreach (var (picture, x, y, size) in new[] { ("comet", 270, 420, 130), ("ufo", -300, 330, 120), ("satellite", 330, -420, 120), ("star", -40, 450, 44), ("star", 60, 230, 34), ("star", -400, -340, 40) })
            Image(picture, picture, x, y, size).Faded(0.55f);
        foreach (var (info, planet) in menu.objectGroupNavigation.AllInChildren<SystemMenuV4_PlanetInfo>().Zip(KindergartenPlanets.All))
        {
            var place = info.Object.LocalPosition * menu.multiplierMapIconPosition;
            Button(planet.Key, place.X, place.Y, KindergartenArt.Planet(planet, 230)).Calls(() => menu.FlyFromMap(info));
        }
        menu.objectMapIconPlayerShip = Group("ship");
        using (Inside(menu.objectMapIconPlayerShip))
            menu.objectMapIconPlayerShipType = ShipOfEachType(110, 5);
    }

    /// <summary>Who lives on the planet that was saved.</summary>
    private void Congratulations()
    {
        using var _ = Inside(Panel("congratulations", WindowDepth + 50).Hidden());
        menu.tweenerPanelCongratulations = Popping(Here);
        Veil();
        Sprite("rays", Look.Rays(1500), 0, 160).Faded(0.5f).Animated().State("Turn", clip => clip.Turn((0, 0), (60, 360))).Loop();
        (string Planet, Cast.Creature Who)[] thankful =
        [
            ("PlusMinus", StarFolk.Of("PlusMinus")), ("NumberRecognition", StarFolk.Of("NumberRecognition")),
            ("ShapeMeasurement", KindergartenArt.Girl), ("ShapeMeasurement", KindergartenArt.Boy),
        ];
        menu.objectCongratulationsCharacter = [.. thankful.Select((one, i) =>
        {
            using var _ = Inside(Group($"character {i}").Hidden());
            Sprite("planet", KindergartenArt.Planet(KindergartenPlanets.All.Single(planet => planet.Key == one.Planet), 700), 0, 420);
            Sprite("figure", one.Who.Feeling(Mood.Cheering, 620), 0, -120).Deep(1).Animated().State("Joy", 1.6f, clip => clip.Joy()).Loop();
            return Here;
        })];
        Part<ParticleSystem>("confetti", 0, 300).Confetti().Deep(5);
        IconButton("ok", 0, -640, Icon.Check, 280, Tint.Green).Calls(menu.CloseCongratulations);
    }
}
