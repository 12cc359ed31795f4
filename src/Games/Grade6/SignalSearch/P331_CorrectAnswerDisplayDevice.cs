using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>On the panel: an inequality, the steps that leave x alone, and its solutions.</summary>
public sealed class P331_CorrectAnswerDisplayDevice : Behaviour
{
    public Label[] steps = [];
    public BoundaryLine line;

    public void SetAnswer(Inequality question)
    {
        float[] places = question.Steps.Count switch { 1 => [0], 2 => [-170, 220], _ => [-270, 90, 360] };
        foreach (var (i, label) in steps.Index())
        {
            label.Object.Active = i < places.Length;
            if (!label.Object.Active)
                continue;
            label.ShowSum(question.Steps[i]);
            label.Object.X = places[i];
        }
        line.Value = question.Boundary;
        line.Point(question.IsGreater, atOnce: true);
    }
}
