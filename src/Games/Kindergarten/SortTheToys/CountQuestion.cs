namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>A question of the plain build: sort the toys, then tell how many there are in one wagon or in both.</summary>
public sealed record CountQuestion(Load Load, string Text, int Answer)
{
    public const int HighestAnswer = 20;

    public const string Total = "What is the total number of shapes?";
    public const string Circle = "How many circle toys are there?", Square = "How many square toys are there?";
    public const string Red = "How many red toys are there?", Blue = "How many blue toys are there?";
    public const string Most = "How many toys are in the category with the most number of toys?";
    public const string Least = "How many toys are in the category with the least number of toys?";

    /// <summary>Throws over a question whose answer is no count of its toys, or can't be entered.</summary>
    /// <param name="lot">From 0 to 1. It chooses the looks that the level leaves open.</param>
    public static CountQuestion Read(ResponseQuestion_RivudadiThemePark record, float lot)
    {
        var (left, right) = record.difficulty switch
        {
            "1" or "2" => Shapes(isRed: lot > 0.5f),
            "3" => Colours(isCircle: false),
            "4" or "5" => lot > 0.5f ? Colours(isCircle: lot > 0.75f) : Shapes(isRed: lot > 0.25f),
            _ => throw new FormatException($"Unknown difficulty. difficulty = {record.difficulty}"),
        };
        var load = Load.Read(byColour: left.IsRed != right.IsRed, (left, record.question_param_1), (right, record.question_param_2));
        return int.TryParse(record.answer, out var answer) && answer is >= 1 and <= HighestAnswer
            && Wording(load, answer, bySize: record.difficulty == "2") is { } text
            ? new(load, text, answer)
            : throw new FormatException($"The toys of question {record.id} don't give its answer");
    }

    public static ResponseQuestion_RivudadiThemePark Record(int left, int right, int answer, int level) => new()
    {
        id = "0", difficulty = $"{level}", question = "", answer = $"{answer}", question_param_1 = $"{left}", question_param_2 = $"{right}",
    };

    private static (ToyKind, ToyKind) Shapes(bool isRed) => (new(IsCircle: true, isRed), new(IsCircle: false, isRed));

    private static (ToyKind, ToyKind) Colours(bool isCircle) => (new(isCircle, IsRed: true), new(isCircle, IsRed: false));

    /// <summary>Of two equal heaps none has the most, so one is asked for by its shape.</summary>
    private static string? Wording(Load load, int answer, bool bySize)
    {
        var (left, right) = (load.Count(load.Left), load.Count(load.Right));
        if (answer == left + right)
            return Total;
        if (answer != left && answer != right)
            return null;
        if (bySize && left != right)
            return answer == Math.Max(left, right) ? Most : Least;
        return load.ByColour ? answer == left ? Red : Blue : answer == left ? Circle : Square;
    }
}
