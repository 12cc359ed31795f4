using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>Sends up whichever digit comes below its column first. Its mistake is one too many in the last.</summary>
sealed class ColumnPlayer : GamePlayer<ColumnGame>
{
    /// <summary>How far a rocket may be from the middle of its column: it may ride on while the finger comes down.</summary>
    private const float Reach = 40;

    protected override void Answer(ColumnGame game, IHand hand, bool rightly)
    {
        for (var missing = game.grid.sheet.Cells.Count(cell => cell.Digit == ""); missing > 0; missing--)
        {
            var tooMany = rightly || missing > 1 ? 0 : 1;
            (DigitCell Blank, Node_P193 Ship)? Match() => (
                from blank in game.grid.Open
                from ship in game.conveyor.Riding
                where ship.Digit == $"{(int.Parse(blank.RightDigit) + tooMany) % 10}"
                    && MathF.Abs(ship.Object.MiddleOnStage.X - blank.Object.MiddleOnStage.X) < Reach
                select ((DigitCell, Node_P193)?)(blank, ship)).FirstOrDefault();
            hand.Until(() => Match() is not null, "a missing digit below its column");
            var (blank, ship) = Match()!.Value;
            // A quicker tap on the same spot would be half of a double one.
            hand.Tap(ship.Object).Until(() => blank.Digit != "", "the rocket").Seconds(0.5f);
            if (missing == 3)
                hand.Moment("two filled");
        }
        hand.Moment("filled").Tap(Finder.First<GoButton>()!.Object);
    }
}
