using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>
/// The older adaptive build. It stores no result, so it stands for no planet; it asks the questions of Tap Tens. For developers
/// it asks those of Tap Hundreds, by the formula that they have chosen.
/// </summary>
[Scene("P10_AdaptiveLearning"), Scene(AdaptiveLearningAdminPage.PrototypeScene)]
sealed class CourseScene : BenchScene<GameManager_P10_AdaptiveLearning>
{
    private const int HeartsY = 905, BarY = 805, Left = -516;

    protected override void Build(GameManager_P10_AdaptiveLearning game)
    {
        game.isUsingAdminPageSettings = Attribute.Name == AdaptiveLearningAdminPage.PrototypeScene;
        (game.planetID, game.totalNumberOfLives, game.showHintButton) = (game.isUsingAdminPageSettings ? "123" : "105", 6, true);
        Backdrop(Backdrops.Laboratory(seed: 2));
        game.bench = Bench<CellBench, P10_CellController_New>(game);
        game.submitButton = Go(game, game.bench, game.TrySubmit);
        game.display = Display();
        game.result = Result();
        game.tutorialSteps = TutorialSteps(TutorialStep(HowToCount, StepY));
        // The hint button opens the one that was placed last.
        GameHintAnimation[] places =
        [
            HintAnimation("Look at the ones.", CountingToTwo),
            HintAnimation("Look at the tens.", MakingEleven),
            HintAnimation("Look at the hundreds.", () => Splitting(CellType.Hundred, CellType.Hundred)),
        ];
        game.hints = [HintAnimation(HowToSplit, MakingEleven), .. places];
    }

    private CourseDisplay Display()
    {
        var display = Part<CourseDisplay>("course");
        using var _ = Inside(display);
        Scenery(display);
        display.healthHolder = Sprite("hearts", Look.Pill(260, 84), Left, HeartsY);
        display.healthHolder.Pivot = new(0, 0.5f);
        using (Inside(display.healthHolder))
            display.hearts = [.. Enumerable.Range(0, CourseDisplay.MostHearts).Select(i =>
                Sprite("heart", Look.Heart(CourseDisplay.HeartGap), 60 + i * CourseDisplay.HeartGap).Scaled(0))];
        using (Inside(display.progressBarObject = Sprite("progress", Look.Bar(CourseDisplay.BarLength + 30, 48), -230, BarY).Object))
        {
            display.barSprite = Sprite("done", Look.Rectangle(8, 8), CourseDisplay.BarStart, 0, 1, 24);
            display.barSprite.Pivot = new(0, 0.5f);
            using (Inside(display.progressBarCharacter = Sprite("walker", CellArt.Icon(CellType.One, 64), CourseDisplay.BarStart).Object))
                display.recoverParticle = Part<ParticleSystem>("recover").StarBurst().Scaled(0.4f).Hidden().Object;
        }
        var damage = Sprite("damage", Look.Rectangle(8, 8), 0, 0, 4000, 4000).Tinted(Tint.Red.Lower).Faded(0).Deep(30);
        display.damageEffect = damage.Animated();
        display.damageEffect.State("Idle");
        display.damageEffect.State("Blink", clip => clip.Alpha((0.2f, 0), (0.7f, 0.25f), (1.2f, 0), (1.7f, 0.25f), (2.2f, 0))).Then("Idle");
        display.levelUpgradeParticle = Part<ParticleSystem>("level up", 0, 300).Confetti().Hidden().Object;
        display.levelShowingLabel = Text("caption", "", 0, 250, Letters.Title, width: 980, height: 170).Faded(0).Deep(30);
        display.levelShowingLabel.Animated().State("Idle")
            .State("TransitionText_In", clip => clip.PopIn(0, 0.3f).Alpha((0, 1), (1, 1), (1.3f, 0))).Then("Idle");
        return display;
    }

    /// <summary>It stands on the tank's lid, between the keeper and the egg.</summary>
    private void Scenery(CourseDisplay display)
    {
        const int size = 96;
        SceneObject Prop(string name, int x, int floor = 0) => PopsIn(Image(name, name, x, LidY + 44 + floor * 70, size).Object);
        SceneObject Visitor(int x, Mood mood) => PopsIn(Sprite("visitor", Cast.Alien(mood, 130), x, LidY + 62).Object);
        Prop("package", -170);
        display.firstBoxes = [Prop("package", -80), Prop("package", -125, floor: 1)];
        display.scienceTables = [Prop("microscope", -170, floor: 1)];
        display.tanks = [Prop("alembic", -80)];
        display.alienObjects = [Visitor(15, Mood.Happy), Visitor(105, Mood.Surprised)];
        display.trophySprite = Image("trophy", "trophy", 205, LidY + 52, 110);
        display.trophyShining = PopsIn(Sprite("shine", Look.Star(56), 240, LidY + 105).Deep(1).Object);
    }

    private CourseResult Result()
    {
        using var _ = Inside(Panel("result", PanelDepths.Story).Hidden());
        var result = Here.Add<CourseResult>();
        Veil();
        using var __ = Inside(result.resultPageObject = Sheet("sheet", 0, 0, 940, 1560).Object);
        result.starObjects = [.. Enumerable.Range(-2, 5).Select(i => PopsIn(Sprite("star", Look.Star(140), i * 150, 630).Object).Hidden())];
        result.progressLabel = Text("progress", "", -200, 480, Letters.Heading, width: 300);
        result.resultTimer = Text("time", "00:00.00", 180, 480, Letters.Heading, width: 380);
        Sprite("plate", Look.Rounded(780, 420, 50), 0, 190).Tinted(0xDDF1FF);
        using (Inside(Group("chart", -CourseResult.ChartWidth / 2, 190 - 2 * CourseResult.LevelHeight)))
        {
            result.chartLine = Sprite("line", Look.Rectangle(8, 8), 0, 0, 10, 1).Tinted(Tint.Indigo.Lower).Hidden();
            result.chartLine.Pivot = new(0.5f, 0);
            result.endStar = Sprite("end star", Look.Star(130)).Deep(1).Hidden().Object;
            result.endPoint = Sprite("end point", Look.Dot(90)).Deep(1).Hidden().Object;
        }
        (result.lifeBonus, result.starBonus, result.timeBonus) = (Score("Lives", -100), Score("Stars", -200), Score("Time", -300));
        result.totalScore = Score("Total score", -430);
        Button("leave", 0, -620, Look.Go, "OK", 460, 160).Calls(result.ClickToLeave);
        return result;
    }

    private Label Score(string name, float y)
    {
        Text("name", name, -170, y, Letters.Body, width: 400);
        return Text("points", "0", 220, y, Letters.Heading, width: 320);
    }
}
