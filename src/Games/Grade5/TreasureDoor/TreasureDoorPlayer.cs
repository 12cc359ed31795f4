using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>Swaps each tablet into its place. In a wrong answer two of them have changed places.</summary>
sealed class TreasureDoorPlayer : GamePlayer<GameManager_P211>
{
    protected override void Answer(GameManager_P211 game, IHand hand, bool rightly)
    {
        var row = rightly ? game.Asked.Expression : Mistake(game.Asked);
        while (game.NextToTap(row) is { } tablet)
            hand.Tap(tablet.Object).Moment("chosen").Until(() => game.IsOpen, "the tablets to change places");
        hand.Moment("laid out").Tap(game.button_Submit.Object);
    }

    private static string Mistake(DoorEquation asked) => (
        from one in Enumerable.Range(0, asked.Expression.Length)
        from other in Enumerable.Range(0, one)
        let row = Swap(asked.Expression, one, other)
        where DoorEquation.HasValue(row) && !asked.IsSolvedBy(row)
        select row).First();

    private static string Swap(string row, int one, int other)
    {
        var signs = row.ToCharArray();
        (signs[one], signs[other]) = (signs[other], signs[one]);
        return new(signs);
    }
}
