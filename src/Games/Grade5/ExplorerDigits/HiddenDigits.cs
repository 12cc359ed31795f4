using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.ExplorerDigits;

/// <summary>
/// Symbols lie over some digits of a written multiplication, each always over the same digit. The first hides the ones of the
/// lower factor, the second its tens; a lone one hides both.
/// </summary>
/// <param name="Digits">Behind each symbol.</param>
public sealed record HiddenDigits(LongProduct Sum, IReadOnlyList<int> Digits) : IQuestion<ResponseQuestion_P307>
{
    /// <summary>With three symbols, the partial products are covered too.</summary>
    private const int Most = 3;

    private const int None = -1;

    /// <summary>In the partial products: if two symbols could hide a digit, the one that comes first here does.</summary>
    private static readonly int[] OrderInPartials = [1, 0, 2];

    /// <summary>The upper factor of the first three levels is drawn, so a question hardly ever comes twice.</summary>
    /// <exception cref="FormatException">It can't be laid out, or a symbol would hide nothing.</exception>
    public static HiddenDigits Read(ResponseQuestion_P307 record, Random dice)
    {
        var tens = Digit(record.question_option_2);
        if (record.difficulty == "1")
            return new(new(DrawUpper(dice, digits: 3), $"{tens}{tens}"), [tens]);
        var ones = Digit(record.question_option_3);
        int Sent(int lowest, int highest) => int.TryParse(record.question_option_1, CultureInfo.InvariantCulture, out var factor)
            && factor >= lowest && factor <= highest ? factor : throw Unreadable(record.question_option_1);
        HiddenDigits Of(int upper, params int[] third) => new(new(upper, $"{tens}{ones}"), [ones, tens, .. third]);
        var read = record.difficulty switch
        {
            "2" => Of(DrawUpper(dice, digits: 3)),
            "3" => Of(DrawUpper(dice, digits: 4)),
            "4" => Of(Sent(100, 999), Digit(record.question_option_4)),
            "5" => Of(Sent(1000, 9999), Digit(record.question_option_4)),
            _ => throw Unreadable(record.difficulty),
        };
        return read.HidesAll ? read : throw Unreadable(record.question_option_4);
    }

    /// <summary>A number whose products don't end in the digit that it was multiplied by: 321 × 4 would tell the 4.</summary>
    public static int DrawUpper(Random dice, int digits)
    {
        var lowest = (int)Math.Pow(10, digits - 1);
        return dice.Until(dice => dice.Between(lowest, 10 * lowest - 1), static number => number % 10 is not (0 or 1 or 6));
    }

    /// <summary>Each symbol lies over some digit.</summary>
    public bool HidesAll => Enumerable.Range(0, Digits.Count).All(symbol => Cells.Any(cell => cell.Symbol == symbol));

    /// <summary>What is hidden, and by which symbol.</summary>
    public IEnumerable<(int Row, int Place, int Symbol)> Cells =>
        from row in Sum.Rows.Index()
        from digit in row.Item.Digits.Reverse().Index()
        let symbol = SymbolOver(row.Index, digit.Index, digit.Item - '0')
        where symbol != None
        select (row.Index, digit.Index + row.Item.Place, symbol);

    public ResponseQuestion_P307 ToRecord() => new()
    {
        question = Sum.Lower, answer = string.Join(' ', Digits),
        question_option_1 = Digits.Count == Most ? $"{Sum.Upper}" : null,
        question_option_2 = $"{Digits[Digits.Count > 1 ? 1 : 0]}",
        question_option_3 = Digits.Count > 1 ? $"{Digits[0]}" : null,
        question_option_4 = Digits.Count == Most ? $"{Digits[2]}" : null,
    };

    private int SymbolOver(int row, int place, int digit)
    {
        if (row == LongProduct.FirstPartial - 1)
            return Math.Min(place, Digits.Count - 1);
        var isPartial = row >= LongProduct.FirstPartial && row < LongProduct.FirstPartial + Sum.Partials.Count;
        return isPartial && Digits.Count == Most
            ? Array.Find([.. OrderInPartials, None], symbol => symbol == None || Digits[symbol] == digit) : None;
    }

    private static int Digit(string? text) => text is [>= '0' and <= '9' and var digit] ? digit - '0' : throw Unreadable(text);

    private static FormatException Unreadable(string? text) => new($"\"{text}\" hides no digit");
}
