using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>
/// First both amounts are given, and the ratio is their simplest: metric units, then feet and pints. From level 3 on only the units
/// are given, so the child must know how many make one: metric again, then neighbours such as pints and quarts, then those further
/// apart.
/// </summary>
/// <remarks>
/// The wrong ratios are the right one turned round, one with the factor of other units, and that turned round. Of two factors each is
/// right equally often, so no number on a tile gives the answer away. The amount of the smaller unit is drawn alike for both, so a
/// large one doesn't either.
/// </remarks>
[QuestionsFor("239", "Ratio Converter", "Unit conversion as a ratio", Emblem = "scales")]
public sealed class RatioQuestions : QuestionMaker<ResponseQuestion_P239>
{
    /// <summary>Pairs of metric units, so that a ratio of 100 comes as often as one of 1000.</summary>
    private static readonly (string Small, string Large)[] Metric =
        [("g", "kg"), ("m", "km"), ("mℓ", "ℓ"), ("cm", "m"), ("cm", "m"), ("cm", "m")];

    private static readonly (string Small, string Large)[] Neighbours = [("ft", "yd"), ("pt", "q"), ("q", "gal")],
        FarApart = [("in", "ft"), ("in", "yd"), ("pt", "gal")];

    protected override ResponseQuestion_P239 Make(int level, Random random)
    {
        var pairs = level switch { 1 or 3 => Metric, 2 => random.Pick([Neighbours, FarApart]), 4 => Neighbours, _ => FarApart };
        var (small, large) = random.Pick(pairs);
        var factor = FactorOf((small, large));
        var mistake = FactorOf(random.Pick([.. pairs.Where(pair => FactorOf(pair) != factor)]));
        var count = level switch
        {
            1 => new Fraction(random.Between(3, 19) * random.Pick([50, 500]), factor),
            2 => new Fraction(random.Between(2, 9) * Fraction.Lcm(factor, mistake), factor),
            _ => random.Between(2, 9),
        };
        var isTurned = random.Pick([true, false]);
        string Join(string first, string second, bool turned) => turned ? $"{second}:{first}" : $"{first}:{second}";

        var hasAmounts = level < 3;
        var share = hasAmounts ? 1 : count.Whole;
        string Ratio(int each, bool turned) => Join($"{each * share}", $"{share}", turned);

        var (ofSmall, ofLarge) = hasAmounts ? ((count * factor).ToDecimal(), count.ToDecimal()) : ("", "");
        return ResponseQuestion_P239.Of(
            Join(ofSmall + small, ofLarge + large, isTurned),
            Ratio(factor, isTurned), Ratio(factor, !isTurned), Ratio(mistake, isTurned), Ratio(mistake, !isTurned));
    }

    /// <summary>The game deals the tiles anew each time.</summary>
    protected override IReadOnlyList<string> Choices(ResponseQuestion_P239 question, int level, Random random)
    {
        var options = Conversion.Read(question).Options.ToArray();
        random.Shuffle(options);
        return options;
    }

    private static int FactorOf((string Small, string Large) units) => new Quantity(1, units.Large).In(units.Small).Amount.Whole;
}
