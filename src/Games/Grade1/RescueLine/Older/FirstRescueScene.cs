using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.RescueLine;

[Planet(RescueSite.WholeNumbers, GameBuild.First, typeof(GameManagerP18))]
[Planet(RescueSite.Fractions, GameBuild.First, typeof(GameManagerP18))]
[Planet(RescueSite.FastFractions, GameBuild.First, typeof(GameManagerP18))]
sealed class FirstRescueScene : RescueScene<GameManagerP18, ResponseQuestionsP18>
{
    private const int BesideTimerX = -50;

    protected override void Build(GameManagerP18 game)
    {
        base.Build(game);
        game.timer = Timer();
        game.totalGameTime = Attribute.Id switch { RescueSite.Fractions => 60, RescueSite.FastFractions => FastSeconds, _ => 180 };
        if (!Site.HasFractions)
            game.questionCard.X = BesideTimerX;
        if (Attribute.Id == RescueSite.Fractions)
            game.timer.timerSound = null;
        game.tutorialSteps = TutorialSteps(Step(HowToPlayHere));
        game.tutorialSteps.retryStep = Step("Not quite. Try once more!");
        game.panelStory = StoryCard();
    }
}
