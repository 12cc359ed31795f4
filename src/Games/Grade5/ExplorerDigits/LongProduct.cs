using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ExplorerDigits;

/// <summary>
/// A written multiplication. Each digit of the lower factor has a partial product, which stands below that digit and so has no
/// noughts at its end.
/// </summary>
public sealed partial record LongProduct(int Upper, string Lower) : IQuestion<ResponseQuestion_P307>
{
    /// <summary>The row of the first partial product. That of the result is the last.</summary>
    public const int FirstPartial = 2;

    /// <summary>The partial products, that of the ones first.</summary>
    public IReadOnlyList<int> Partials => [.. Lower.Reverse().Select(digit => Upper * (digit - '0'))];

    public int Product => Upper * int.Parse(Lower, CultureInfo.InvariantCulture);

    public IReadOnlyList<WrittenRow> Rows =>
    [
        new($"{Upper}"), new(Lower, "×"),
        .. Partials.Select((partial, place) => new WrittenRow($"{partial}", place > 0 ? "+" : "", place, IsRuledOff: place == 0)),
        new($"{Product}", IsRuledOff: true),
    ];

    /// <summary>"20 x 92" with "40/180". A third partial product isn't sent, but worked out.</summary>
    /// <exception cref="FormatException">It is no multiplication, or not worked out rightly.</exception>
    public static LongProduct Read(ResponseQuestion_P307 record)
    {
        var factors = Factors().Match(record.question ?? "");
        if (factors.Success)
        {
            var read = new LongProduct(int.Parse(factors.Groups[1].ValueSpan, CultureInfo.InvariantCulture), factors.Groups[2].Value);
            if (read.SentPartials == record.answer)
                return read;
        }
        throw new FormatException($"Question {record.id}, \"{record.question}\" with \"{record.answer}\", can't be laid out");
    }

    public ResponseQuestion_P307 ToRecord() => new() { difficulty = "1", question = $"{Upper} x {Lower}", answer = SentPartials };

    private string SentPartials => string.Join('/', Partials.Take(2));

    [GeneratedRegex(@"^\s*([1-9][0-9]{1,3})\s*x\s*([1-9][0-9]{1,2})\s*$")]
    private static partial Regex Factors();
}
