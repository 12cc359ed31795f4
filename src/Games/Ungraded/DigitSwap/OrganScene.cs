using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;
using static Tolvik.Games.Ungraded.DigitSwap.GameManager_VozivizEvere;

namespace Tolvik.Games.Ungraded.DigitSwap;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_VozivizEvere))]
sealed class OrganScene : GameScene<GameManager_VozivizEvere>
{
    public const string Planet = "341";

    private const int OrganY = 60, OrganTop = OrganY + OrganArt.OrganHeight / 2;
    private const int SheetWidth = 1000, SheetTop = 586;

    protected override void Build(GameManager_VozivizEvere game)
    {
        game.totalGameTime = 900;
        Backdrop(OrganArt.Works);
        Inner(game);
        Hall(game);
        game.professorFirstPos = Group("place at the organ", -400, -640);
        game.professorSecondPos = Group("place below a long calculation", -400, -938);
        game.professorObj = Hero(OrganArt.Professor, -400, -640, 400).Hidden();
        // While a child thinks, the hall is out of sight for so long that it would be painted anew.
        Here.PaintAhead(game.scene1, game.professorObj.Object);
        Task("Make the calculation right", height: 150);
        var go = Go(game.TrySubmit, () => game.HasSwapped);
        OnlyWhileOpen(game, game.plusMinusType.sheet, game.divisionType.sheet);
        Teach(game, go);
    }

    private void Inner(GameManager_VozivizEvere game)
    {
        using (Inside(game.scene2 = Group("inside").Hidden()))
            Sprite("drum", OrganArt.Drum, 180, -300).Animated().State("Turn", clip => clip.Hover(1.2f, 8)).Loop();
        game.plusMinusType = Board("short calculation", SheetTop - 300, SheetWidth, 600).Hidden();
        game.divisionType = Board("long calculation", SheetTop - 440, SheetWidth, 880).Hidden();
    }

    private void Hall(GameManager_VozivizEvere game)
    {
        var hall = Part<Widget>("hall");
        game.scene1 = hall.Object;
        using var _ = Inside(hall);
        Sprite("place", OrganArt.Hall.In(Daylight, StageSize.X, StageSize.Y));
        game.scene1Animator = Sprite("organ", OrganArt.Organ, 0, OrganY).Animated()
            .State(Silent)
            .State(Starting, StartTime, clip => clip.Wobble(0, StartTime, 3)).Then(Silent)
            .State(Good, TuneTime, clip => clip.Squash((0, 1, 1), (0.3f, 1.03f, 0.97f), (0.6f, 1, 1), (0.9f, 1.03f, 0.97f), (1.2f, 1, 1),
                (1.5f, 1.03f, 0.97f), (1.8f, 1, 1), (2.1f, 1.03f, 0.97f), (TuneTime, 1, 1))).Then(Silent)
            .State(Bad, clip => clip.ShakeNo(0, 1)).Then(Silent);
        using (Inside(game.scene1Animator))
            game.played = Sum("calculation", "", 0, OrganArt.DeskY, Letters.Number with { Size = 110 }, 690, 140);
        var falseNotes = Notes("false notes", [0x6B6390, 0x9A5A6A]);
        // They drop to the floor.
        falseNotes.Gravity = new(0, -900);
        game.badMusicParticle = falseNotes.Object;
        game.goodMusicParticle = Notes("notes", [0xFFE070, 0xFF9AB8, 0x8CE8FF]).Object;
        game.animateLabelGroup = Part<AnimateLabelGroup_Cell_VozivizEvere>("quotient", 0, OrganY + OrganArt.DeskY).Hidden();
        using (Inside(game.animateLabelGroup))
            game.animateLabelGroup.AnimateLabels =
                [.. Enumerable.Range(0, 6).Select(i => Text($"digit {i + 1}", "", 0, 0, Letters.Number with { Size = 110 }, 100, 130))];
    }

    /// <summary>Notes that fly out of the pipes.</summary>
    private ParticleSystem Notes(string name, Color[] colors)
    {
        var notes = Part<ParticleSystem>(name, 0, OrganTop - 300).Hidden();
        (notes.Loops, notes.Rate, notes.Lifetime, notes.Speed, notes.Size) = (true, 9, (1.2f, 2), (220, 420), (60, 110));
        (notes.Area, notes.Direction, notes.Spread, notes.Spin) = (new(700, 60), 90, 60, (-70, 70));
        notes.Pictures = [Note];
        notes.Colors = colors;
        return notes;
    }

    /// <summary>White, to be coloured.</summary>
    private static Picture Note => Look.Paint("white note", 100, 100, static canvas =>
    {
        using var white = Brush.Fill(Color.White);
        canvas.DrawOval(30, 76, 22, 17, white);
        canvas.Draw("M42 10H52V78H42ZM46 8Q60 30 84 32Q84 48 78 60Q74 40 46 36Z", white);
    });

    private QuestionSetup_VozivizEvere Board(string name, float y, int width, int height)
    {
        const int thickness = 8, mostLines = 4;
        var board = Part<QuestionSetup_VozivizEvere>(name, 0, y);
        using var _ = Inside(board);
        board.sheet = DigitSheet("sheet", 0, 0, width, height);
        using var __ = Inside(board.sheet);
        board.hook = Sprite("hook", OrganArt.Hook).Hidden().Object;
        board.lines = [.. Enumerable.Range(0, mostLines).Select(i => Sprite($"line {i + 1}", Look.Line(width, thickness)).Tinted(Tint.White.Ink).Hidden())];
        return board;
    }

    private void Teach(GameManager_VozivizEvere game, GoButton go)
    {
        game.idleHint = IdleHint(() =>
            Gesture.Choose(game.currentType.sheet.Cells.Where(static cell => cell.IsOpen).Select(static cell => cell.Object)).Or(go));
        foreach (var (i, example) in new[] { "12+34", "95-12", "12x23", "252/12", "4.5/0.5" }.Index())
            Instruction("Tap two yellow tiles to swap them, until the calculation is right.", () => Swapping(Calculation.Of(example)), i + 1);
        using (AnswerPictures())
            game.correctType = Board("solved", 20, 860, 640);
    }

    /// <summary>Two tiles stand in each other's place, in different rows where more than one has tiles: the hand swaps them.</summary>
    private Gesture Swapping(Calculation example)
    {
        var (wrong, right) = (Sheet(), Sheet());
        right.Object.Hide();
        var one = wrong.sheet[example.AnswerRow, 0];
        var other = wrong.sheet.Cells.FirstOrDefault(cell => cell.Tint is not null && cell.Row != one.Row) ?? wrong.sheet[one.Row, 1];
        (one.Digit, other.Digit) = (other.Digit, one.Digit);
        return ThenGo(Gesture.Tap(one.Object).Then(Gesture.Tap(other.Object)).Hides(wrong.Object).Shows(right.Object), 0, -250);

        QuestionSetup_VozivizEvere Sheet()
        {
            var sheet = Board("sheet", 60, 700, 480);
            sheet.Solve(example);
            // It is only a picture.
            foreach (var cell in sheet.sheet.Cells)
                cell.Object.Get<BoxCollider>().Destroy();
            return sheet;
        }
    }
}
