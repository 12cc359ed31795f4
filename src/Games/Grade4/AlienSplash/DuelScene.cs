using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>What both duels have: the board, the tutorial of the plain builds, and the two sides worked out.</summary>
abstract class DuelScene<TGame> : GameScene<TGame> where TGame : DuelGame
{
    private const int TaskHeight = 116, BoardTop = 620, SideX = 294, StepY = 250;

    protected const string WorkOut = "Work out both sides. Then you know the sign.";

    private static TextStyle SideLetters => Letters.Heading with { Size = 124 };

    protected void Board(TGame game, string task, int height = DuelBoard.Height)
    {
        Task(task, TaskHeight);
        game.board = Part<DuelBoard>("board", 0, BoardTop - height / 2);
        using var _ = Inside(game.board);
        game.board.left = Side("left", -SideX, 0, DuelBoard.Width, height, SideLetters.In(DuelBars.LeftTint));
        game.board.right = Side("right", SideX, 0, DuelBoard.Width, height, SideLetters.In(DuelBars.RightTint));
        using (Inside(game.board.box = Sprite("box", Look.Tile(Tint.Orange).Up(DuelBoard.SignWidth, height))))
            game.board.questionmark = Text("questionmark", "?", 0, 8, Letters.Heading with { Size = 150 }, DuelBoard.SignWidth, 160);
    }

    protected void Tutorial(TGame game, string how)
    {
        game.openingCards = [WaitingStep("Which sign belongs between the two sides?", StepY)];
        game.tutorialSteps = TutorialSteps(TutorialStep(how, StepY));
        game.retryCard = WaitingCard("Not quite. Try once more!", GoCaption);
        game.closingCards = [WaitingCard("Well done!")];
    }

    /// <summary>A hand for a child who waits. A shot that misses doesn't send it away: an answer does.</summary>
    protected void Call(TGame game, Func<Gesture?> next)
    {
        game.idleHint = IdleHint(next);
        game.idleHint.handOutlastsTouch = game.idleHint.touchOnlyHoldsCount = true;
    }

    protected void SolvedPanel(TGame game, Func<Relation, Picture> signs, bool hasBars = false)
    {
        using (AnswerPictures())
            game.solved = Solved(signs, hasBars);
        // High enough for fractions.
        var compared = game.panelAnswerDisplay!.corrAnsUi_qLabel();
        (compared.FontSize, compared.Height) = (100, 190);
    }

    /// <summary>In 860 × 600 units: the question with its sign, and below it both values, with bars or on a number line.</summary>
    protected SolvedDuel Solved(Func<Relation, Picture> signs, bool hasBars = false)
    {
        const int sideX = 262, sideWidth = 336;
        const int valuesY = -12;
        var (sidesY, sideHeight, signY, signScale) = hasBars ? (196, 196, valuesY, 0.8f) : (178, 236, 178, 0.7f);
        var letters = Letters.Heading with { Size = 84 };
        var solved = Part<SolvedDuel>("solved");
        using var _ = Inside(solved);
        solved.signs = signs;
        solved.left = Side("left", -sideX, sidesY, sideWidth, sideHeight, letters.In(DuelBars.LeftTint));
        solved.right = Side("right", sideX, sidesY, sideWidth, sideHeight, letters.In(DuelBars.RightTint));
        solved.sign = Sprite("sign", signs(Relation.Equal), 0, signY).Scaled(signScale).Deep(1);
        if (hasBars)
            solved.chosen = Chosen();
        using var __ = Inside(solved.values = Group("values"));
        if (!hasBars)
        {
            solved.line = FlaggedLine("line", 0, -130, 860, DuelBars.Tints);
            return solved;
        }
        solved.leftValue = Value("left value", -sideX, DuelBars.LeftTint);
        solved.rightValue = Value("right value", sideX, DuelBars.RightTint);
        solved.bars = Bars(-210, 860);
        return solved;

        Sprite Chosen()
        {
            const int markX = 62, markY = 58;
            Tick(markX, signY + markY, size: 70);
            var chosen = Sprite("chosen", signs(Relation.Equal), 0, sidesY).Scaled(signScale).Deep(1);
            using (Inside(chosen))
                Sprite("cross", Look.Wrong(90), markX / signScale, markY / signScale).Deep(1);
            return chosen;
        }

        Label Value(string name, float x, Tint tint)
        {
            using (Inside(Card(name, x, valuesY, sideWidth, sideHeight, Tint.Cream)))
                return Text("value", "", 0, 6, letters.In(tint), sideWidth - 36, sideHeight - 30);
        }
    }

    protected DuelBars Bars(float y, int width)
    {
        const int height = 176, barY = 37, margin = 20;
        var bars = Part<DuelBars>("bars", 0, y);
        using var _ = Inside(bars);
        Card("paper", 0, 0, width, height, Tint.Cream);
        bars.width = width - 2 * margin;
        (bars.left, bars.right) = (Bar("left bar", barY), Bar("right bar", -barY));
        return bars;

        Sprite Bar(string name, float y)
        {
            var bar = Sprite(name, MonsterArt.Bar(bars.width, bars.width, Tint.Blue), -bars.width / 2f, y + 4).Filled(FillKind.Right);
            bar.Pivot = new(0, 0.5f);
            return bar;
        }
    }

    protected Drop WaterDrop() => Sprite("drop", MonsterArt.Shot).Hidden().Object.Add(new Drop());

    /// <summary>Counts end where their units begin, so that the places of both sides stand in line.</summary>
    private DuelSide Side(string name, float x, float y, int width, int height, TextStyle letters)
    {
        const int margin = 16;
        using var _ = Inside(Card(name, x, y, width, height, Tint.Cream));
        var side = Part<DuelSide>("side", 0, 8);
        using var __ = Inside(side);
        side.sum = Text("sum", "", 0, 0, letters, width - 36, height - 30);
        var line = side.lineHeight = (height - 2 * margin) / 3;
        var countWidth = width * 2 / 9;
        var (unitWidth, unitX) = (width - 3 * margin - countWidth, (countWidth + margin) / 2);
        side.counts = Column("count", unitX - (unitWidth + countWidth) / 2 - margin, countWidth, TextAlign.Right, line);
        side.units = Column("unit", unitX, unitWidth, TextAlign.Left, line * 3 / 5);
        return side;

        Label[] Column(string name, int x, int width, TextAlign align, int size) => [.. Enumerable.Range(0, 3).Select(i =>
            Text($"{name} {i}", "", x, 0, letters with { Size = size, Align = align }, width, line * 5 / 4))];
    }
}
