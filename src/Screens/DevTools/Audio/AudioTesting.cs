using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Audio;

[Tool("Tool.Clips", "Cut and mix sounds", "Cut a piece out of the cheer, and hear it")]
sealed class ClipsScene : ToolScene
{
    protected override void BuildTrial()
    {
        Sprite("speaker", Look.Sign(Icon.Sound, 420), 0, 300);
        var test = Part<AudioTesting>("test");
        (test.clip1, test.clip2) = (Resources.Sound("cheer")!, Resources.Sound("rocket")!);
        test.audioSource = Sound("source");
        var player = Sound("player").Object.Add<VoicePlayer_Test>();
        test.start = Field("From second", "0", InputKind.Number);
        test.stop = Field("To second", "0.5", InputKind.Number);
        Control("Cut", test.Cut);
        Control("Play Mix", test.PlayMix, Look.Go);
        Control("Mix both", test.MixBoth);
        Control("Whole cheer", () => player.PlaySound(test.clip1));
        Control("Whole rocket", () => player.PlaySound(test.clip2));
    }
}

/// <summary>Cuts and mixes clips into new ones of one channel.</summary>
public sealed class AudioTesting : Behaviour
{
    public AudioClip clip1, clip2;
    public AudioSource audioSource;
    public InputField start, stop;

    [NotCopied]
    public AudioClip clipMix;

    public void Cut() => clipMix = MakeSubclip(clip1, ToolScene.Number(start), ToolScene.Number(stop));

    public void PlayMix() => audioSource.Play(clipMix);

    public void MixBoth()
    {
        CompareClipSampleLength(clip1, clip2, out var length, out var channel, out var frequency);
        GameLog.Debug($"At most {length} samples, {channel} channels, {frequency} Hz");
        clipMix = Clip("mix", MixAndClampFloatBuffers(Values(clip1), Values(clip2)), frequency);
    }

    /// <summary>Seconds beyond the clip are left out.</summary>
    public static AudioClip MakeSubclip(AudioClip clip, float start, float stop)
    {
        var (all, rate) = (Values(clip), clip.Samples?.Rate ?? 44100);
        var first = (int)Math.Clamp(start * rate, 0, all.Length);
        var length = (int)((stop - Math.Max(0, start)) * rate);
        var piece = all[first..(first + Math.Clamp(length, 0, all.Length - first))];
        foreach (var _ in piece)
            GameLog.Debug("Before: 0");
        foreach (var value in piece)
            GameLog.Debug($"After: {value}");
        return Clip(clip.Name + "-sub", piece, rate);
    }

    public static void CompareClipSampleLength(AudioClip clipA, AudioClip clipB, out int length, out int channel, out int frequency)
    {
        var (a, b) = (clipA.Samples, clipB.Samples);
        length = Math.Max(a?.Frames ?? 0, b?.Frames ?? 0);
        channel = Math.Max(a?.Channels ?? 1, b?.Channels ?? 1);
        frequency = Math.Max(a?.Rate ?? 1, b?.Rate ?? 1);
    }

    public static float ClampToValidRange(float value) => Math.Clamp(value, -1, 1);

    public static float[] MixAndClampFloatBuffers(float[] bufferA, float[] bufferB) =>
        [.. bufferA.Zip(bufferB, static (a, b) => ClampToValidRange((a + b) * 0.5f))];

    protected override void Start() => clipMix = MakeSubclip(clip1, 0, 0.5f);

    /// <summary>All channels mixed down to one.</summary>
    private static float[] Values(AudioClip clip) => clip.Samples is not { } samples
        ? []
        : [.. samples.Data.Chunk(samples.Channels).Select(static frame => frame.Sum(static each => each / 32768f) / frame.Length)];

    private static AudioClip Clip(string name, float[] values, int rate)
    {
        var data = Array.ConvertAll(values, static value => (short)Math.Clamp(MathF.Round(value * 32768), short.MinValue, short.MaxValue));
        return new(name, data.Length / (float)rate, () => new(data, rate, 1));
    }
}

sealed class VoicePlayer_Test : Behaviour
{
    private AudioSource aSrc;

    public void PlaySound(AudioClip clip)
    {
        aSrc.Stop();
        aSrc.Play(clip);
    }

    protected override void Start() => aSrc = Object.Get<AudioSource>();
}
