using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>On the panel: an inequality and its solutions.</summary>
public sealed class P331_CorrectAnswerDisplayDevice : Behaviour
{
    public Label questionLabel;
    public BoundaryLine line;

    public void SetAnswer(Inequality question)
    {
        questionLabel.ShowSum(question.Text);
        line.Value = question.Boundary;
        line.Point(question.IsGreater, atOnce: true);
    }
}
