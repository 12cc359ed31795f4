using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>How the numbers go on from one plank to the next.</summary>
public readonly record struct Step(bool IsAddition, int Number)
{
    public static Step Read(string? text) =>
        text is ['+' or 'x', ..] && WholeNumber.Read(text[1..]) is { } number
            ? new(text[0] == '+', number)
            : throw new FormatException($"\"{text}\" is no step");

    public int From(int number) => IsAddition ? number + Number : number * Number;

    public override string ToString() => (IsAddition ? "+" : "x") + Number.ToString(CultureInfo.InvariantCulture);
}

/// <summary>Five planks with one step between all of them.</summary>
public sealed record Pattern(int First, Step Step) : IQuestion<ResponseQuestion_P249>
{
    public const int Length = 5, Pieces = 4;

    private const int HighestWrong = 10, HighestFactor = 5;

    /// <summary>For each right factor from 1 to 5, the wrong one that may be left out. The first two are a little likelier.</summary>
    private static readonly int[][] LeftOut = [[5, 2, 4], [5, 1, 4], [5, 2, 4], [5, 2, 1], [1, 2, 4]];

    public int[] Planks
    {
        get
        {
            var planks = new int[Length];
            for (var i = 0; i < Length; i++)
                planks[i] = i == 0 ? First : Step.From(planks[i - 1]);
            return planks;
        }
    }

    /// <summary>Throws over planks that don't go on by their step: no piece could mend them.</summary>
    public static Pattern Read(ResponseQuestion_P249 record)
    {
        var planks = record.parameters is [not null, ..] ? record.parameters : record.question_objects;
        var numbers = Array.ConvertAll(planks, plank => int.Parse(plank ?? "", CultureInfo.InvariantCulture));
        var pattern = new Pattern(numbers[0], Step.Read(record.answer));
        return pattern.Planks.SequenceEqual(numbers)
            ? pattern
            : throw new FormatException($"{string.Join(", ", numbers)} doesn't go on by {record.answer}");
    }

    public ResponseQuestion_P249 ToRecord()
    {
        var planks = Array.ConvertAll(Planks, plank => plank.ToString(CultureInfo.InvariantCulture));
        return new() { difficulty = "1", question = $"{Step}", answer = $"{Step}", parameters = planks, question_objects = planks };
    }

    /// <summary>Which planks are missing, from 0: never the first or the last. One at levels 1 and 3, else two.</summary>
    public static int[] DrawGaps(int level, Random random) =>
        level is 1 or 3 ? [random.Between(1, 3)] : [.. random.Shuffled([1, 2, 3]).Take(2).Order()];

    /// <summary>The right step among three wrong ones, in any order.</summary>
    public string[] Deal(int level, Random random) => random.Shuffled(DrawWrong(level, random).Select(step => $"{step}").Append($"{Step}"));

    private IEnumerable<Step> DrawWrong(int level, Random random)
    {
        if (level is 3 or 4 && Step.Number is >= 1 and <= HighestFactor)
        {
            var leftOut = LeftOut[Step.Number - 1][random.Next(11) switch { < 4 => 0, < 8 => 1, _ => 2 }];
            return Enumerable.Range(1, HighestFactor).Except([Step.Number, leftOut]).Select(factor => new Step(IsAddition: false, factor));
        }
        var numbers = random.Shuffled(Enumerable.Range(1, HighestWrong).Where(number => number != Step.Number)).Take(Pieces - 1);
        return numbers.Select(number => new Step(level switch { 5 => random.Next(5) < 4, _ => Step.IsAddition }, number)).ToArray();
    }

    /// <summary>What a piece makes of a missing plank: it goes on from the right number before it.</summary>
    public int Mended(int plank, Step step) => step.From(Planks[plank - 1]);

    /// <summary>As the child sees it: "2, ?, 6, 8, 10".</summary>
    public string Statement(IReadOnlyList<int> gaps) => string.Join(", ", Planks.Select((plank, i) => gaps.Contains(i) ? "?" : $"{plank}"));
}
