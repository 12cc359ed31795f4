using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>A subtraction of whole tens, such as 50 − 20 = 30.</summary>
public sealed record TensQuestion(int Whole, int Taken)
{
    public int Left => Whole - Taken;

    public string Equation => $"{Whole} - {Taken} = ?";
}

/// <summary>The question as two teams of cars, each car worth ten.</summary>
/// <param name="TeamA">What the first team's label shows.</param>
/// <param name="TeamB">What the second team's label shows.</param>
/// <param name="Answer">What the answer label shows.</param>
/// <param name="TeamBParks">The child parks the second team's cars, not the first's.</param>
/// <param name="CarsToPark">Cars to park before the missing number can be set.</param>
/// <param name="SetsAnswer">The child sets the answer label, not the second team's.</param>
/// <param name="Expected">The missing number.</param>
public sealed record CarsLayout(
    string TeamA, string TeamB, string Answer, bool TeamBParks, int CarsToPark, bool SetsAnswer, int Expected);

/// <summary>The question as lingos, each worth ten, that the child adds and feeds to a monster.</summary>
/// <param name="First">The first label.</param>
/// <param name="Second">The second label. It stands left of the first at level 5, where the first number is missing.</param>
/// <param name="Given">Lingos that come by themselves.</param>
/// <param name="CompleteAt">The value of the lingos at which the whole equation appears; null when it appears after the given ones.</param>
/// <param name="Expected">The value of the lingos that answers the question.</param>
/// <param name="IsWholeMissing">The number taken from is asked for, so lingos are added, not fed.</param>
public sealed record LingosLayout(string First, string Second, int Given, int? CompleteAt, int Expected, bool IsWholeMissing = false)
{
    /// <summary>The whole sentence: both labels in the order in which they are read.</summary>
    public string Equation => IsWholeMissing ? Second + First : $"{First} {Second}";
}

/// <summary>The question as two tubes of cells, whose tens cancel each other out.</summary>
/// <param name="Tube1">What stands over the tube of the number taken from.</param>
/// <param name="Tube2">What stands over the tube of the number taken away.</param>
/// <param name="AnswerGiven">The answer's cells are there from the start; else the child builds them.</param>
/// <param name="StartsFull">The first tube is done and the second full: the child takes cells out of it.</param>
public sealed record TubesLayout(string Equation, string Tube1, string Tube2, bool AnswerGiven, bool StartsFull = false);

/// <summary>A child takes tens from tens. From level 3 on, another number than the result is missing.</summary>
public static class BreakingTensRules
{
    public const int Most = 90;

    /// <summary>So many cars, lingos or cells make the largest number.</summary>
    public const int Pieces = Most / 10;

    public static TensQuestion Tutorial { get; } = new(30, 10);

    public static TensQuestion TubesTutorial(int level) => level switch { 1 => new(50, 10), 2 => new(50, 30), _ => new(40, 30) };

    public static ResponseQuestion_P201 Write(TensQuestion question) => new()
    {
        question = question.Equation, answer = Text(question.Left), question_options = [Text(question.Whole), Text(question.Taken)],
    };

    /// <summary>Null when the record is no subtraction of whole tens up to 90, or its answer is not the difference.</summary>
    public static TensQuestion? Read(ResponseQuestion_P201 record) =>
        record.question_options is [var from, var off, ..]
        && Tens(from) is { } whole && Tens(off) is { } taken && Tens(record.answer) == whole - taken
            ? new(whole, taken)
            : null;

    public static CarsLayout Cars(TensQuestion question, int level)
    {
        var (whole, taken, left) = (question.Whole, question.Taken, question.Left);
        return level switch
        {
            1 or 2 => new(Text(whole), Text(taken), "0", TeamBParks: false, whole / 10, SetsAnswer: true, left),
            3 or 4 => new(Text(whole), "?", Text(left), TeamBParks: false, whole / 10, SetsAnswer: false, taken),
            _ => new(Text(taken), "?", Text(left), TeamBParks: true, taken / 10, SetsAnswer: false, whole),
        };
    }

    public static LingosLayout Lingos(TensQuestion question, int level)
    {
        var (whole, taken, left) = (question.Whole, question.Taken, question.Left);
        return level switch
        {
            1 or 2 => new(Text(whole), $"- {Text(taken)} = ?", whole / 10, null, left),
            3 => new(Text(whole), $"- {Text(taken)} = ?", 0, whole, left),
            4 => new(Text(whole), $"- {Text(left)} = ?", 0, whole, taken),
            _ => new(Text(left), $"? - {Text(taken)} = ", 0, left, whole, IsWholeMissing: true),
        };
    }

    public static TubesLayout Tubes(TensQuestion question, int level)
    {
        var (whole, taken, left) = (Text(question.Whole), Text(question.Taken), Text(question.Left));
        return level switch
        {
            1 or 2 => new(question.Equation, whole, taken, AnswerGiven: false),
            3 => new($"? - {taken} = {left}", "?", taken, AnswerGiven: true),
            _ => new($"{whole} - ? = {left}", whole, "?", AnswerGiven: true, StartsFull: level == 5),
        };
    }

    /// <summary>A label after a tap on +10 or −10. "?" counts as nothing yet.</summary>
    public static string Change(string label, int change) => Text(Math.Clamp((Tens(label) ?? 0) + change, 0, Most));

    /// <summary>What a label says, or null for anything but whole tens up to 90.</summary>
    public static int? Tens(string? label) =>
        WholeNumber.Read(label) is <= Most and var value && value % 10 == 0 ? value : null;

    private static string Text(int number) => number.ToString();
}
