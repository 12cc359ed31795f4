using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

[Planet(GemSite.Parts, GameBuild.First, typeof(P13_ShapeGenerator))]
[Planet(GemSite.Sums, GameBuild.First, typeof(P13_ShapeGenerator_Plus))]
[Planet(GemSite.Differences, GameBuild.First, typeof(P13_ShapeGenerator_PlusPlus))]
sealed class KnobScene : GemScene<P13_ShapeGenerator>
{
    private const int ReadoutY = -150, KnobY = -420, KnobSize = 300, KnobPitch = 310, DigitWidth = 92;

    protected override void Build(P13_ShapeGenerator game)
    {
        base.Build(game);
        game.gameTitle = GemSite.Title;
        var bubble = Sprite("bubble", Look.Bubble(390, 150), KeeperX, -74);
        using (Inside(bubble))
            game.feedbackLabel = Text("word", "", 0, 14, Letters.Heading, 330, 100);
        ShownWithText(bubble, game.feedbackLabel);
        game.tutorialSteps = TutorialSteps(TutorialStep(HowToPlay, y: 660));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", y: 660);
        if (Attribute.Id == GemSite.Parts)
            return;
        game.idleHint = IdleHint(() => Gesture.Turn(game.ones.Object, 90).Until(game.submitButtonObject));
        Answer(game);
    }

    private string HowToPlay => Attribute.Id switch
    {
        GemSite.Sums => "Add the three gems. Turn the knobs to the missing number.",
        GemSite.Differences => "Take both gems from the first. Turn the knobs to the missing number.",
        _ => "Find out what the numbers mean. Turn the knobs to the missing one.",
    };

    protected override void Stage(P13_ShapeGenerator game) => Scanner(game, Site.Signs == "" ? ScannerGame.ScannerY : 262);

    protected override void Dials(P13_ShapeGenerator game)
    {
        Sprite("display", Look.Display(KnobPitch + 150, 170), DialsX, ReadoutY);
        game.tens = Digit("tens", DialsX - KnobPitch / 2, Tint.Orange, digit => digit == 0 ? "" : $"{digit}");
        game.ones = Digit("ones", DialsX + KnobPitch / 2, Tint.Pink, digit => $"{digit}");
    }

    /// <summary>A knob, and its digit on the display in the same colour.</summary>
    private Knob Digit(string name, float x, Tint tint, Func<int, string> write)
    {
        var digitX = DialsX + Math.Sign(x - DialsX) * DigitWidth / 2;
        var letters = Letters.Number with { Size = 130, Color = tint.Upper };
        var digit = Text($"{name} digit", write(0), digitX, ReadoutY + 2, letters, DigitWidth, 150);
        var knob = Knob(name, x, KnobY, 0, 9, tint, KnobSize);
        knob.wraps = true;
        knob.SetRange(0, 9);
        return knob.Calls(() => digit.Text = write(knob.Value));
    }
}
