using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.Fishing;

// What explains the game, and what shows the right sentence.
sealed partial class FishingScene
{
    private const int StepY = -840;

    private static readonly TextStyle Numerals = Letters.Heading with { Size = 124 };

    /// <summary>All but the missing number, around the sign.</summary>
    private Sentence Sentence(float x, float y)
    {
        var sentence = Part<Sentence>("sentence", x, y);
        using var _ = Inside(sentence);
        sentence.number = Text("number", "", -235, 0, Numerals with { Size = 140 }, 150, 170);
        sentence.sign = Sprite("sign", FishArt.Sign(Relation.Equal), 35, 30).Scaled(1.1f);
        sentence.words = Text("words", "", 35, -46, Letters.Heading with { Size = 50 }, 380, 70);
        return sentence;
    }

    private void Tutorial(FishingGame game)
    {
        var (hold, find) = (TutorialStep("Hold your finger down to lower the hook.", StepY), TutorialStep("Catch the fish with 6.", StepY));
        game.tutorialSteps = TutorialSteps(hold, find);
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", StepY);
    }

    private void Coaching(GameManager_P279_Proto game)
    {
        game.gameVoiceOverHandler = Voice("lines", GameManager_P279_Proto.Intro,
            GameManager_P279_Proto.IsMoreThan, GameManager_P279_Proto.IsLessThan, GameManager_P279_Proto.IsEqualTo);
        game.numberStatementVO = NumberVoice("numbers", 1, Comparison.Highest);
        // It also works while the boat comes in and while a fish is reeled up.
        SpokenBy(game);
        Instruction("Hold to lower the hook. Let go to catch the fish that fits.", () => Angling(game));
        using (AnswerPictures())
            game.solved = Solved();
    }

    /// <summary>The hook sinks for as long as the hand presses.</summary>
    private Gesture Angling(FishingGame game)
    {
        const float hookX = -70, rodTip = 250, waterLine = 60;
        Sprite("sky", Look.Rounded(800, 620, 40)).Tinted(0xD8F1FF);
        Sprite("rod", BoatArt.Rod, hookX - 62, rodTip - 82).Scaled(0.5f);
        Sprite("cat", BoatArt.Cat.Feeling(Mood.Happy, 230), -255, waterLine + 125);
        Sprite("hull", BoatArt.Hull(1), -235, waterLine + 26).Scaled(0.56f);
        Sprite("water", LakeArt.Pool, 0, waterLine - 177);
        var asked = Text("asked", "", 190, 195, Numerals, 380, 150);
        var wrong = FishPicture(215, -5).Scaled(0.7f);
        var right = FishPicture(hookX + 110, -130);
        var hook = Part<ExampleHook>("hook", hookX, rodTip);
        (hook.game, hook.asked, hook.wrong, hook.right) = (game, asked, wrong, right);
        using (Inside(hook))
        {
            hook.line = Sprite("line", Look.Rectangle(5, 8)).Tinted(BoatArt.Line);
            hook.line.Pivot = new(0.5f, 1);
            hook.barb = Sprite("barb", BoatArt.Hook).Scaled(0.8f);
            hook.caught = FishPicture(0, 0).Turned(-90).Hidden();
            hook.caught.label.Turned(90);
        }
        hook.tick = Tick(hookX + 110, 80, 90).Hidden().Object;
        return Gesture.Hold(Group("anywhere", -290, -100)).Shows(hook.tick);
    }

    private SolvedSentence Solved()
    {
        var solved = Part<SolvedSentence>("solved");
        using var _ = Inside(solved);
        solved.sentence = Sentence(-110, 165);
        solved.fish = FishPicture(270, 165);
        Tick(390, 270, 90);
        solved.rows = BeadRows(-125);
        return solved;
    }

    private BeadRows BeadRows(float y)
    {
        var rows = Part<BeadRows>("rows", 0, y);
        using var _ = Inside(rows);
        (rows.askedCount, rows.askedBeads) = BeadRow(75, Tint.Indigo);
        (rows.fishCount, rows.fishBeads) = BeadRow(-75, Tint.Orange, isFish: true);
        return rows;
    }

    private (Label Count, SceneObject Beads) BeadRow(float y, Tint tint, bool isFish = false)
    {
        const int apart = 66;
        using var _ = Inside(Sprite("row", Look.Rounded(860, 130, 50), 0, y).Tinted(0xDDF1FF));
        if (isFish)
            Sprite("fish", FishArt.Outline, -342, 0).Scaled(0.64f);
        var count = Text("count", "", -355, 0, Numerals with { Size = 90 }, 120, 120);
        using var __ = Inside(Group("beads", -222));
        for (var i = 0; i < Comparison.Highest; i++)
            PopsIn(Sprite("bead", Look.Round(tint).Up(62, 62), i * apart));
        return (count, Here);
    }
}
