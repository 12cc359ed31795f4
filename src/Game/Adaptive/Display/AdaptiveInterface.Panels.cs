using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

// What comes over the game: loading screen, feedback, hints, pause menu. And what changes behind it.
sealed partial class AdaptiveInterface
{
    private SceneObject LoadingScreen()
    {
        using (Inside(Panel("loading", PanelDepths.Loading).Hidden()))
        {
            Blocker("blocker");
            Backdrop(Backdrops.Space(3));
            string[] signs = ["1", "+", "2", "÷", "3", "×", "5", "−", "7", "="];
            display.loadingScreenSymbols = [.. signs.Select((sign, i) =>
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / signs.Length);
                var symbol = Text(sign, sign, cos * 380, 130 + sin * 420, Letters.Number with { Size = 150 });
                symbol.Animated().State("Float", clip => clip.Hover(2 + i * 0.17f, 30)).Loop();
                return symbol;
            })];
            Image("rocket", "rocket", 0, 130, 380).Animated().State("Fly", clip => clip.Hover(1.6f, 40)).Loop();
            Text("word", "Getting ready…", 0, -480, Letters.Title);
            return Here;
        }
    }

    /// <summary>Praise grows with the level.</summary>
    private QuestionFeedback Feedback()
    {
        using (Inside(Panel("feedback", PanelDepths.Feedback)))
        {
            var feedback = Here.Add<QuestionFeedback>();
            feedback.blockerObject = Blocker("blocker").Object;
            string[] praise = ["Correct!", "Great job!", "Well done!", "Awesome!", "Excellent!"];
            var voice = Voice("voice", VoiceOverTypes.QUESTION_FEEDBACK, [.. praise.Select(Spoken), .. VoiceOverHandlerForAdaptiveLearningGUI.Spoken.Values]);
            var speaker = display.Object.Add<VoiceOverHandlerForAdaptiveLearningGUI>();
            (speaker.adaptiveLearningGuiRef, speaker.voiceOverAssetBundleHandlerRef) = (display, voice);
            Animator[] right = [.. praise.Select((word, i) => Praise(word, i, voice))];
            feedback.correctFeedbacksOfDifficultyOne = [right[0], right[1]];
            feedback.correctFeedbacksOfDifficultyTwo = [right[0], right[1], right[2]];
            feedback.correctFeedbacksOfDifficultyThree = [right[1], right[2], right[3]];
            feedback.correctFeedbacksOfDifficultyFour = [right[2], right[3], right[4]];
            feedback.correctFeedbacksOfDifficultyFive = [right[3], right[4]];
            feedback.wrongFeedbacks = [Comfort("Not quite!", Mood.Sad), Comfort("Almost!", Mood.Thinking)];
            return feedback;
        }
    }

    private static string Spoken(string praise) => string.Concat(praise.Split(' ').Select(word => char.ToUpperInvariant(word[0]) + word[1..])).TrimEnd('!');

    private Animator Praise(string word, int index, VoiceOverAssetBundleHandler voice)
    {
        using (Inside(Group(word).Hidden()))
        {
            var rays = Sprite("rays", Look.Rays(1500)).Tinted(new Color(1, 0.92f, 0.55f, 0.75f));
            var friend = Sprite("friend", Cast.Alien(index % 2 == 0 ? Mood.Cheering : Mood.Happy, 560), 0, 60).Deep(2);
            Part<ParticleSystem>("stars", 0, 60).StarBurst().Deep(3);
            var text = Text("word", word, 0, -330, Letters.Golden with { Size = 130 }, 960, 190).Deep(4);
            return Here.Animated().State("Appear", 1.4f, clip => clip
                .On(rays).Spin(0, 12).FadeIn(0, 0.2f)
                .On(friend).PopIn(0, 0.3f).Joy(0.35f, 0.9f)
                .On(text).PopIn(0.1f, 0.3f)
                .At(0.05f, () => voice.PlayVoiceOverByContext(Spoken(word))));
        }
    }

    private Animator Comfort(string word, Mood mood)
    {
        using (Inside(Group(word).Hidden()))
        {
            Sprite("shade", Look.Glow(1500)).Tinted(new Color(0.05f, 0.02f, 0.2f, 0.8f));
            var friend = Sprite("friend", Cast.Alien(mood, 520), 0, 60).Deep(2);
            Text("word", word, 0, -300, Letters.Title with { Size = 110 }, 960, 170).Deep(4);
            return Here.Animated().State("Appear", 1.4f, clip => clip.PopIn(0, 0.3f).On(friend).ShakeNo(0.35f));
        }
    }

    private AdaptiveLearningHintController Hints()
    {
        var hints = Part<AdaptiveLearningHintController>("hints");
        using (Inside(hints))
        using (Inside(Panel("container", GameSetup.UI_PANEL_DEPTH_OF_GAME_TUTORIAL_ANIMATION)))
        {
            hints.containerObject = Here;
            hints.closeButtonClickingSound = Resources.Sound("tap");
            using (Inside(Group("animation").Hidden()))
            {
                hints.hintAnimatorObject = Here;
                Here.Add<AudioSource>();
                Veil();
                var sheet = Sprite("sheet", Look.Dialog(900, 900), 0, -40);
                SceneObject instruction, hint, friend;
                using (Inside(sheet))
                {
                    using (Inside(instruction = Group("instruction").Hidden()))
                    {
                        friend = Sprite("friend", Cast.Alien(Mood.Happy, 460), 0, 470).Object;
                        Text("title", "How to play", 0, 190, Letters.Heading, 740);
                        Sprite("hand", Look.Hand(130), 170, -330).Deep(10).Animated().State("Tap", clip => clip.Pulse(0, 0.9f, 0.85f)).Loop();
                    }
                    using (Inside(hint = Group("hint").Hidden()))
                    {
                        Sprite("friend", Cast.Alien(Mood.Thinking, 460), 0, 470);
                        Text("title", "Look again!", 0, 190, Letters.Heading, 740);
                        Image("lamp", "light-bulb", 300, 210, 130).Animated().State("Shine", clip => clip.Pulse(0, 1.2f)).Loop();
                    }
                    Text("task", "", 0, 20, Letters.Body with { Size = 60 }, 760, 230).Object.Add<TaskWords>();
                    hints.closeButton = Button("close", 0, -260, Look.Go, "OK", 420, 150);
                }
                hints.hintAnimator = Here.Animated();
                hints.hintAnimator.State("Default")
                    .State("TutorialV3_Appear_Base", 4, clip => clip.On(instruction).Shown((0, true)).On(sheet).Scale((0, 0), (0.3f, 1)).Eased(Ease.BackOut))
                        .Then("Stay", animator => animator.IsSet("Loop")).Then("Default")
                    .State("Stay", 4, clip => clip.On(instruction).Shown((0, true)).On(friend).Joy(1)).Loop()
                    .State("Hint_-1_Appear", 4, clip => clip.On(hint).Shown((0, true)).On(sheet).Scale((0, 0), (0.3f, 1)).Eased(Ease.BackOut)).Then("Default")
                    .State("TutorialV3_Dissapear_Base", clip => clip.On(sheet).PopOut()).Then("Default");
            }
        }
        hints.Object.Add<ExternalAdaptiveLearningHintController>().adaptiveLearningHintControllerRef = hints;
        return hints;
    }

    private AdaptiveLearningPauseMenu PauseMenu()
    {
        using (Inside(Panel("pause menu", PanelDepths.PauseMenu + 200)))
        {
            var menu = Here.Add<AdaptiveLearningPauseMenu>();
            menu.clickingSound = Resources.Sound("tap");
            menu.blockerObjectOne = Blocker("blocker").Hidden().Object;
            menu.darkLayerObject = Veil().Hidden().Scaled(0).Object;
            using (Inside(Sprite("sheet", Look.Dialog(860, 1080)).Hidden().Scaled(0)))
            {
                menu.pauseMenuPanelObject = Here;
                Text("title", "Pause", 0, 400, Letters.Heading with { Size = 96 }, 700);
                Button("go on", 0, 235, Look.Go, "GO ON", 620, 160).Calls(menu.ClickToResume);
                Button("again", 0, 45, Look.Blue, "START AGAIN", 620, 160).Calls(menu.ClickToRestart);
                Button("sounds", 0, -145, Look.Purple, "SOUNDS", 620, 160).Calls(menu.ClickToOpenAudioSettings);
                menu.mainMenuButtonLabel = Button("menu", 0, -335, Look.Orange, "MAIN MENU", 620, 160).Calls(menu.ClickToMainMenu).Caption!.Get<Label>();
            }
            using (Inside(Panel("sound settings", PanelDepths.PauseMenu + 210)))
            {
                menu.blockerObjectTwo = Blocker("blocker").Hidden().Object;
                using (Inside(Sprite("sheet", Look.Dialog(900, 820, Tint.Purple)).Hidden().Scaled(0)))
                {
                    menu.audioSettingPanelObject = Here;
                    Text("title", "Sounds", 0, 270, Letters.Heading, 700);
                    SoundSwitch("Music", 110, AudioSettingManager.IsBackgroundMusicOn(), AudioSettingManager.SetBackgroundMusic_ON, AudioSettingManager.SetBackgroundMusic_OFF);
                    SoundSwitch("Sounds and voices", -40, AudioSettingManager.IsSoundEffectOn(), AudioSettingManager.SetSoundEffect_ON, AudioSettingManager.SetSoundEffect_OFF);
                    Button("save", 0, -220, Look.Go, "OK", 420, 150).Calls(menu.ClickToSaveAndCloseAudioSettings);
                }
            }
            return menu;
        }
    }

    private void SoundSwitch(string caption, float y, bool isOn, Action switchOn, Action switchOff)
    {
        var toggle = Toggle(caption, -280, y, caption);
        toggle.Object.FindInChildren<Label>(hiddenToo: true)!.Style = Letters.Body with { Align = TextAlign.Left };
        toggle.IsOn = isOn;
        toggle.Calls(() => (toggle.IsOn ? switchOn : switchOff)());
    }

    private AdaptiveLearningDebugMenu DebugMenu()
    {
        using (Inside(Panel("debug menu", PanelDepths.PauseMenu + 190)))
        {
            var menu = Here.Add<AdaptiveLearningDebugMenu>();
            using (Inside(Sprite("sheet", Look.Dialog(900, 900, Tint.Grey)).Hidden().Scaled(0)))
            {
                menu.debugMenuPanelObject = Here;
                menu.btnSpriteDebugModeOff = Button("debug off", 0, 290, Look.Grey, "DEBUG MODE: OFF", 620, 120).Calls(menu.ToggleDebugMode).Object;
                menu.btnSpriteDebugModeOn = Button("debug on", 0, 290, Look.Go, "DEBUG MODE: ON", 620, 120).Calls(menu.ToggleDebugMode).Object;
                IconButton("slower", -200, 140, Icon.Minus, 110).Calls(menu.DecrementTimeScale);
                menu.lblTimeScaleCounter = Text("speed", "1", 0, 140, Letters.Heading, 200);
                IconButton("faster", 200, 140, Icon.Plus, 110).Calls(menu.IncrementTimeScale);
                Button("right", -190, -10, Look.Go, "RIGHT", 340, 120).Calls(menu.AnswerCorrectly);
                Button("wrong", 190, -10, Look.Red, "WRONG", 340, 120).Calls(menu.AnswerIncorrectly);
                Button("level", 0, -155, Look.Blue, "LEVEL", 620, 120).Calls(menu.ChooseDifficulty);
                Button("close", 0, -300, Look.Orange, "CLOSE", 620, 120).Calls(menu.HidePanel);
            }
            return menu;
        }
    }

    /// <summary>Light that grows warmer and livelier with the level; it stands behind any game.</summary>
    private AdaptiveLearningBackground Backgrounds()
    {
        var backgrounds = Part<AdaptiveLearningBackground>("backgrounds");
        backgrounds.Object.Layer = "Default";
        using (Inside(backgrounds))
        {
            SceneObject[] lights = [.. new Color[] { 0x4FB4FF, 0x35D6C0, 0x7BE04B, 0xFFB42E, 0xFF5FA8 }.Select((color, i) => Light($"light {i + 1}", color))];
            var sparkles = Coming(Part<ParticleSystem>("sparkles").Sparkle(1080, 1800).Deep(-980));
            var rays = Coming(Sprite("rays", Look.Rays(2600)).Tinted(new Color(1, 0.95f, 0.7f, 0.2f)).Deep(-985));
            backgrounds.backgroundObjectsForLevelOne = [lights[0]];
            backgrounds.backgroundObjectsForLevelTwo = [lights[1]];
            backgrounds.backgroundObjectsForLevelThree = [lights[2], sparkles];
            backgrounds.backgroundObjectsForLevelFour = [lights[3], sparkles];
            backgrounds.backgroundObjectsForLevelFive = [lights[4], sparkles, rays];
        }
        return backgrounds;
    }

    private SceneObject Light(string name, Color color)
    {
        using (Inside(Part<Widget>(name)))
        {
            Sprite("above", Look.Glow(1700), 0, 960).Tinted(color.WithAlpha(0.45f)).Deep(-990);
            Sprite("below", Look.Glow(1700), 0, -960).Tinted(color.WithAlpha(0.45f)).Deep(-990);
            return Coming(Here.Get<Widget>());
        }
    }

    private static SceneObject Coming(Component thing)
    {
        thing.Animated().State("Appear", clip => clip.FadeIn(0, 1)).State("Disappear", clip => clip.FadeOut(0, 1));
        return thing.Object;
    }
}

/// <summary>Repeats what is to be done, as the game's scene says it.</summary>
public sealed class TaskWords : Behaviour
{
    protected override void OnEnabled()
    {
        if (Finder.Named("task")?.Find("text")?.Find<Label>() is { } task)
            Object.Get<Label>().Text = task.Text;
    }
}
