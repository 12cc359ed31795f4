using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.MineralRefinery;

/// <summary>
/// Two fractions as a block of cubes. The first one is counted in rows, which run on from one whole into the next; the second one in
/// columns, and takes no more than a whole.
/// </summary>
public sealed record MineralProduct(Fraction Rows, Fraction Columns) : IQuestion<MineralRecord>
{
    public const int FewestParts = 2, MostParts = 4, MostWholes = 3;

    /// <summary>Cubes in the block over cubes in a whole, and so never reduced.</summary>
    public Fraction Product => Rows * Columns;

    public int Cubes => Product.Numerator;

    /// <summary>"2 3/4x1/4". A whole number keeps its parts, as in "2 0/4": they say how a whole is cut.</summary>
    public string Question => $"{(Rows.Whole == 0 ? "" : $"{Rows.Whole} ")}{Rows.Rest.Numerator}/{Rows.Denominator}x{Columns}";

    /// <summary>Throws over what the board has no room for.</summary>
    public static MineralProduct Read(MineralRecord record) =>
        Fraction.TryParse(record.question_param_1, out var rows) && Fraction.TryParse(record.question_param_2, out var columns)
        && Fits(rows, MostWholes) && Fits(columns, 1)
            ? new(rows, columns)
            : throw new FormatException($"{record.question_param_1} times {record.question_param_2} doesn't fit the board");

    public MineralRecord ToRecord() => new()
    {
        question = Question, question_param_1 = $"{Rows}", question_param_2 = $"{Columns}", answer = $"{Product}",
    };

    private static bool Fits(Fraction fraction, int wholes) =>
        fraction.Denominator is >= FewestParts and <= MostParts && fraction.Numerator >= 1 && fraction <= wholes;
}

public sealed class MineralRecord : ResponseQuestion
{
    /// <summary>"11/4": may be more than one.</summary>
    public string? question_param_1 { get; set; }

    /// <summary>"3/4": at most one.</summary>
    public string? question_param_2 { get; set; }
}

/// <summary>The product as the child has entered it. All three terms begin at 0.</summary>
public readonly record struct MineralEntry(int Whole, int Numerator, int Denominator)
{
    public const int HighestTerm = 16;

    /// <summary>As the record keeps it: nothing stands between the whole and the numerator.</summary>
    public string Written => $"{Whole}{Numerator}/{Denominator}";

    /// <summary>As the child has set it, to be shown: "1 2/9".</summary>
    public string Shown => Numerator == 0 ? $"{Whole}" : $"{(Whole == 0 ? "" : $"{Whole} ")}{Numerator}/{Denominator}";

    /// <summary>1 0/0 is a whole number. What has cubes and no denominator, as 4/0, is none yet.</summary>
    public Fraction? Value => Denominator > 0 ? new(Whole * Denominator + Numerator, Denominator) : Numerator == 0 ? Whole : null;
}
