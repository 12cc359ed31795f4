using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

// The pages of stars and ships, and the puzzles.
sealed partial class FlightScene
{
    private const int Cell = 150, Pitch = 157, PerRow = 6;

    private static readonly string[] ShipNames = ["Pebble", "Comet", "Sunny", "Grasshopper", "Flamingo", "Dolphin"];

    private void Records()
    {
        var panel = Panel("records", WindowDepth).Hidden();
        menu.objectPanelPlayerRecords = panel.Object;
        menu.stringPlayerShipName = ShipNames;
        using (Inside(panel))
        {
            Veil();
            using var _ = Inside(PopsIn(Card("sheet", 0, -20, 1030, 1780)));
            PictureTab("stars", -400, "star", Tint.Purple).Calls(menu.PanelRecordsSwitchTab0);
            PictureTab("ships", -225, "rocket", Tint.Blue).Calls(menu.PanelRecordsSwitchTab1);
            PictureTab("secret", -50, "lock", Tint.Grey).Calls(menu.PanelRecordsSwitchTab2);
            IconButton("close", 400, 775, Icon.Close, Target, Tint.Red).Calls(menu.PanelRecordsCloseNoShipChange);
            menu.objectPanelPlayerRecordsTab = [Dashboard(), ShipChoice().Hidden(), Secret().Hidden()];
        }
        menu.objectPanelPlayerRecordsCategoryProgressDisplay = Templates.Make<SystemMenuV4_CategoryProgress>(GameProgressTemplate.Path, Here)!;
        menu.objectPanelPlayerRecordsCategoryProgressDisplay.Object.Hide();
    }

    private Button PictureTab(string name, float x, string picture, Tint tint)
    {
        var button = Button(name, x, 775, Look.Tile(tint), "", Target, Target);
        using var _ = Inside(button);
        Image("sign", picture, 0, 8, 92);
        return button;
    }

    private SceneObject Dashboard()
    {
        using var _ = Inside(Group("dashboard"));
        var name = Text("name", "", -190, 580, Letters.Heading with { Size = 80, Align = TextAlign.Left, Markup = false }, 560, 120);
        menu.labelPlayerName = [.. menu.labelPlayerName, name];
        menu.labelPlayerRecordsStars = Counter("all stars", "0", 290, 630, 360, Look.Star(72), 90);
        menu.labelPlayerRecordsJigsawPieces = Counter("all pieces", "0", 290, 528, 360, Resources.Picture("jigsaw"), 90);
        float y = 405;
        (menu.listPlayerRecordsCategory1, menu.labelPlayerRecordsCategory1Stars, menu.labelPlayerRecordsCategory1JigsawPieces) = Category(KindergartenPlanets.All[0], ref y);
        (menu.listPlayerRecordsCategory2, menu.labelPlayerRecordsCategory2Stars, menu.labelPlayerRecordsCategory2JigsawPieces) = Category(KindergartenPlanets.All[1], ref y);
        (menu.listPlayerRecordsCategory3, menu.labelPlayerRecordsCategory3Stars, menu.labelPlayerRecordsCategory3JigsawPieces) = Category(KindergartenPlanets.All[2], ref y);
        return Here;
    }

    /// <summary>A planet with its shares of stars and pieces, and its games below.</summary>
    private (SystemMenuV4_CategoryRecord[] Records, Label Stars, Label Pieces) Category(KindergartenPlanet planet, ref float y)
    {
        using var _ = Inside(Group(planet.Key, 0, y));
        Sprite("rule", Look.Rounded(950, 84, 42)).Tinted(0xECE8FC);
        Sprite("planet", KindergartenArt.Planet(planet, 120), -410, 6).Deep(1);
        Text("title", planet.Title, -130, 0, Letters.Heading with { Size = 46, Align = TextAlign.Left }, 420).Deep(1);
        Label Share(string name, float x, Picture sign)
        {
            Sprite(name, sign, x, 0, 56, 56).Deep(1);
            return Text(name + " share", "0%", x + 90, 0, Letters.Value with { Size = 44 }, 110).Deep(1);
        }
        var (stars, pieces) = (Share("stars", 130, Look.Star(56)), Share("pieces", 320, Resources.Picture("jigsaw")!));
        var top = -132f;
        var records = planet.Games.Select((game, i) => Game(game, (i % PerRow - (PerRow - 1) / 2f) * Pitch, top - i / PerRow * Pitch)).ToArray();
        y += top - (planet.Games.Length - 1) / PerRow * Pitch - 172;
        return (records, stars, pieces);
    }

