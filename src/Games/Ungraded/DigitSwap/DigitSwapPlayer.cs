using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DigitSwap;

/// <summary>Puts every digit right. Its mistake is to exchange the last two different ones of the result again.</summary>
sealed class DigitSwapPlayer : GamePlayer<GameManager_VozivizEvere>
{
    protected override void Answer(GameManager_VozivizEvere game, IHand hand, bool rightly)
    {
        var sheet = game.currentType.sheet;
        hand.Solve(sheet);
        if (!rightly)
        {
            var open = sheet.Cells.Where(static cell => cell.IsOpen).ToArray();
            hand.Tap(open[0].Object).Tap(open.First(cell => cell.Digit != open[0].Digit).Object);
        }
        hand.Moment("swapped").Tap(Finder.First<GoButton>()!.Object);
    }
}
