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
            // Nobody knows how near a wrong answer was, so these say nothing of it.
            string[] comfort = ["Not this time!", "Let's think!"];
            var voice = Voice("voice", VoiceOverTypes.QUESTION_FEEDBACK,
                [.. praise.Concat(comfort).Select(Narrator.ClipOf), .. VoiceOverHandlerForAdaptiveLearningGUI.Spoken.Values]);
            feedback.feedbackAudioSources = [voice.Object.Need<AudioSource>()];
            var speaker = display.Object.Add<VoiceOverHandlerForAdaptiveLearningGUI>();
            (speaker.adaptiveLearningGuiRef, speaker.voiceOverAssetBundleHandlerRef) = (display, voice);
            Animator[] right = [.. praise.Select((word, i) => Praise(word, i, voice))];
            feedback.correctFeedbacksOfDifficultyOne = [right[0], right[1]];
            feedback.correctFeedbacksOfDifficultyTwo = [right[0], right[1], right[2]];
            feedback.correctFeedbacksOfDifficultyThree = [right[1], right[2], right[3]];
            feedback.correctFeedbacksOfDifficultyFour = [right[2], right[3], right[4]];
            feedback.correctFeedbacksOfDifficultyFive = [right[3], right[4]];
            feedback.wrongFeedbacks = [.. comfort.Select(word => Comfort(word, voice))];
            return feedback;
        }
    }

    private Animator Praise(string word, int index, VoiceOverAssetBundleHandler voice)
    {
        using (Inside(Group(word, 0, VerdictCard.LowY).Hidden()))
        {
            var (friend, card, _) = Verdict(word, index % 2 == 0 ? Mood.Cheering : Mood.Happy);
            Part<ParticleSystem>("stars", friend.Object.X).StarBurst();
            return ComesAndGoes(word, friend, card, voice, clip => clip.Joy(0, 0.8f, 50));
        }
    }

    private Animator Comfort(string word, VoiceOverAssetBundleHandler voice)
    {
        using (Inside(Group(word, 0, VerdictCard.LowY).Hidden()))
        {
            var (friend, card, _) = Verdict(word, Mood.Curious);
            return ComesAndGoes(word, friend, card, voice, clip => clip.Turn((0, 0), (0.4f, -8), (0.8f, -8)));
        }
    }

    /// <summary>A card with a friend and a word. The game waits until the card has come, and goes on while it leaves.</summary>
    private Animator ComesAndGoes(string word, Sprite friend, Sprite card, VoiceOverAssetBundleHandler voice, Action<AnimationClip> stays)
    {
        const float coming = 0.3f, going = 0.8f;
        var whole = Here.Animated();
        whole.State("Appear", clip => clip.On(card).PopIn(0, coming).On(friend).PopIn(0, coming));
        whole.State("Leave", clip =>
        {
            // The jingle is over by now, and the word doesn't drown in it.
            clip.At(0, () => voice.PlayVoiceOverByContext(Narrator.ClipOf(word)));
            stays(clip.On(friend));
            clip.On(card).PopOut(going).On(friend).PopOut(going);
        });
        return whole;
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
                VeilBelowBar(0.6f);
                var card = Group("card", 0, -150);
                using (Inside(card))
                using (Inside(Sprite("sheet", Look.Dialog(960, 1260))))
                    hints.closeButton = Button("close", 0, -490, Look.Go, "OK", 480, 160);
                // The game's scene adds the pages, each with its state.
                hints.hintAnimator = Here.Animated();
                hints.hintAnimator.State("Default");
                // A layer of its own, or the page would go before its card.
                hints.hintAnimator.State("Open").OnLayer(1).State("TutorialV3_Dissapear_Base", clip => clip.On(card).PopOut()).OnLayer(1);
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
