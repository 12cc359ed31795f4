using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HouseBuilder;

[Planet(SitePlanet, GameBuild.Adaptive, typeof(GameManager_TolvConstructions))]
[Planet(SitePlanet, GameBuild.Plain, typeof(GameManager_TolvConstructions))]
[Planet(SquarePlanet, GameBuild.Adaptive, typeof(GameManager_UnitSquareConstructions))]
[Planet(SquarePlanet, GameBuild.Plain, typeof(GameManager_UnitSquareConstructions))]
[Planet(TilePlanet, GameBuild.Adaptive, typeof(GameManager_TileConstructions))]
[Planet(TilePlanet, GameBuild.Plain, typeof(GameManager_TileConstructions))]
sealed partial class HouseBuilderScene : GameScene<HouseBuilderGame>
{
    public const string SitePlanet = "248", SquarePlanet = "252", TilePlanet = "254";

    private const int SiteX = 150, SiteGround = -370, HeroX = -378, HeroGround = -205, HeroHeight = 400;
    private const int PlanWidth = 700, PlanHeight = 690, PlanY = 226, LaptopY = -425;

    /// <summary>Panels from back to front. Two cut off what sticks out: the open gates, and paper that is still rolled up.</summary>
    private const int GateDepth = 1, CoverDepth = 2, FrontDepth = 3, PaperDepth = 4, RollDepth = 5;

    private GoButton go;

    /// <summary>In the builder's bubble, where floors are measured.</summary>
    private Label? formula;

    protected override void Build(HouseBuilderGame game)
    {
        game.totalGameTime = 360;
        var place = Place(game);
        Backdrop(place.Backdrop);
        game.desk = Part<Desk>("desk");
        using (Inside(game.desk.yard = Group("yard")))
        {
            game.site = Site(place.Buildings);
            Poster(game);
            using (Inside(Panel("builder", FrontDepth)))
            {
                Hero(place.Builder, HeroX, HeroGround, HeroHeight);
                Wish(game);
            }
        }
        game.spriteScreenCover = SiteCover(place.Backdrop);
        using (Inside(Panel("question", FrontDepth)))
            game.labelQuestion = Task("", height: 150);
        using (Inside(game.desk))
        {
            Blueprint(game);
            using (Inside(Panel("answer", RollDepth)))
            {
                Laptop(game);
                go = Go(game.TapButtonSubmit, () => game.HasAnswer);
            }
        }
        OnlyWhileOpen(game, game.wheels);
        Teach(game);
    }

    private static (Place Backdrop, Cast.Creature Builder, Picture[] Buildings) Place(HouseBuilderGame game) => game switch
    {
        GameManager_TolvConstructions =>
            (Backdrops.Yard(seed: 3), Dressed(Animals.Bear, 0xF08A3C), [Buildings.Flats, Buildings.House, Buildings.Shop]),
        GameManager_UnitSquareConstructions =>
            (Backdrops.Shore(seed: 6), Dressed(Animals.Frog, 0x3F8FE0), [Buildings.Lighthouse, Buildings.Castle, Buildings.House]),
        _ => (Backdrops.Meadow(seed: 3), Dressed(Animals.Elephant, 0xE5587A), [Buildings.Shop, Buildings.House, Buildings.Castle]),
    };

    private static Cast.Creature Dressed(Cast.Creature animal, Color suit) =>
        (animal with { Name = $"{animal.Name} builder", Suit = suit }).Wearing(Hat.Builder);

    private BuildingSite Site(Picture[] buildings)
    {
        const int width = 740, height = 800;
        var site = Part<BuildingSite>("site", SiteX, SiteGround + height / 2);
        using var _ = Inside(site);
        site.foundationConstruction = Standing("foundation", Buildings.Foundation);
        site.foundationConstruction.Show();
        site.foundationBuildingCorrect = [.. buildings.Select((picture, i) => Standing($"building {i + 1}", picture))];
        site.foundationBuildingWrong = Standing("failed building", Buildings.Failed);
        Here.PaintAhead(Here);
        var opening = Panel("opening", GateDepth);
        opening.ClipSize = new(width, height);
        using (Inside(opening))
            site.gates = [.. new[] { -1.5f, 1.5f }.Select(place =>
                Sprite("gate", HouseBuilderArt.Gate(width / 2, height), place * width / 2))];
        site.listObjectShake = [opening.Object];
        using (Inside(Panel("smoke", CoverDepth)))
        {
            foreach (var side in new[] { -1, 1 })
                Sprite("post", HouseBuilderArt.Post(height + 50), side * (width / 2 + 4), 20);
            var smoke = site.foundationSmoke = Part<ParticleSystem>("smoke", 0, -height / 3).Smoke();
            (smoke.PlaysOnEnabled, smoke.Loops, smoke.Rate, smoke.Burst) = (false, true, 24, 0);
            (smoke.Area, smoke.Size) = (new(width, 40), (150, 280));
        }
        return site;

        SceneObject Standing(string name, Picture picture) => Sprite(name, picture, 0, (Buildings.Size - height) / 2).Hidden().Object;
    }

    private void Poster(HouseBuilderGame game)
    {
        const int width = 640, height = 600;
        using var _ = Inside(Panel("poster", PaperDepth));
        using var __ = Inside(game.poster = PopsIn(Sprite("sheet", HouseBuilderArt.Blueprint(width, height), SiteX, 60).Hidden().Object));
        game.measured = Figure(game, 0, width - 90, height - 80, isAsking: false);
    }

