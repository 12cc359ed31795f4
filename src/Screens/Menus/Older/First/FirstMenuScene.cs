/*
 * Builds the first planet menu in one pass and wires it to the behaviours that run it.
 * GameManagerPlanetMenu gets a panel, a scroll view and a mark for each system, in arrays indexed
 * by the number of ExpoMenu, and a flat list of the star rows. A tap on a sign picks a system and
 * has the menu show its panel; a tap on a planet opens PlanetCard, whose play button starts the
 * game. The menu's OnCreated reads these fields, so they have to be filled before it runs.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Startup.Older.FirstGeneration;
using static Tolvik.Screens.Menus.GameManagerPlanetMenu;

namespace Tolvik.Screens.Menus;

/// <summary>Two rows of signs for the systems, below them the planets of one, and a card for the planet that is tapped.</summary>
[Scene("PlanetMenu_First")]
sealed class FirstMenuScene : ScreenDesign
{
    private const int HeaderY = 855, SignsY = 690, SignSize = 140, SignPitch = 151, SignsInRow = 7;
    private const int ListTop = 430, ListBottom = -960, PlanetSize = 390, Across = 2, PitchX = 520, PitchY = 550;
    private const int SignsDepth = 20, CardDepth = 100, NewsDepth = 150, LoadingDepth = 200, FeedbackDepth = 300;

    private GameManagerPlanetMenu menu;
    private SystemPicker picker;
    private PlanetCard card;

    protected override void Build()
    {
        Backdrop(Backdrops.Evening(seed: 2));
        menu = Part<GameManagerPlanetMenu>("menu");
        // Has to exist before Systems() is read, since its entries bind the picker's methods.
        picker = menu.Object.Add<SystemPicker>();
        card = menu.Object.Add<PlanetCard>();
        card.api = menu.Object.Add<API_UI2>();
        Sound("music", Resources.Sound("music/menu"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        menu.outlinerObj = Blocker("outliner").Object;
        // The menu reaches this component through outlinerObj and hands it the view of the system
        // it shows.
        menu.outlinerObj.Add<DragScroll>();

        var planets = new List<PanelStarScript>();
        // Kept as an array, since the panels, the lists and the signs all have to come from the
        // same entries in the same order.
        var systems = Systems().ToArray();
        (menu.planetPanels, menu.planetPanelScrollViews) = (new SceneObject[systems.Length], new ScrollView[systems.Length]);
        // The position becomes the system's number: entry 2 is SYSTEM_GEOMETRY and fills
        // planetPanels[2]. An entry out of the enum's order would get another system's planets.
        foreach (var (i, system) in systems.Index())
            using (Inside(menu.planetPanels[i] = Group(system.Name)))
                planets.AddRange(System((ExpoMenu)i, system));
        menu.planetsArr = [.. planets];
        using (Inside(Panel("signs", SignsDepth)))
            menu.signMarks = [.. systems.Select(Sign)];

        IconButton("back", -440, HeaderY, Icon.Back, 140).Calls(() => SceneLoader.Load(GameSetting.SceneOfMenu));
        var feedback = FeedbackForm("feedback form", FeedbackDepth);
        menu.feedbackButtonObject = IconButton("feedback", 440, HeaderY, Icon.Mail, 140, Tint.Purple).Calls(feedback.ToggleWindow).Object;
        using (Inside(card.card = Panel("card", CardDepth).Hidden().Object))
            Card();
        using (Inside(Panel("news", NewsDepth)))
            News();
        card.loadingPanel = LoadingPage(LoadingDepth);
        // PlanetCard.Play does nothing while this page is active, so it has to start hidden.
        card.loadingPanel.Hide();
    }

    /// <summary>
    /// Name is the panel's object name and the stem of two more: planetPanelTime gives the sign
    /// Time and the list planetPanelTimeScrollView.
    /// </summary>
    private sealed record Entry(string Name, string Title, Picture? Picture, Action Pick);

    /// <summary>In the order of <see cref="ExpoMenu"/>.</summary>
    private IEnumerable<Entry> Systems()
    {
        yield return new("planetPanelAddSub", "Plus and Minus", Topic(TopicType.AdditionAndSubtraction), picker.PickSystemAddAndSub);
        yield return new("planetPanelMultiplication", "Multiplication", Topic(TopicType.Multiplication), picker.PickSystemMultiply);
        yield return new("planetPanelGeometry", "Geometry", Topic(TopicType.Shapes), picker.PickSystemGeometry);
        yield return new("planetPanelMeasurement", "Measuring", Topic(TopicType.Measurement), picker.PickSystemMeasurement);
        yield return new("planetPanelAngle", "Angles", Topic(TopicType.Angles), picker.PickSystemAngle);
        yield return new("planetPanelDivision", "Division", Topic(TopicType.Division), picker.PickSystemDivision);
        yield return new("planetPanelRatio", "Ratios", Topic(TopicType.RatioRates), picker.PickSystemRatio);
        yield return new("planetPanelFraction", "Fractions", Topic(TopicType.Fraction), picker.PickSystemFraction);
        yield return new("planetPanelExpression", "Expressions", Topic(TopicType.Expressions), picker.PickSystemExpression);
        yield return new("planetPanelCoordinates", "Coordinates", Topic(TopicType.Coordinates), picker.PickSystemCoordinates);
        yield return new("planetPanelTime", "Time", Topic(TopicType.Time), picker.PickSystemTime);
        yield return new("planetPanelPreSchool", "Kindergarten", Resources.Picture("teddy-bear"), picker.PickSystemPreSchool);
        yield return new("planetPanelNewGame", "New Games", Resources.Picture("glowing-star"), picker.PickSystemNewGame);
        yield return new("planetPanelArea51", "Area 51", Resources.Picture("ufo"), picker.PickSystemArea51);

        static Picture? Topic(TopicType type) => TopicArt.Of(type, 92);
    }

    private SceneObject Sign(Entry system, int number)
    {
        // Columns 0 to 6 become -3 to 3, which centres the row, and whole division gives the row.
        // Sign 8 stands at x -302, y 539.
        var (x, y) = ((number % SignsInRow - SignsInRow / 2) * SignPitch, SignsY - number / SignsInRow * SignPitch);
        // At 154 behind a sign of 140, it shows as a rim of 7 on each side. It is made outside the
        // button, as its sibling, and ShowSystem switches it on for the picked system only.
        var mark = Sprite("mark", Look.Rounded(SignSize + 14, SignSize + 14, 44), x, y).Tinted(0xFFC93D).Deep(-1).Object;
        // Pick comes first, because ShowPickedSystem reads the status of the picker.
        using var _ = Inside(Button(system.Name["planetPanel".Length..], x, y, Look.Tile(Tint.Indigo), "", SignSize, SignSize).Calls(system.Pick).Calls(menu.ShowPickedSystem));
        Sprite("sign", system.Picture, 0, 6, 92);
        return mark;
    }

    private List<PanelStarScript> System(ExpoMenu number, Entry system)
    {
        Text("title", system.Title, 0, HeaderY, Letters.Title, 700);
        var planets = FirstMenuTable.PlanetsOf(number).ToArray();
        if (planets.Length == 0)
        {
            Image("nothing yet", "telescope", 0, -160, 360);
            Text("words", "No planet has been discovered here yet.", 0, -460, Letters.Light with { Size = 64 }, 900, 200);
        }
        var view = ScrollView(system.Name + "ScrollView", 0, (ListTop + ListBottom) / 2f, 1080, ListTop - ListBottom);
        // A system without planets gets an empty view too, since ShowSystem hands over the view of
        // whichever system is picked.
        menu.planetPanelScrollViews[(int)number] = view;
        using var _ = Inside(view);
        // Positions count from the middle of the view, which is 1390 high. The first row lies at
        // (1390 - 550) / 2 = 420, so its cells start at the view's top edge, and the third planet
        // lies a row lower at -130. Columns lie at -260 and 260; a lone planet is centred.
        return [.. planets.Select((planet, i) => Planet(planet, planets.Length == 1 ? 0 : (i % Across - 0.5f) * PitchX, (ListTop - ListBottom - PitchY) / 2f - i / Across * PitchY))];
    }

    private PanelStarScript Planet(PlanetEntry planet, float x, float y)
    {
        var area = Part<Widget>("planet " + planet.Id, x, y);
        (area.Width, area.Height) = (PitchX - 20, PitchY - 20);
        Touchable(area);
        AddButton(area.Object).Calls(() => card.Open(planet));
        using var _ = Inside(area);
        Sprite("picture", PlanetArt.Of(planet, PlanetSize), 0, 80);
        Text("title", planet.Term, 0, -138, Letters.Light with { Size = 54, Markup = false }, PitchX - 40, 76);
        var row = PlanetStars(-212, 60, Look.StarEmpty(54));
        // The menu looks up the planet's stars by this id, whether they come from the service or
        // the device.
        row.planetID = planet.Id;
        return row;
    }

    /// <summary>It grows when there is something to tell.</summary>
    private void News()
    {
        var news = Here.Add<AnnoucementScript>();
        Touchable(Sprite("sheet", Look.Dialog(940, 1000)));
        Badge("badge", "envelope", 480);
        // Both labels start empty and are handed over as objects for the script to fill.
        news.lblTitle = Text("title", "", 0, 280, Letters.Heading with { Markup = false }, 780).Object;
        news.lblDesc = Text("text", "", 0, 0, Letters.Body with { Markup = false }, 800, 400).Object;
        Button("read", 0, -340, Look.Go, "OK").Calls(news.close);
    }

    private void Card()
    {
        Veil();
        using var _ = Inside(PopsIn(Card("sheet", 0, -40, 920, 1180)));
        // Empty until PlanetCard.Open sets it; Open also takes the size of the planet's art from
        // this width.
        card.picture = Sprite("picture", null, 0, 330, 460, 460);
        card.title = Text("title", "", 0, 20, Letters.Heading with { Size = 84, Markup = false }, 820);
        card.description = Text("skill", "", 0, -130, Letters.Body with { Size = 56, Markup = false }, 800, 170);
        var play = Button("play", 0, -400, Look.Go, "PLAY", 560, 210).Calls(card.Play);
        play.Animated().State("Call", 1.8f, clip => clip.Pulse(0, 0.8f, 1.05f)).Loop();
        IconButton("close", 410, 540, Icon.Close, 140, Tint.Red).Calls(card.Close);
    }
}
