using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.RocketLaunch;

// What explains the game, and what shows the right answer.
sealed partial class LaunchScene
{
    private const float ExampleControlsY = -250, ExampleControlsScale = 0.75f, SpeakerX = -410, SpeakerY = 116;

    private void Tutorial(LaunchGame game)
    {
        const float y = 682;
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Slide the knob until one tank shows 10.", y),
            TutorialStep("Change both tanks until one shows 10.", y),
            TutorialStep("Now it is easier! Set the answer.", y),
            TutorialStep("Tap GO to launch the rocket!", y));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", y);
    }

    private void Coaching(GameManager_P200_AL game)
    {
        Instruction("Slide the knob until one tank shows 10. Then set the answer.", SlideExample);
        Instruction("Change both tanks until one shows 10. Then set the answer.", ShiftExample, FuelSum.FirstLevelOfDifferences);
        game.narrator = Narrator;
        SpokenBy(game);
        foreach (var desk in new[] { game.panel_Game, game.questionBox })
            using (Inside(desk))
                IconButton("say sentence", SpeakerX, SpeakerY, Icon.Speak, 120, Tint.Orange).Calls(game.OnClickQuestionAudio2);
        using (AnswerPictures())
        {
            game.panelAnswerDisplay!.corrAnsUi_qLabel().FontSize = 100;
            game.solvedTanks = Tanks(-200, -10).Scaled(0.74f);
            game.correctAnsDisplay_AnsLabel = Sum("result", "", 230, 70, Letters.Heading with { Size = 220 }, 340, 260);
            Tick(230, -130, 130);
        }
    }

    /// <summary>A hand moves the slider, and 8 + 5 becomes 10 + 3.</summary>
    private Gesture SlideExample()
    {
        var asked = new FuelSum(8, Adds: true, 5);
        var made = asked.Shifted(2);
        var (before, after) = (ExampleTanks(asked).Object, ExampleTanks(made).Hidden().Object);
        SceneObject slider, thumb, ten, trackAfter;
        using (Inside(ExampleControls("slider")))
        {
            slider = Here;
            TrackOf(asked);
            trackAfter = TrackOf(made).Hidden();
            thumb = Sprite("thumb", LaunchArt.Thumb, ThumbX(asked)).Object;
            ten = Group("at ten", ThumbX(made));
        }
        return ThenAnswer(Gesture.Drag(thumb, ten).Shows(after, trackAfter).Hides(before, slider), made);

        static float ThumbX(FuelSum sum) => LaunchArt.TrackWidth * ((float)sum.Left / sum.Result - 0.5f);

        SceneObject TrackOf(FuelSum sum)
        {
            var (whole, filling) = Track(0);
            filling.FillAmount = (float)sum.Left / sum.Result;
            return whole.Object;
        }
    }

    /// <summary>A hand taps a button, and 14 − 9 becomes 15 − 10.</summary>
    private Gesture ShiftExample()
    {
        var asked = new FuelSum(14, Adds: false, 9);
        var made = asked.Shifted(1);
        var (before, after) = (ExampleTanks(asked).Object, ExampleTanks(made).Hidden().Object);
        SceneObject buttons, up;
        using (Inside(ExampleControls("buttons")))
        {
            buttons = Here;
            BothKey(-1);
            up = BothKey(1).Object;
        }
        return ThenAnswer(Gesture.Tap(up).Shows(after).Hides(before, buttons), made);
    }

    /// <summary>The hand goes on: it holds + until the answer is set, and taps GO.</summary>
    private Gesture ThenAnswer(Gesture toTen, FuelSum made)
    {
        const int answerX = -210, moreX = -20, goX = 220;
        var (none, right) = (Answer(0), Answer(made.Result));
        var more = Sprite("more", Look.Round(Icon.Plus, Tint.Orange).Up(110, 110), moreX, ExampleControlsY).Hidden().Object;
        return ThenGo(toTen.Shows(none, more).Then(Gesture.Hold(more)).Shows(right).Hides(none), goX, ExampleControlsY);

        SceneObject Answer(int number)
        {
            using var _ = Inside(Sprite("answer", Look.Field(190, 120), answerX, ExampleControlsY).Hidden());
            Text("number", $"{number}", 0, 2, Letters.Heading with { Size = 84 }, 170, 100);
            return Here;
        }
    }

    private Sprite BothKey(int change) =>
        WithDiscs(Sprite($"both {change}", Look.Tile(Tint.White).Up(BothWidth, BothHeight), change * BothX), change);

    private FuelTanks ExampleTanks(FuelSum sum)
    {
        var tanks = Tanks(0, 80).Scaled(0.62f);
        tanks.Show(sum);
        return tanks;
    }

    private Widget ExampleControls(string name) => Part<Widget>(name, 0, ExampleControlsY).Scaled(ExampleControlsScale);
}
