using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.FractionMinefield;

[Planet("260", GameBuild.Adaptive, typeof(GameManager_P260_AL))]
[Planet("260", GameBuild.Plain, typeof(GameManager_P260))]
sealed partial class MinefieldScene : GameScene<MinefieldGame>
{
    private const float FieldX = 195, FieldY = 90, SumY = 505, EntryY = -470, MonitorX = 250, BirdY = 340;

    private static readonly TextStyle Large = Letters.Heading with { Size = 110 };

    protected override void Build(MinefieldGame game)
    {
        game.totalGameTime = 300;
        Backdrop(Backdrops.Farm(seed: 5));
        Bird();
        game.task = Task(MinefieldGame.Swiping, height: 140);
        Sum(game);
        game.hero = Hero(MinefieldArt.Gardener, -330, -205, 400);
        game.timer = Timer(-400, 300);
        using (Inside(game.timer))
            game.timerlabel = Text("seconds", "", 0, 4, Letters.Heading with { Size = 60 }, 100, 80);
        Field(game);
        game.monitor1 = Monitor("left monitor", -MonitorX, turned: -90);
        game.monitor2 = Monitor("right monitor", MonitorX, turned: 0);
        Entry(game);
        OnlyWhileOpen(game, game.swipes, game.entry);
        Teach(game);
    }

    private void Sum(MinefieldGame game)
    {
        using var _ = Inside(Card("sum", 0, SumY, 760, 200, Tint.Cream));
        (game.firstSlot, game.first) = Fraction("first", -255);
        Sum("times", "×", -135, 4, Large, 90, 130);
        (game.secondSlot, game.second) = Fraction("second", -15);
        game.result = Sum("result", "=?", 215, 4, Large, 260, 180);

        (SceneObject Slot, Label Label) Fraction(string name, float x) =>
            (Sprite($"{name} slot", Look.DashedSlot(130, 160), x, 4).Object, Sum(name, "", x, 4, Large, 120, 180).Faded(0));
    }

    private void Field(MinefieldGame game)
    {
        const int side = Minefield.Side;
        var field = game.field = Part<Minefield>("field", FieldX, FieldY);
        using var _ = Inside(field);
        Sprite("bed", MinefieldArt.Bed);
        field.before = Sprite("before", null, 0, 0, side, side).Hidden();
        field.after = Sprite("after", null, 0, 0, side, side).Hidden();
        field.after.Kind = SpriteKind.Filled;
        field.explosioncrater = Sprite("crater", MinefieldArt.Crater).Hidden().Object;
        using (Inside(field.landmines = Part<Widget>("mines")))
            field.mines = [.. Enumerable.Range(0, FieldProduct.MostCells).Select(_ => Mine())];
        field.explosion = Sprite("explosion", Props.Explosion(520)).Hidden().Object;
        field.whiteflash = Sprite("flash", Look.Rectangle(8, 8), 0, 0, 3000, 4000).Hidden().Object;
        game.swipes = SwipeArea("swipes", 0, 0, side, side);
        game.downarrow = Arrow("down", -200, 0, -90);
        game.rightarrow = Arrow("right", 60, 200, 0);

        SceneObject Arrow(string name, float x, float y, float turned) =>
            Sprite(name, Look.Arrow(260, 150, Tint.Yellow), x, y).Turned(turned).Object;
    }

    private Mine Mine()
    {
        var mine = Part<Mine>("mine");
        using var _ = Inside(mine);
        var (dark, lit) = (MinefieldArt.Mine(isLit: false), MinefieldArt.Mine(isLit: true));
        mine.figure = Sprite("figure", dark).Animated()
            .State(Grade5.FractionMinefield.Mine.Lying, clip => clip.Pictures(1, dark))
            .State(Grade5.FractionMinefield.Mine.Blinking, clip => clip.Pictures(8, lit, dark)).Loop()
            .State(Grade5.FractionMinefield.Mine.Blooming, clip => clip.Pictures(1, Resources.Picture("sunflower")!).PopIn());
        return mine;
    }

    /// <summary>What a swipe will show, with its direction.</summary>
    private Label Monitor(string name, float x, float turned)
    {
        using var _ = Inside(Sprite(name, Look.Display(450, 380), x, EntryY - 10));
        Sprite("arrow", Look.Arrow(150, 110, Tint.Yellow), 105, 0).Turned(turned);
        return Sum("fraction", "", -95, 0, Letters.Number with { Size = 130 }, 180, 300);
    }

    private void Entry(MinefieldGame game)
    {
        using var _ = Inside(game.inputbox = Group("entry"));
        Sprite("board", Look.Board(1000, 450), 0, EntryY);
        game.entry = FractionStepper("product", 0, EntryY, FieldProduct.MostCells, FieldProduct.MostCells);
        game.submit = Go(game.TrySubmit, () => game.HasAnswer, y: -800);
    }

    private void Bird()
    {
        const float seconds = 14, start = 920, end = -815;
        using var _ = Inside(Group("bird", 0, BirdY));
        var flight = Sprite("body", MinefieldArt.Bird(isUp: true));
        flight.Animated().State("Fly", seconds, clip => clip
            .Offset((0, start, 0), (seconds, end, 0)).Pictures(4, MinefieldArt.Bird(isUp: true), MinefieldArt.Bird(isUp: false))).Loop();
    }
}
