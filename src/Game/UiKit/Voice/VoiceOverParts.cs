using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.UiKit;

/// <summary>Lets the events of an animation speak through a handler that stands elsewhere.</summary>
public sealed class VoiceOverAssetBundleHandlerForAnimation : Behaviour
{
    public VoiceOverAssetBundleHandler? voiceOverHandlerRef;
    public int voiceOverIndex = -1;
    public string voiceOverContext = "";

    /// <summary>Speaks the line that the scene has set.</summary>
    public void PlayVoiceOver()
    {
        if (voiceOverIndex >= 0)
            PlayVoiceOverByIndex(voiceOverIndex);
        else if (voiceOverContext != "")
            PlayVoiceOverByContext(voiceOverContext);
    }

    public void PlayVoiceOverByIndex(int index)
    {
        if (voiceOverHandlerRef.Exists())
            voiceOverHandlerRef.PlayVoiceOverByIndex(index);
        else
            GameLog.Debug("The Voice Over Handler is not set to play the voice over by index.");
    }

    public void PlayVoiceOverByContext(string context)
    {
        if (voiceOverHandlerRef.Exists())
            voiceOverHandlerRef.PlayVoiceOverByContext(context);
        else
            GameLog.Debug("The Voice Over Handler is not set to play the voice over by context.");
    }

    public VoiceOverAssetBundleHandler? GetVoiceOverHandlerRef() => voiceOverHandlerRef;
}

/// <summary>Keeps the handler on its object silent.</summary>
public sealed class VoiceOverAssetBundleHandlerPresetter : Behaviour
{
    public VoiceOverAssetBundleHandler? thisVoiceOverAssetBundleHandler;

    protected override void OnCreated()
    {
        thisVoiceOverAssetBundleHandler = Object.Find<VoiceOverAssetBundleHandler>();
        thisVoiceOverAssetBundleHandler?.SetIsVoiceOverAvailable(false);
    }
}

/// <summary>Lets the events of an animation play the lines of the scene's clip player.</summary>
public sealed class PlayAnimationSpeech : Behaviour
{
    public void playSound(int index) => AnimationController_Tolvik.Instance?.playAudioSource(index);
}
