using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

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
        sentence.number = Text("number", "", -235, 0, Numerals, 150, 150);
        sentence.sign = Text("sign", "", 35, 32, Numerals with { Size = 110, Color = Tint.Pink.Lower }, 140, 136);
        sentence.words = Text("words", "", 35, -42, Letters.Heading with { Size = 56 }, 380, 70);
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
        TaskVoice?.repeat = game.OnClickQuestionAudio;
        // Above the water, where it points at no fish.
        var anywhere = Group("anywhere", 300, 330);
        game.idleHint = IdleHint(() => Gesture.Hold(anywhere));
        Instruction("Hold to lower the hook. Let go to catch the fish that fits.", Angling);
        using (AnswerPictures())
            game.solved = Solved();
    }

    /// <summary>The hook sinks for as long as the hand presses.</summary>
    private Gesture Angling()
    {
        const float hookX = -130, hookY = 70;
        Sprite("water", Look.Rounded(800, 370, 40), 0, -125).Tinted(0x62CFE6);
        Text("asked", "", 0, 240, Numerals, 500, 150).Text = "3 > [FF932A]?[-]";
        var (wrong, right) = (ExampleFish(5, 0, 215, -40), ExampleFish(2, 1, hookX + 110, -215));
        var landed = ExampleFish(2, 1, hookX, -10).Turned(-90).Hidden();
        landed.label.Turned(90);
        wrong.Scaled(0.7f);
        Sprite("rod", Look.Line(250, 14), hookX - 115, 135).Turned(16).Tinted(0xB0703C);
        var hook = Part<ExampleHook>("hook", hookX, hookY + 100);
        using (Inside(hook))
        {
            hook.line = Sprite("line", Look.Rectangle(5, 8));
            hook.line.Pivot = new(0.5f, 1);
            hook.barb = Sprite("barb", BoatArt.Hook).Scaled(0.8f);
        }
        var tick = Tick(hookX + 130, 60, 90).Hidden().Object;
        return Gesture.Hold(Group("anywhere", 260, -200)).Hides(right.Object).Shows(landed.Object, tick);
    }

    private FishPicture ExampleFish(int number, int lane, float x, float y)
    {
        var fish = FishPicture(x, y);
        fish.Show(number, lane);
        return fish;
    }

    private SolvedSentence Solved()
    {
        var solved = Part<SolvedSentence>("solved");
        using var _ = Inside(solved);
        solved.sentence = Sentence(-110, 165);
        solved.fish = FishPicture(270, 165);
        Tick(390, 270, 90);
        (solved.askedCount, solved.askedBeads) = BeadRow(-50, Tint.Indigo);
        (solved.rightCount, solved.rightBeads) = BeadRow(-200, Tint.Orange);
        return solved;
    }

    private (Label Count, SceneObject Beads) BeadRow(float y, Tint tint)
    {
        const int apart = 68;
        using var _ = Inside(Sprite("row", Look.Rounded(860, 130, 50), 0, y).Tinted(0xDDF1FF));
        var count = Text("count", "", -355, 0, Numerals with { Size = 90 }, 120, 120);
        using var __ = Inside(Group("beads", -245));
        for (var i = 0; i < Comparison.Highest; i++)
            Sprite("bead", Look.Round(tint).Up(62, 62), i * apart);
        return (count, Here);
    }
}
