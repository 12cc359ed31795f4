using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.DataDiscs;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P328_AL))]
sealed class DiscScene : GameScene<GameManager_P328_AL>
{
    public const string Planet = "328";

    private const string HowToPlay = "Find the rule in the table. Drag discs into the slots to build it.";
    private const int BenchTop = 24, HeroX = 388, HeroHeight = 390;
    private const int TableX = -282, TableY = 294, TableWidth = 460, RowHeight = 95;
    private const int SlotsY = -140, SlotSize = 206, DiscSize = 220, TrayY = -578;

    private static readonly TextStyle Figures = Letters.Heading with { Size = 84 };

    protected override void Build(GameManager_P328_AL game)
    {
        Backdrop(Backdrops.Laboratory(seed: 6));
        var ui = game.gameUI = Part<P328_Ui>("ui");
        ui.task = Task("How does x become y?");
        ui.board = SnapBoard();
        ui.table = Bench();
        (ui.redVars, ui.blueVars) = Table("table", TableX, TableY, TableWidth, FunctionRule.Rows, RowHeight, Figures);
        Equation(ui);
        Tray(ui);
        OnlyWhileOpen(game, ui.board);
        game.idleHint = IdleHint(() => ui.board.AnyChange);
        Instruction(HowToPlay, () => Building("y=x+2", "7"));
        Instruction(HowToPlay, () => Building("y=9-x", "2"), fromLevel: 3);
        using (AnswerPictures())
            Solved(game);
    }

    /// <summary>x stands on the left and y on the right, below their names.</summary>
    private (Label[] Red, Label[] Blue) Table(string name, float x, float y, int width, int rows, int rowHeight, TextStyle style)
    {
        var height = rowHeight * (rows + 1) + 36;
        using var _ = Inside(Card(name, x, y, width, height, Tint.Cream));
        const int line = 6;
        var (column, top) = (width / 4f, (height - rowHeight) / 2f - 8);
        Sprite("below the names", Look.Rectangle(width - 50, line), 0, top - rowHeight / 2f).Tinted(Tint.Navy.Lower);
        Sprite("between the columns", Look.Rectangle(line, height - 60), 0, 4).Tinted(Tint.Navy.Lower);
        Text("x", RuleTexts.X, -column, top, style, width / 2 - 30, rowHeight);
        Text("y", RuleTexts.Y, column, top, style, width / 2 - 30, rowHeight);
        return (Column("x value", -column), Column("y value", column));

        Label[] Column(string part, float at) =>
            [.. Enumerable.Range(1, rows).Select(row =>
                Text($"{part} {row}", "", at, top - row * rowHeight, style, width / 2 - 30, rowHeight - 8))];
    }

    private P328_ScienceTable Bench()
    {
        const int plantX = 92, flaskX = 170, flaskY = 478, potHeight = 110;
        const float tipped = 0.5f, poured = 1.5f, upright = 1.9f, answered = 2, grown = 2.6f;
        using var _ = Inside(Group("bench"));
        var table = Here.Add(new P328_ScienceTable
        {
            correctAnswerAudio = Resources.Sound("magic"), wrongAnswerAudio = Resources.Sound("explode"), pourAudio = Resources.Sound("bubbles"),
        });
        Sprite("bench", DiscArt.Bench, 0, BenchTop - DiscArt.BenchHeight / 2);
        Sprite("stand", DiscArt.Stand, flaskX - DiscArt.StandWidth / 2 + 20, BenchTop - 14 + DiscArt.StandHeight / 2);
        table.hero = Hero(DiscArt.Botanist, HeroX, BenchTop - 12, HeroHeight);
        var stream = Sprite("stream", Look.Rounded(20, 280, 10), plantX - 6, 420).Tinted(DiscArt.Mix).Hidden();
        stream.Pivot = new(0.5f, 1);
        SceneObject plant, stem, bud, flower;
        using (Inside(plant = Group("plant", plantX, BenchTop - 14)))
        {
            var stalk = Sprite("stem", DiscArt.Stem, 0, potHeight - 16);
            stalk.Pivot = new(0.5f, 0);
            stem = stalk.Object;
            bud = Sprite("bud", DiscArt.Bud, 0, potHeight + 140).Object;
            flower = Sprite("flower", DiscArt.Flower, 0, potHeight + 176).Hidden().Object;
            Sprite("pot", DiscArt.Pot, 0, potHeight / 2);
        }
        var flask = Sprite("flask", DiscArt.Flask, flaskX, flaskY).Object;
        table.sparkle = Part<ParticleSystem>("sparkle", plantX, 300).StarBurst().Hidden();
        table.smoke = Part<ParticleSystem>("smoke", plantX, 270).Smoke().Hidden();

        table.anim = Here.Animated()
            .State("Idle")
            .State(P328_ScienceTable.Intro, P328_Ui.IntroTime, clip => clip
                .On(plant).Scale((0, 0), (0.5f, 1)).Eased(Ease.BackOut)
                .At(0.5f, table.ShowDataDisc))
            .State(P328_ScienceTable.Blooms, clip => Pours(clip)
                .On(stem).Stretch((0, 1, 1), (answered, 1, 1), (grown, 1.1f, 1.25f))
                .On(bud).Scale((0, 1), (answered, 1), (answered + 0.2f, 0))
                .On(flower).Shown((0, false), (answered, true)).Scale((0, 0), (answered, 0), (grown, 1)).Eased(Ease.BackOut)
                .At(answered, table.PlaySparkle))
            .State(P328_ScienceTable.Fizzles, clip => Pours(clip)
                .On(stem).Stretch((0, 1, 1), (answered, 1, 1), (grown, 1, 0.7f))
                .On(bud).Offset((0, 0, 0), (answered, 0, 0), (grown, 34, -66)).Turn((0, 0), (answered, 0), (grown, -120))
                .At(answered, table.PlayExplode));
        return table;

        AnimationClip Pours(AnimationClip clip) => clip
            .On(flask).Turn((0, 0), (tipped, 115), (poured, 115), (upright, 0))
            .On(stream.Object).Shown((0, false), (tipped, true), (poured, false)).Stretch((0, 1, 0), (tipped, 1, 0), (tipped + 0.2f, 1, 1))
            .At(tipped, table.PlayPouring);
    }

