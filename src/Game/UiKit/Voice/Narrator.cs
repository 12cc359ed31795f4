using System.Text.RegularExpressions;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>
/// Says what stands written, found by its English text: "Let's count to 10!" is the clip us_Game_LetsCountTo10, and "7" the
/// number. A text without a clip is passed over, and the log names the line that the list of spoken lines lacks.
/// </summary>
public sealed partial class Narrator : Behaviour
{
    public VoiceOverAssetBundleHandler voice;

    private Routine? speech;

    public bool IsAnybodySpeaking
    {
        get
        {
            foreach (var source in voice.voiceOverAudioSourceList)
                if (source.IsSounding)
                    return true;
            return speech is { Running: true };
        }
    }

    /// <summary>What a text's clip is called after its kind.</summary>
    public static string ClipOf(string text) =>
        string.Concat(Words().Matches(Silent().Replace(text, "")).Select(word => char.ToUpperInvariant(word.Value[0]) + word.Value[1..]));

    /// <summary>Whether there is a clip for a text. To be asked for texts that may pass in silence.</summary>
    public static bool HasClip(string text) => RunningGame.Current.Content.Has(ContentKind.Sound, "VoiceOver/" + NameOf(text));

    /// <summary>Whether a text can be said. Asked while a scene is built, it names a missing line before anybody plays.</summary>
    public static bool Knows(string text)
    {
        if (HasClip(text))
            return true;
        GameLog.Error(WhatToAdd(text));
        return false;
    }

    /// <summary>Tells whoever writes a game which line is missing.</summary>
    public static string WhatToAdd(string text) => $"Nobody can say this. Add to the spoken lines: {NameOf(text)} {Localiser.English(text)}";

    /// <summary>A spoken text as a clip, for a screen that waits for its length or plays it by itself. Null where nobody can say it.</summary>
    public static AudioClip? Line(string text) => Knows(text) ? Resources.Sound("VoiceOver/" + NameOf(text)) : null;

    /// <summary>These one after the other, in place of whatever is being said.</summary>
    /// <returns>Runs until all is said.</returns>
    public Routine Say(params string[] lines)
    {
        Hush(speech);
        return speech = StartRoutine(RunSaying(lines));
    }

    /// <summary>Lines between their rests, in seconds.</summary>
    public IEnumerator<Wait> RunLines(string[] lines, float before = 0, float after = 0.2f)
    {
        if (before > 0)
            yield return before;
        yield return Say(lines);
        yield return after;
    }

    /// <summary>The line that sounds is heard out; no other follows.</summary>
    public void SayNoMore() => speech?.Stop();

    /// <summary>Breaks this off, unless it is over.</summary>
    public void Hush(Routine? said)
    {
        if (said is not { Running: true })
            return;
        said.Stop();
        voice.Object.Get<AudioSource>().Stop();
    }

    private IEnumerator<Wait> RunSaying(string[] lines)
    {
        foreach (var clip in VoiceOverAssetBundleManager.InLanguage([.. lines.Where(line => line.Length > 0).Select(Line).OfType<AudioClip>()]))
            yield return voice.PlayVoiceOver(new(clip));
    }

    private static string NameOf(string text) =>
        text.All(char.IsAsciiDigit) ? "us/us_GenericNumber_" + text : "us/us_Game_" + ClipOf(Localiser.English(text));

    [GeneratedRegex("[A-Za-z0-9]+")]
    private static partial Regex Words();

    /// <summary>Apostrophes and markup.</summary>
    [GeneratedRegex(@"['’]|\[[^\]]*\]")]
    private static partial Regex Silent();
}
