using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>What a handler's clips are about: part of their names.</summary>
public enum VoiceOverTypes { SPECIFIED_KEYWORD, GAME_NAME, GAME_DESCRIPTION, QUESTION_FEEDBACK, GENERIC_NUMBER, GENERIC_OPERATOR, GENERIC_SHAPE }

/// <summary>
/// Speaks sentences by name or by number and tells how long each takes, so that a game can wait for its end. The scene's
/// <see cref="VoiceOverAssetBundleManager"/> brings the clips. What can't be spoken is logged and takes no time.
/// </summary>
public sealed class VoiceOverAssetBundleHandler : Behaviour
{
    public const float VOLUME_SCALE_FOR_FRENCH = 0.55f;
    public const float VOLUME_SCALE_FOR_PORTUGUESE = 0.5f;
    public const float VOLUME_SCALE_FOR_ITALIAN = 0.65f;
    public const float VOLUME_SCALE_FOR_KOREAN = 0.9f;

    private const int ByIndex = 1, ByContext = 2;

    public VoiceOverTypes voiceOverType;
    public string specifiedKeyword = "";
    public AudioClipDataGroup[] voiceOverArray = [];

    /// <summary>False keeps it silent.</summary>
    public bool isVoiceOverAvailable = true;
    public AudioSource? thisAudioSource;

    // What was last asked for, to be named when it can't be spoken.
    public int lastAudioClipDataType;
    public int lastAudioClipDataIndex = -1;
    public string lastAudioClipDataContext = "";

    /// <summary>Those of all voices of the scene.</summary>
    public List<AudioSource> voiceOverAudioSourceList = [];
    public bool forceToOnlyEnglishUS;

    /// <summary>A new sentence leaves this handler's last one to its end.</summary>
    public bool allowOverlappingVoiceOver;

    /// <summary>A new sentence silences all voices of the scene.</summary>
    public bool needToStopAllVoiceOverUponPlaying = true;

    /// <summary>As loud as the language asks; else as the sentence itself says.</summary>
    public bool useVolumeScaleSettingsInScript = true;

    private AudioSource Source => thisAudioSource ??= Object.Need<AudioSource>();

    protected override void OnCreated() => Source.Follows(AudioSettingType.SOUND_EFFECT);

    /// <summary>Gives each sentence its clip, found by name.</summary>
    public void SetUp(IEnumerable<AudioClip> audioClips, List<AudioSource> voiceOverAudioSourceList, bool forceToOnlyEnglishUS)
    {
        this.voiceOverAudioSourceList = voiceOverAudioSourceList;
        this.forceToOnlyEnglishUS = forceToOnlyEnglishUS;
        var clips = new Dictionary<string, AudioClip>();
        foreach (var clip in audioClips)
            clips.TryAdd(clip.Name[(clip.Name.LastIndexOf('/') + 1)..], clip);
        var keyword = GetVoiceOverKeyword();
        foreach (var group in voiceOverArray)
            foreach (var language in VoiceLanguage.All)
                if (clips.TryGetValue(language.Pack + keyword + group.clipName, out var clip))
                    language.Give(group, clip);
    }

    /// <summary>The seconds that it takes; 0 without a clip, −1 when there is nothing of that name.</summary>
    public float PlayVoiceOverByContext(string context)
    {
        if (!isVoiceOverAvailable)
            return -1;
        (lastAudioClipDataType, lastAudioClipDataContext) = (ByContext, context);
        return IndexOf(context) is var index and >= 0 ? PlayVoiceOver(Clip(index)) : -1;
    }

    /// <inheritdoc cref="PlayVoiceOverByContext"/>
    public float PlayVoiceOverByIndex(int index)
    {
        if (!isVoiceOverAvailable)
            return -1;
        (lastAudioClipDataType, lastAudioClipDataIndex) = (ByIndex, index);
        return index >= 0 && index < voiceOverArray.Length ? PlayVoiceOver(Clip(index)) : -1;
    }

