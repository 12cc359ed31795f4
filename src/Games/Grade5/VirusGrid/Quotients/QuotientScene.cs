using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VirusGrid;

[Planet("317", GameBuild.Adaptive, typeof(GameManager_Decimalware2))]
sealed class QuotientScene : GameScene<GameManager_Decimalware2>
{
    private const int ScreenY = 270, WheelsX = 285, WheelsY = -440, StickY = -180;

    private static readonly TextStyle Large = Letters.Heading with { Size = 100 };

    protected override void Build(GameManager_Decimalware2 game)
    {
        Backdrop(Backdrops.Hangar(seed: 4));
        game.hero = Hero(VirusArt.Mechanic, -208, -690, 400);
        game.stickWay = 200;
        (game.objectPendrive1, game.labelCurrentQuestionDisplayNumerator1) = Stick("dividend", -425, Tint.Grey);
        (game.objectPendrive2, game.labelCurrentQuestionDisplayNumerator2) = Stick("divisor", 10, Tint.Yellow);
        game.screen = Screen(game);
        using (Inside(Card("question", 0, 690, 860, 132)))
            game.question = Sum("sum", "", 0, 5, Large, 820, 116);
        game.panelAnswerUnit = DigitWheels("answer", WheelsX, WheelsY, digits: 2, Tint.Purple);
        var go = Go(game.TrySubmit, () => game.HasAnswer);
        ResetButton(game.TapButtonReset, 420, -800);
        game.spriteScreenCover = PlaceAsCover(game.hero);
        // The solved screen can be seen until the panel comes.
        game.spriteScreenCover.spriteScreenCoverOpacityAdjustRate = 0.75f;
        OnlyWhileOpen(game, game.panelAnswerUnit);
        Teach(game, go);
    }

    private (SceneObject Stick, Label Fraction) Stick(string name, float x, Tint tint)
    {
        using (Inside(Group(name, x, StickY)))
        using (Inside(Group("stick")))
        {
            Sprite("plug", VirusArt.Plug, 0, 92);
            Sprite("body", VirusArt.Stick(tint));
            return (Here, Sum("fraction", "", 0, 2, Letters.Heading with { Size = 56 }, 124, 116));
        }
    }

    private PurgeScreen Screen(GameManager_Decimalware2 game)
    {
        // The cells are wider than high, to fill the stage.
        const int pitch = 58, across = 90, rim = 40, gap = 8;
        var layout = new CellLayout(10, 10, pitch) { RowsRunDown = true };
        var (width, height) = (10 * across, 10 * pitch);
        var screen = Part<PurgeScreen>("screen", 0, ScreenY);
        using var _ = Inside(screen);
        Sprite("monitor", VirusArt.Monitor(width + 2 * rim, height + 2 * rim));
        using (Inside(screen.widgetDisplay3 = Part<Widget>("display").Object))
        {
            (screen.infected, screen.healthy) = (VirusArt.Infected(across + 2, pitch - gap), Look.Rectangle(across + 2, pitch - gap));
            screen.cells = [.. layout.Cells.Select(cell => Placed("cell", screen.healthy, cell))];
            using (Inside(screen.objectDisplayHoriLines = Group("lines")))
                for (var column = 1; column < layout.Columns; column++)
                    Sprite("line", Look.Rectangle(gap, height), column * across - width / 2f).Tinted(VirusArt.Dark);
            screen.listDisplayIcon = [.. layout.Cells.Select(cell => Placed("icon", VirusArt.Chip(Inhabitant.Virus), cell))];
            screen.numbers = ShareNumbers(across, pitch, gap, size: 48);
        }
        game.purge = Sprite("purge", Look.Rounded(width, height, 20)).Tinted(Tint.Yellow.Upper).Hidden().Object;
        return screen;

        Sprite Placed(string name, Picture picture, Cell cell) =>
            Sprite($"{name} {cell}", picture, layout.PlaceOf(cell).X * across / pitch, layout.PlaceOf(cell).Y);
    }

    /// <param name="across">From one column to the next.</param>
    /// <param name="pitch">From one row to the next.</param>
    /// <param name="gap">Between two numbers side by side.</param>
    private ShareNumbers ShareNumbers(int across, int pitch, int gap, int size)
    {
        var numbers = Part<ShareNumbers>("share numbers");
        using var _ = Inside(numbers);
        numbers.pitch = new(across, pitch);
        numbers.numbers = [.. Enumerable.Range(1, DecimalQuotient.Cells).Select(Number)];
        return numbers;

        SceneObject Number(int number)
        {
            using var _ = Inside(Group($"share {number}").Hidden());
            using (Inside(PopsIn(Sprite("plate", Look.Rounded(across - gap, pitch - gap, 16)).Deep(1))))
                Text("number", $"{number}", 0, 1, Letters.Heading with { Size = size }, across - gap, pitch - gap).Deep(2);
            return Here;
        }
    }

    private void Teach(GameManager_Decimalware2 game, GoButton go)
    {
        game.idleHint = IdleHint(() => Gesture.Sway(game.panelAnswerUnit.wheels[^1].Object, 0, Shared.NumberWheel.Pitch).Or(go));
        Instruction("How many times does the second number fit into the first? Roll the wheels.", Rolling);
        using (AnswerPictures())
        {
            const int across = 66, pitch = 50;
            game.solvedScreen = Sprite("screen", null, 0, 85, 10 * across, 10 * pitch);
            using (Inside(game.solvedScreen))
                game.solvedNumbers = ShareNumbers(across, pitch, gap: 0, size: 42);
            game.solvedSum = Sum("sum", "", -40, -235, Large, 700, 120);
            game.solvedTick = Tick(380, -235).Object;
        }
    }

    /// <summary>0.2 fits into 0.6 three times.</summary>
    private Gesture Rolling()
    {
        const int side = 300, screenX = -200, wheelsX = 205, apart = 92;
        var (asked, solved) = (Written("?"), Written("3").Hidden());
        var (two, three) = (Counted(2), Counted(3).Hidden());
        Wheel(0, wheelsX - apart);
        var (before, after) = (Wheel(2, wheelsX + apart), Wheel(3, wheelsX + apart).Hidden());
        return ThenGo(Gesture.Slide(GripOn(before), 0, -90).Hides(before, two).Shows(after, three), screenX, -240).Hides(asked).Shows(solved);

        SceneObject Written(string result) => Sum("sum", $"0.6÷0.2={result}", 0, 240, Large with { Size = 90 }, 700, 110).Object;

        SceneObject Counted(int shares) => Sprite("screen", VirusArt.Shares(new(60, 20), side, side, shares), screenX, 0).Object;

        SceneObject Wheel(int digit, float x)
        {
            var wheel = NumberWheel("wheel", x, -50, tint: Tint.Purple);
            wheel.Value = digit;
            return wheel.Object;
        }
    }
}
