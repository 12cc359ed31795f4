using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

/// <summary>Reads a number sentence aloud, such as "7=3+?", one at a time. Numbers above a thousand are put together.</summary>
public sealed partial class SpokenSums : Behaviour
{
    /// <summary>The lines that the game's own voice must have for this.</summary>
    public static IReadOnlyList<string> Lines { get; } = ["What", "EqualsTo", "Thousand"];

    /// <summary>Each number up to this is a clip of its own.</summary>
    public const int LargestClip = 1000;

    private const int TooLarge = 1_000_000;

    public NumberStatementVoiceOver numberStatementVO;
    public VoiceOverAssetBundleHandler gameVoiceOverHandler;

    [NotCopied] public bool isPlayingVO;
    [NotCopied] public bool isStoppingVO;

    private VoiceOverAssetBundleHandler numberVoiceOverHandler => numberStatementVO.GetGenericNumberVoiceOverHandler();

    private VoiceOverAssetBundleHandler operatorVoiceOverHandler => numberStatementVO.GetGenericOperatorVoiceOverHandler();

    /// <summary>The clips of each number and sign of a text, in order. What can't be spoken is passed over.</summary>
    public static IEnumerable<string[]> Words(string text) => Tokens().Matches(text).Select(token => token.Value switch
    {
        "+" => ["Plus"],
        "-" => ["Minus"],
        "x" or "×" => ["Multiply"],
        "÷" => ["Divide"],
        "?" => ["What"],
        "=" => ["EqualsTo"],
        var digits => int.TryParse(digits, CultureInfo.InvariantCulture, out var number) && number < TooLarge ? Number(number).ToArray() : [],
    });

    /// <summary>The same as lines for a <see cref="Narrator"/>.</summary>
    public static string[] Spoken(string text) => [.. Words(text).SelectMany(word => word)];

    /// <summary>Reads this as soon as what is being read has ended.</summary>
    public void Read(string text) => StartRoutine(RunQuestionAudio(text));

    /// <summary>Ends the reading after the word that is being said, and drops those that wait.</summary>
    public IEnumerator<Wait> RunStopping()
    {
        isStoppingVO = true;
        yield return Wait.While(() => isPlayingVO);
        yield return Wait.Frame;
        isStoppingVO = false;
    }

    public IEnumerator<Wait> RunQuestionAudio(string text)
    {
        while (isPlayingVO)
            yield return Wait.Frame;
        isPlayingVO = true;
        yield return Wait.For(RunReading(text));
        isPlayingVO = false;
    }

    /// <summary>The same without waiting for its turn, for who reads one after the other herself.</summary>
    public IEnumerator<Wait> RunReading(string text)
    {
        GameLog.Debug("Text To Play: " + text);
        foreach (var word in Words(text).TakeWhile(_ => !isStoppingVO))
            foreach (var clip in word)
                yield return clip switch
                {
                    "Plus" or "Minus" or "Multiply" or "Divide" => operatorVoiceOverHandler.PlayVoiceOverByContext(clip) + 0.2f,
                    "What" or "EqualsTo" => gameVoiceOverHandler.PlayVoiceOverByContext(clip) + 0.2f,
                    "Thousand" => gameVoiceOverHandler.PlayVoiceOverByContext(clip),
                    _ => numberVoiceOverHandler.PlayVoiceOverByContext(clip),
                };
    }

    // The voices must be known before the game starts their manager.
    protected override void OnCreated() => numberStatementVO.Initialize();

    // Hiding the object ends the routine: nobody shall wait for it then.
    protected override void OnDisabled() => isPlayingVO = false;

    private static IEnumerable<string> Number(int number) => number <= LargestClip
        ? [number.ToString(CultureInfo.InvariantCulture)]
        : [.. Number(number / 1000), "Thousand", .. number % 1000 == 0 ? [] : Number(number % 1000)];

    [GeneratedRegex(@"[0-9]+|[-+x×÷?=]")]
    private static partial Regex Tokens();
}
