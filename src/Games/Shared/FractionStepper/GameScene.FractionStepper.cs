using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>
    /// A numerator over a denominator, each − value +, 660 × 420. With a highest whole there is one beside them, and all is 930 × 580.
    /// </summary>
    protected FractionStepper FractionStepper(string name, float x, float y, int highestNumerator, int highestDenominator, int highestWhole = 0)
    {
        var fraction = Part<FractionStepper>(name, x, y);
        var toRight = highestWhole > 0 ? 135 : 0;
        using (Inside(fraction))
        {
            fraction.numerator = Stepper($"{name} numerator", toRight, 115, 0, highestNumerator);
            Sprite("line", Look.Line(300, 14), toRight, 0).Tinted(Tint.White.Ink);
            fraction.denominator = Stepper($"{name} denominator", toRight, -115, 1, highestDenominator);
            if (highestWhole > 0)
                fraction.whole = UprightStepper($"{name} whole", -360, 0, 0, highestWhole);
        }
        return fraction;
    }
}
