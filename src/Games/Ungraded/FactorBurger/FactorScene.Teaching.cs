using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Ungraded.FactorBurger;

// What explains the game.
sealed partial class FactorScene
{
    private void Teach(GameManager_P300 game)
    {
        const int stepY = 676;
        game.tutorialSteps = TutorialSteps(
            TutorialStep("How many equal burgers can we make? First we need factor pairs!", stepY, () => game.tutorialSteps!.Done(0)),
            TutorialStep("Drag each factor pair into the box of its number.", stepY),
            TutorialStep("Which is the greatest factor of both numbers? Choose it, then tap GO!", stepY));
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
        game.idleHint = IdleHint(() => game.NextGesture);
        Instruction(GameManager_P300.FindPairs, Sorting);
        using (AnswerPictures())
            game.solved = Solved();
        game.panelAnswerDisplay!.corrAnsUi_qLabel().ShowTerm(GameManager_P300.FindGreatest);
    }

    /// <summary>2 × 3 belongs to 6.</summary>
    private Gesture Sorting()
    {
        const int signY = 200, slotY = -10, coinsY = -210;
        using (Inside(Card("number", 0, signY, 260, 190, Tint.Cream)))
            Text("number", "", 0, 6, Large, 220, 170).Text = "6";
        var slot = Sprite("slot", Look.DashedSlot(FactorArt.CoinWidth, FactorArt.CoinHeight), 0, slotY).Object;
        var (right, _) = (Coin("2x3", -190), Coin("2x4", 190));
        return Gesture.Drag(right, slot).Shows(Tick(190, slotY + 60, 90).Hidden().Object);

        SceneObject Coin(string pair, float x)
        {
            using var _ = Inside(Sprite("coin", FactorArt.Coin, x, coinsY).Deep(1));
            Sum("pair", pair, 0, 4, Letters.Heading with { Size = 84 }, FactorArt.CoinWidth - 50, 116).Deep(1);
            return Here;
        }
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
