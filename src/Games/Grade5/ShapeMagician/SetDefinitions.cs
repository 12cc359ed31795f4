using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ShapeMagician;

/// <summary>What makes a shape one of each set, over the names of both.</summary>
public sealed class SetDefinitions : Behaviour
{
    public Label left, right;

    public void Show(ShapeSets sets)
    {
        left.ShowTerm(ShapeCard.Family(sets.Left).Definition());
        right.ShowTerm(ShapeCard.Family(sets.Right).Definition());
    }
}
