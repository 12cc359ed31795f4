using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.ChartRunner;

/// <summary>The charts of a question, and over them the things that are asked for, as a sum in pictures.</summary>
public sealed class ChartBoard : Behaviour
{
    private const float Pale = 0.3f;

    public BarChart singleChart;
    public BarChart[] twoChart = [];

    /// <summary>The single chart and the two charts, with all that stands on them.</summary>
    public SceneObject one, two;

    /// <summary>What is asked for, by the places of its two terms.</summary>
    public Sprite[] things = [];

    /// <summary>On each thing, the chart in which it is to be looked up.</summary>
    public Label[] letters = [];
    public Label sign, result;

    private BarSum? shown;

    public void Show(BarSum asked)
    {
        const float single = -85, first = -245, second = 45;
        shown = asked;
        (one.Active, two.Active) = (!asked.HasTwoCharts, asked.HasTwoCharts);
        foreach (var (chart, bars) in Charts.Zip(asked.Charts))
            chart.Show(bars, highest: asked.Highest);
        Place(0, asked.First, asked.Second is null ? single : first);
        things[1].Object.Active = asked.Second is not null;
        if (asked.Second is { } other)
            Place(1, other, second);
        sign.ShowSum(asked.Second is null ? "" : asked.IsDifference ? "-" : "+");
        result.Object.LocalPosition = new(asked.Second is null ? 85 : 235, result.Object.Y, 0);
        result.ShowSum("=?");
    }

    /// <summary>Shows the charts with only those bars bright that count, and writes the answer.</summary>
    public void Solve()
    {
        if (shown is not { } asked)
            return;
        foreach (var (chart, view) in Charts.Index())
            foreach (var (place, bar) in view.Bars.Index())
                bar.Alpha = new Bar(chart, place) is var each && (each == asked.First || each == asked.Second) ? 1 : Pale;
        result.ShowSum("=?", $"{asked.Result}");
        result.Object.Pop();
    }

    private BarChart[] Charts => shown is { HasTwoCharts: true } ? twoChart : [singleChart];

    private void Place(int term, Bar bar, float x)
    {
        things[term].Picture = LagoonArt.Thing(bar.Place);
        things[term].Object.LocalPosition = new(x, things[term].Object.Y, 0);
        letters[term].Text = shown!.HasTwoCharts ? BarSum.Letters[bar.Chart] : "";
    }
}
