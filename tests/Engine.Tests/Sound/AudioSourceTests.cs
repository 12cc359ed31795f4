using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Sound;

public sealed class AudioSourceTests : IDisposable
{
    private static readonly AudioClip Tune = AudioClip.Silence("tune", 1), Plop = AudioClip.Silence("plop", 0.5f);

    private readonly Loudspeaker speaker = new();
    private readonly PlayStage stage;
    private readonly AudioSource source;

    public AudioSourceTests()
    {
        stage = new PlayStage(options: options => options with { Host = speaker }).Open("Test.Family");
        source = stage.Find("child").Add<AudioSource>();
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(1, 1, 60)]
    [InlineData(2, 1, 30)]
    [InlineData(1, 0, 60)]
    public void A_clip_plays_from_the_call_on_for_its_length_also_in_a_pause(float pitch, float timeScale, int frames)
    {
        (source.Pitch, GameClock.Scale) = (pitch, timeScale);
        source.Play(Tune);
        Assert.True(source.IsPlaying);
        stage.Frames(frames - 1);
        Assert.True(source.IsPlaying);
        stage.Frames(2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Single_sounds_lie_over_the_clip_and_follow_volume_and_mute()
    {
        source.Volume = 0.5f;
        source.Play(Tune);
        Assert.Equal(0.5f, source.PlayOneShot(Plop, 0.5f));
        source.Play(Tune);
        Assert.Equal([("plop", 0.25f), ("tune", 0.5f)], speaker.Sounding);
        source.Mute = true;
        stage.Frames(1);
        Assert.Equal([("plop", 0), ("tune", 0)], speaker.Sounding);
    }

    [Fact]
    public void Many_that_ask_for_one_sound_in_the_same_frame_make_no_bang()
    {
        for (var i = 0; i < 30; i++)
            Assert.Equal(0.5f, source.PlayOneShot(Plop));
        source.PlayOneShot(Tune);
        Assert.Equal([("plop", 1), ("tune", 1)], speaker.Sounding);
        stage.Frames(1);
        source.PlayOneShot(Plop);
        Assert.Equal(3, speaker.Sounding.Count());
    }

    [Theory]
    [InlineData("VoiceOver/us/us_Game_Apple", false, 0.28f)]
    [InlineData("VoiceOver/us/us_Game_Apple", true, 0.8f)]
    [InlineData("plop", false, 0.8f)]
    public void Music_is_lowered_while_words_are_heard_and_between_them(string name, bool isMuted, float lowered)
    {
        float Music() => speaker.Sounding.Single(sound => sound.Item1 == "music/calm").Item2;
        (source.Volume, source.Loop) = (0.8f, true);
        source.Play(AudioClip.Silence("music/calm", 9));
        var voice = stage.Find("a").Add<AudioSource>();
        voice.Mute = isMuted;

        voice.PlayOneShot(AudioClip.Silence(name, 0.5f));
        stage.Seconds(0.25f);
        Assert.Equal(lowered, Music(), 0.001f);
        Assert.Contains((name, isMuted ? 0 : 1), speaker.Sounding);
        stage.Seconds(0.5f);
        Assert.Equal(lowered, Music(), 0.001f);
        stage.Seconds(1.1f);
        Assert.Equal(0.8f, Music());
    }

    [Fact]
    public void A_paused_clip_keeps_its_place_and_a_loop_never_ends()
    {
        source.Loop = true;
        source.Play(Tune);
        stage.Seconds(2.5f);
        source.Pause();
        stage.Seconds(3);
        Assert.Empty(speaker.Sounding);
        source.Unpause();
        Assert.Equal(0.5f, source.Time, 0.02f);
        Assert.True(source.IsPlaying);
        Assert.Single(speaker.Sounding);
    }

    /// <summary>Whoever switches sounds on in the pause hears none before its end, and whoever switches them off none after it.</summary>
    [Theory]
    [InlineData("hum", false)]
    [InlineData("music/calm", true)]
    public void A_loop_that_is_no_music_waits_for_the_end_of_a_pause(string name, bool goesOn)
    {
        source.Loop = true;
        source.Play(AudioClip.Silence(name, 1));
        stage.Seconds(0.5f);
        (GameClock.Scale, source.Mute) = (0, true);
        stage.Frames(1);
        source.Mute = false;
        stage.Frames(14);
        Assert.Equal(goesOn ? [(name, 1)] : [], speaker.Sounding);
        source.Pause();
        source.Unpause();
        stage.Game.BringSoundsIntoStep(all: true);
        Assert.Equal(goesOn ? 1 : 0, speaker.Sounding.Count());
        Assert.Equal((true, goesOn ? 0.75f : 0.5f), (source.IsPlaying, MathF.Round(source.Time, 2)));

        // The curtain closes over a game that is left from its pause.
        (GameClock.Scale, Pointer.EventsIgnored) = (1, true);
        stage.Frames(1);
        Assert.Equal(goesOn ? 1 : 0, speaker.Sounding.Count());

        (source.Mute, Pointer.EventsIgnored) = (true, false);
        stage.Frames(1);
        Assert.Equal([(name, 0)], speaker.Sounding);
    }

    [Theory]
    [InlineData(true, false, 0.5f)]
    [InlineData(true, true, 0)]
    [InlineData(false, false, 0)]
    public void After_a_stall_only_a_running_voice_of_a_film_is_put_back(bool keepsInStep, bool isPaused, float from)
    {
        source.KeepsInStep = keepsInStep;
        source.Play(Tune);
        stage.Seconds(0.5f);
        if (isPaused)
            source.Pause();
        stage.Game.BringSoundsIntoStep(all: false);
        Assert.Equal(from, speaker.LastStart, 0.02f);
        Assert.Equal(isPaused ? 0 : 1, speaker.Sounding.Count());
    }

    [Fact]
    public void A_new_device_is_told_all_that_plays_and_what_is_paused()
    {
        var paused = stage.Find("a").Add<AudioSource>();
        paused.Play(Tune);
        paused.Pause();
        source.PlayOneShot(Plop);
        source.Play(Tune);
        stage.Seconds(0.25f);
        speaker.Forget();
        stage.Game.BringSoundsIntoStep(all: true);
        Assert.Equal([("plop", 1), ("tune", 1)], speaker.Sounding.Order());
        Assert.Equal(0.25f, speaker.LastStart, 0.02f);
        paused.Unpause();
        Assert.Equal(3, speaker.Sounding.Count());
    }

    [Theory]
    [InlineData("hidden")]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    [InlineData("left behind")]
    public void A_source_that_goes_takes_its_sounds_along_and_plays_no_new_ones(string how)
    {
        source.Loop = true;
        source.Play(Tune);
        source.PlayOneShot(Plop);
        Action go = how switch
        {
            "hidden" => stage.Find("a").Hide,
            "disabled" => () => source.Enabled = false,
            "destroyed" => source.Object.Destroy,
            _ => () => SceneLoader.Reload(),
        };
        go();
        stage.Frames(1);
        source.Play();
        Assert.Equal(0.5f, source.PlayOneShot(Plop));
        Assert.Empty(speaker.Sounding);
    }

    private sealed class Loudspeaker : SilentHost
    {
        private readonly SortedDictionary<int, (string Name, float Volume, bool Paused)> sounds = [];
        private int last;

        public float LastStart { get; private set; }

        public IEnumerable<(string, float)> Sounding => from sound in sounds.Values where !sound.Paused select (sound.Name, sound.Volume);

        public override int PlaySound(AudioClip clip, float volume, float pitch, bool loop, float fromSecond)
        {
            LastStart = fromSecond;
            sounds[++last] = (clip.Name, volume, false);
            return last;
        }

        public void Forget() => sounds.Clear();

        public override void ChangeSound(int handle, float volume, float pitch) => sounds[handle] = sounds[handle] with { Volume = volume };

        public override void PauseSound(int handle, bool paused) => sounds[handle] = sounds[handle] with { Paused = paused };

        public override void StopSound(int handle) => sounds.Remove(handle);
    }
}
