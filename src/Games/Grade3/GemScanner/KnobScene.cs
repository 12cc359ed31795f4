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
    private const int KnobY = -420, KnobSize = 280, KnobPitch = 292;

    protected override void Build(P13_ShapeGenerator game)
    {
        base.Build(game);
        game.gameTitle = GemSite.Title;
        var bubble = Sprite("bubble", Look.Bubble(400, 150, tail: 0.1f), DialsX - 60, -200);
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
        GemSite.Differences => "Subtract both gems from the first. Set the missing number.",
        _ => "Find out what the numbers mean. Turn the knobs to the missing one.",
    };

    protected override void Stage(P13_ShapeGenerator game) => Scanner(game, Site.Signs == "" ? ScannerGame.ScannerY : 228);

    protected override void Dials(P13_ShapeGenerator game)
    {
        game.tens = Digit("tens", DialsX - KnobPitch / 2, Tint.Orange);
        game.ones = Digit("ones", DialsX + KnobPitch / 2, Tint.Pink);
    }

    private Knob Digit(string name, float x, Tint tint)
    {
        var knob = Knob(name, x, KnobY, 0, 9, tint, KnobSize);
        knob.wraps = true;
        knob.SetRange(0, 9);
        return knob;
    }
}
