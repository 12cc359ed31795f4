using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>One tank from 0 to 100 percent, with the parts of the fraction below it.</summary>
public sealed class FuelGauge : Behaviour
{
    public const int Length = 760;

    /// <summary>More parts than this would be a grey line.</summary>
    private const int MostParts = 50;

    public Label sum;
    public Sprite fuel, parts;
    public SceneObject tick;

    public void Show(FuelQuestion question)
    {
        var lowest = question.Amount.Reduced;
        var steps = new List<string> { $"{question.Amount}" };
        if (!question.Amount.IsReduced)
            steps.Add($"{lowest}");
        steps.Add($"{question.Percent}/{FuelQuestion.Full}");
        sum.ShowSum(string.Join('=', steps.Distinct()) + $"={question.Percent}%");
        parts.Picture = FuelArt.Parts(lowest.Denominator <= MostParts ? lowest.Denominator : 10);
        fuel.FillAmount = 0;
        tick.Hide();
    }

    public IEnumerator<Wait> Fill(FuelQuestion question)
    {
        var part = (float)question.Percent / FuelQuestion.Full;
        yield return fuel.Object.FillTo(part, 1.2f, Ease.InOut);
        tick.LocalPosition = new((part - 0.5f) * Length, tick.LocalPosition.Y, 0);
        tick.Show();
    }
}
