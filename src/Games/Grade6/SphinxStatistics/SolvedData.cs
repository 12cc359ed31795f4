using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>On the panel: the numbers in order, with those marked that make the measure, and a few words on why.</summary>
public sealed class SolvedData : Behaviour
{
    private const int Room = 850, WidestSlot = 138;

    public P325_DataSlot[] slots = [];
    public Label reason, sum, answerLabel;

    public void Show(DataSet set, Measure measure, string answer)
    {
        var apart = Math.Min(WidestSlot, Room / set.Values.Count);
        foreach (var (i, slot) in slots.Index())
        {
            slot.Object.Active = i < set.Values.Count;
            if (i >= set.Values.Count)
                continue;
            slot.Object.LocalPosition = new((i - (set.Values.Count - 1) / 2f) * apart, slot.Object.Y, 0);
            slot.SetData(DataSet.Write(set.Sorted[i]), apart, set.Shows(measure, i) ? Tint.Yellow : Tint.Grey);
        }
        reason.ShowTerm(measure switch
        {
            Measure.Mean => "Add all, then share equally:",
            Measure.Median => "In order, this is the middle:",
            _ => "This comes most often:",
        });
        sum.ShowSum(measure == Measure.Mean ? set.MeanWorkedOut : "");
        answerLabel.Text = answer;
    }
}
