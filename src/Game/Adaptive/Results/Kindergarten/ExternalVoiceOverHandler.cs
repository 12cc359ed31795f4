using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>Lends the result page a voice of the game's feedback.</summary>
public sealed class ExternalVoiceOverHandler : Behaviour
{
    public AdaptiveLearningResultPage adaptiveLearningResultPageRef;

    protected override void Start() => adaptiveLearningResultPageRef.OnPlaySoundCallBack = static () =>
        AdaptiveLearningManager.Instance?.feedbackController.Object.FindInChildren<VoiceOverAssetBundleHandler>(hiddenToo: true)?.PlayVoiceOverByContext("Excellent");
}
