using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>A row for each category: its parts as small pictures with their number, or as a bar over a scale.</summary>
public sealed class PartsChart : Behaviour
{
    public const float RowPitch = 82;

    private const float Dimmed = 0.3f, LargestPictures = 1.5f;

    /// <summary>How far A and B move down where C is left out.</summary>
    private static readonly float[] DropWithoutC = [25, 50, 0];

    public SceneObject[] groupPartsDisplay = [];

    /// <summary>A row's pictures or pieces of bar, from the left; row after row.</summary>
    public List<SceneObject> marks = [];

    /// <summary>None in a bar chart.</summary>
    public List<Label> labelPartsQuantity = [];

    public static float RowY(int kind) => (1 - kind) * RowPitch;

    private bool HasBars => labelPartsQuantity.Count == 0;

    /// <summary>
    /// Few parts have large pictures. A bar chart always keeps its scale and its three rows. Without totals the child counts a row
    /// herself.
    /// </summary>
    public void Arrange(int[] counts, bool needsC, bool showsTotals)
    {
        var showsC = needsC || HasBars;
        var size = HasBars ? 1 : Math.Min(LargestPictures, (float)FactoryOrder.MostOfAKind / counts.Max());
        foreach (var mark in marks)
            mark.Parent!.LocalScale = new(size);
        foreach (var thing in groupPartsDisplay.Concat(marks))
            thing.Get<Widget>().Alpha = 1;
        ShowTotals(showsTotals, atOnce: true);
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

    private void ShowTotals(bool shown, bool atOnce)
    {
        foreach (var label in labelPartsQuantity)
            label.Object.FadeTo(shown ? 1 : 0, atOnce ? 0 : Feel.GlideTime);
    }

    /// <summary>The parts that make the answer hop one after the other; then the rows tell their numbers.</summary>
    public IEnumerator<Wait> CountOut(FactoryOrder order, Action tick)
    {
        const float longest = 2.4f, slowest = 0.35f, high = 1.35f;
        PointOut(order);
        var counted = order.Counted.ToArray();
        foreach (var (kind, place) in counted)
        {
            marks[kind * FactoryOrder.MostOfAKind + place].Pop(high);
            tick();
            yield return Math.Min(slowest, longest / counted.Length);
        }
        ShowTotals(true, atOnce: false);
    }

    /// <summary>The other rows step back. So does what two compared rows have in common: the difference is left.</summary>
    public void PointOut(FactoryOrder order)
    {
        foreach (var (kind, row) in groupPartsDisplay.Index())
            row.Get<Widget>().Alpha = order.Concerned.Contains(kind) ? 1 : Dimmed;
        var counted = order.Counted.ToHashSet();
        foreach (var (i, mark) in marks.Index())
            mark.Get<Widget>().Alpha = counted.Contains(Math.DivRem(i, FactoryOrder.MostOfAKind)) ? 1 : Dimmed;
    }
}
