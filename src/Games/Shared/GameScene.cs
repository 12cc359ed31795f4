using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>A game's scene with words for the shared pieces. Each piece brings its word in a file of its own folder.</summary>
public abstract partial class GameScene<T> : MiniGameScene<T> where T : GameManager_Tolvik
{
    /// <summary>Reads number sentences aloud. The game's own lines are spoken by its <see cref="SpokenSums.gameVoiceOverHandler"/>.</summary>
    protected SpokenSums SumsVoice(params IEnumerable<string> lines)
    {
        var sums = Part<SpokenSums>("voice");
        sums.numberStatementVO = NumberVoice("sums", 0, SpokenSums.LargestClip, "+-*/");
        sums.gameVoiceOverHandler = Voice("lines", [.. lines, .. SpokenSums.Lines]);
        return sums;
    }
}
