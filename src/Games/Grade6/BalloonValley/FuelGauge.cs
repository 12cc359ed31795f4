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

    private float part;
    private bool isRight;

    /// <summary>The wrong amount of fuel is more or less than the fraction; the right one is worked out.</summary>
    public void Show(FuelQuestion question, int burnt)
    {
        (part, isRight) = ((float)burnt / FuelQuestion.Full, burnt == question.Percent);
        var lowest = question.Amount.Reduced;
        sum.ShowSum(isRight ? Steps(question, lowest) : $"{question.Amount}{(burnt > question.Percent ? '<' : '>')}{burnt}%");
        parts.Picture = FuelArt.Parts(lowest.Denominator <= MostParts ? lowest.Denominator : 10);
        fuel.FillAmount = 0;
        tick.Hide();
    }

    public IEnumerator<Wait> Fill()
    {
        yield return fuel.Object.FillTo(part, 1.2f, Ease.InOut);
        tick.LocalPosition = new((part - 0.5f) * Length, tick.Y, 0);
        tick.Active = isRight;
    }

    private static string Steps(FuelQuestion question, Fraction lowest)
    {
        var steps = new List<string> { $"{question.Amount}" };
        if (!question.Amount.IsReduced)
            steps.Add($"{lowest}");
        steps.Add($"{question.Percent}/{FuelQuestion.Full}");
        return string.Join('=', steps.Distinct()) + $"={question.Percent}%";
    }
}
