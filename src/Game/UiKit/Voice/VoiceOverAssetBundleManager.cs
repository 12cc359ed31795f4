using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>
/// Brings the voices of a scene: the clips of the chosen language, for every handler that was made known before
/// <see cref="Initialize"/>. Where its pack lacks one of their lines, they speak English.
/// </summary>
public sealed class VoiceOverAssetBundleManager : SingletonForScene<VoiceOverAssetBundleManager>
{
    public List<VoiceOverAssetBundleHandler> voiceOverHandlerList = [];

    /// <summary>Repeat a question; shown only where questions are spoken.</summary>
    public SceneObject? voiceOverButtonObject;
    public List<SceneObject> voiceOverButtonObjectList = [];
    public List<AudioSource> voiceOverAudioSourceList = [];

    /// <summary>Objects whose voice isn't silenced by others.</summary>
    public List<string> excludingAudioSourceNameList = [];
    public bool isReady;

    /// <summary>Speaks English whatever the language chosen.</summary>
    public bool FORCE_TO_ONLY_ENGLISH_US = true;
    public bool HAS_QUESTION_VOICE_OVER;

    private Dictionary<string, AudioClip> pack = [];

    protected override void OnAwake()
    {
        foreach (var button in voiceOverButtonObjectList.Append(voiceOverButtonObject))
            if (button.Exists())
                button.Active = HAS_QUESTION_VOICE_OVER;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Finder.First<VoiceOverAssetBundleManagerHelper>() is { } helper)
            helper.hasVoiceOverAssetBundleManager = helper.isVoiceOverAssetBundleManagerReady = false;
    }

    /// <summary>Makes a handler known, once. It must come before <see cref="Initialize"/>.</summary>
    public void AddVoiceOverHandler(VoiceOverAssetBundleHandler handler)
    {
        if (!voiceOverHandlerList.Contains(handler))
            voiceOverHandlerList.Add(handler);
    }

    public bool GetIsReady() => isReady;

    public void Initialize()
    {
        SetReady(false);
        voiceOverHandlerList.RemoveAll(handler => !handler.Exists());
        excludingAudioSourceNameList = ["Animator (Root Component)"];
        voiceOverAudioSourceList = [];
        foreach (var handler in voiceOverHandlerList)
        {
            var source = handler.Object.Need<AudioSource>();
            source.PlayOnEnabled = false;
            if (!excludingAudioSourceNameList.Contains(handler.Name))
                voiceOverAudioSourceList.Add(source);
        }
        if (FORCE_TO_ONLY_ENGLISH_US || GameUtilTolv.GetSelectedLanguageCode() == GameSetting.DEFAULT_LANGUAGE_CODE)
            SetUp([]);
        else
            AssetBundleDownloader.Instance?.DownloadVoiceOverFromCache(pack => SetUp(pack ?? []));
    }

    /// <summary>These clips in the chosen language, if its pack has them all: nobody hears two languages in one sentence.</summary>
    public static IReadOnlyList<AudioClip> InLanguage(params IReadOnlyList<AudioClip> english)
    {
        var language = GetPackLanguageCode(GameUtilTolv.GetSelectedLanguageCode());
        AudioClip[] spoken =
            [.. english.Select(clip => Instance?.pack.GetValueOrDefault(clip.Name.Replace("us/us_", $"{language}/{language}_"))).OfType<AudioClip>()];
        return spoken.Length == english.Count ? spoken : english;
    }

    private List<AudioClip> PackedClips() =>
    [
        .. from handler in voiceOverHandlerList
           from sentence in handler.voiceOverArray
           let clip = Resources.Sound($"VoiceOver/us/us{handler.GetVoiceOverKeyword()}{sentence.clipName}")
           where clip is not null
           select clip
    ];

    private void SetUp(IReadOnlyList<AudioClip> pack)
    {
        // The scene may have been left while its pack was on the way.
        if (!this.Exists())
            return;
        this.pack = pack.ToDictionary(clip => clip.Name);
        var english = PackedClips();
        AudioClip[] clips = [.. InLanguage(english), .. english];
        foreach (var handler in voiceOverHandlerList)
            if (handler.Exists())
                handler.SetUp(clips, voiceOverAudioSourceList, FORCE_TO_ONLY_ENGLISH_US);
        SetReady(true);
    }

    private void SetReady(bool ready)
    {
        isReady = ready;
        if (VoiceOverAssetBundleManagerHelper.Instance is not { } helper)
            return;
        helper.hasVoiceOverAssetBundleManager = true;
        helper.isVoiceOverAssetBundleManagerReady = ready;
    }

    /// <inheritdoc cref="GameUtilTolv.GetPackLanguageCode"/>
    public static string GetPackLanguageCode(string languageCode) => GameUtilTolv.GetPackLanguageCode(languageCode);

    /// <inheritdoc cref="GameUtilTolv.GetVoiceOverPackKeyName"/>
    public static string GetVoiceOverPackKeyName(string languageCode) => GameUtilTolv.GetVoiceOverPackKeyName(languageCode);

    /// <summary>The version that was downloaded last; −1 for none.</summary>
    public static int GetVoiceOverPackVersion(string languageCode) => StoredSettings.GetInt(GetVoiceOverPackKeyName(languageCode), -1);

    /// <summary>Versions only rise.</summary>
    public static void OnVoiceOverPackDownloadComplete(string languageCode, int version)
    {
        if (GetVoiceOverPackVersion(languageCode) >= version)
            return;
        StoredSettings.SetInt(GetVoiceOverPackKeyName(languageCode), version);
        StoredSettings.Commit();
    }

    /// <summary>Whether a language can be spoken without a download. English comes with the program.</summary>
    public static bool HasVoiceOverPack(string languageCode)
    {
        if (languageCode == GameSetting.DEFAULT_LANGUAGE_CODE)
            return true;
        var version = GetVoiceOverPackVersion(languageCode);
        if (version == -1)
            GameLog.Debug("Asset Bundle file version is -1.");
        else if (AssetBundleDownloader.HoldsVoiceOver(languageCode, version))
            return true;
        else
            GameLog.Debug($"Asset Bundle file with the version of \"{version}\" is not in the cache.");
        return false;
    }
}

/// <summary>Tells whoever has no reference to the scene's voices whether there are any and whether they are ready.</summary>
public sealed class VoiceOverAssetBundleManagerHelper : Singleton<VoiceOverAssetBundleManagerHelper>
{
    public bool hasVoiceOverAssetBundleManager { get; set; }

    public bool isVoiceOverAssetBundleManagerReady { get; set; }

    public static bool HasManager => Instance is { hasVoiceOverAssetBundleManager: true };

    public static bool IsReady => Instance is { isVoiceOverAssetBundleManagerReady: true };
}
