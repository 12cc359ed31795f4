using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>A game's scene with words for the shared pieces. Each piece brings its word in a file of its own folder.</summary>
public abstract partial class GameScene<T> : MiniGameScene<T> where T : GameManager_Tolvik
{
    /// <summary>Reads number sentences aloud. The game's own lines are spoken by its <see cref="SpokenSums.gameVoiceOverHandler"/>.</summary>
    protected SpokenSums SumsVoice(params IEnumerable<string> lines)
    {
        var sums = Part<SpokenSums>("voice");
        sums.numberStatementVO = NumberVoice("sums", 0, 100, "+-*/");
        sums.gameVoiceOverHandler = Voice("lines", [.. lines, .. SpokenSums.Lines]);
        return sums;
    }

    protected QuestionTimer Timer(float x, float y)
    {
        var timer = Part<QuestionTimer>("timer", x, y);
        using (Inside(timer))
        using (Inside(Sprite("face", Look.Round(Tint.White).Up(150, 150))))
        {
            timer.objTimer = Here.Animated().State("Null").State("Ring", clip => clip.Wobble().Pulse()).Loop();
            Sprite("knob", Look.Rounded(46, 26, 10), 0, 84).Tinted(Tint.White.Lower);
            timer.fillTimer = Sprite("fill", Look.Circle(108), 0, 5);
            (timer.fillTimer.Kind, timer.fillTimer.Fill) = (SpriteKind.Filled, FillKind.Anticlockwise);
        }
        return timer;
    }
}
