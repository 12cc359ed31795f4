using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>The right prism, and how each of its edges is made of small cubes: 1 1/2 = 3 × 1/2.</summary>
public sealed class SolvedPrism : Behaviour
{
    public CubePile pile;

    /// <summary>For width, length and height.</summary>
    public Label[] edges = [];

    public void Show(PrismQuestion question)
    {
        pile.Show(question.Prism.Cells, Tint.Orange);
        foreach (var (label, edge) in edges.Zip(question.Prism.Edges))
            label.ShowSum($"{question.Written(edge)}={edge}x1/{question.Parts}");
    }
}
