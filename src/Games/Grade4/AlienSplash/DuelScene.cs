using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>What both duels have: the board, the tutorial of the plain builds, and the two sides worked out.</summary>
abstract class DuelScene<TGame> : GameScene<TGame> where TGame : DuelGame
{
    private const int TaskHeight = 116, BoardY = 502, SideX = 299, StepY = 250;

    protected const string WorkOut = "Work out both sides. Then you know the sign.";

    private static TextStyle SideLetters => Letters.Heading with { Size = 104 };

    protected void Board(TGame game, string task)
    {
        Task(task, TaskHeight);
        game.board = Part<DuelBoard>("board", 0, BoardY);
        using var _ = Inside(game.board);
        game.board.left = SideCard("left", -SideX, 0, DuelBoard.Width, DuelBoard.Height, Tint.Cream, SideLetters);
        game.board.right = SideCard("right", SideX, 0, DuelBoard.Width, DuelBoard.Height, Tint.Cream, SideLetters);
        using (Inside(Sprite("box", Look.Tile(Tint.Orange).Up(DuelBoard.SignWidth, DuelBoard.Height))))
            game.board.questionmark = Text("questionmark", "?", 0, 8, Letters.Number with { Size = 130 }, 130, 160);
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

    protected void SolvedPanel(TGame game, Func<Relation, Picture> signs)
    {
        using (AnswerPictures())
            game.solved = Solved(signs);
        // High enough for fractions.
        var compared = game.panelAnswerDisplay!.corrAnsUi_qLabel();
        (compared.FontSize, compared.Height) = (100, 190);
    }

    /// <summary>In 860 × 600 units: the question with its sign, and below it both values.</summary>
    protected SolvedDuel Solved(Func<Relation, Picture> signs)
    {
        const int sideX = 262, sideWidth = 336, sidesY = 120, valuesY = -150, sideHeight = 236;
        const float signScale = 0.85f;
        var letters = Letters.Heading with { Size = 84 };
        var solved = Part<SolvedDuel>("solved");
        using var _ = Inside(solved);
        solved.signs = signs;
        solved.left = SideCard("left", -sideX, sidesY, sideWidth, sideHeight, Tint.Cream, letters);
        solved.right = SideCard("right", sideX, sidesY, sideWidth, sideHeight, Tint.Cream, letters);
        solved.sign = Sprite("sign", signs(Relation.Equal), 0, (sidesY + valuesY) / 2f).Scaled(signScale).Deep(1);
        using var __ = Inside(solved.values = Group("values"));
        solved.leftValue = SideCard("left value", -sideX, valuesY, sideWidth, sideHeight, Tint.Cream, letters);
        solved.rightValue = SideCard("right value", sideX, valuesY, sideWidth, sideHeight, Tint.Cream, letters);
        return solved;
    }

    private Label SideCard(string name, float x, float y, int width, int height, Tint tint, TextStyle letters)
    {
        using (Inside(Card(name, x, y, width, height, tint)))
            return Text("side", "", 0, 6, letters, width - 36, height - 30);
    }
}
