using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DiningCar;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_DedodiduRuzivu))]
sealed partial class FoodScene : GameScene<GameManager_DedodiduRuzivu>
{
    public const string Planet = "336";

    /// <summary>The board's middle, in the first stage and above the fraction.</summary>
    public const int FirstBoardY = -330, SecondBoardY = -85;

    public const int WaiterX = 330, TouchHeight = 330;

    private const int CounterTop = 100, GuestHeight = 300, GuestFeet = 10, PlatesY = 30, WaiterFeet = 250, AnswerY = -508, ServedY = -270;

    private const float GuestSize = 1.3f;

    private static readonly TextStyle Large = Letters.Heading with { Size = 110 };

    protected override void Build(GameManager_DedodiduRuzivu game)
    {
        game.totalGameTime = 420;
        Backdrop(FoodArt.DiningCar);
        Waiter(game);
        var dusk = Sprite("dusk", Look.Rectangle(8, 8), 0, 0, 4000, 4000).Tinted(0x0D0A2A);
        (dusk.Alpha, game.blackCover) = (0, dusk.Object);
        Guests(game);
        Sprite("counter", FoodArt.Counter, 0, CounterTop - FoodArt.CounterHeight / 2);
        Plates(game);
        game.served = Card("served", 0, ServedY, 820, 250, Tint.Cream).Hidden().Object;
        using (Inside(game.served))
        {
            game.servedSum = Sum("sum", "", 0, 6, Large, 760, 210);
            game.leftPieces = [.. Enumerable.Range(1, FoodBoard.MostCuts).Select(number => Piece($"left piece {number}", -190))];
        }
        game.task = Task("", height: 150);
        using (Inside(game.board = Board("board", 0, FirstBoardY)))
        {
            // Many a stroke begins above the board.
            const int above = 140;
            game.cuttingArea = Control<CuttingArea>("cutting area", 0, above / 2, FoodArt.BoardWidth, FoodArt.BoardHeight + above);
            game.markingArea = Control<MarkingArea>("marking area", 0, 0, FoodArt.BoardWidth, TouchHeight);
            var knife = Image("knife", "kitchen-knife", 0, 0, 260).Deep(5).Hidden();
            knife.Animated()
                .State("Chop", clip => clip.Offset((0, 0, 150), (0.12f, 0, -20), (0.4f, 0, -20)).Alpha((0, 1), (0.2f, 1), (0.4f, 0)));
            game.cutEffect = knife.Object;
        }
        game.choppingButtonGroup = ResetButton(game.ResetSlide, 400, -790).Hidden().Object;
        Answer(game);
        game.submit = Go(game.Submit, () => game.HasAnswer);
        OnlyWhileOpen(game, game.cuttingArea, game.markingArea, game.fraction);
        Teach(game);
    }

    private void Waiter(GameManager_DedodiduRuzivu game)
    {
        game.waiter = Hero(FoodArt.Waiter, -WaiterX, WaiterFeet, GuestHeight);
        using (Inside(game.waiter.figure))
            Sprite("tray", FoodArt.Tray, 110, GuestHeight * 0.5f);
    }

    private void Guests(GameManager_DedodiduRuzivu game)
    {
        using var _ = Inside(game.customerGroup = Group("guests", 0, GuestFeet));
        Here.LocalScale = new(GuestSize);
        game.customerList = [.. FoodArt.Guests.Select(who => Hero(who, 0, 0, GuestHeight).Hidden())];
    }

    private void Plates(GameManager_DedodiduRuzivu game)
    {
        using var _ = Inside(Group("plates", 0, PlatesY));
        Here.LocalScale = new(GuestSize);
        game.plates = [.. Enumerable.Range(1, FoodShare.MostGuests)
            .Select(number => Sprite($"plate {number}", FoodArt.Plate).Hidden().Object)];
        game.servedPieces = [.. game.plates.Select(plate =>
        {
            using var __ = Inside(plate);
            return Piece("piece", 26);
        })];
    }

    /// <summary>A bit of any food.</summary>
    private Sprite Piece(string name, float y)
    {
        var piece = PopsIn(Sprite(name, FoodArt.Foods[0], 0, y, 88, 66));
        piece.Shown = new(0.05f, 0, 0.25f, 1);
        return piece.Hidden();
    }

    private FoodBoard Board(string name, float x, float y)
    {
        const int edge = 12;
        var board = Part<FoodBoard>(name, x, y);
        using var _ = Inside(board);
        Sprite("wood", FoodArt.Board, 0, -30);
        board.scale = Sprite("scale", FoodArt.Scale(2), 0, (FoodArt.Thickness + 20 - FoodArt.ScaleHeight) / 2f);
        board.outline = FromLeft("outline", FoodArt.Thickness + 2 * edge).Tinted(0xFFF3A0);
        board.outline.Animated().State("Glow", clip => clip.Alpha((0, 1), (0.6f, 0.25f), (1.2f, 1))).Loop();
        board.food = Sprite("food", FoodArt.Foods[0]).Filled(FillKind.Right);
        board.highlight = FromLeft("marked", FoodArt.Thickness).Tinted(0xA0FF7A1A);
        board.lines = [.. Enumerable.Range(1, FoodBoard.MostCuts).Select(number => Sprite($"cut {number}", FoodArt.Line).Hidden())];
        board.start = Group("start", FoodBoard.Left + 14, 0);
        return board;

        Sprite FromLeft(string part, int height)
        {
            var sprite = Sprite(part, Look.Rounded(80, height, 16), FoodBoard.Left, 0);
            sprite.Pivot = new(0, 0.5f);
            return sprite;
        }
    }

    /// <summary>The sum, and beside it the fraction that it makes.</summary>
    private void Answer(GameManager_DedodiduRuzivu game)
    {
        const int most = 99;
        using var _ = Inside(game.answerPanel = Group("answer").Hidden());
        Sprite("board", Look.Board(1030, 384), 0, AnswerY);
        game.sum = Sum("sum", "", -290, AnswerY + 4, Large, 400, 220);
        game.fraction = FractionStepper("share", 205, AnswerY + 4, most, most).Scaled(0.8f);
        game.fraction.denominator.SetRange(0, most);
    }
}
