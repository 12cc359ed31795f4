using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>Sends each digit up when it is below its column, the lower ones first. Its mistake is one too many in the last.</summary>
sealed class ColumnPlayer : GamePlayer<ColumnGame>
{
    /// <summary>How far a rocket may be from the middle of its column: it rides on while the finger comes down.</summary>
    private const float Reach = 40;

    protected override void Answer(ColumnGame game, IHand hand, bool rightly)
    {
        var blanks = game.grid.sheet.Cells.Where(cell => cell.Digit == "").OrderByDescending(cell => cell.Row).ToArray();
        foreach (var (i, blank) in blanks.Index())
        {
            var digit = rightly || i < blanks.Length - 1 ? blank.RightDigit : $"{(int.Parse(blank.RightDigit) + 1) % 10}";
            var ship = game.conveyor.ships.First(ship => ship.Digit == digit);
            bool IsBelow() => ship.IsRiding && MathF.Abs(ship.Object.MiddleOnStage.X - blank.Object.MiddleOnStage.X) < Reach;
            hand.Until(IsBelow, $"a {digit} below its column").Tap(ship.Object).Until(() => blank.Digit != "", "the rocket");
            if (i == 1)
                hand.Moment("two filled");
        }
        hand.Moment("filled").Tap(Finder.First<GoButton>()!.Object);
    }
}
