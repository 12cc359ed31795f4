using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RescueLine;

/// <summary>A kind of number line: what one step is worth, and every how many marks bear a number. All begin at 0.</summary>
public sealed record Ruler(Fraction Step, int NumberEvery)
{
    /// <summary>Records name a ruler by its place here, so new ones go to the end.</summary>
    public static IReadOnlyList<Ruler> All { get; } =
    [
        new(1, 1), new(1, 5), new(2, 5), new(5, 5), new(10, 5), new(50, 5), new(100, 5), new(20, 5),
        new(5, 10), new(10, 10), new(20, 10), new(25, 10), new(50, 10),
        InParts(2), InParts(3), InParts(4), InParts(6), InParts(8),
    ];

    public int Type => All.ToList().IndexOf(this) + 1;

    /// <summary>Only the wholes bear a number.</summary>
    public static Ruler InParts(int parts) => new(new(1, parts), parts);
}

/// <summary>One question: a creature hides below <paramref name="Mark"/>, which the child is told as <paramref name="Asked"/>.</summary>
public sealed record Rescue(string Asked, int Mark, Ruler Ruler, int Units) : IQuestion<ResponseQuestion_P18_New>
{
    private const int MostUnits = 100;

    public LineScale Scale => new(0, Ruler.Step * Units, Units);

    /// <summary>The value in the line's own parts.</summary>
    public Fraction Value => Scale.ValueAt(Mark);

    /// <summary>A sum in which "?" is what was asked: "?=4/8" where that is written in other parts than the line has.</summary>
    public string Solved => Fraction.TryParse(Asked, out var asked) && asked == Value && !asked.HasTermsOf(Value) ? $"?={Value}" : "?";

    /// <summary>On the line from 0 to 10 that has all its numbers.</summary>
    public static Rescue Simple(int number) => new($"{number}", number, Ruler.All[0], 10);

    /// <summary>Throws over a question that no mark answers.</summary>
    public static Rescue Read(RescueRecord record) =>
        record.Units() is >= 1 and <= MostUnits and var units
        && int.TryParse(record.answer, out var mark) && mark >= 0 && mark <= units
        && int.TryParse(record.ruler_type, out var type) && Ruler.All.ElementAtOrDefault(type - 1) is { } ruler
            ? new(record.question ?? "", mark, ruler, units)
            : throw new FormatException($"Question {record.id} has no answer on its ruler");

    public ResponseQuestion_P18_New ToRecord() => new()
    {
        question = Asked, answer = $"{Mark}", difficulty = "1",
        option_from = "0", option_until_total = $"{Units}", ruler_type = $"{Ruler.Type}",
    };
}

/// <summary>Hands out its things by lot, each once before any comes again.</summary>
public sealed class FindPool(IReadOnlyList<string> things)
{
    private readonly Queue<string> left = [];

    public string Next(Random dice)
    {
        if (left.Count == 0)
            Array.ForEach(dice.Shuffled(things), left.Enqueue);
        return left.Dequeue();
    }
}
