using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.TemplateGames.EmptyGame;

[Planet(Planet, GameBuild.Plain, typeof(GameManager_Template2), "Template2")]
[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_Template_AL), "Template_AL")]
[Planet(Planet, GameBuild.Newer, typeof(GameManager_NewGameAlt), "NewGameAlt")]
[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_NewGameAlt), "NewGameAlt_AL")]
[Planet(Planet, GameBuild.First, typeof(GameManager_NewGame), "NewGame")]
[Planet(Planet, GameBuild.First, typeof(GameManagerTemplate), "Template_First")]
sealed class TemplateBuildScenes : TemplateScene
{
    private const string HowTo = "Tap a number, then GO!", TryAgain = "Not quite. Try once more!";

    protected override void Build(GameManager_Template game)
    {
        base.Build(game);
        if (game is GameManager_Template2)
        {
            game.tutorialSteps = TutorialSteps(TutorialStep(HowTo));
            game.tutorialSteps.retryStep = TutorialStep(TryAgain);
        }
        if (game is GameManager_NewGame or GameManager_NewGameAlt)
        {
            game.openingCards = [WaitingStep(HowTo), WaitingStep("Try it with 0.")];
            game.closingCards = [WaitingCard("That's it! Now you play.")];
            game.retryCard = WaitingStep(TryAgain);
        }
        if (game is GameManager_NewGameAlt covered)
            covered.spriteScreenCover = Cover(closed: false);
        if (game is GameManager_NewGame story)
            story.labelStoryText = Text("story", "", 170, -110, Letters.Heading with { Size = 56 }, 640);
        if (game is GameManagerTemplate oldest && Installation.IsDevelopment)
            ProfileStrip(oldest);
    }

    private void ProfileStrip(GameManagerTemplate game)
    {
        using (Inside(Panel("profiles", 10, 0, 620)))
        {
            Card("card", 0, 0, 1040, 330);
            Text("title", "Multiple Profile", 0, 126, Letters.Small);
            Button("add", -330, 44, Look.Blue, "AddOne", 300, 100).Calls(GameUtilTolv.addOneDummyPlayerProfile);
            Button("read", 0, 44, Look.Blue, "Read", 300, 100).Calls(GameUtilTolv.readTopProfile);
            Button("clear", 330, 44, Look.Blue, "Clear", 300, 100).Calls(GameUtilTolv.deleteAllProfile);
            game.txtGameCode = InputField("code", -165, -80, "Game code", 630, 110);
            Button("check", 330, -80, Look.Go, "OK", 300, 110).Calls(game.checkGameCodeForMultipleProfile);
        }
    }
}
