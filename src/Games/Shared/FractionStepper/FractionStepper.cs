using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A fraction or a mixed number whose terms are set one by one. Terms that the game gives are shown without buttons.</summary>
public sealed class FractionStepper : GameControl
{
    public Stepper numerator, denominator;

    /// <summary>There is one for mixed numbers.</summary>
    public Stepper? whole;

    /// <summary>What the child has set, in its own terms and never reduced: 1 2/4 is 6/4.</summary>
    public Fraction Value => new((whole?.Value ?? 0) * denominator.Value + numerator.Value, denominator.Value);

    /// <summary>As it stands, for the record: "3/4", "1 2/4", "0 5/4".</summary>
    public string Written => $"{(whole is null ? "" : $"{whole.Value} ")}{numerator.Value}/{denominator.Value}";

    /// <summary>− and + of each term that the child sets.</summary>
    public IEnumerable<SceneObject> Buttons => Terms.SelectMany(term => term.Buttons).Where(button => button.Active);

    private IEnumerable<Stepper> Terms => whole is null ? [numerator, denominator] : [whole, numerator, denominator];

    /// <summary>For the next question: a given term stands fast, the others start at their lowest.</summary>
    public void Ask(int? givenNumerator = null, int? givenDenominator = null)
    {
        Set(numerator, givenNumerator);
        Set(denominator, givenDenominator);
        if (whole is not null)
            Set(whole, null);
    }

    protected override void OnLockSet()
    {
        foreach (var term in Terms)
            term.IsLocked = IsLocked;
    }

    protected override void OnCreated()
    {
        foreach (var term in Terms)
            term.Changed.Add(Changed.Call);
    }

    private static void Set(Stepper term, int? given)
    {
        term.less.Object.Active = term.more.Object.Active = given is null;
        term.Value = given ?? term.Lowest;
    }
}

public static class FractionStepperMoves
{
    /// <summary>Sets each term that isn't given. A whole before the fraction is named by itself: 1 3/4 is <c>new(3, 4), whole: 1</c>.</summary>
    public static IHand Step(this IHand hand, FractionStepper fraction, Fraction value, int whole = 0)
    {
        foreach (var (term, goal) in new[] { (fraction.whole, whole), (fraction.numerator, value.Numerator), (fraction.denominator, value.Denominator) })
            if (term is not null)
                hand.Step(term, goal);
        return hand;
    }
}
