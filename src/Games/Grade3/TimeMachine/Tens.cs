using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>How the questions are written: a number, and the ten to which it is rounded.</summary>
public static class Tens
{
    /// <summary>Throws over a question that the machine can't show; the host then says a kind word and leads back.</summary>
    /// <param name="tensLieBelow">A number that is a ten already is the lower of the two, not the upper.</param>
    public static Rounding Read(ResponseQuestion record, bool tensLieBelow = false)
    {
        var asked = Rounding.Read(record.question, record.answer, 10, tensLieBelow);
        return asked.Number.IsWhole ? asked : throw new FormatException($"Question {record.id} rounds {record.question}");
    }

    public static ResponseQuestion Record(int number) =>
        new() { question = $"{number}", answer = $"{((Fraction)number).RoundedTo(10)}", difficulty = "1" };
}
