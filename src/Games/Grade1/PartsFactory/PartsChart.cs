using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>A row for each category: its parts as small pictures with their number, or as a bar over a scale.</summary>
public sealed class PartsChart : Behaviour
{
    public const float RowPitch = 82;

    private const float Dimmed = 0.3f;

    /// <summary>How far A and B move down where C is left out.</summary>
    private static readonly float[] DropWithoutC = [25, 50, 0];

    public SceneObject[] groupPartsDisplay = [];

    /// <summary>A row's pictures or pieces of bar, from the left; row after row.</summary>
    public List<SceneObject> marks = [];

    /// <summary>None in a bar chart.</summary>
    public List<Label> labelPartsQuantity = [];

    public static float RowY(int kind) => (1 - kind) * RowPitch;

    /// <summary>A bar chart always keeps its three rows.</summary>
    public void Arrange(bool needsC)
    {
        var showsC = needsC || labelPartsQuantity.Count == 0;
        foreach (var (kind, row) in groupPartsDisplay.Index())
            row.LocalPosition = new(0, RowY(kind) - (showsC ? 0 : DropWithoutC[kind]), 0);
        groupPartsDisplay[^1].Active = showsC;
    }

    public void Show(int[] counts)
    {
        foreach (var (i, mark) in marks.Index())
            mark.Active = i % FactoryOrder.MostOfAKind < counts[i / FactoryOrder.MostOfAKind];
        foreach (var (kind, label) in labelPartsQuantity.Index())
            label.ShowSum(counts[kind]);
    }

    /// <summary>The other rows step back.</summary>
    public void PointOut(int[] kinds)
    {
        foreach (var (kind, row) in groupPartsDisplay.Index())
            row.Get<Widget>().Alpha = kinds.Contains(kind) ? 1 : Dimmed;
    }
}
