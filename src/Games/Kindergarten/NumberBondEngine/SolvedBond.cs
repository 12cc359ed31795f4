using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>On the panel after a mistake: the two cells that make the total, with a tick on each that was to be found.</summary>
public sealed class SolvedBond : Behaviour
{
    public NumberFace left, right, total;
    public SceneObject leftTick, rightTick;
    public PowerMeter meter;

    public void Show(Bond asked)
    {
        left.Show(asked.Solution.Left);
        right.Show(asked.Solution.Right);
        total.Show(asked.Total);
        (leftTick.Active, rightTick.Active) = (!asked.Keeps(Slot.Left), !asked.Keeps(Slot.Right));
        meter.Prepare(asked.Total, asked.Solution.Left, asked.Solution.Right);
    }
}
