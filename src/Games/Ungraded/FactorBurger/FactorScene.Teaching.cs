using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Ungraded.FactorBurger;

// What explains the game.
sealed partial class FactorScene
{
    private const string EachPairToItsNumber = "Drag each factor pair into the box of its number.";

    private void Teach(GameManager_P300 game)
    {
        const int stepY = 676;
        game.tutorialSteps = TutorialSteps(
            TutorialStep("How many equal burgers can we make? First we need factor pairs!", stepY, () => game.tutorialSteps!.Done(0)),
            TutorialStep(EachPairToItsNumber, RightMove, stepY),
            TutorialStep("Which is the greatest factor of both numbers? Choose it, then tap GO!", RightMove, stepY));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", stepY);
        game.closingCards = [WaitingCard("Well done! Now it counts.")];
    }

    private void Coach(GameManager_P300_AL game)
    {
        game.narrator = Narrator;
        using (Inside(game.questionLabel.Object.Parent!))
        {
            game.questionLabel.At(62, 6).Width = 710;
            IconButton("hear", -372, 2, Icon.Sound, 116, Tint.Orange).Calls(game.OnClickQuestionAudio);
        }
        Instruction(EachPairToItsNumber, Sorting);
        using (AnswerPictures())
            game.solved = Solved();
        game.panelAnswerDisplay!.corrAnsUi_qLabel().ShowTerm(GameManager_P300.FindGreatest);
    }

    /// <summary>2 × 2 is still missing in the box of 4. Then the greatest common factor of 4 and 6 is chosen: 2.</summary>
    private Gesture Sorting()
    {
        const int apart = 200, lowerY = 0, coinsY = -160, width = 240, height = 112;
        const int choiceX = -170, choiceY = -215, arrowX = 145, goX = 230;
        var (pair, large) = (Letters.Heading with { Size = 66 }, Letters.Heading with { Size = 96 });
        Number("4", -apart, "1x4");
        Number("6", apart, "1x6", "2x3");
        var gap = Sprite("gap", Look.DashedSlot(width, height), -apart, lowerY).Object;
        var (right, wrong) = (Coin("2x2", -apart), Coin("2x4", apart));
        SceneObject choice, next, first, second;
        using (Inside(choice = Group("choice").Hidden()))
        {
            Text("task", "", 0, -110, Letters.Heading with { Size = 58 }, 760, 80).ShowTerm(GameManager_P300.FindGreatest);
            Sprite("bubble", Look.Field(130, 130), choiceX, choiceY);
            (first, second) = (Chosen("1"), Chosen("2").Hidden());
            Sprite("previous", Look.Round(Icon.Back, Tint.Blue).Up(120, 120), choiceX - arrowX, choiceY);
            next = Sprite("next", Look.Round(Icon.Next, Tint.Blue).Up(120, 120), choiceX + arrowX, choiceY).Object;
        }
        var sorted = Gesture.Drag(right, gap).Hides(wrong).Shows(choice);
        return ThenGo(sorted.Then(Gesture.Tap(next)).Hides(first).Shows(second), goX, choiceY);

        void Number(string number, float x, params string[] pairs)
        {
            using (Inside(Card("number", x, 244, 190, 116, Tint.Cream)))
                Sum("number", number, 0, 4, large, 170, 110);
            foreach (var (i, found) in pairs.Index())
                using (Inside(Sprite("slot", Look.Field(width, height), x, lowerY + 122 * (1 - i))))
                    Sum("pair", found, 0, 2, pair, width - 24, height - 16);
        }

        SceneObject Coin(string product, float x)
        {
            using var _ = Inside(Sprite("coin", FactorArt.Coin, x, coinsY, width, height).Deep(1));
            Sum("pair", product, 0, 4, pair, width - 40, height - 20).Deep(1);
            return Here;
        }

        SceneObject Chosen(string number) => Sum("chosen", number, choiceX, choiceY + 2, large, 120, 120).Object;
    }

    private SolvedFactors Solved()
    {
        const int rowsY = 108, apart = 146, answerY = -176;
        var solved = Part<SolvedFactors>("solved");
        using var _ = Inside(solved);
        using (Inside(solved.table = Group("rows", 0, rowsY)))
        {
            var tiles = Enumerable.Range(0, 2 * SolvedFactors.MostFactors).Select(i =>
            {
                var tile = Sprite($"factor {i + 1}", Look.Tile(Tint.White).Up(SolvedFactors.TileWidth, SolvedFactors.TileHeight),
                    0, i < SolvedFactors.MostFactors ? apart / 2 : -apart / 2);
                using (Inside(tile))
                    return (Tile: tile, Label: Text("number", "", 0, 6, Letters.Heading, SolvedFactors.TileWidth - 16, 90));
            }).ToArray();
            (solved.tiles, solved.labels) = ([.. tiles.Select(each => each.Tile)], [.. tiles.Select(each => each.Label)]);
        }
        solved.answer = Text("answer", "", 0, answerY, Large with { Size = 180 }, 300, 200).Hidden();
        solved.tick = PopsIn(Tick(170, answerY, 100)).Hidden().Object;
        return solved;
    }
}
