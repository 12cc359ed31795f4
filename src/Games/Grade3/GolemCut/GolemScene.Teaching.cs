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
            game.highlightObjectsParent = Touchable(Sprite("highlight", Look.Ring(700, 16)).Tinted(0xFFF2A0).Hidden()).Object;
        using var _ = Inside(game.tutorialMainParent = Panel("tutorial", depth: 1).Hidden().Object);
        using (Inside(Card("card", 0, StepY, 1000, 150, Tint.Cream)))
            game.tutorial2Label = Text("text", P37_GameManager_269.tutorialText2, 0, 6, Letters.Heading with { Size = 56 }, 920, 120);
        // Whoever copies it gets a line, and the right one alone.
        var (from, to) = GemPoints.Ends(CutTask.BuiltIn[0].Lines[0]);
        Hand(() => game.HasAnswer && !game.IsTutorialSolved ? Gesture.Tap(game.resetButtonObject)
            : Gesture.Trace(game.board.lines.dots[from], game.board.lines.dots[to]).Or(game.submitButton));
    }

    private void Coach(P37_GameManager_269_AL game)
    {
        game.totalGameTime = 380;
        game.resetButtonObject.LocalScale = default;
        const string howToPlay = "Draw lines to cut the gem into equal parts. Then tap GO!";
        Instruction(howToPlay, () => Cutting(GemShape.Rectangle, "BF"));
        // From here on a gem may take more than one line.
        Instruction(howToPlay, () => Cutting(GemShape.Rectangle, "BF", "DH"), fromLevel: 2);
        Hint("Equal parts have the same size. Count them before you tap GO!", () => Cutting(GemShape.Circle, "AE", "CG"));
    }

    /// <summary>The example: a hand draws these lines and taps GO.</summary>
    private Gesture Cutting(GemShape shape, params string[] lines)
    {
        const float scale = 0.5f, y = 50;
        var boards = Enumerable.Range(0, lines.Length + 1).Select(cuts =>
        {
            var board = StillGem($"gem with {cuts} cuts", 0, y, scale);
            board.Show(new(shape), Tint.Blue);
            board.Draw(lines[..cuts]);
            return board;
        }).ToArray();
        foreach (var cut in boards[1..])
            cut.Object.Parent!.Hide();
        return ThenGo(lines.Select(Draw).InOrder(), 0, -255);

        Gesture Draw(string line, int i)
        {
            var (from, to) = GemPoints.Ends(line);
            var dots = boards[i].lines.dots;
            return Gesture.Trace(dots[from], dots[to]).Shows(boards[i + 1].Object.Parent!);
        }
    }
}
