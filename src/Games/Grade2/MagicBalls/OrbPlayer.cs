using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>Fills the gaps one by one. Its mistake is the last orb: another one of the same colour, if there is one.</summary>
sealed class OrbPlayer : GamePlayer<OrbGame>
{
    protected override void Answer(OrbGame game, IHand hand, bool rightly)
    {
        foreach (var laid in game.orblist.Where(piece => piece.Slot is not null).ToArray())
            hand.TakeOut(laid);
        foreach (var (i, gap) in game.line.Gaps.Index())
        {
            var (missing, errs) = (game.Asked.Missing[i], !rightly && i == game.line.Gaps.Count - 1);
            var piece = game.orblist.Where(piece => piece.Object.Active && piece.Slot is null)
                .Where(piece => OrbGame.FaceOf(piece).Orb == missing != errs)
                .MinBy(piece => OrbGame.FaceOf(piece).Orb.Color == missing.Color ? 0 : 1)!;
            hand.Put(piece, gap.Slot!);
        }
        hand.Moment("filled").Tap(Finder.First<GoButton>()!.Object);
    }
}
