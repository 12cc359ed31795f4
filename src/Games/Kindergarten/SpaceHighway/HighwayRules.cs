using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>The ships of one side: those to count, and decoys of a third colour.</summary>
public readonly record struct Convoy(int Ships, int Decoys = 0)
{
    /// <summary>More would be too small to count.</summary>
    private const int Most = 20;

    public int Total => Ships + Decoys;

    public string DecoyText => Decoys > 0 ? $"{Decoys}" : "";

    public static Convoy Read(string? ships, string? decoys) =>
        new Convoy(Count(ships), string.IsNullOrEmpty(decoys) ? 0 : Count(decoys)) is { Total: <= Most } convoy
            ? convoy
            : throw new FormatException("There are too many ships for the highway");

    private static int Count(string? text) => byte.Parse(text ?? "", CultureInfo.InvariantCulture);
}

/// <summary>One question: two convoys meet, and the left one is compared with the right one.</summary>
public sealed record Meeting(Convoy Left, Convoy Right, Relation Answer) : IQuestion<ResponseQuestion_P288>
{
    public const string Prompt = "Show the correct sign!";
    public const int FirstWithDecoys = 3;

    public Meeting(Convoy left, Convoy right) : this(left, right, Relations.Between(left.Ships, right.Ships)) { }

    /// <summary>The ships of the fuller side. It sets how long the rows take to form, and counts decoys even where none come.</summary>
    public int AmountVehicleHighestOnOneSide => Math.Max(Left.Total, Right.Total);

    public static bool HasDecoys(int level) => level >= FirstWithDecoys;

    /// <summary>Whether the rows stay. At the other levels the ships scatter again.</summary>
    public static bool RowsStay(int level) => level is 1 or 3;

    public static Meeting ReadFlat(ResponseQuestion_P288 record) =>
        Read(new(record.left_question_1, record.left_question_2, record.right_question_1, record.right_question_2), record.answer);

    public static Meeting ReadNested(ResponseQuestion_P288 record) => Read(record.questions, record.answers?.answer);

    /// <summary>The question as this level shows it: without decoys at the first levels.</summary>
    public Meeting ShownAt(int level) => HasDecoys(level) ? this : this with { Left = new(Left.Ships), Right = new(Right.Ships) };

    public ResponseQuestion_P288 ToRecord() => new()
    {
        difficulty = "1", question = Prompt, answer = Answer.Sign(), answers = new(Answer.Sign()),
        left_question_1 = $"{Left.Ships}", left_question_2 = Left.DecoyText,
        right_question_1 = $"{Right.Ships}", right_question_2 = Right.DecoyText,
        questions = new($"{Left.Ships}", Left.DecoyText, $"{Right.Ships}", Right.DecoyText),
    };

    private static Meeting Read(ResponseQuestion_P288.Questions? counts, string? sign) => new(
        Convoy.Read(counts?.left_question_1, counts?.left_question_2),
        Convoy.Read(counts?.right_question_1, counts?.right_question_2),
        Relations.Find(sign) ?? throw new FormatException($"The wheel has no sign \"{sign}\""));
}
