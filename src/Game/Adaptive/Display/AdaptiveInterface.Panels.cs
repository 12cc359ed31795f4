using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

// What comes over the game: loading screen, feedback, hints. And what changes behind it.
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
            var veil = Veil();
            var rays = Sprite("rays", Look.Rays(1500), 0, 120).Tinted(new Color(1, 0.92f, 0.55f, 0.75f));
            var friend = Sprite("friend", Cast.Alien(index % 2 == 0 ? Mood.Cheering : Mood.Happy, 560), 0, 120).Deep(2);
            Part<ParticleSystem>("stars", 0, 120).StarBurst().Deep(3);
            var card = WordCard(word, Tint.Green);
            return Here.Animated().State("Appear", 1.4f, clip => clip
                .On(veil).Alpha((0, 0), (0.2f, 0.4f))
                .On(rays).Turn((0, 0), (1.4f, -40)).FadeIn(0, 0.2f)
                .On(friend).PopIn(0, 0.3f).Joy(0.35f, 0.9f)
                .On(card).PopIn(0, 0.35f)
                .At(0.05f, () => voice.PlayVoiceOverByContext(Spoken(word))));
        }
    }

    private Animator Comfort(string word, Mood mood)
    {
        using (Inside(Group(word).Hidden()))
        {
            var veil = Veil();
            var friend = Sprite("friend", Cast.Alien(mood, 560), 0, 120).Deep(2);
            var card = WordCard(word, Tint.Orange);
            return Here.Animated().State("Appear", 1.4f, clip => clip
                .On(veil).Alpha((0, 0), (0.2f, 0.5f))
                .On(friend).PopIn(0, 0.3f).ShakeNo(0.35f)
                .On(card).PopIn(0, 0.35f));
        }
    }

    /// <summary>The friend stands on it, and its word can be read over any game.</summary>
    private SceneObject WordCard(string word, Tint tint)
    {
        using (Inside(Sprite("card", Look.Dialog(800, 260, tint), 0, -250).Deep(1)))
        {
            Text("word", word, 0, 6, Letters.Heading with { Size = 116, Color = tint.Ink }, 680).Deep(4);
            return Here;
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
                Veil(0.7f);
                var sheet = Sprite("sheet", Look.Dialog(900, 900), 0, -160);
                SceneObject instruction, hint, friend;
                using (Inside(sheet))
                {
                    using (Inside(instruction = Group("instruction").Hidden()))
                    {
                        friend = Sprite("friend", Cast.Alien(Mood.Happy, 460), 0, 590).Object;
                        Text("title", "How to play", 0, 280, Letters.Heading with { Size = 88 }, 740);
                        Sprite("hand", Look.Hand(130), 210, -340).Deep(10).Animated().State("Tap", clip => clip.Pulse(0, 0.9f, 0.85f)).Loop();
                    }
                    using (Inside(hint = Group("hint").Hidden()))
                    {
                        Sprite("friend", Cast.Alien(Mood.Thinking, 460), 0, 590);
                        Text("title", "Look again!", 0, 280, Letters.Heading with { Size = 88 }, 740);
                        Image("lamp", "light-bulb", 250, 700, 190).Animated().State("Shine", clip => clip.Pulse(0, 1.2f)).Loop();
                    }
                    Sprite("plate", Look.Rounded(780, 330, 50), 0, 26).Tinted(0xDFDCFB);
                    Text("task", "", 0, 26, Letters.Heading with { Size = 68, Color = Letters.Body.Color }, 700, 280).Object.Add<TaskWords>();
                    hints.closeButton = Button("close", 0, -276, Look.Go, "OK", 480, 164);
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

    /// <summary>Each level adds a few glints at the edges. They leave any place its colours, and the middle to the game.</summary>
    private AdaptiveLearningBackground Backgrounds()
    {
        var backgrounds = Part<AdaptiveLearningBackground>("backgrounds");
        backgrounds.Object.Layer = "Default";
        using (Inside(backgrounds))
        {
            SceneObject[] glints = [.. Enumerable.Range(1, 5).Select(Glints)];
            var sparkles = Sparkles();
            backgrounds.backgroundObjectsForLevelOne = [glints[0]];
            backgrounds.backgroundObjectsForLevelTwo = [glints[1]];
            backgrounds.backgroundObjectsForLevelThree = [glints[2], sparkles];
            backgrounds.backgroundObjectsForLevelFour = [glints[3], sparkles];
            backgrounds.backgroundObjectsForLevelFive = [glints[4], sparkles];
        }
        return backgrounds;
    }

    private SceneObject Glints(int level)
    {
        using (Inside(Part<Widget>($"glints {level}")))
        {
            for (var i = 0; i < level * 2; i++)
            {
                var (x, y) = ((i % 2 * 2 - 1) * (506 - i % 3 * 16), 560 - i * 140);
                Sprite("glint", Look.Particle(Bit.Spark, 64), x, y, 36 + i % 3 * 12).Tinted(0xE0FFF3B8).Deep(-990);
            }
            return Coming(Here.Get<Widget>());
        }
    }

    private SceneObject Sparkles()
    {
        using (Inside(Part<Widget>("sparkles")))
        {
            foreach (var x in (float[])[-495, 495])
                Part<ParticleSystem>("edge", x).Sparkle(70, 1600).Deep(-980).Rate = 3;
            return Coming(Here.Get<Widget>());
        }
    }

    private static SceneObject Coming(Component thing)
    {
        thing.Animated().State("Appear", clip => clip.FadeIn(0, 1)).State("Disappear", clip => clip.FadeOut(0, 1));
        return thing.Object;
    }
}

/// <summary>Says how to play: in the scene's own words, else as the game's task card says it, else by the game's skill.</summary>
public sealed class TaskWords : Behaviour
{
    public string? instruction;

    protected override void OnEnabled() => Object.Get<Label>().Text =
        instruction is null && Finder.Named("task")?.Find("text")?.Find<Label>() is { Text.Length: > 0 } task
            ? task.Text
            : GameSetting.GetLocalizedString(instruction ?? AdaptiveLearningManager.Instance?.selectedGameData?.skillName ?? "");
}
