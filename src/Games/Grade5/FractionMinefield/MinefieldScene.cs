using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.FractionMinefield;

[Planet("260", GameBuild.Adaptive, typeof(GameManager_P260_AL))]
[Planet("260", GameBuild.Plain, typeof(GameManager_P260))]
sealed partial class MinefieldScene : GameScene<MinefieldGame>
{
    private const float HeroX = -368, FieldX = 164, FieldY = 49, SumY = 509, EntryY = -512, MonitorX = 250, BirdY = 340;

    private static readonly TextStyle Large = Letters.Heading with { Size = 110 };

    protected override void Build(MinefieldGame game)
    {
        game.totalGameTime = 300;
        Backdrop(Backdrops.Farm(seed: 5));
        Bird();
        game.task = Task(MinefieldGame.Swiping, height: 140);
        Sum(game);
        game.hero = Hero(MinefieldArt.Gardener, HeroX, -300, 400);
        using (Inside(Sprite("wish", Look.Circle(150), HeroX - 70, 180)))
        {
            Image("flower", "sunflower", 0, 0, 104);
            Sprite("thought", Look.Circle(34), 66, -70);
        }
        game.timer = Timer(HeroX, 330);
        using (Inside(game.timer))
            game.timerlabel = Text("seconds", "", 0, 4, Letters.Heading with { Size = 60 }, 100, 80);
        Field(game);
        game.monitor1 = Monitor("left monitor", -MonitorX, turned: -90, MinefieldArt.Columns);
        game.monitor2 = Monitor("right monitor", MonitorX, turned: 0, MinefieldArt.Rows);
        Entry(game);
        OnlyWhileOpen(game, game.swipes, game.entry);
        Teach(game);
    }

    private void Sum(MinefieldGame game)
    {
        using var _ = Inside(Card("sum", 0, SumY, 760, 184, Tint.Cream));
        (game.firstSlot, game.first) = Fraction("first", -235, MinefieldArt.Columns);
        Sum("times", "×", -125, 4, Large, 90, 130);
        (game.secondSlot, game.second) = Fraction("second", -15, MinefieldArt.Rows);
        game.result = Sum("result", "=?", 185, 4, Large, 260, 170);

        (SceneObject Slot, Label Label) Fraction(string name, float x, Tint tint) =>
            (Sprite($"{name} slot", Look.DashedSlot(120, 140), x, 4).Object,
                Sum(name, "", x, 4, Large with { Color = tint.Ink }, 120, 170).Faded(0));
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
        using (Inside(field.explosioncrater = Sprite("crater", MinefieldArt.Crater).Hidden().Object))
            Sprite("mouse", Animals.Mouse.Feeling(Mood.Surprised, 250), 0, 92).Animated().State("Come", clip => clip.PopIn(0.9f, 0.35f));
        using (Inside(field.landmines = Part<Widget>("mines")))
            field.mines = [.. Enumerable.Range(0, FieldProduct.MostCells).Select(_ => Mine())];
        field.explosion = Sprite("explosion", MinefieldArt.Splash).Hidden().Object;
        field.whiteflash = Sprite("flash", Look.Rectangle(8, 8), 0, 0, 3000, 4000).Hidden().Object;
        game.swipes = SwipeArea("swipes", 0, 0, side, side);
        game.downarrow = Arrow("down", -200, 0, -90, MinefieldArt.Columns);
        game.rightarrow = Arrow("right", 60, 200, 0, MinefieldArt.Rows);
        game.swipes.arrows = [(game.downarrow, -Vector2.UnitY), (game.rightarrow, Vector2.UnitX)];

        SceneObject Arrow(string name, float x, float y, float turned, Tint tint) =>
            Sprite(name, Look.Arrow(260, 150, tint), x, y).Turned(turned).Object;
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
    private Label Monitor(string name, float x, float turned, Tint tint)
    {
        const int signY = 32;
        using var _ = Inside(Sprite(name, MinefieldArt.Sign(tint), x, EntryY));
        Sprite("arrow", Look.Arrow(150, 110, tint), 105, signY).Turned(turned);
        return Sum("fraction", "", -95, signY, Letters.Heading with { Size = 120, Color = tint.Ink }, 180, 250);
    }

    private void Entry(MinefieldGame game)
    {
        using var _ = Inside(game.inputbox = Group("entry"));
        Sprite("board", Look.Board(1000, 385), 0, EntryY);
        game.entry = FractionStepper("product", 0, EntryY + 8, FieldProduct.MostCells, FieldProduct.MostCells);
        game.entry.Object.LocalScale = new(0.8f);
        foreach (var term in (Stepper[])[game.entry.numerator, game.entry.denominator])
            term.lessSound = term.moreSound = game is GameManager_P260 ? null : term.moreSound;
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