    private SystemMenuV4_CategoryRecord Game(string game, float x, float y)
    {
        var entry = PlanetCatalog.Find(game);
        Sprite("tile", Look.Card(Cell, Cell, Tint.Cream), x, y);
        var button = Button("game " + game, x, y, Wash, Cell, Cell);
        using var _ = Inside(button);
        var record = Here.Add<SystemMenuV4_CategoryRecord>();
        (record.categoryID, record.categoryName, record.categoryDesc) = (int.Parse(game), entry?.Title ?? "", entry?.Skill ?? "");
        var learnt = Sprite("learnt", Look.Rounded(Cell - 22, Cell - 22, 24), 0, 3).Tinted(0xBDF0B4).Deep(1).Filled(FillKind.Up, 0);
        record.spriteCollectibles = [Sprite("sign", entry is { Emblem.Length: > 0 } ? Resources.Picture(entry.Emblem) : Look.Star(80), 0, 16, 84, 84).Deep(2), learnt];
        record.spriteStars = [.. Enumerable.Range(1, 5).Select(stars => Sprite($"{stars} stars", RowOfStars(stars), 0, -48).Deep(3))];
        button.Calls(record.TappedMe);
        return record;
    }

    /// <summary>Turns its tile grey as long as the game wasn't played.</summary>
    private static Picture Wash => Look.Paint("wash of a tile", Cell, Cell, canvas =>
    {
        using var shade = Brush.Fill(Color.White.WithAlpha(0.16f));
        canvas.DrawRoundRect(4, 4, Cell - 8, Cell - 12, 30, 30, shade);
    });

    private static Picture RowOfStars(int count) => Look.Paint($"{count} small stars", 130, 28, canvas =>
    {
        var star = Look.Star(28);
        canvas.Translate(65 - count * 13, 0);
        for (var i = 0; i < count; i++)
        {
            canvas.Save();
            star.Paint(canvas);
            canvas.Restore();
            canvas.Translate(26, 0);
        }
    });

    private SceneObject ShipChoice()
    {
        const float y = 90, away = 345;
        using var _ = Inside(Group("ship choice"));
        var sky = Sprite("sky", BrightSky(960, 980), 0, y);
        Touchable(sky);
        sky.Object.Add<EventTrigger>().Calls(menu.PickShip);
        menu.labelPlayerShipName = Text("name", "", 0, y + 350, Letters.Title, 800, 130).Deep(4);
        var window = Panel("window", WindowDepth + 5, 0, y - 40);
        window.ClipSize = new(930, 640);
        using (Inside(window))
        using (Inside(menu.panelScrollViewPlayerShip = Group("strip")))
            menu.objectPanelPlayerRecordsShipType = [.. new[] { -1, 0, 1 }.Select(side => Sprite($"ship {side}", null, side * away, side == 0 ? 0 : -190, side == 0 ? 500 : 210, side == 0 ? 500 : 210))];
        using (Inside(Panel("front", WindowDepth + 6)))
        {
            menu.panelScrollViewPlayerShipLock = Image("lock", "lock", 0, y - 40, 210).Object;
            IconButton("ship before", -330, -600, Icon.Back, 190).Calls(menu.PanelRecordsChangeShipPrev);
            IconButton("ship after", 330, -600, Icon.Next, 190).Calls(menu.PanelRecordsChangeShipNext);
        }
        using (Inside(Button("not yet", 0, -600, Look.Round(Tint.Grey), "", 280, 280).Calls(() => menu.PlaySound(Resources.Sound("locked")))))
            Image("piece", "jigsaw", 0, 14, 150);
        var use = IconButton("fly it", 0, -600, Icon.Check, 280, Tint.Green).Calls(menu.PanelRecordsClose);
        menu.objectPlayerShipUseButton = [Here.Find("not yet")!, use.Object];
        menu.spritePlayerShipList = [.. Enumerable.Range(0, Spaceships.Types).Select(type => Spaceships.OfPlayer(type, 500))];
        return Here;
    }

    /// <summary>Bright enough for the shadow of a ship that is still to be won.</summary>
    private static Picture BrightSky(float width, float height) => Look.Paint("bright sky", width, height, canvas =>
    {
        using var light = Brush.Vertical(0, height, 0x4A50BE, 0x7E7CE2, 0xC6A6F2);
        canvas.DrawRoundRect(0, 0, width, height, 56, 56, light);
        using var star = Brush.Fill(Color.White.WithAlpha(0.6f));
        for (var i = 0; i < 40; i++)
            canvas.DrawCircle(40 + i * 379 % (width - 80), 40 + i * 241 % (height - 80), 2 + i % 4, star);
    });

    /// <summary>The third page is kept shut.</summary>
    private SceneObject Secret()
    {
        using var _ = Inside(Group("secret page"));
        Sprite("alien", Cast.Alien(Mood.Curious, 620), 0, -60);
        Image("lock", "lock", 0, 380, 300).Animated().State("Sway", 2.4f, clip => clip.Wobble(0, 1)).Loop();
        return Here;
    }

