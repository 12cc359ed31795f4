using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.BatteryTenths;

// How each build is explained, and what follows a mistake.
sealed partial class TenthsScene
{
    private void Teach(GameManager_P301_AL game)
    {
        game.idleHint = IdleHint(game.NextGesture);
        Instruction("Drag the battery that holds just as much.", Matching);
        Hint("Each tenth is ten hundredths.", Comparing);
        game.panelAnswerDisplay!.timeInSight = 4;
        using (AnswerPictures())
            game.solved = game.second is TestTrack track ? SolvedPlace(track) : SolvedSum();
    }

    private void Teach(GameManager_P301 game)
    {
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Drag the battery that holds just as much."),
            TutorialStep("Not the same. Try another battery!"),
            TutorialStep(IsRoad ? "Drive to this distance, then tap GO!" : "Turn the wheel to the sum, then tap GO!"));
        game.closingCards = [WaitingCard("Well done! Now it counts.")];
    }

    private Gesture Matching()
    {
        const float y = -60;
        Sum("wish", IsRoad ? "0.3" : "30/100", -210, y, Large with { Size = 130 }, 230, 300);
        var slot = Sprite("slot", Look.Slot(210, 380), 30, y).Object;
        var battery = Battery("battery", 280, y, 190, 360, Tint.Teal);
        battery.Fraction = new(3, 10);
        return Gesture.Drag(battery.Object, slot);
    }

    /// <summary>3/10 and 30/100 stand at one height.</summary>
    private Gesture Comparing()
    {
        var (tenths, hundredths) = (Battery("tenths", -210, 0, 230, 430, Tint.Teal), Battery("hundredths", 210, 0, 230, 430, Tint.Purple));
        (tenths.Fraction, hundredths.Fraction) = (new(3, 10), new(30, 100));
        var equal = Sum("equal", "=", 0, 0, Large, 110, 150).Hidden().Object;
        return Gesture.Tap(tenths.Object).Then(Gesture.Tap(hundredths.Object)).Shows(equal);
    }

    private SolvedTenths SolvedSum()
    {
        var solved = Part<SolvedTenths>("solved");
        using var _ = Inside(solved);
        solved.battery = Battery("battery", 0, 110, 210, 370, Tint.Teal);
        solved.sum = Sum("sum", "", -40, -195, Large, 740, 210);
        Tick(385, -195);
        return solved;
    }

    private SolvedTenths SolvedPlace(TestTrack track)
    {
        var solved = Part<SolvedTenths>("solved");
        using var _ = Inside(solved);
        solved.line = NumberLine("line", 0, 80, length: 640, rim: 90);
        using (Inside(solved.pointer = Group("place", 0, 180)))
        {
            Sprite("arrow", Look.Arrow(70, 66, Tint.Pink)).Turned(-90);
            track.solved = Sprite("vehicle", TenthsArt.Car, 0, 90).Scaled(0.34f);
        }
        solved.sum = Sum("sum", "", -40, -200, Large, 740, 210);
        Tick(385, -200);
        return solved;
    }
}
