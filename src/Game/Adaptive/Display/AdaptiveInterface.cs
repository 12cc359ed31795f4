using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// All that makes a game's scene an adaptive one: the engine, its display, hints, pause menu, feedback and backgrounds, on a
/// layer and two cameras of their own. Messages and the panel with the right answer lie in front of it.
/// </summary>
[Template(MiniGameScene.AdaptiveInterface)]
sealed partial class AdaptiveInterface : GameDesign
{
    /// <summary>Captions and effects lie behind bar and menus, and before the game.</summary>
    private const string EffectsLayer = "AdaptiveLearningEffects";

    private AdaptiveLearningManager engine;
    private AdaptiveLearningGUI display;

    protected override void Build()
    {
        Here.Layer = AdaptiveLearningManager.GetLayerOfAdaptiveLearningUI();
        engine = Here.Add<AdaptiveLearningManager>();
        (engine.isOnline, engine.isQuestionRandomized) = (true, true);
        engine.selectedScoringAlgorithmType = AdaptiveLearningManager.ScoringAlgorithmType.V2;
        engine.uiRootRef = Here;
        engine.cameraOneForUI = Looking("effects camera", 85, EffectsLayer);
        engine.cameraTwoForUI = Looking("adaptive camera", 90, Here.Layer);
        engine.audioSourceRef = Sound("effect player");
        engine.backgroundController = Backgrounds();
        engine.guiController = display = Part<AdaptiveLearningGUI>("GUI");
        using (Inside(display))
        {
            display.clickingSound = Resources.Sound("tap");
            Effects();
            using (Inside(Panel("bar", PanelDepths.Bar)))
                Bar();
            display.pauseMenuPanel = PauseMenu();
            display.debugMenuPanel = DebugMenu();
            display.loadingScreen = LoadingScreen();
        }
        engine.feedbackController = Feedback();
        engine.hintController = Hints();
    }

    private Camera Looking(string name, int order, string layer)
    {
        var camera = Part<Camera>(name);
        (camera.Order, camera.Layers) = (order, [layer]);
        return camera;
    }

    private void Effects()
    {
        using (Inside(Panel("effects", PanelDepths.Bar)))
        {
            Here.Layer = EffectsLayer;
            display.damageEffectSprite = Sprite("damage", Damage).Tinted(Color.White).Faded(0).Hidden();
            display.levelUpgradeParticleLow = Burst("level up low").StarBurst();
            display.levelUpgradeParticleHigh = Burst("level up high").Confetti();
            using (Inside(Group("caption", 0, 120).Hidden()))
            {
                display.levelShowingAnimator = Here.Parent!.Animated();
                var caption = Here;
                Sprite("shade", Look.Glow(1500)).Tinted(new Color(0.05f, 0.02f, 0.2f, 0.9f)).Deep(1);
                Sprite("rays", Look.Rays(1100)).Tinted(new Color(1, 0.9f, 0.5f, 0.4f)).Deep(2).Animated().State("Turn", clip => clip.Spin(0, 16)).Loop();
                using (Inside(Part<Widget>("words").Scaled(1.9f)))
                    display.levelShowingLabel = Text("text", "", 0, 0, Letters.Title with { Size = 120 }, 400, 320).Deep(3);
                display.levelShowingAnimator.State("Default")
                    .State("TransitionText_In", 1.6f, clip => clip.On(caption).Shown((0, true), (1.55f, false)).PopIn(0, 0.35f).FadeOut(1.3f, 0.25f)).Then("Default")
                    .State("TransitionText_In2", 1.5f, clip => clip.On(caption).Shown((0, true), (1.45f, false)).SlideIn(-1300, 0, 0, 0.4f).FadeOut(1.2f, 0.25f)).Then("Default");
            }
        }
        (display.colorForShowingLevel, display.colorForShowingLevelComplete) = (0xFFE07A, 0x9BF57E);
        (display.colorForShowingNextQuestion, display.colorForShowingTryAgain) = (Color.White, 0xFFC59B);
    }

    private ParticleSystem Burst(string name)
    {
        var burst = Part<ParticleSystem>(name, 0, 120);
        burst.PlaysOnEnabled = false;
        return burst;
    }

    /// <summary>Red from the edges inwards.</summary>
    private static Picture Damage => Look.Paint("damage", 1080, 1920, canvas =>
    {
        canvas.Scale(10.8f, 19.2f);
        using var paint = Brush.Radial(50, 50, 75, new Color(0.9f, 0.05f, 0.1f, 0), new Color(0.9f, 0.05f, 0.1f, 0.3f), new Color(0.9f, 0.05f, 0.1f, 1));
        canvas.DrawRect(0, 0, 100, 100, paint);
    }, sharpest: 0.25f);