    private void Puzzles()
    {
        const float wide = Spaceships.Side * 3, high = Spaceships.Side * 2, scale = 1.2f;
        var panel = Panel("puzzles window", WindowDepth).Hidden();
        menu.panelJigsawPuzzlePieces = panel.Object;
        using var _ = Inside(panel);
        Veil(0.85f);
        menu.labelJigzawPuzzleName = Text("ship's name", "", 0, 560, Letters.Title with { Size = 110 }, 900, 160);
        menu.floatJigsawPuzzlePiecesZoomSize = 0.84f;
        using (Inside(menu.jigsawPuzzleBoard = Group("board", 0, 60)))
        {
            using (Inside(Button("look closely", 0, 0, Look.Display(wide * scale + 60, high * scale + 60)).Calls(menu.PanelJigsawPuzzlePiecesZoom)))
                Here.Get<Sprite>().Deep(0);
            var strip = Panel("strip", WindowDepth + 2);
            strip.ClipSize = new(wide * scale + 24, high * scale + 24);
            menu.panelJigsawPuzzlePiecesScrollView = strip.Object;
            using var __ = Inside(strip);
            menu.spriteJigsawPuzzlePiecesList = [.. Enumerable.Range(0, Spaceships.Count).SelectMany(PuzzleOf)];
        }
        using (Inside(Panel("puzzle buttons", WindowDepth + 4)))
        {
            IconButton("puzzle before", -250, -560, Icon.Back, 190).Calls(menu.PanelJigsawPuzzlePiecesPagePrev);
            IconButton("puzzle after", 250, -560, Icon.Next, 190).Calls(menu.PanelJigsawPuzzlePiecesPageNext);
            menu.objectJigsawPuzzleButtonBack = IconButton("close", 440, 850, Icon.Close, Target, Tint.Red).Calls(menu.PanelJigsawPuzzlePiecesClose).Object;
        }

        IEnumerable<Sprite> PuzzleOf(int ship)
        {
            using var _ = Inside(Part<Widget>($"puzzle {ship}", ship * menu.floatJigsawPuzzlePiecesScrollViewPerObjectPositionHori).Scaled(scale));
            Sprite("ground", Look.Rounded(wide, high, 10)).Tinted(Spaceships.SkyOf(ship).Shade(-0.3f));
            Sprite("outlines", Outlines(ship), 0, 0).Deep(1);
            // The last one lies there from the start.
            return Enumerable.Range(0, Spaceships.Pieces).Select(piece => Sprite(
                $"piece {piece}", Spaceships.Piece(ship, piece), (piece % 3 - 1) * Spaceships.Side, (0.5f - piece / 3) * Spaceships.Side).Deep(2)).ToArray()[..^1];
        }
    }

    /// <summary>Where pieces are missing, their ship is a shadow.</summary>
    private static Picture Outlines(int ship) => Look.Paint($"shadow of ship {ship}", Spaceships.Side * 3, Spaceships.Side * 2, canvas =>
    {
        using var shade = Brush.Fill(Color.White);
        shade.ColorFilter = SKColorFilter.CreateBlendMode(Spaceships.SkyOf(ship).Shade(-0.5f).ToSkia(), SKBlendMode.SrcIn);
        canvas.SaveLayer(shade);
        canvas.Translate(Spaceships.Side * 1.5f, Spaceships.Side);
        canvas.RotateDegrees(38);
        canvas.Scale(1.3f);
        canvas.Translate(-200, -200);
        Spaceships.Ship(ship, 400).Paint(canvas);
        canvas.Restore();
    });
}

/// <summary>How one game went: for the child its stars, for a grown-up the rest.</summary>
[Template(Path)]
sealed class GameProgressTemplate : AdaptiveResultDesign
{
    public const string Path = "Prefabs/KindergartenGameProgress";

    protected override void Build()
    {
        var progress = Here.Add<SystemMenuV4_CategoryProgress>();
        Here.Add<Panel>().Depth = 300;
        Veil();
        using var _ = Inside(Sheet("sheet", 0, 0, 1040, 1290, Tint.Indigo));
        IconButton("close", 430, 550, Icon.Close, 150, Tint.Red).Calls(() => SystemMenuV4.mManager?.PanelRecordsCloseCategoryProgress());
        progress.spriteCurrentCategory = Sprite("sign", Look.Star(260), 0, 440, 260, 260).Deep(1);
        progress.labelCurrentCategoryName = Text("name", "", 0, 245, Letters.Heading, 880, 110).Deep(1);
        progress.spriteStarBar = FillBar("star bar", 0, 106, 560, 30, Tint.Yellow);
        progress.widgetCurrentCategoryStars = Stars(110, 120).Lit;
        (progress.labelCurrentCategoryDescription, progress.labelSkillRatingPercentage, progress.spriteSkillRating, progress.graphPlayerRecordsCategory) = SkillCard(-260);
        // The card's own clock counts while it shows a result. Here a still one takes its place.
        progress.graphPlayerRecordsCategory.resultTimer.Object.Hide();
        Image("clock", "stopwatch", 240, -290, 130).Deep(1);
        progress.labelCurrentCategoryClearTime = Text("time", "00:00:00", 240, -410, Letters.Value with { Size = 76 }, 380).Deep(1);
    }
}
