using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class BatteryTests() : PieceTests("Battery")
{
    [Theory]
    [InlineData("1/4", "3/4", "2/4 3/4")]
    [InlineData("1/3", "3/4", "2/4 3/4")]
    [InlineData("2/3", "1/4", "2/4 1/4")]
    [InlineData("2/4", "1/2", "1/2")]
    [InlineData("3/4", "5/4", "4/4 5/4")]
    [InlineData("1/2", "0/2", "0/2")]
    public void It_charges_cell_by_cell_in_the_parts_of_the_goal(string from, string to, string steps)
    {
        var (battery, seen) = (The<Battery>("battery 0"), new List<Fraction>());
        battery.Fraction = Fraction.Parse(from);
        battery.Calls(() => seen.Add(battery.Fraction));
        battery.ChargeTo(Fraction.Parse(to));
        Stage.Seconds(2);
        Assert.Equal(steps, string.Join(' ', seen.Select(step => $"{step.Numerator}/{step.Denominator}")));
        Assert.Equal((int)(battery.cells.Height * Math.Min(1, (float)battery.Fraction)), battery.charge.Height);
    }

    [Fact]
    public void A_new_charge_takes_the_place_of_one_that_runs()
    {
        var battery = The<Battery>("battery 2");
        Hand.Tap(battery.Object);
        battery.ChargeTo(new(0, 10));
        Stage.Seconds(0.3f);
        battery.Fraction = new(1, 2);
        Stage.Seconds(3);
        Assert.Equal("1/2", $"{battery.Fraction}");
    }

    [Fact]
    public void It_fits_a_slot_with_its_fraction_for_a_value()
    {
        var (spare, slot) = (The<SnapPiece>("spare 1"), The<SnapSlot>("slot"));
        Hand.Put(spare, slot);
        Assert.Equal(("5/6", spare), (slot.Piece!.Value, slot.Piece));
    }
}
