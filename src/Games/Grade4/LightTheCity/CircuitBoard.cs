using Tolvik.Engine;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>Has a small and a large circuit, and shows one of them.</summary>
public sealed class CircuitBoard : Behaviour
{
    public Circuit[] circuits = [];

    [NotCopied] public Circuit Circuit { get; private set; }

    public void SetUp(FigureTask task)
    {
        Circuit = circuits.First(circuit => circuit.grid.Size == task.Size);
        foreach (var circuit in circuits)
            circuit.Object.Active = circuit == Circuit;
        Circuit.SetUp(task.Figure.HasArrows());
    }
}