    /// <summary>Hides the building site, but not the builder.</summary>
    private ScreenCover SiteCover(Place place)
    {
        using var _ = Inside(Panel("cover", CoverDepth));
        var cover = Here.Add(new ScreenCover { spriteScreenCoverOpacityAdjustRate = 1.5f });
        cover.cover = Sprite("place", place.In(Daylight)).Hidden();
        return cover;
    }

    /// <summary>What the builder thinks of: the building, or how an area is found.</summary>
    private void Wish(HouseBuilderGame game)
    {
        const int width = 290, height = 280;
        using var _ = Inside(Sprite("bubble", Look.Bubble(width, height), HeroX + 4, 440));
        if (game is GameManager_TileConstructions)
            formula = Text("formula", "W x L = A", 0, 20, Letters.Heading with { Size = 84 }, width - 40, height - 90);
        else
            game.site.dream = Sprite("dream", Buildings.House, 0, 14, 170, 170);
    }

    private void Blueprint(HouseBuilderGame game)
    {
        var desk = game.desk;
        using var _ = Inside(Group("blueprint place", SiteX, PlanY));
        using var __ = Inside(desk.panelBlueprint = Group("blueprint"));
        (desk.viewWidth, desk.viewHeight) = (PlanWidth, PlanHeight);
        desk.panelBlueprintContents = Panel("paper", PaperDepth);
        using (Inside(desk.panelBlueprintContents))
        {
            Sprite("sheet", HouseBuilderArt.Blueprint(PlanWidth, PlanHeight));
            game.drawing = Figure(game, 0, PlanWidth - 110, PlanHeight - 80);
        }
        using (Inside(Panel("rolls", RollDepth)))
        {
            desk.panelBlueprintSideLeft = Sprite("left roll", HouseBuilderArt.Roll(PlanHeight + 30)).Object;
            desk.panelBlueprintSideRight = Sprite("right roll", HouseBuilderArt.Roll(PlanHeight + 30)).Object;
        }
    }

    /// <param name="isAsking">Above a tiled floor stands the sentence that has to be solved.</param>
    private Drawing Figure(HouseBuilderGame game, float y, int width, int height, bool isAsking = true)
    {
        if (game is GameManager_TolvConstructions)
            return Sides(y, width, height);
        var hasEquation = isAsking && game is GameManager_TileConstructions;
        const int equationHeight = 110;
        var drawing = Part<FloorDrawing>("figure", 0, y);
        drawing.room = new(width, hasEquation ? height - equationHeight : height);
        using (Inside(drawing))
        {
            drawing.floor = Group("floor", 0, hasEquation ? -equationHeight / 2 : 0);
            drawing.templateSpriteSquare = Sprite("square", null).Hidden();
            if (game is GameManager_UnitSquareConstructions)
                drawing.shimmer = Shimmer();
            if (hasEquation)
                drawing.labelQuestionEquation = Sum(
                    "equation", "", 0, (height - equationHeight) / 2 + 10, Letters.Light with { Size = 90 }, width, equationHeight);
            drawing.labelDisplayFormula = isAsking ? formula : null;
        }
        return drawing;
    }

    private Sprite Shimmer()
    {
        var shimmer = Sprite("shimmer", null).Hidden();
        shimmer.Animated().State("Shimmer", clip => clip.Alpha((0, 0), (0.8f, 0.5f), (1.6f, 0)).Eased(Ease.InOut)).Loop();
        return shimmer;
    }

    private SidesDrawing Sides(float y, int width, int height)
    {
        var letters = Letters.Light with { Size = 64 };
        var drawing = Part<SidesDrawing>("figure", 0, y);
        drawing.room = new(width, height);
        using var _ = Inside(drawing);
        drawing.blueprintArea1 = Area("first area", 0xFFC85A);
        drawing.blueprintArea2 = Area("second area", 0xFF9BB4);
        drawing.labelWidth1 = Number("first width");
        drawing.labelLength1 = Number("first length");
        drawing.labelWidth2 = Number("second width");
        drawing.labelLength2 = Number("second length");
        drawing.labelArea1 = Text("first area's size", "", 0, 0, Letters.Heading with { Size = 60 }, 190, 80);
        drawing.edges = [.. Enumerable.Range(0, 6).Select(i => Sprite($"edge {i}", Look.Rounded(18, 18, 9)).Tinted(0xFF5A4E).Hidden())];
        return drawing;

        Sprite Area(string name, Color color)
        {
            var area = Sprite(name, Look.Rectangle(8, 8)).Tinted(color);
            area.Pivot = new(0, 1);
            return area;
        }

        Label Number(string name) => Sum(name, "", 0, 0, letters, 150, 80);
    }

    private void Laptop(HouseBuilderGame game)
    {
        const int width = 1020, height = 520, buttonX = 290, buttonY = 100, buttonWidth = 200, buttonHeight = 170;
        using var _ = Inside(Group("laptop place", 0, LaptopY));
        using var __ = Inside(game.desk.panelLaptop = Group("laptop"));
        Sprite("laptop", HouseBuilderArt.Laptop(width, height));
        game.wheels = DigitWheels("wheels", 0, 24, digits: 2, Tint.Indigo);
        game.wheels.Object.LocalScale = new(0.84f);
        if (game is not GameManager_TolvConstructions site)
            return;
        foreach (var by in new[] { -1, 1, -5, 5 })
            Button(
                $"step {by}", by < 0 ? -buttonX : buttonX, 24 + (Math.Abs(by) == 1 ? buttonY : -buttonY),
                by < 0 ? Look.Blue : Look.Orange, by < 0 ? $"−{-by}" : $"+{by}", buttonWidth, buttonHeight).Calls(() => site.Step(by));
    }
}
