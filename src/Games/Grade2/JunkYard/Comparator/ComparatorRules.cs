using System.Globalization;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Two lengths in whole units, and their difference as the answer.</summary>
public sealed class ResponseQuestion_P228 : ResponseQuestion
{
    public string? question_object_1 { get; set; }
    public string? question_object_2 { get; set; }
}

public readonly record struct JunkPair(int First, int Second) : IQuestion<ResponseQuestion_P228>
{
    public const string Prompt = "What is the difference?";

    /// <summary>What the dials go up to.</summary>
    public const int Highest = 20;

    public int Longest => Math.Max(First, Second);

    public int Difference => Math.Abs(First - Second);

    /// <exception cref="FormatException">The dials can't give the answer: 0 is none.</exception>
    public static JunkPair Read(ResponseQuestion_P228 record)
    {
        var pair = new JunkPair(Number(record.question_object_1), Number(record.question_object_2));
        return pair is { First: > 0, Second: > 0, Longest: <= Highest, Difference: > 0 } && Number(record.answer) == pair.Difference ? pair
            : throw new FormatException($"Nobody can set {record.question_object_1} - {record.question_object_2} = {record.answer}");

        static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    public ResponseQuestion_P228 ToRecord() => new()
    {
        difficulty = "1", question = Prompt,
        question_object_1 = $"{First}", question_object_2 = $"{Second}", answer = $"{Difference}",
    };
}
