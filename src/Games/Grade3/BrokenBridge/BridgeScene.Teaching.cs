using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.BrokenBridge;

// What explains the game in each build, and the bridge as it should be.
sealed partial class BridgeScene
{
    private const string HowToPlay = "How do the numbers go on? Drag the step into the slot.";

    private void Teach(BridgeGame game)
    {
        game.idleHint = IdleHint(() => game.answerSlot.board.AnyMove);
        using (AnswerPictures())
        {
            const float deck = 10, scale = 0.9f;
            game.solved = Bridge(0, deck - scale * BridgeArt.PlankHeight / 2).Scaled(scale);
            foreach (var (who, x) in new[] { (BridgeArt.Bear, -130), (BridgeArt.Pig, 130) })
                Sprite(who.Name, (who with { HasLooseArm = false }).Feeling(Mood.Cheering, 300), x, deck + 140);
            Tick(370, 250);
        }
        if (game is P09_GamaManager_249 plain)
        {
            TutorialStory("We are fixing the broken bridge.");
            var drag = TutorialStep("Drag the correct pattern to the answer slot.", () => game.answerSlot.board.AnyMove);
            game.tutorialSteps = TutorialSteps(
                TutorialStep("Look at the bridge and identify the pattern.", next: plain.OnClickTapAnywhereContainer), drag);
            game.tutorialSteps.retryStep = TutorialStep("That's not right. Try again.");
            game.closingCards = [WaitingCard("Well done, good luck to you in the upcoming challenges.")];
            return;
        }
        Instruction(HowToPlay, Finding);
    }

    /// <summary>The example: a hand finds the step of 5, 10, 15, 20, 25.</summary>
    private Gesture Finding()
    {
        var bridge = Bridge(0, 196).Scaled(0.84f);
        bridge.Show(new(5, new(IsAddition: true, 5)), gaps: [2]);
        var slot = Sprite("slot", Look.Slot(190, 140), 0, -74);
        using (Inside(slot))
            Sum("mark", "?", 0, 4, Numerals, 150, 120);
        PicturedTile(Look.Tile(Tint.Pink), "+2", -130, -230, 180, 140);
        return Gesture.Drag(PicturedTile(Look.Tile(Tint.Blue), "+5", 130, -230, 180, 140), slot.Object);
    }
}
