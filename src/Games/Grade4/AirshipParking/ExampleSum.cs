using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>What parks in the example. It has the sign of the question that is open: 12 + 34 = 46, or 46 − 34 = 12.</summary>
sealed class ExampleSum : Behaviour
{
    private static readonly Cell[] upright = [new(0, 0), new(0, 1)], row = [new(0, 0), new(1, 0)];

    public ParkingGame game;
    public Label sign;

    /// <summary>The tens have parked already, and the ones come as a group.</summary>
    public Raft tens, ones, result;

    protected override void OnEnabled()
    {
        var isMinus = game.Asked.Sign == '-';
        sign.ShowSum(isMinus ? "−" : "+");
        tens.Show(new(upright, isMinus ? [4, 3] : [1, 3], null), Tint.Blue);
        ones.Show(new(upright, isMinus ? [6, 4] : [2, 4], null), Tint.Orange);
        result.Show(new(row, isMinus ? [1, 2] : [4, 6], null), Tint.White);
    }
}
