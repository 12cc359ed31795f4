using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>A robot's rocket loses a part. The child will help.</summary>
[Scene(QuestScenes.Intro)]
sealed class QuestIntroScene : ScreenDesign
{
    private const float Crash = 3.2f, Sad = 5.2f, Comes = 8.4f, Leaves = 11.6f;

    protected override void Build()
    {
        Part<Prototype_Data>("notes");
        var intro = Part<PrototypeIntroScript>("intro");
        intro.nextSceneString = QuestScenes.Map;
        var voice = Sound("voice").Follows(AudioSettingType.SOUND_EFFECT);
        using var _ = Inside(Group("story"));
        Backdrop(Backdrops.Meadow(5));
        var rocket = Group("rocket", 40, 60);
        var smoke = Part<ParticleSystem>("smoke", 40, -100).Smoke().Deep(4).Hidden();
        Sprite[] parts;
        using (Inside(rocket))
            parts = [.. Enumerable.Range(0, QuestArt.PartCount).Select(QuestArt.RocketPart).Select((part, i) => Sprite($"part {i}", part.Picture, part.X, part.Y).Deep(1))];
        var robot = Sprite("robot", Cast.Robot(Mood.Happy, 430), -290, -330).Deep(2);
        var child = Sprite("child", KindergartenArt.Of(SystemMenuV4.playerGender).Feeling(Mood.Cheering, 470), 290, -330).Deep(2);
        var words = Text("words", "", 0, -780, Letters.Title with { Size = 76 }, 1000, 230);

        intro.introPanel = Here.Animated();
        intro.introPanel.State("Waiting");
        intro.introPanel.State(PrototypeIntroScript.Story, PrototypeIntroScript.Length, clip =>
        {
            Says(0.2f, "The robot has a rocket.");
            Says(Crash, "Oh no! It lost its parts!", "crack");
            Says(Sad, "Who can help?");
            Says(Comes, "We can! Let's find them!", "magic");
            clip.On(rocket).Offset((0, 0, 0), (1.5f, 0, 60), (Crash - 0.2f, 0, 20), (Crash, 0, 120), (Crash + 0.5f, 0, -60)).Turn((Crash, 0), (Crash + 0.5f, -14));
            clip.On(smoke).Shown((0, false), (Crash, true));
            // Nose and wings fly off.
            foreach (var (i, part) in parts[..3].Index())
                clip.On(part).Offset((Crash, 0, 0), (Crash + 0.5f, (i - 1) * 330, 420 - i * 60), (Crash + 1.5f, (i - 1) * 900 + 60, 1100)).Turn((Crash, 0), (Crash + 1.5f, -540));
            clip.On(robot).Pictures(1 / Crash, [.. new[] { Mood.Happy, Mood.Sad, Mood.Sad, Mood.Cheering, Mood.Cheering }.Select(mood => Cast.Robot(mood, 430))]).Jump(50, 0.6f).Jump(50, Comes + 0.5f).Jump(50, Leaves);
            clip.On(child).Shown((0, false), (Comes, true)).PopIn(Comes).Jump(80, Comes + 0.8f).Jump(80, Leaves);

            void Says(float at, string line, string? effect = null) => clip.At(at, () =>
            {
                words.ShowTerm(line);
                voice.PlayOneShot(effect is null ? null : Resources.Sound(effect));
                voice.PlayOneShot(Narrator.Line(line));
            });
        });
        IconButton("skip", 430, 850, Icon.FastForward, 150).Calls(() => SceneLoader.Load(QuestScenes.Map));
    }
}

/// <summary>The whole rocket flies; the quest can begin anew.</summary>
[Scene(QuestScenes.End)]
sealed class QuestEndScene : ScreenDesign
{
    protected override void Build()
    {
        const string thanks = "Hurrah! The rocket flies again!";
        var end = Part<EndGame>("end");
        end.levelName = QuestScenes.Intro;
        Backdrop(Backdrops.Space(seed: 3));
        Sprite("glow", Look.Glow(1300), 0, 260).Tinted(0x80FFE9A0);
        using (Inside(Sprite("rocket", QuestArt.Rocket(760), 0, 260).Turned(-12)))
            Here.Animated().State("Fly", clip => clip.Hover(2, 40)).Loop();
        Part<ParticleSystem>("confetti", 0, 500).Confetti();
        Sprite("robot", Cast.Robot(Mood.Cheering, 380), -220, -330).Animated().State("Joy", 2, clip => clip.Joy()).Loop();
        Sprite("child", KindergartenArt.Of(SystemMenuV4.playerGender).Feeling(Mood.Cheering, 400), 220, -330).Animated().State("Joy", 2, clip => clip.Joy(0.4f)).Loop();
        Text("words", thanks, 0, 800, Letters.Title with { Size = 92 }, 1000, 240);
        var voice = Sound("voice", Narrator.Line(thanks)).Follows(AudioSettingType.SOUND_EFFECT);
        voice.PlayOnEnabled = true;
        IconButton("again", -230, -740, Icon.Replay, 230, Tint.Purple).Calls(end.GoToStart);
        IconButton("home", 230, -740, Icon.Home, 230).Calls(() => SceneLoader.Load(GameSetting.SceneOfMenu));
    }
}
