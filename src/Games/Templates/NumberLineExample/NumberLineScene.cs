using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

[Planet(Planet, GameBuild.Plain, typeof(GameManager_Example), "Example")]
sealed class NumberLineScene : GameScene<GameManager_Example>
{
    public const string Planet = "902";

    private const int Line = -106, End = 430;

    protected override void Build(GameManager_Example game)
    {
        game.s_wave = Resources.Sound("scan");
        Backdrop(Backdrops.Desert());
        Task("Fly to the number", 150);
        using (Inside(Sprite("display", Look.Display(620, 170), -60, 480)))
            game.lblQuestion = Text("question", "", 0, 0, Letters.Number with { Size = 110 }, 560, 140);
        game.timer = Timer(380, 476);
        game.ruler = NumberLine("ruler", 0, Line, End * 2);
        game.distancePoint = Sprite("marker", Look.Arrow(110, 90, Tint.Pink), -End, Line + 96).Turned(-90).Object;
        game.btnSubmit = Go(game.TrySubmit, () => game.marker.Mark > 0).Object.Get<Button>();
        game.rescueObject = Sprite("rescued", null, 0, -1100, 210, 210).Deep(2);
        using (Inside(game.ufo = Part<Widget>("ufo", -End, 190).Deep(1).Object))
        {
            Here.Add(new BoxCollider { Size = new(260, 560), Center = new(0, -150) });
            game.marker = LineMarker(game.ruler, Here);
            game.ufoLight = Sprite("beam", NumberLineArt.Beam, 0, -390).Faded(0).Hidden().Object;
            var saucer = Sprite("saucer", NumberLineArt.Ufo);
            Here.Animated().State("Hover", clip => clip.On(saucer).Hover(2)).Loop()
                .State("Joy", clip => clip.On(saucer).Joy()).Then("Hover").State("Yuck", clip => clip.On(saucer).Wobble(0, 0.9f, 22)).Then("Hover");
        }
        game.tutorialSteps = TutorialSteps(TutorialStep("Drag the UFO to the number, then tap GO!", 676));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", 676);
    }
}
