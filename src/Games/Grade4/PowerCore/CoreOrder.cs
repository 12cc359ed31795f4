using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>How much power the core needs, and the pieces that it can be put together from.</summary>
/// <param name="Product">As the core shows it: "3 x 1/4", or a fraction alone.</param>
/// <param name="Counts">How many of each piece make it. Other mixes may be as right.</param>
public sealed record CoreOrder(string Product, Fraction Power, Fraction[] Pieces, int[] Counts) : IQuestion<ResponseQuestion_P273>
{
    public const int Kinds = 5;

    private const char Parted = '-', Listed = ',';

    private static readonly string[] UnitPieces = ["1/2", "1/3", "1/4", "1/5", "1/6"];

    /// <summary>The tutorial's.</summary>
    public static ResponseQuestion_P273 First => Of("3 x 1/4", "3/4 - 0,0,3,0,0", "1");

    /// <summary>
    /// "3 x 1/4=6 x 1/8", or "3 x 1/4=3/4" where the pieces only say the same again, and "3 x 1/4≠2 x 1/4" after a mistake.
    /// </summary>
    public string JudgedBy(IEnumerable<int> counts)
    {
        var taken = string.Join('+', Pieces.Zip(counts).Where(taken => taken.Second > 0)
            .Select(taken => taken.Second == 1 ? $"{taken.First}" : $"{taken.Second} x {taken.First}"));
        var sign = PowerOf(counts) == Power ? '=' : '≠';
        return taken.Length == 0 ? Product : $"{Product}{sign}{(taken == Product ? $"{Power}" : taken)}";
    }

    /// <summary>Throws over an order that can't be shown; the host then says a kind word and leads back.</summary>
    public static CoreOrder Read(ResponseQuestion_P273 record)
    {
        var pieces = Array.ConvertAll(record.question_params, Fraction.Parse);
        var answer = (record.answer ?? "").Split(Parted);
        var power = Fraction.Parse(answer[0]);
        var counts = answer.Length > 1 ? [.. answer[1].Split(Listed).Select(Number)] : OfOneKind(power, pieces);
        return counts.Length == Kinds && Arithmetic.TryEvaluate(record.question ?? "", out var product) && product == power
            ? new(record.question!, power, pieces, counts)
            : throw new FormatException($"Nothing makes {record.question} from {record.answer}");

        static int Number(string count) => int.Parse(count, CultureInfo.InvariantCulture);
    }

    /// <summary>An order as the service sends it, with the pieces from 1/2 to 1/6.</summary>
    public static ResponseQuestion_P273 Of(string product, string answer, string difficulty) =>
        Write(product, answer, difficulty, UnitPieces);

    public ResponseQuestion_P273 ToRecord() => Write(Product, Answer(Counts), "1", [.. Pieces.Select(piece => $"{piece}")]);

    /// <summary>What these make, and how: "3/4 - 1,0,1,0,0".</summary>
    public string Answer(IEnumerable<int> counts)
    {
        var made = PowerOf(counts);
        return $"{(made == Power ? Power : made)} {Parted} {string.Join(Listed, counts)}";
    }

    /// <summary>What these make, with up to seven digits: 0.75, 1.666667.</summary>
    public string Digits(IEnumerable<int> counts) => ((float)PowerOf(counts)).ToString("G7", CultureInfo.InvariantCulture);

    public Fraction PowerOf(IEnumerable<int> counts) =>
        Pieces.Zip(counts).Aggregate(new Fraction(0, 1), (sum, next) => (sum + next.First * next.Second).Reduced);

    /// <summary>Where an answer doesn't say how it is made: the first piece that makes it alone.</summary>
    private static int[] OfOneKind(Fraction power, Fraction[] pieces)
    {
        var fitting = Array.FindIndex(pieces, piece => (power / piece).IsWhole);
        return [.. pieces.Select((piece, i) => i == fitting ? (power / piece).Whole : 0)];
    }

    private static ResponseQuestion_P273 Write(string product, string answer, string difficulty, string[] pieces) =>
        new() { question = product, answer = answer, difficulty = difficulty, question_params = pieces };
}
