using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>
/// One measure in two units, and three more of the same. First a larger unit is 2 to 4 smaller ones, then up to 16; from level 3 on
/// hours, minutes and metric units join in, and the counts grow from 9 over 12 to 20.
/// </summary>
[QuestionsFor("237", "Toy Converter", "Converting units", Emblem = "teddy-bear")]
public sealed class ConversionQuestions : ToyQuestions
{
    private static readonly (string Large, string Small)[]
        Few = [("yd", "ft"), ("q", "pt"), ("gal", "q")],
        Dozens = [("ft", "in"), ("lb", "oz")],
        Sixties = [("hr", "min"), ("min", "sec")],
        Metric = [("m", "cm"), ("km", "m"), ("kg", "g"), ("ℓ", "mℓ")];

    protected override ResponseQuestion_Toy Make(int level, Random random)
    {
        // Metric units are one of five: they need no sum, only the digits of the other side.
        var groups = level switch { 1 => [Few], 2 => [Few, Dozens], _ => new[] { Dozens, Dozens, Sixties, Sixties, Metric } };
        var (large, small) = random.Pick(random.Pick(groups));
        var highest = level switch { 1 or 2 => 10, 3 => 9, 4 => 12, _ => 20 };
        var counts = random.Shuffled(Enumerable.Range(2, highest - 1)).Take(ToyTable.Height).Order();
        string Row(int count) => $"{count}{large}={new Quantity(count, large).In(small).Amount.Whole}{small}";
        return ResponseQuestion_Toy.Of(Row(1), [.. counts.Select(Row)]);
    }
}
