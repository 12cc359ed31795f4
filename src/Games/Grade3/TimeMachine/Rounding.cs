using System.Globalization;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>A number between two tens, and the one of them to which it is rounded.</summary>
public readonly record struct Rounding(int Number, int Answer, int Lower)
{
    /// <summary>The last ten that three digits can show.</summary>
    public const int Highest = 990;

    public int Upper => Lower + 10;

    public bool IsUp => Answer == Upper;

    /// <summary>Throws over a question that the machine can't show; the host then says a kind word and leads back.</summary>
    /// <param name="tensLieBelow">A number that is a ten already is the lower of the two, not the upper.</param>
    public static Rounding Read(ResponseQuestion record, bool tensLieBelow = false)
    {
        if (!int.TryParse(record.question, CultureInfo.InvariantCulture, out var number) || number <= 0
            || !int.TryParse(record.answer, CultureInfo.InvariantCulture, out var answer) || answer is < 0 or > Highest
            || answer % 10 != 0 || Math.Abs(answer - number) >= 10)
            throw new FormatException($"Question {record.id} rounds {record.question} to {record.answer}");
        var isLower = answer < number || answer == number && tensLieBelow;
        return new(number, answer, isLower ? answer : answer - 10);
    }

    public static ResponseQuestion Record(int number) =>
        new() { question = $"{number}", answer = $"{(number + 5) / 10 * 10}", difficulty = "1" };
}
