using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.FractionMinefield;

/// <summary>A field that the first fraction cuts into columns and the second into rows. Where both meet lie the mines.</summary>
public sealed record FieldProduct(Fraction First, Fraction Second) : IQuestion<ResponseQuestion>
{
    public const int MostParts = 6, MostCells = MostParts * MostParts;

    private const int FewestParts = 2;

    /// <summary>Mines over cells, and so never reduced.</summary>
    public Fraction Product => First * Second;

    public string Question => $"{First}x{Second}";

    /// <summary>Reads "2/3x3/5". Throws over fractions that can't be drawn on the field.</summary>
    public static FieldProduct Read(ResponseQuestion record) =>
        record.question?.Split('x') is [var first, var second]
        && Fraction.TryParse(first, out var across) && Fraction.TryParse(second, out var down) && IsPart(across) && IsPart(down)
            ? new(across, down)
            : throw new FormatException($"\"{record.question}\" is no part of a field");

    public ResponseQuestion ToRecord() => new() { question = Question, answer = $"{Product}", difficulty = "1" };

    /// <summary>Any fraction of the same value is right.</summary>
    public bool IsRight(Fraction entered) => entered == Product;

    private static bool IsPart(Fraction fraction) =>
        fraction.Denominator is >= FewestParts and <= MostParts && fraction.Numerator >= 1 && fraction.Numerator <= fraction.Denominator;
}