    private void Equation(P328_Ui ui)
    {
        const int firstX = -112, apart = 232;
        Sprite("plate", Look.Card(250, 170, Tint.Cream), -370, SlotsY);
        Text("y =", RuleTexts.Y + " =", -370, SlotsY + 4, Letters.Heading with { Size = 120 }, 220, 150);
        ui.dropSlots = [.. new[] { "left operand", "sign", "right operand" }.Select((name, i) =>
        {
            var slot = SnapSlot(ui.board, Sprite(name, DiscArt.Socket(SlotSize), firstX + i * apart, SlotsY));
            slot.pieceScale = SlotSize / (float)DiscSize;
            return slot;
        })];
    }

    private void Tray(P328_Ui ui)
    {
        const int columns = 4, across = 248, down = 256;
        Sprite("tray", Look.Tray(1030, 550), 0, TrayY);
        ui.dataDiscs = [.. Enumerable.Range(0, 2 * columns).Select(i =>
        {
            var disc = Disc($"disc {i + 1}", (i % columns - 1.5f) * across, TrayY + (i < columns ? down : -down) / 2, DiscSize);
            disc.piece = SnapPiece(ui.board, disc.face);
            return disc;
        })];
    }

    private P328_DataDiscDragDrop Disc(string name, float x, float y, int size)
    {
        var face = Sprite(name, DiscArt.Disc(Tint.Teal, size), x, y).Deep(1);
        using var _ = Inside(face);
        var label = Text("token", "", 0, size * 0.02f, Look.Tile(Tint.Teal).Letters(size * 0.46f), (int)(size * 0.74f), (int)(size * 0.7f)).Deep(1);
        return face.Object.Add(new P328_DataDiscDragDrop { face = face, label = label, size = size });
    }

    /// <summary>The rule in discs, and what it makes of each x.</summary>
    private void Solved(GameManager_P328_AL game)
    {
        const int size = 176, ruleY = 250;
        Text("y =", RuleTexts.Y + " =", -300, ruleY, Letters.Heading with { Size = 110 }, 230, 150);
        game.solvedDiscs = [.. Enumerable.Range(0, 3).Select(i => Disc($"disc {i + 1}", -80 + i * 196, ruleY, size))];
        game.solvedRows = [.. Enumerable.Range(0, FunctionRule.Rows).Select(i =>
            Text($"row {i + 1}", "", 0, 96 - i * 92, Letters.Heading with { Size = 76 }, 820, 90))];
    }

    /// <summary>The instruction's example. All three discs are dragged, as in each question.</summary>
    private Gesture Building(string equation, string wrong)
    {
        const int size = 140, apart = 160, equationY = -70, trayY = -230;
        var rule = FunctionRule.TryRead(equation)!;
        var (red, blue) = Table("table", 0, 160, 360, 2, 86, Letters.Heading with { Size = 66 });
        foreach (var (i, x) in new[] { 3, 5 }.Index())
            (red[i].Text, blue[i].Text) = (RuleTexts.Red($"{x}"), RuleTexts.Blue($"{rule.At(x)}"));
        Text("y =", RuleTexts.Y + " =", -250, equationY, Letters.Heading with { Size = 84 }, 170, 110);
        var slots = rule.Tokens.Select((_, i) => Sprite("slot", DiscArt.Socket(size), i * apart - 80, equationY).Object).ToArray();
        Lay(wrong, 0);
        var moves = slots.Select((slot, i) => Gesture.Drag(Lay(rule.Tokens[i], slots.Length - i), slot));
        return moves.InOrder();

        SceneObject Lay(string token, int place)
        {
            var disc = Disc(token, place * apart - 240, trayY, size);
            disc.SetData(token);
            return disc.Object;
        }
    }
}
