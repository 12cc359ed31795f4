using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>Its mistake is a line beside the middle in place of the last one.</summary>
sealed class GolemPlayer : GamePlayer<GolemGame>
{
    protected override void Answer(GolemGame game, IHand hand, bool rightly)
    {
        var lines = game.Task.Solution.ToArray();
        if (!rightly)
            lines[^1] = "AD";
        foreach (var (from, to) in lines.Select(GemPoints.Ends))
            hand.Join(game.board.lines, from, to);
        hand.Moment("cut").Tap(game.submitButton.Object);
    }
}