    private void Bar()
    {
        display.healthHolderPos = Group("lives place", -516, 806);
        display.healthHolder = Sprite("lives", Look.Pill(380, 84), -516, 806);
        display.healthHolder.Pivot = new(0, 0.5f);
        using (Inside(display.healthHolder))
        {
            display.adaptiveLearningHeartPos = Group("first heart", 60);
            display.adaptiveLearningHeartContainer = Group("hearts");
            display.adaptiveLearningHeartRef = Sprite("heart", Look.Heart(62)).Deep(1).Hidden().Animated();
            display.adaptiveLearningHeartRef.State("Heart_In", clip => clip.PopIn()).State("HeartOut", clip => clip.Jump(46).PopOut(0.2f, 0.4f));
            display.recoverParticle = Part<ParticleSystem>("recover").Hearts();
            (display.recoverParticle.PlaysOnEnabled, display.recoverParticle.Loops) = (false, false);
        }
        Stars();
        (display.pauseButton, display.pauseButtonPos) = Button("pause", 472, 882, Icon.Pause, null, display.ClickToPauseGame);
        (display.hintButton, display.hintButtonPos) = Button("instruction", 350, 882, Icon.Help, Tint.Blue, display.ClickToShowInstruction);
        (display.hintButtonTwo, display.hintButtonTwoPos) = Button("hint", 472, 758, Icon.Hint, Tint.Orange, display.ClickToShowHint);
        (display.debugButton, display.debugButtonPos) = Button("debug", 472, 634, Icon.Settings, Tint.Grey, display.ClickDebugButton);
        Progress();
    }

    private (SceneObject Button, SceneObject Place) Button(string name, float x, float y, Icon icon, Tint? tint, Action click) =>
        (IconButton(name, x, y, icon, 108, tint).Calls(click).Object, Group(name + " place", x, y));

    private void Stars()
    {
        display.starContainer = Group("stars", 86, 806).Hidden();
        display.practiceModeStarContainer = Group("practice stars", 86, 806).Hidden();
        using (Inside(display.starContainer))
            (display.starForLevelZero, display.starForLevelOne, display.starForLevelTwo, display.starForLevelThree, display.starForLevelFour,
                display.starForLevelFive) = (Stars(0), Stars(1), Stars(2), Stars(3), Stars(4), Stars(5));
        using (Inside(display.practiceModeStarContainer))
            (display.practiceModeStarForLevelZero, display.practiceModeStarForLevelOne, display.practiceModeStarForLevelTwo,
                display.practiceModeStarForLevelThree, display.practiceModeStarForLevelFour, display.practiceModeStarForLevelFive) =
                (Stars(0), Stars(1), Stars(2), Stars(3), Stars(4), Stars(5));
    }

    private SceneObject Stars(int count)
    {
        using (Inside(Sprite($"{count} stars", Look.Pill(396, 84)).Hidden()))
        {
            for (var i = 0; i < 5; i++)
                Sprite($"star {i + 1}", i < count ? Look.Star(66) : Look.StarEmpty(66), (i - 2) * 72, 0).Deep(1);
            return Here;
        }
    }

    private void Progress()
    {
        using (Inside(Group("rail", 0, -44)))
            display.progressBarObject = Group("progress", 0, 1140).Hidden();
        using (Inside(display.progressBarObject))
        {
            Sprite("track", Look.Bar(792, 48), -120);
            display.barSprite = Stretch("bar", -510);
            display.colorBarSprite = Stretch("stretch", 0).Hidden();
            Image("goal", "trophy", 246, 0, 76).Deep(3);
            (display.progressBarStartPoint, display.progressBarEndPoint) = (Group("start", -476), Group("end", 236));
            display.progressBarCharacterSprite = Sprite("avatar", null, 0, 0, 84, 84).Deep(4);
            display.progressBarCharacter = display.progressBarCharacterSprite.Object;
        }
        (display.colorForLevelZero, display.colorForLevelOne, display.colorForLevelTwo) = (0x8FD6FF, 0x6FE3C0, 0x9BE86B);
        (display.colorForLevelThree, display.colorForLevelFour, display.colorForLevelFive) = (0xFFE15A, 0xFFB14A, 0xFF8AC0);
    }

    private Sprite Stretch(string name, float x)
    {
        var bar = Sprite(name, Look.BarFill(100, 36, Tint.White), x).Deep(2);
        bar.Pivot = new(0, 0.5f);
        return bar;
    }
}
