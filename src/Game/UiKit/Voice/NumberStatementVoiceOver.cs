using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Reads sums aloud, word by word: "12 + 3" is twelve, plus, three.</summary>
public sealed class NumberStatementVoiceOver : Behaviour
{
    public VoiceOverAssetBundleHandler genericNumber, genericOperator;

    /// <summary>The numbers that can be spoken, both included.</summary>
    public int minimumNumber = 1, maximumNumber = 9;
    public bool hasPlus, hasMinus, hasMultiply, hasDivide;

    public VoiceVolumes volumeScales = new();

    [NotCopied] public bool isPlayingVO;

    protected override void OnCreated()
    {
        genericNumber.SetVoiceOverArray(AudioClipDataGroup.Of(volumeScales, Enumerable.Range(minimumNumber, Math.Max(1, maximumNumber - minimumNumber + 1))
            .Select(number => (number.ToString(CultureInfo.InvariantCulture), true))));
        genericOperator.SetVoiceOverArray(AudioClipDataGroup.Of(volumeScales, ("Plus", hasPlus), ("Minus", hasMinus), ("Multiply", hasMultiply), ("Divide", hasDivide)));
    }

    /// <summary>Makes its voices known to the scene. Comes before the manager's own start.</summary>
    public void Initialize()
    {
        if (VoiceOverAssetBundleManager.Instance is not { } manager)
            return;
        manager.AddVoiceOverHandler(genericNumber);
        manager.AddVoiceOverHandler(genericOperator);
    }

    /// <summary>Numbers and signs with a blank between them. What has no clip is passed over.</summary>
    public void PlayNumberStatementVO(string numberStatement) => StartRoutine(RunPlayingNumberStatementVO(numberStatement));

    public IEnumerator<Wait> RunPlayingNumberStatementVO(string numberStatement)
    {
        isPlayingVO = true;
        foreach (var piece in numberStatement.Split(' '))
            yield return int.TryParse(piece, CultureInfo.InvariantCulture, out _)
                ? genericNumber.PlayVoiceOverByContext(piece)
                : genericOperator.PlayVoiceOverByContext(piece switch { "+" => "Plus", "-" => "Minus", "*" => "Multiply", "/" => "Divide", _ => "" });
        isPlayingVO = false;
    }

    // Hiding the object ends the routine: nobody shall wait for it then.
    protected override void OnDisabled() => isPlayingVO = false;

    public bool GetIsPlayingVO() => isPlayingVO;

    public VoiceOverAssetBundleHandler GetGenericNumberVoiceOverHandler() => genericNumber;

    public VoiceOverAssetBundleHandler GetGenericOperatorVoiceOverHandler() => genericOperator;
}
