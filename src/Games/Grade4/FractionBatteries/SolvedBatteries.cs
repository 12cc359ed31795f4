using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>The whole sum on the panel with the right answer. The battery that was missing fills up last.</summary>
public sealed class SolvedBatteries : Behaviour
{
    public Battery[] batteries = [];
    public Label operatorSign;
    public SceneObject tick;

    private int missing;

    public void Show(BatterySum sum, IEnumerable<Fraction> written)
    {
        missing = sum.Missing;
        operatorSign.ShowSum(sum.Sign);
        foreach (var (battery, fraction) in batteries.Zip(written))
            battery.Fraction = fraction;
        batteries[missing].Drain();
        tick.LocalPosition = batteries[missing].Object.LocalPosition + new System.Numerics.Vector3(70, 190, 0);
    }

    public void FillUp() => batteries[missing].FillUp();
}
