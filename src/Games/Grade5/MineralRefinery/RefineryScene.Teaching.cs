using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.MineralRefinery;

// How each build is explained, and what follows a mistake.
sealed partial class RefineryScene
{
    private const int StepY = 716;

    private void Teach(RefineryGame game)
    {
        game.idleHint = IdleHint(() => game.NextGesture(go));
        if (game is GameManager_P314 plain)
        {
            game.tutorialSteps = TutorialSteps(
                TutorialStep("Slide the handles: as many rows and columns as the fractions say.", () => game.NextGesture(go), StepY),
                TutorialStep("3 rows make 1, so 4 rows make 1 1/3. Take 1 of the 3 columns, then tap GO!", StepY),
                TutorialStep("Count the cubes. How many would make a whole?", StepY),
                TutorialStep("Set the product, then tap GO!", StepY));
            game.tutorialSteps.retryStep = TutorialStep("Not quite. Take 4 rows and 1 column!", StepY);
            game.tutorialSteps.retryEndsWithTouch = true;
            game.closingCards = [WaitingCard("Well done! Now it counts.")];
            plain.transition = Part<ParticleSystem>("transition", MineralBoard.Home.X, MineralBoard.Home.Y).Smoke().Scaled(3).Hidden();
            return;
        }
        var adaptive = (GameManager_P314_AL)game;
        Instruction("Slide each handle to the fraction in its color. The cubes where both meet are the product.", Selecting);
        game.panelAnswerDisplay!.timeInSight = 4;
        using (AnswerPictures())
        {
            const int wholesY = 130;
            adaptive.solvedWholes = [.. Enumerable.Range(0, MineralProduct.MostWholes).Select(i => Sprite($"whole {i + 1}", null, 0, wholesY))];
            adaptive.solvedSum = Sum("sum", "", -30, -180, Large, 700, 210);
            Tick(380, -180);
        }
    }

    /// <summary>Two rows of three, and one column of two.</summary>
    private Gesture Selecting()
    {
        const int side = 330, x = -140, y = 30;
        Shared.Fraction rows = new(2, 3), columns = new(1, 2), noRows = new(0, 3), noColumns = new(0, 2);
        Sprite("whole", RefineryArt.Solved(noColumns, noRows, side), x, y);
        var down = Sprite("rows", RefineryArt.Solved(noColumns, rows, side), x, y).Hidden().Object;
        var both = Sprite("both", RefineryArt.Solved(columns, rows, side), x, y).Hidden().Object;
        var rowHandle = Sprite("row handle", Look.Tile(Tint.Pink).Up(90, 90), x + side / 2 + 60, y + side / 2).Object;
        var columnHandle = Sprite("column handle", Look.Tile(Tint.Yellow).Up(90, 90), x - side / 2, y + side / 2 + 60).Object;
        Sum("asked", "", 268, 110, Large, 240, 200).Text = RefineryGame.Factors("2/3x1/2");
        var sum = Sum("sum", "=2/6", 268, -90, Large, 240, 200).Hidden().Object;
        var selecting = Gesture.Slide(rowHandle, 0, -side * 2 / 3f).Shows(down).Then(Gesture.Slide(columnHandle, side / 2f, 0)).Shows(both);
        return ThenGo(selecting, x, -235).Shows(sum);
    }
}
