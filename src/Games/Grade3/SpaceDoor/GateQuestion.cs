using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>A number fact on a door, in one sentence or in two. "?" always stands for the same number.</summary>
public sealed partial record GateQuestion(string Text, int Answer) : IQuestion<ResponseQuestion_P226>
{
    private const int Ten = 10;

    public string[] Sentences => Text.Split(',');

    /// <summary>The fact as equal rows that can be counted. Null where the first sentence tells no whole and no other factor.</summary>
    public (int Rows, int Each)? EqualRows() => EqualRows(Answer);

    /// <summary>The equal rows that this number makes in the place of "?".</summary>
    public (int Rows, int Each)? EqualRows(int number)
    {
        int[] known = [.. Number().Matches(Sentences[0]).Select(number => int.Parse(number.Value, CultureInfo.InvariantCulture))];
        if (known.Length != 2 || known.Min() * Answer != known.Max())
            return null;
        return Text.StartsWith('?') ? (number, known.Min()) : (known.Min(), number);
    }

    /// <summary>Throws over a question that no tablet answers; the host then says a kind word and leads back.</summary>
    public static GateQuestion Read(ResponseQuestion_P226 record) =>
        record.question is { } text && text.Contains('?')
        && WholeNumber.Read(record.answer) is { } answer
            ? new(text, answer)
            : throw new FormatException($"Question {record.id} asks for no number");

    public ResponseQuestion_P226 ToRecord() => new() { question = Text, answer = $"{Answer}" };

    /// <summary>
    /// The division and its multiplication, a text for each tile. Both come from the first sentence, so they always belong together.
    /// </summary>
    public (string[] Division, string[] Multiplication) Tiles() =>
        Sentences[0].Split('=')[0].Split('÷') is [var dividend, var divisor]
            ? ([dividend, "÷", divisor, "=", "?"], ["?", "×", divisor, "=", dividend])
            : throw new FormatException($"{Text} begins with no division");

    /// <summary>
    /// The numbers on the tablets, in the order shown: the answer, and others of its ten, as 1 to 10 or 11 to 20. All of a table's
    /// factors are as likely there, so neither size nor order tells the answer.
    /// </summary>
    public string[] Choices(int count, Random random)
    {
        var first = (Answer - 1) / Ten * Ten + 1;
        var others = random.Shuffled(Enumerable.Range(first, Ten).Where(number => number != Answer)).Take(count - 1);
        return random.Shuffled(others.Append(Answer).Select(number => $"{number}"));
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
