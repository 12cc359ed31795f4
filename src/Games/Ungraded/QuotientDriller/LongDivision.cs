using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.QuotientDriller;

/// <summary>
/// A number of four digits, divided by one digit as it is done on paper: column by column, from the thousands down to the ones.
/// Columns count from 0.
/// </summary>
public sealed record LongDivision(int Dividend, int Divisor) : IQuestion<ResponseQuestions_StandardAlgorithm>
{
    public const int Columns = 4;

    private static readonly int[] Units = [1000, 100, 10, 1];

    public int Quotient => Dividend / Divisor;

    public int Remainder => Dividend % Divisor;

    public bool IsDrillable => Dividend is >= 1000 and <= 9999 && Divisor is >= 1 and <= 9;

    /// <summary>Throws over what isn't worked out rightly or has another length; the host then says a kind word and leads back.</summary>
    public static LongDivision Read(ResponseQuestions_StandardAlgorithm record)
    {
        int Number(string? text) => WholeNumber.Read(text) ?? -1;
        var division = new LongDivision(Number(record.question), Number(record.question_divisor));
        return division.IsDrillable && division.Quotient == Number(record.answer) && division.Remainder == Number(record.answer_remainder)
            ? division
            : throw new FormatException($"Question {record.id}, {record.question} divided by {record.question_divisor}, can't be drilled");
    }

    public ResponseQuestions_StandardAlgorithm ToRecord() => new()
    {
        question = $"{Dividend}", question_divisor = $"{Divisor}", answer = $"{Quotient}", answer_remainder = $"{Remainder}", difficulty = "1",
    };

    /// <summary>The dividend's digit in this column.</summary>
    public int Given(int column) => Dividend / Units[column] % 10;

    /// <summary>The quotient's digit in this column. The first is 0 if the divisor doesn't fit into the thousands.</summary>
    public int Digit(int column) => Quotient / Units[column] % 10;

    /// <summary>What is divided in this column: the rest of the one before, and the digit that is brought down to it.</summary>
    public int Working(int column) => (column > 0 ? 10 * Rest(column - 1) : 0) + Given(column);

    public int Product(int column) => Digit(column) * Divisor;

    public int Rest(int column) => Working(column) - Product(column);
}
