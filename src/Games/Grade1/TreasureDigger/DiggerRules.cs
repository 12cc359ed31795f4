using System.Globalization;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.TreasureDigger;

/// <summary>A number sentence as a way along the row of signs: from its first number to its result.</summary>
public sealed record TreasureTrail(string Sentence, int Start, int Result) : IQuestion<ResponseQuestion_P196>
{
    /// <summary>The row's signs run from 0 to this.</summary>
    public const int LastSign = 20;

    public const int Leap = 5;

    public int Hops => Math.Abs(Result - Start);

    /// <param name="change">Below 0 for a subtraction.</param>
    public static TreasureTrail Of(int start, int change) =>
        new($"{start} {(change < 0 ? '-' : '+')} {Math.Abs(change)} = ?", start, start + change);

    /// <exception cref="FormatException">The sentence doesn't begin with a number, or no sign bears its start or its result.</exception>
    public static TreasureTrail Read(ResponseQuestion record)
    {
        var sentence = record.question ?? "";
        return new(sentence, Sign(string.Concat(sentence.TakeWhile(char.IsAsciiDigit))), Sign(record.answer));
    }

    /// <summary>Where a move ends: one that would pass an end of the row stops there.</summary>
    public static int Walk(int from, int signs) => Math.Clamp(from + signs, 0, LastSign);

    public ResponseQuestion_P196 ToRecord() => new() { question = Sentence, answer = $"{Result}" };

    private static int Sign(string? text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number is >= 0 and <= LastSign
            ? number
            : throw new FormatException($"No sign of the row reads '{text}'");
}
