using Tolvik.Engine;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>A street in which every building that was folded rightly stays. When it is full, the oldest make room.</summary>
public sealed class Town : Behaviour
{
    public NetFigure[] houses = [];

    private int built;

    public void Add(Net net, Tint tint)
    {
        const float size = 0.38f, growing = 0.3f;
        var house = houses[built++ % houses.Length];
        house.Show(net, tint, closed: 1);
        house.Furnish(0);
        house.Object.LocalScale = default;
        house.Object.ScaleTo(size, growing, Ease.BackOut);
    }
}
