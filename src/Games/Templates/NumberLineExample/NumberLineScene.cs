using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_Example), "Example_AL")]
[Planet(Planet, GameBuild.Plain, typeof(GameManager_Example), "Example")]
sealed class NumberLineScene : GameScene<GameManager_Example>
{
    public const string Planet = "902";

    private const string HowToPlay = "Drag the UFO to the number, then tap GO!";
    private const int StepY = 680, QuestionY = 490, SaucerY = 0, RulerY = -190, RulerLength = 760, HedgeY = -595;

    private static readonly TextStyle Large = Letters.Heading with { Size = 110 };

    // A planet that stands in planets.tsv has the light of its grade without this.
    protected override Daylight Daylight => Daylight.Morning;

    // What is placed later lies in front.
    protected override void Build(GameManager_Example game)
    {
        Backdrop(Backdrops.Meadow(seed: 5));
        Task("Fly to the number", height: 150);
        game.ruler = NumberLine("ruler", 0, RulerY, RulerLength);
        Ufo(game);
        Question(game);
        game.rescueObject = Sprite("find", null, 0, GameManager_Example.Underground, width: 240, height: 240);
        Sprite("hedge", NumberLineArt.Hedge, 0, HedgeY);
        game.btnSubmit = Go(game.TrySubmit, () => game.HasAnswer);
        OnlyWhileOpen(game, game.ufo);
        if (Attribute.Build == GameBuild.Plain)
            game.timer = Timer(420, QuestionY - 4);
        Teach(game);
        using (AnswerPictures())
            game.solved = Solved();
    }

    private void Question(GameManager_Example game)
    {
        var card = Card("question", 0, QuestionY, width: 620, height: 156, Tint.Cream);
        using (Inside(card))
            game.lblQuestion = Sum("number", "", 0, 6, Large, width: 560, height: 140);
        ShownWithText(card, game.lblQuestion);
    }

    private void Ufo(GameManager_Example game)
    {
        using (Inside(Group("ufo", 0, SaucerY)))
        {
            // From the pilot's cap down to the numbers, so that a finger may also take it by the ruler.
            Here.Add(new BoxCollider { Size = new(300, 660) });
            game.ufo = LineMarker(game.ruler, Here);
            game.ufoLight = Sprite("beam", NumberLineArt.Beam, 0, -370).Faded(0).Object;
            Sprite("pointer", Look.Arrow(90, 80, Tint.Pink), 0, -104).Turned(-90);
            using (Inside(game.ufo.handle = Group("craft")))
            {
                Here.Animated().State("Hover", clip => clip.Hover()).Loop();
                game.pilot = Hero(NumberLineArt.Pilot, 0, y: -50, height: 380);
                Sprite("saucer", NumberLineArt.Saucer);
            }
            game.stars = Part<ParticleSystem>("stars", 0, 120).StarBurst().Hidden().Object;
        }
    }

    private void Teach(GameManager_Example game)
    {
        game.idleHint = IdleHint(() => Gesture.Sway(game.ufo.Object, 130, 0).Until(game.btnSubmit));
        Instruction(HowToPlay, FlyingToThree);
        game.tutorialSteps = TutorialSteps(TutorialStep(HowToPlay, y: StepY));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", y: StepY);
    }

    private Gesture FlyingToThree()
    {
        const int flightY = 140;
        var ruler = NumberLine("example ruler", 0, 30, length: 560);
        ruler.Show(new(0, 4));
        Sum("wanted", "3", 0, 255, Large with { Color = Tint.Orange.Lower }, width: 200, height: 130);
        var flight = Gesture.Drag(SmallSaucer(ruler.XOf(0), flightY), Group("goal", ruler.XOf(3), flightY));
        return ThenGo(flight, 0, -245);
    }

    private SolvedRuler Solved()
    {
        var solved = Part<SolvedRuler>("solved");
        using (Inside(solved))
        {
            solved.ruler = NumberLine("solved ruler", 0, -90, length: 700);
            using (Inside(solved.saucer = SmallSaucer(0, 20)))
            {
                solved.count = Sum("count", "", 0, 100, Large, width: 170, height: 130);
                solved.tick = PopsIn(Tick(0, 210, size: 100)).Hidden().Object;
            }
        }
        return solved;
    }

    private SceneObject SmallSaucer(float x, float y)
    {
        using (Inside(Sprite("small saucer", NumberLineArt.Saucer, x, y, width: 190)))
        {
            Sprite("pointer", Look.Arrow(50, 50, Tint.Pink), 0, -62).Turned(-90);
            return Here;
        }
    }
}
