using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>How a card shows its number.</summary>
public enum CardForm { Objects, Digits, Word }

/// <summary>One question: four numbers, each one more than the last.</summary>
public sealed record NumberRun(int First) : IQuestion<ResponseQuestion_P343>
{
    public const int Length = 4, MostObjects = 10;

    /// <summary>One for each level. The first is the tutorial's.</summary>
    public static IReadOnlyList<NumberRun> BuiltIn { get; } = [new(1), new(11), new(7), new(17), new(4)];

    /// <summary>In counting order.</summary>
    public IReadOnlyList<int> Numbers => [.. Enumerable.Range(First, Length)];

    /// <summary>Throws over numbers that can't be tapped in counting order.</summary>
    public static NumberRun Read(ResponseQuestion_P343 record)
    {
        var numbers = (record.question ?? "").Split(',').Select(text => WholeNumber.Read(text) ?? -1).Order().ToArray();
        return numbers[0] >= 0 && new NumberRun(numbers[0]) is var run && run.Numbers.SequenceEqual(numbers)
            ? run
            : throw new FormatException($"Question {record.id} has no four numbers in a row: \"{record.question}\"");
    }

    /// <summary>
    /// Things to count at level 1, digits at 2 and 3, words at 4. At 5 each card is things or a word by chance, but not all four are
    /// alike; numbers that things can't show are words. Throws over a number that the level's form doesn't have.
    /// </summary>
    public IReadOnlyList<CardForm> DrawForms(int level, Random dice)
    {
        while (true)
        {
            CardForm[] forms = [.. Numbers.Select(number => DrawForm(number, level, dice))];
            if (level != 5 || First > MostObjects || forms.Distinct().Count() > 1)
                return forms;
        }
    }

    private static CardForm DrawForm(int number, int level, Random dice)
    {
        var (hasObjects, hasWord) = (number is >= 1 and <= MostObjects, number < WholeNumber.Words.Count);
        return level switch
        {
            1 when hasObjects => CardForm.Objects,
            2 or 3 => CardForm.Digits,
            4 when hasWord => CardForm.Word,
            5 when hasWord => hasObjects && dice.Next(2) == 0 ? CardForm.Objects : CardForm.Word,
            _ => throw new FormatException($"No card of level {level} can show {number}"),
        };
    }

    public ResponseQuestion_P343 ToRecord() =>
        new() { difficulty = "1", question = string.Join(',', Numbers), answer = string.Join(", ", Numbers) };
}
