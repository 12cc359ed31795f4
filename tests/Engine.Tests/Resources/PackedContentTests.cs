namespace Tolvik.Engine.Tests.Resources;

/// <summary>What the build packed can be shown and heard.</summary>
public sealed class PackedContentTests
{
    private readonly List<string> log = [];
    private readonly ContentFolder content;

    public PackedContentTests() => content = ContentFolder.OpenPacked(log.Add);

    [Fact]
    public void Every_sound_is_heard_and_none_clicks()
    {
        var names = content.Names("").Where(name => content.Has(ContentKind.Sound, name)).ToList();
        Assert.Contains("correct", names);
        Assert.Contains("music/menu", names);
        Assert.Contains("GeneralUiSound/ArrowButtonPressingSound", names);
        Assert.Contains("VoiceOver/us/us_GenericNumber_1000", names);
        var faults = names.AsParallel().Select(name => (name, Fault(content.Sound(name)!))).Where(found => found.Item2 != null);
        Assert.Empty(faults);
        Assert.Empty(log);
    }

    [Fact]
    public void No_sound_is_louder_than_the_voice()
    {
        var voice = content.Names("VoiceOver/us").Where(name => name.Contains("Feedback")).Average(Strength);
        Assert.DoesNotContain(content.Names(""), name => content.Has(ContentKind.Sound, name) && !content.Sound(name)!.IsSpeech && Strength(name) > voice);
    }

    /// <summary>Of the strongest 0.4 s.</summary>
    private double Strength(string name)
    {
        var sound = content.Sound(name)!.Samples!;
        var tenth = sound.Rate * sound.Channels / 10;
        var tenths = sound.Data.Chunk(tenth).Select(part => part.Sum(sample => (double)sample * sample) / tenth).ToList();
        return tenths.Select((_, first) => tenths.Skip(first).Take(4).Sum()).Max();
    }

    private static string? Fault(AudioClip clip)
    {
        if (clip.Samples is not { } sound)
            return "can't be read";
        if (Math.Abs(clip.Length - (float)sound.Frames / sound.Rate) > 0.001f)
            return "is not as long as it says";
        var loudest = sound.Data.Max(sample => Math.Abs((int)sample));
        if (loudest == 0)
            return clip.IsSpeech ? "wasn't spoken yet: dotnet run --project tools/Voice" : "is silent";
        if (loudest is < 2000 or >= short.MaxValue)
            return $"has its peak at {loudest}";
        // From the last sample to the first it must go on as smoothly as elsewhere: a sound from silence to silence, a tune without a seam.
        var (step, seam) = (0, 0);
        for (var channel = 0; channel < sound.Channels; channel++)
        {
            seam = Math.Max(seam, Math.Abs(sound.Data[channel] - sound.Data[^(sound.Channels - channel)]));
            for (var i = channel + sound.Channels; i < sound.Data.Length; i += sound.Channels)
                step = Math.Max(step, Math.Abs(sound.Data[i] - sound.Data[i - sound.Channels]));
        }
        return seam > step ? $"clicks by {seam}" : null;
    }
}
