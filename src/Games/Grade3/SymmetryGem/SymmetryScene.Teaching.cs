using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SymmetryGem;

// What explains the game: story and tutorial, or instruction, hint and the solved gem.
sealed partial class SymmetryScene
{
    private void Tutorial(P04_GameManager_250 game)
    {
        TutorialStory(P04_GameManager_250.storyText);
        game.closingCards = [WaitingCard(P04_GameManager_250.tutorialCorrectFeedbackString)];
        using (Inside(game.board.gem))
        using (Inside(game.highlightObjectsParent = Group("highlight").Hidden()))
        {
            Sprite("glow", Look.Glow(760)).Tinted(0xFFF2A0);
            var triangle = new CutGem(GemShape.Triangle);
            Sprite("marked gem", triangle.Picture(game.board.gem.radius, Tint.Blue))
                .Animated().State("Pulse", clip => clip.Pulse(0, 1.4f, 1.05f)).Loop();
        }
        using var _ = Inside(game.tutorialMainParent = Panel("tutorial", depth: 1).Hidden().Object);
        using (Inside(Card("card", 0, 672, 1000, 180, Tint.Cream)))
            game.tutorial1Label = Text("text", P04_GameManager_250.tutorialText1, 0, 6, Letters.Heading with { Size = 56 }, 920, 150);
        // Whoever copies it gets a line, and the right one.
        var (from, to) = GemPoints.Ends("BF");
        Hand(() => Gesture.Trace(game.board.lines.dots[from], game.board.lines.dots[to]));
    }

    private void Coach(P04_GameManager_250_AL game)
    {
        Instruction("Draw a line that cuts the gem into matching halves.", () => Folding(GemShape.Heart, "BF"));
        Hint("Fold the gem along the line in your mind. Do both halves match?", () => Folding(GemShape.RoundedRectangle, "DH"));
        using (AnswerPictures())
            game.answerBoard = StillGem("solved", 0, -20, 0.65f);
    }

    /// <summary>A hand draws the line, and the halves part.</summary>
    private Gesture Folding(GemShape shape, string line)
    {
        const float scale = 0.6f;
        var (from, to) = GemPoints.Ends(line);
        var (whole, cut) = (StillGem("whole", 0, 0, scale), StillGem("cut", 0, 0, scale));
        whole.Show(new(shape), Tint.Blue);
        cut.Show(new(shape), Tint.Blue);
        cut.Draw(line);
        cut.gem.StandApart(cut.Cuts);
        var cutPlate = cut.Object.Parent!;
        cutPlate.Hide();
        return Gesture.Trace(whole.lines.dots[from], whole.lines.dots[to]).Shows(cutPlate);
    }
}
