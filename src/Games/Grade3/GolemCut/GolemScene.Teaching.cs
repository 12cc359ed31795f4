using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GolemCut;

// What explains the game: story and tutorial, or instruction, hint and the gem in its equal parts.
sealed partial class GolemScene
{
    /// <summary>The tutorial's cards stand between the points and GO.</summary>
    private const int StepY = -592;

    private void Tutorial(P37_GameManager_269 game)
    {
        TutorialStory(P37_GameManager_269.storyText);
        game.readingStep = WaitingStep(P37_GameManager_269.tutorialText1, StepY);
        game.closingCards = [WaitingCard(P37_GameManager_269.tutorialCorrectFeedbackString)];
        using (Inside(game.board.gem))
            game.highlightObjectsParent = Sprite("highlight", Look.Ring(700, 16)).Tinted(0xFFF2A0).Hidden().Object;
        using var _ = Inside(game.tutorialMainParent = Panel("tutorial", depth: 1).Hidden().Object);
        using (Inside(Card("card", 0, StepY, 1000, 150, Tint.Cream)))
            game.tutorial2Label = Text("text", P37_GameManager_269.tutorialText2, 0, 6, Letters.Heading with { Size = 56 }, 920, 120);
        Hand(() => game.board.AnyMove().Or(game.submitButton));
    }

    private void Coach(P37_GameManager_269_AL game)
    {
        game.totalGameTime = 380;
        game.resetButtonObject.LocalScale = default;
        Instruction("Draw lines to cut the gem into equal parts. Then tap GO!", () => Cutting(GemShape.Rectangle, "BF", "DH"));
        Hint("Equal parts have the same size. Count them before you tap GO!", () => Cutting(GemShape.Circle, "AE", "CG"));
        using (AnswerPictures())
            game.answerBoard = StillGem("solved", 0, -20, 0.65f);
    }

    /// <summary>The example: a hand draws two lines and taps GO.</summary>
    private Gesture Cutting(GemShape shape, string first, string second)
    {
        const float scale = 0.5f, y = 50;
        var boards = new[] { Array.Empty<string>(), [first], [first, second] }.Select(cuts =>
        {
            var board = StillGem($"gem with {cuts.Length} cuts", 0, y, scale);
            board.Show(new(shape), Tint.Blue);
            board.Draw(cuts);
            return board;
        }).ToArray();
        var plates = boards.Select(board => board.Object.Parent!).ToArray();
        plates[1].Hide();
        plates[2].Hide();
        return ThenGo(Trace(boards[0], first).Shows(plates[1]).Then(Trace(boards[1], second)).Shows(plates[2]), 0, -255);

        static Gesture Trace(GemBoard board, string line)
        {
            var (from, to) = GemPoints.Ends(line);
            return Gesture.Trace(board.lines.dots[from], board.lines.dots[to]);
        }
    }
}
