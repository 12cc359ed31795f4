using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ExplorerDigits;

/// <summary>Its mistakes: the last digit is one too many, or two digits are left the wrong way round.</summary>
sealed class ExplorerPlayer : GamePlayer<ExplorerGame>
{
    protected override void Answer(ExplorerGame game, IHand hand, bool rightly)
    {
        if (game is GameManager_P307 symbols)
            foreach (var (i, digit) in symbols.Hidden.Digits.Index())
                hand.Turn(symbols.dials[i], rightly || i > 0 ? digit : (digit + 1) % 10);
        else
        {
            hand.Solve(game.sheet);
            if (!rightly)
            {
                var last = game.sheet.Cells[^1];
                hand.Tap(last.Object).Tap(game.sheet.Cells.Last(cell => cell.IsOpen && cell.Digit != last.Digit).Object);
            }
        }
        hand.Moment("set").Tap(Finder.First<GoButton>()!.Object);
    }
}
