using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>A gem of equal pieces that pictures a part of a whole, and the two numbers that stand with it.</summary>
public sealed record Gem(FlatShape Shape, int Part, int Whole)
{
    public const string Unknown = "?";

    /// <summary>By gem id.</summary>
    public static readonly FlatShape[] Shapes = [FlatShape.Triangle, FlatShape.Square, FlatShape.Pentagon, FlatShape.Hexagon];

    public string Upper { get; init; } = $"{Whole}";

    public string Lower { get; init; } = $"{Part}";

    public int Pieces => Shape.Corners();

    /// <summary>The pieces that its part takes. Whatever is less than a piece doesn't count.</summary>
    public int Counted => (int)Math.Clamp((long)Part * Pieces / Whole, 0, Pieces);

    public Fraction Fraction => new(Part, Whole);

    public bool IsAsked => Unknown == Upper || Unknown == Lower;

    /// <param name="countsDark">The part is what stays dark.</param>
    public int Glowing(bool countsDark) => countsDark ? Pieces - Counted : Counted;
}

/// <summary>One question: four gems, and the number that belongs in place of the "?".</summary>
public sealed record GemRow(int Answer, params Gem[] Gems)
{
    public const int Count = 4, HighestAnswer = 99;

    public static readonly FlatShape[] ShapesOfTwelfths = [FlatShape.Triangle, FlatShape.Square, FlatShape.Hexagon];

    /// <summary>What the tutorials ask.</summary>
    public static readonly GemRow
        FirstParts = Asking(3, new(FlatShape.Triangle, 1, 3), new(FlatShape.Pentagon, 2, 5), new(FlatShape.Triangle, 2, 3), new(FlatShape.Pentagon, 3, 5)),
        FirstSum = AskingBlank(3, new(FlatShape.Square, 1, 4), new(FlatShape.Square, 1, 4), new(FlatShape.Square, 1, 4), new(FlatShape.Square, 3, 4)),
        FirstDifference = AskingBlank(3, new(FlatShape.Hexagon, 5, 6), new(FlatShape.Triangle, 1, 3), new(FlatShape.Hexagon, 1, 6), new(FlatShape.Triangle, 2, 6));

    public int AskedSlot => Array.FindIndex(Gems, gem => gem.IsAsked);

    public Gem Asked => Gems[AskedSlot];

    /// <summary>The asked gem with its number. One that was dark because its part was to be found now pictures it.</summary>
    public Gem Solved => Asked.Upper == Gem.Unknown
        ? Asked with { Upper = $"{Answer}" }
        : Asked with { Lower = $"{Answer}", Part = Asked.Part > 0 ? Asked.Part : Answer };

    /// <summary>The way to the answer as a plain sum, or the answer alone where the numbers have a meaning of their own.</summary>
    /// <param name="signs">What stands between the gems; empty where each stands for itself.</param>
    public string Explained(string signs)
    {
        var gem = Asked;
        var sum = signs != "" ? Added(signs)
            : gem.Upper == Gem.Unknown ? $"{gem.Lower} / {gem.Counted} x {gem.Pieces}={Answer}"
            : $"{gem.Upper} / {gem.Pieces} x {gem.Counted}={Answer}";
        return Arithmetic.IsTrue(sum) ? sum : $"{Answer}";
    }

    /// <summary>Asks for the part of one gem, which its picture tells.</summary>
    public static GemRow Asking(int slot, params Gem[] gems) =>
        new(gems[slot].Part, [.. gems.Select((gem, i) => i == slot ? gem with { Lower = Gem.Unknown } : gem)]);

    public static GemRow AskingWhole(int slot, params Gem[] gems) =>
        new(gems[slot].Whole, [.. gems.Select((gem, i) => i == slot ? gem with { Upper = Gem.Unknown } : gem)]);

    /// <summary>Asks for the part of one gem that is still blank, so it must be worked out from the others.</summary>
    public static GemRow AskingBlank(int slot, params Gem[] gems) =>
        new(gems[slot].Part, [.. gems.Select((gem, i) => i == slot ? gem with { Lower = Gem.Unknown, Part = 0 } : gem)]);

    /// <summary>Where a record names no answer, it is the value behind the "?".</summary>
    /// <exception cref="FormatException">Nobody can answer it.</exception>
    public static GemRow Read(ResponseQuestion_P128 record)
    {
        Gem[] gems =
        [
            Read(record.c1, record.c1u, record.c1d, record.c1au, record.c1ad), Read(record.c2, record.c2u, record.c2d, record.c2au, record.c2ad),
            Read(record.c3, record.c3u, record.c3d, record.c3au, record.c3ad), Read(record.c4, record.c4u, record.c4d, record.c4au, record.c4ad),
        ];
        var asked = Array.Find(gems, gem => gem.IsAsked) ?? throw new FormatException($"Question {record.id} asks for no number");
        var answer = string.IsNullOrEmpty(record.answer) ? asked.Upper == Gem.Unknown ? asked.Whole : asked.Part : Number(record.answer);
        return answer is >= 0 and <= HighestAnswer ? new(answer, gems) : throw new FormatException($"{answer} can't be set with two digits");
    }

    public ResponseQuestion_P128 ToRecord()
    {
        var (a, b, c, d) = (Gems[0], Gems[1], Gems[2], Gems[3]);
        return new()
        {
            id = "0", difficulty = "1", answer = $"{Answer}",
            c1 = Id(a), c1u = a.Upper, c1d = a.Lower, c1au = $"{a.Whole}", c1ad = $"{a.Part}",
            c2 = Id(b), c2u = b.Upper, c2d = b.Lower, c2au = $"{b.Whole}", c2ad = $"{b.Part}",
            c3 = Id(c), c3u = c.Upper, c3d = c.Lower, c3au = $"{c.Whole}", c3ad = $"{c.Part}",
            c4 = Id(d), c4u = d.Upper, c4d = d.Lower, c4au = $"{d.Whole}", c4ad = $"{d.Part}",
        };

        static string Id(Gem gem) => $"{Array.IndexOf(Gem.Shapes, gem.Shape)}";
    }

    /// <summary>Like parts are counted together; unlike ones are first made alike.</summary>
    private string Added(string signs)
    {
        var fractions = Gems.Select(gem => new Fraction(gem.IsAsked ? Answer : gem.Part, gem.Whole)).ToArray();
        var common = fractions.Aggregate(1, (all, fraction) => Fraction.Lcm(all, fraction.Denominator));
        var areAlike = fractions.All(fraction => fraction.Denominator == common);
        return string.Concat(fractions.Select((fraction, i) =>
            $"{(i > 0 ? signs[i - 1] : "")}{fraction.Over(common).Numerator}{(areAlike ? "" : $"/{common}")}"));
    }

    private static Gem Read(string? id, string? upper, string? lower, string? whole, string? part) =>
        Number(id) is var shape && shape >= 0 && shape < Gem.Shapes.Length && Number(whole) is > 0 and var parts && Number(part) is >= 0 and var taken
            ? new(Gem.Shapes[shape], taken, parts) { Upper = upper ?? "", Lower = lower ?? "" }
            : throw new FormatException($"There is no gem \"{id}\" with {part} of {whole}");

    private static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : -1;
}
