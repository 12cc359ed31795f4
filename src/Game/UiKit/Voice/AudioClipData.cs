/*
 * Holds the spoken sentences of a voice handler, each with a clip and a volume scale per language,
 * and the table of languages that ties them together. A group is made with its name and scales;
 * the handler's SetUp then walks VoiceLanguage.All, finds clips by name and stores them through
 * each row's Give. For playing, GetAudioClipData finds the row of a language code and reads the
 * clip back through the same row, falling back to the default language.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>A clip and how loud it is played.</summary>
[CopiedWithOwner]
public sealed class AudioClipData(AudioClip? clip = null, float volumeScale = 1)
{
    public AudioClip? clip = clip;
    /// <summary>
    /// VoiceOverAssetBundleHandler heeds this only while its useVolumeScaleSettingsInScript is off;
    /// otherwise the Volume of the selected language's row in VoiceLanguage counts.
    /// </summary>
    public float volumeScale = volumeScale;
}

/// <summary>How loud the clips of each language are played.</summary>
[CopiedWithOwner]
public record VoiceVolumes
{
    /// <summary>
    /// A group made from a set of volumes copies these values through the record's copy
    /// constructor, so a later change to one group's scales leaves the other groups and the set
    /// itself alone.
    /// </summary>
    public float defaultLanguageVolumeScale = 1, frenchVolumeScale = 1, germanVolumeScale = 1, chineseVolumeScale = 1,
        spanishVolumeScale = 1, portugueseVolumeScale = 1, italianVolumeScale = 1, koreanVolumeScale = 1, japaneseVolumeScale = 1;
}

/// <summary>One sentence, word or number: the name that it is spoken by, and a clip in each language.</summary>
[CopiedWithOwner]
public sealed record AudioClipDataGroup : VoiceVolumes
{
    /// <summary>
    /// The handler looks a sentence up by context, but finds its clip by clipName: pack, keyword
    /// and clipName together make a name such as us_GenericNumber_7. The two may differ.
    /// </summary>
    public string context = "", clipName = "";

    /// <summary>
    /// Null until a clip is given. GetAudioClipData falls back to the default language only on null
    /// here; an AudioClipData whose own clip is null is returned as it is.
    /// </summary>
    public AudioClipData? defaultLanguage, french, german, chinese, spanish, portuguese, italian, korean, japanese;

    /// <summary>
    /// Has to be written out, because the constructor with a name takes away the implicit one.
    /// </summary>
    public AudioClipDataGroup() { }

    /// <summary>A clip that is spoken by its own name.</summary>
    public AudioClipDataGroup(string name, VoiceVolumes? volumes = null) : base(volumes ?? new()) => context = clipName = name;

    /// <summary>One for each word that is wanted.</summary>
    internal static AudioClipDataGroup[] Of(VoiceVolumes volumes, params IEnumerable<(string Word, bool IsWanted)> words) =>
        [.. words.Where(word => word.IsWanted).Select(word => new AudioClipDataGroup(word.Word, volumes))];

    /// <summary>What scenes with a <see cref="VoiceOverHandler"/> call <see cref="chinese"/>.</summary>
    public AudioClipData? simplifiedChinese { get => chinese; set => chinese = value; }

    public string GetContext() => context;
    public string GetClipName() => clipName;
    public void SetContext(string text) => context = text;
    /// <summary>
    /// Matters at the handler's next SetUp; clips that were already given stay.
    /// </summary>
    public void SetClipName(string name) => clipName = name;

    /// <summary>
    /// This and the other overwriting methods affect only clips set afterwards, since an
    /// AudioClipData takes its scale when it is made. Going from 1 to 0.5 after SetDefaultLanguage
    /// leaves that clip at 1.
    /// </summary>
    public void OverwriteDefaultLanguageVolumeScale(float scale) => defaultLanguageVolumeScale = scale;
    public void OverwriteFrenchVolumeScale(float scale) => frenchVolumeScale = scale;
    public void OverwriteGermanVolumeScale(float scale) => germanVolumeScale = scale;
    public void OverwriteChineseVolumeScale(float scale) => chineseVolumeScale = scale;
    public void OverwriteSpanishVolumeScale(float scale) => spanishVolumeScale = scale;
    public void OverwritePortugueseVolumeScale(float scale) => portugueseVolumeScale = scale;
    public void OverwriteItalianVolumeScale(float scale) => italianVolumeScale = scale;
    public void OverwriteKoreanVolumeScale(float scale) => koreanVolumeScale = scale;
    public void OverwriteJapaneseVolumeScale(float scale) => japaneseVolumeScale = scale;

    /// <summary>
    /// Like the setters below, replaces the whole AudioClipData with a new one, so a scale changed
    /// by hand on the old one is lost.
    /// </summary>
    public void SetDefaultLanguage(AudioClip clip) => defaultLanguage = new(clip, defaultLanguageVolumeScale);
    public void SetFrench(AudioClip clip) => french = new(clip, frenchVolumeScale);
    public void SetGerman(AudioClip clip) => german = new(clip, germanVolumeScale);
    public void SetChinese(AudioClip clip) => chinese = new(clip, chineseVolumeScale);
    public void SetSpanish(AudioClip clip) => spanish = new(clip, spanishVolumeScale);
    public void SetPortuguese(AudioClip clip) => portuguese = new(clip, portugueseVolumeScale);
    public void SetItalian(AudioClip clip) => italian = new(clip, italianVolumeScale);
    public void SetKorean(AudioClip clip) => korean = new(clip, koreanVolumeScale);
    public void SetJapanese(AudioClip clip) => japanese = new(clip, japaneseVolumeScale);

    /// <summary>English where the language has no clip of its own.</summary>
    public AudioClipData? GetAudioClipData(string languageCode) => VoiceLanguage.Of(languageCode)?.Clip(this) ?? defaultLanguage;
}

/// <summary>A language that voices come in: how loud its recordings are, and where a sentence keeps them.</summary>
internal sealed record VoiceLanguage(string Code, string Pack, float Volume, Func<AudioClipDataGroup, AudioClipData?> Clip, Action<AudioClipDataGroup, AudioClip> Give)
{
    /// <summary>
    /// Code is compared with the selected language, while Pack begins the clip names; they differ
    /// for en-us with "us" and zh-CN with "cn". Clip and Give of a row must reach the same field,
    /// or SetUp would store a clip where playing doesn't look. A further language needs its field,
    /// scale and setter in the group besides a row here.
    /// </summary>
    public static readonly IReadOnlyList<VoiceLanguage> All =
    [
        new("en-us", "us", 1, group => group.defaultLanguage, (group, clip) => group.SetDefaultLanguage(clip)),
        new("fr", "fr", VoiceOverAssetBundleHandler.VOLUME_SCALE_FOR_FRENCH, group => group.french, (group, clip) => group.SetFrench(clip)),
        new("de", "de", 1, group => group.german, (group, clip) => group.SetGerman(clip)),
        new("zh-CN", "cn", 1, group => group.chinese, (group, clip) => group.SetChinese(clip)),
        new("es", "es", 1, group => group.spanish, (group, clip) => group.SetSpanish(clip)),
        new("pt", "pt", VoiceOverAssetBundleHandler.VOLUME_SCALE_FOR_PORTUGUESE, group => group.portuguese, (group, clip) => group.SetPortuguese(clip)),
        new("it", "it", VoiceOverAssetBundleHandler.VOLUME_SCALE_FOR_ITALIAN, group => group.italian, (group, clip) => group.SetItalian(clip)),
        new("ko", "ko", VoiceOverAssetBundleHandler.VOLUME_SCALE_FOR_KOREAN, group => group.korean, (group, clip) => group.SetKorean(clip)),
        new("ja", "ja", 1, group => group.japanese, (group, clip) => group.SetJapanese(clip)),
    ];

    /// <summary>
    /// The code must match exactly, case included: "en-US" finds nothing. On null, GetAudioClipData
    /// takes the default language and the handler plays at a volume of 1.
    /// </summary>
    public static VoiceLanguage? Of(string languageCode) => All.FirstOrDefault(language => language.Code == languageCode);
}