    /// <summary>Speaks any clip as one of its own.</summary>
    public float PlayVoiceOver(AudioClipData? voiceOverData)
    {
        var asked = lastAudioClipDataType;
        lastAudioClipDataType = 0;
        if (!isVoiceOverAvailable)
            return 0;
        if (voiceOverData?.clip is not { } clip)
        {
            GameLog.Error("Failed to play the Voice Over. " + asked switch
            {
                ByContext => Missing("for the context of", lastAudioClipDataContext),
                ByIndex => Missing("at the index of", lastAudioClipDataIndex),
                _ => $"No Voice Over audio clip data was given to {Name}.",
            });
            return 0;
        }
        if (!allowOverlappingVoiceOver)
            Source.Stop();
        if (needToStopAllVoiceOverUponPlaying)
            foreach (var source in voiceOverAudioSourceList)
                source.Stop();
        return Speak(clip, voiceOverData.volumeScale);
    }

    /// <summary>What <see cref="PlayVoiceOverByContext"/> would play; null, and a line in the log, where there is nothing of that name.</summary>
    public AudioClipData? GetVoiceOverDataByContext(string context)
    {
        if (!isVoiceOverAvailable)
            return null;
        if (IndexOf(context) is var index and >= 0)
            return Clip(index);
        GameLog.Error(Missing("for the context of", context));
        return null;
    }

    /// <inheritdoc cref="GetVoiceOverDataByContext"/>
    public AudioClipData? GetVoiceOverDataByIndex(int index)
    {
        if (!isVoiceOverAvailable)
            return null;
        if (index >= 0 && index < voiceOverArray.Length)
            return Clip(index);
        GameLog.Error(Missing("at the index of", index));
        return null;
    }

    /// <summary>"Tolvtastic!"</summary>
    public void PlayVoiceOverOfTolvtastic()
    {
        if (!isVoiceOverAvailable)
            return;
        var path = $"VoiceOver/Tolvtastic/{GameUtilTolv.GetPackLanguageCode(GetSelectedLanguageCode())}_Tolvtastic";
        if (Resources.Sound(path) is { } clip)
            Speak(clip, 1);
        else
            GameLog.Error($"No Voice Over audio clip for \"{path}\".");
    }

    public void EnableAudioSource() => Source.Enabled = true;

    public void DisableAudioSource() => Source.Enabled = false;

    /// <summary>Stands in the names of its clips between language and sentence.</summary>
    public string GetVoiceOverKeyword() => voiceOverType switch
    {
        VoiceOverTypes.GAME_NAME => "_GameName_",
        VoiceOverTypes.GAME_DESCRIPTION => "_GameDescription_",
        VoiceOverTypes.QUESTION_FEEDBACK => "_QuestionFeedback_",
        VoiceOverTypes.GENERIC_NUMBER => "_GenericNumber_",
        VoiceOverTypes.GENERIC_OPERATOR => "_GenericOperator_",
        VoiceOverTypes.GENERIC_SHAPE => "_GeneralShape_",
        _ => $"_{specifiedKeyword}_",
    };

    public VoiceOverTypes GetVoiceOverType() => voiceOverType;

    /// <summary>The language that it speaks.</summary>
    public string GetSelectedLanguageCode() => forceToOnlyEnglishUS ? GameSetting.DEFAULT_LANGUAGE_CODE : GameUtilTolv.GetSelectedLanguageCode();

    public AudioClipDataGroup[] GetVoiceOverArray() => voiceOverArray;

    public void SetVoiceOverArray(AudioClipDataGroup[] array) => voiceOverArray = array;

    public void SetIsVoiceOverAvailable(bool isAvailable) => isVoiceOverAvailable = isAvailable;

    private float Speak(AudioClip clip, float volumeScale) =>
        Source.PlayOneShot(clip, useVolumeScaleSettingsInScript ? VoiceLanguage.Of(GetSelectedLanguageCode())?.Volume ?? 1 : volumeScale);

    /// <summary>The last of several with one name.</summary>
    private int IndexOf(string context) => Array.FindLastIndex(voiceOverArray, group => group.context == context);

    private AudioClipData? Clip(int index) => voiceOverArray[index].GetAudioClipData(GetSelectedLanguageCode());

    private string Missing(string where, object what) =>
        $"No Voice Over audio clip data {where} \"{what}\" for the language code of \"{GetSelectedLanguageCode()}\" in {Name}.";
}
