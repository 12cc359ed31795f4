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
        const int row = 70, first = row + 85, then = row - 25, wide = 800, half = 400;
        (int X, int Y)[] places = question.Steps.Count switch
        {
            1 => [(0, row)],
            2 => [(-210, row), (240, row)],
            _ => [(0, first), (-150, then), (290, then)],
        };
        steps[0].Width = places.Length == 2 ? half : wide;
        foreach (var (i, label) in steps.Index())
        {
            label.Object.Active = i < places.Length;
            if (!label.Object.Active)
                continue;
            label.ShowSum(question.Steps[i]);
            label.Object.LocalPosition = new(places[i].X, places[i].Y, 0);
        }
        line.Value = question.Boundary;
        line.Point(question.IsGreater, atOnce: true);
    }
}
