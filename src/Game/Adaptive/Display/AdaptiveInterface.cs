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
            BriskOpening();
            Effects();
            using (Inside(Panel("bar", PanelDepths.Bar)))
                Bar();
            display.pauseMenuPanel = PauseMenu();
            display.debugMenuPanel = DebugMenu();
            display.loadingScreen = LoadingScreen();
        }
        engine.feedbackController = Feedback();
        engine.hintController = Hints();
        engine.feedbackFormRef = FeedbackForm("feedback form", PauseDepth + 20);
    }

    /// <summary>The bar is whole in less than a second and a half: each part sets out while the one before is still on its way.</summary>
    private void BriskOpening()
    {
        const float fromPartToPart = 0.15f;
        display.uiInbetweenDelayDuration = fromPartToPart - display.pauseButtonComingInDuration;
        (display.uiStartDelayDuration, display.lifeShowingDelay) = (0.1f, 0.08f);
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
            // Along the lower edge: the game shows its questions and what answers lead to above it, and praise stands on it.
            using (Inside(Group("caption", 0, -835).Hidden()))
            {
                display.levelShowingAnimator = Here.Parent!.Animated();
                var caption = Here;
                var rays = Sprite("rays", Look.Rays(1500)).Tinted(new Color(1, 0.9f, 0.5f, 0.6f)).Hidden();
                // As high as GO, which lies below it. Its round ends lie beyond the stage.
                Sprite("band", Look.Button(Tint.Navy).Up(1500, 290)).Deep(2);
                using (Inside(Part<Widget>("words", 0, 12).Scaled(2.3f)))
                    display.levelShowingLabel = Text("text", "", 0, 0, Letters.Title with { Outline = 4, ShadowOffset = new(0, -3) }, 400, 124).Deep(3);
                display.levelShowingAnimator.State("Default")
                    .State("TransitionText_In", 1.6f, clip => clip
                        .On(caption).Shown((0, true), (1.55f, false)).PopIn(0, 0.35f).FadeOut(1.3f, 0.25f)
                        .On(rays).Shown((0, true)).Turn((0, 0), (1.6f, -30))).Then("Default")
                    .State("TransitionText_In2", 1.5f, clip => clip
                        .On(caption).Shown((0, true), (1.45f, false)).Offset((0, -1400, 0), (0.3f, 0, 0), (1.2f, 0, 0), (1.45f, 1400, 0))).Then("Default");
            }
            Here.PaintAhead(Here);
        }
        (display.colorForShowingLevel, display.colorForShowingLevelComplete) = (0xFFE07A, 0x9BF57E);
        (display.colorForShowingNextQuestion, display.colorForShowingTryAgain) = (Color.White, 0xFFC59B);
        (display.fontSizeForShowingLevel, display.fontSizeForShowingLevelComplete) = (84, 38);
        (display.fontSizeForShowingNextQuestion, display.fontSizeForShowingTryAgain) = (50, 64);
    }

    private ParticleSystem Burst(string name)
    {
        var burst = Part<ParticleSystem>(name, 0, 120).Deep(5);
        burst.PlaysOnEnabled = false;
        return burst;
    }

    /// <summary>Red from the edges inwards.</summary>
    private static Picture Damage => Look.Paint("damage", 1080, 1920, canvas =>
    {
        canvas.Scale(10.8f, 19.2f);
        using var paint = Brush.Radial(50, 50, 75, Red(0), Red(0), Red(0.15f), Red(0.9f));
        canvas.DrawRect(0, 0, 100, 100, paint);

        static Color Red(float alpha) => new(1, 0.15f, 0.25f, alpha);
    }, sharpest: 0.25f);
}
