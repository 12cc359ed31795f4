/*
 * Checks the spoken lines: which clip plays, in which language, how loud and for how long. Each
 * test writes silent wave files of known length with Pack, then calls Open, which starts the scene
 * with those files and sets the language. Ear takes the place of the sound output and records what
 * is started and stopped, so tests read clip names and volume from it and measure time in frames.
 * The packs come first, as Open looks for them while it initializes the manager.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

[Scene("Test.Voices")]
sealed class VoiceScene : GameDesign
{
    protected override void Build()
    {
        // Covers 1 to 20 with plus and minus, so 21, * and / have no voice whatever the pack
        // contains.
        NumberVoice("sums", 1, 20, "+-");
        ShapeVoice("shapes");
        var lines = Voice("lines", "Hello", "Goodbye");
        // A second "Hello" at index 2 with another clip. It makes the context ambiguous while the
        // index stays exact, which the test on namesakes uses.
        lines.voiceOverArray = [.. lines.voiceOverArray, new("Hello") { clipName = "HelloAgain" }];
        NewNarrator();
        // Has the presetter beside its handler; playing it is expected to give -1.
        Voice("mute", "Hello").Object.Add<VoiceOverAssetBundleHandlerPresetter>();
    }
}

public sealed class VoiceTests : IDisposable
{
    /// <summary>
    /// A folder of its own for each test case, as xUnit makes a new instance each time, so the
    /// packs of one can't be found by another.
    /// </summary>
    private readonly string content = Directory.CreateTempSubdirectory("voices").FullName;
    private readonly Ear ear = new();

    /// <summary>
    /// Runs after the test's own stage is disposed, because that stage is a using variable inside
    /// the test method.
    /// </summary>
    public void Dispose() => Directory.Delete(content, true);

    [Fact]
    public void A_sum_is_spoken_word_by_word()
    {
        Pack("us", ("GenericNumber_12", 0.5f), ("GenericNumber_3", 0.3f), ("GenericOperator_Plus", 0.4f));
        using var stage = Open();
        var sums = stage.Find<NumberStatementVoiceOver>();
        var start = GameClock.FrameCount;

        sums.PlayNumberStatementVO("12 + 3");
        var heard = new List<string>();
        while (sums.GetIsPlayingVO())
        {
            // A growing list of heard sounds marks the start of a new clip, so each is noted once
            // with the time it began.
            if (stage.Game.Heard.Count > heard.Count)
                heard.Add($"{ear.Playing[^1]} at {(GameClock.FrameCount - start) / 60f:0.0}");
            stage.Frames(1);
        }
        // The starts add up from the clip lengths: 0.5 for twelve, then 0.4 for plus, and the last
        // 0.3 ends at 1.2 s, which is the 72 frames below.
        Assert.Equal(["us_GenericNumber_12 at 0.0", "us_GenericOperator_Plus at 0.5", "us_GenericNumber_3 at 0.9"], heard);
        Assert.Equal(72, GameClock.FrameCount - start);
    }

    /// <summary>Frames: a clip of 0.3 s takes 18, whatever can't be spoken takes one.</summary>
    [Theory]
    [InlineData("3 x 3", 37)]
    [InlineData("3  3", 37)]
    [InlineData("03", 1)]
    [InlineData("21", 1)]
    [InlineData("* / ?", 3)]
    public void What_has_no_clip_holds_nobody_up(string statement, int frames)
    {
        // Worked through, "3 x 3" takes 18 + 1 + 18 = 37 frames, and the gap between two spaces
        // counts as an empty word of one frame. "03" takes one frame, so it isn't read as 3.
        Pack("us", ("GenericNumber_3", 0.3f));
        using var stage = Open();
        var sums = stage.Find<NumberStatementVoiceOver>();
        var start = GameClock.FrameCount;
        sums.PlayNumberStatementVO(statement);
        stage.Until(() => !sums.GetIsPlayingVO());
        Assert.Equal(frames, GameClock.FrameCount - start);
    }

    [Theory]
    [InlineData("en-us", false, "us_Game_Goodbye", 1)]
    [InlineData("fr", false, "fr_Game_Goodbye", 0.55f)]
    [InlineData("fr", true, "us_Game_Goodbye", 1)]
    [InlineData("zh-CN", false, "cn_Game_Goodbye", 1)]
    [InlineData("ko", false, "us_Game_Goodbye", 0.9f)]
    [InlineData("de", false, "us_Game_Goodbye", 1)]
    public void Voices_speak_the_language_chosen_or_English_where_its_pack_lacks_a_line(string language, bool onlyEnglish, string clip, float share)
    {
        foreach (var pack in new[] { "us", "fr", "cn" })
            Pack(pack, ("Game_Goodbye", 0.2f), ("GenericNumber_7", 0.2f));
        // This pack has Goodbye but no GenericNumber_7, and English is expected for Goodbye as
        // well.
        Pack("de", ("Game_Goodbye", 0.2f));
        using var stage = Open(language, onlyEnglish);
        AudioSettingManager.SetSoundEffectVolume(0.5f);

        Assert.True(VoiceOverAssetBundleManagerHelper.IsReady);
        // Playing returns the clip's length in seconds.
        Assert.Equal(0.2f, stage.Find("lines").Get<VoiceOverAssetBundleHandler>().PlayVoiceOverByContext("Goodbye"));
        Assert.Equal([clip], ear.Playing);
        // The share follows the chosen language even if English speaks for it: ko has no pack
        // here, yet plays the us clip at 0.9. Forcing English sets the share of fr back to 1.
        Assert.Equal(0.5f * share, ear.Volume, 0.0001f);
        // Half a second lets the 0.2 s clip end before the narrator begins.
        stage.Frames(30);
        // The narrator is given the line with an exclamation mark and must still find the clip for
        // "Goodbye".
        stage.Find<Narrator>().Say("Goodbye!", "7");
        Assert.Equal(clip, ear.Playing[^1]);
    }

    [Fact]
    public void A_new_line_silences_all_others_and_the_later_of_two_namesakes_speaks()
    {
        Pack("us", ("Game_Hello", 2), ("Game_HelloAgain", 2), ("GeneralShape_Circle", 2));
        using var stage = Open();
        var lines = stage.Find("lines").Get<VoiceOverAssetBundleHandler>();
        // Started by a different handler, so its absence from Playing afterwards shows that
        // silence reaches beyond the handler that speaks.
        stage.Find<GenericShapeVoiceOver>().GetVoiceOverAssetBundleHandler().PlayVoiceOverByContext("Circle");
        Assert.Equal(2, lines.PlayVoiceOverByContext("Hello"));
        // By context the later entry wins; by index 0 the first one is still within reach.
        Assert.Equal(["us_Game_HelloAgain"], ear.Playing);
        Assert.Equal(2, lines.PlayVoiceOverByIndex(0));
        Assert.Equal(["us_Game_Hello"], ear.Playing);

        Assert.Empty(stage.Errors);
        // Three ways to get -1: a context in the wrong case, an index past the last entry, 2, and
        // the mute handler. None of them logs an error.
        Assert.Equal(-1, lines.PlayVoiceOverByContext("hello"));
        Assert.Equal(-1, lines.PlayVoiceOverByIndex(3));
        Assert.Equal(-1, stage.Find("mute").Get<VoiceOverAssetBundleHandler>().PlayVoiceOverByContext("Hello"));
        // A known line whose clip is missing gives 0 instead of -1, and it is the one case here
        // that logs an error.
        Assert.Equal(0, lines.PlayVoiceOverByContext("Goodbye"));
        Assert.Equal(["Failed to play the Voice Over. No Voice Over audio clip data for the context of \"Goodbye\" for the language code of \"en-us\" in lines."], stage.Errors);
    }

    [Fact]
    public void A_scene_without_voices_holds_no_game_up()
    {
        using var stage = Open();
        Assert.True(VoiceOverAssetBundleManagerHelper.HasManager);
        stage.Open("Test.Buttons");
        Assert.False(VoiceOverAssetBundleManagerHelper.HasManager);
    }

    [Fact]
    public void The_version_of_a_pack_only_rises()
    {
        Pack("fr", ("Game_Hello", 1));
        using var stage = Open();
        // English counts as present though this test writes no us pack.
        Assert.True(VoiceOverAssetBundleManager.HasVoiceOverPack("en-us"));
        // The files for fr exist, but no download has been recorded yet, and that alone is not
        // enough.
        Assert.False(VoiceOverAssetBundleManager.HasVoiceOverPack("fr"));
        foreach (var version in new[] { 5, 3 })
            VoiceOverAssetBundleManager.OnVoiceOverPackDownloadComplete("fr", version);
        VoiceOverAssetBundleManager.OnVoiceOverPackDownloadComplete("zh-CN", 1);
        // The setting for zh-CN is kept under cn, the same short name its pack folder uses.
        Assert.Equal((5, 1), (StoredSettings.GetInt("VoiceOverPack_fr"), StoredSettings.GetInt("VoiceOverPack_cn")));
        Assert.True(VoiceOverAssetBundleManager.HasVoiceOverPack("fr"));
        // The reverse of fr above: a version is recorded, but there are no files, so the pack
        // doesn't count as present.
        Assert.False(VoiceOverAssetBundleManager.HasVoiceOverPack("zh-CN"));
    }

    [Fact]
    public void No_game_waits_for_a_pack_that_is_gone()
    {
        using var stage = Open("zh-CN", onlyEnglish: false);
        // Recorded as downloaded while no files for it exist, like a pack deleted from the device.
        VoiceOverAssetBundleManager.OnVoiceOverPackDownloadComplete("zh-CN", 2);
        // Requests that Callable recognises get an answer that never arrives; for others the
        // handler returns null. Becoming ready therefore can't depend on such a reply.
        WebRequest.AnswerWith(request => WebRequest.Callable(request.Address) is null ? null : new(200, "") { Frames = WebAnswer.Never });
        VoiceOverAssetBundleManager.Instance!.Initialize();
        // The wait itself is the check, so no assertion follows.
        stage.Until(() => VoiceOverAssetBundleManagerHelper.IsReady);
    }

    /// <summary>A game's start, in a program that carries the test's own voices.</summary>
    private PlayStage Open(string language = "en-us", bool onlyEnglish = true)
    {
        // An empty set of terms for the language, written before the stage opens so that choosing
        // the language finds a file.
        Put($"terms/{language}.json", "{}"u8.ToArray());
        var stage = new PlayStage(settings: new Dictionary<string, string> { ["content_address"] = "https://content.example/" }, options: options => options with { Host = ear, ContentFolders = [content] }).Open("Test.Voices");
        // The order matters: the language and the English switch are set before the manager's
        // Initialize, which chooses the packs by them.
        GameUtilTolv.SetSelectedLanguageCode(language);
        stage.Find<NumberStatementVoiceOver>().Initialize();
        stage.Find<GenericShapeVoiceOver>().Initialize();
        var manager = VoiceOverAssetBundleManager.Instance!;
        manager.FORCE_TO_ONLY_ENGLISH_US = onlyEnglish;
        manager.Initialize();
        return stage;
    }

    private void Pack(string pack, params (string Name, float Seconds)[] clips)
    {
        // Writes silence at 1000 samples a second on one channel, so 0.3 s is 300 samples. The
        // pack's name is in the folder and again in the file name, which is why heard clips begin
        // with "us_" or "fr_".
        foreach (var (name, seconds) in clips)
            Put($"VoiceOver/{pack}/{pack}_{name}.wav", SoundFile.WriteWave(new(new short[(int)(seconds * 1000)], 1000, 1)));
    }

    private void Put(string path, byte[] file)
    {
        path = Path.Combine(content, path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, file);
    }

    /// <summary>Hears what plays now, and how loud the last sound began.</summary>
    private sealed class Ear : SilentHost
    {
        /// <summary>
        /// Sounds by handle. An entry leaves through StopSound alone, so a clip that has run out
        /// stays listed until it is stopped.
        /// </summary>
        private readonly Dictionary<int, string> playing = [];
        /// <summary>
        /// Only rises, so the first handle is 1 and none is given out twice.
        /// </summary>
        private int last;

        public IReadOnlyList<string> Playing => [.. playing.Values];

        public float Volume { get; private set; }

        public override int PlaySound(AudioClip clip, float volume, float pitch, bool loop, float fromSecond)
        {
            Volume = volume;
            // Keeps the part after the last slash, so the tests compare file names without
            // folders.
            playing[++last] = clip.Name.Split('/')[^1];
            return last;
        }

        public override void StopSound(int handle) => playing.Remove(handle);
    }
}
