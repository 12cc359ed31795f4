using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>Its mistake is a line beside the middle, which no gem folds along.</summary>
sealed class SymmetryPlayer : GamePlayer<SymmetryGame>
{
    protected override void Answer(SymmetryGame game, IHand hand, bool rightly)
    {
        var (from, to) = GemPoints.Ends(rightly ? GemPoints.Lines.First(line => NamedGem.IsAccepted(game.Question, line)) : "AD");
        hand.Join(game.board.lines, from, to).Moment("drawn");
    }
}
