using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>The numbers on up to four robots; one that the level leaves out has a 0.</summary>
public sealed class ResponseQuestion_P201 : ResponseQuestion
{
    public string? question_option_1 { get; set; }
    public string? question_option_2 { get; set; }
    public string? question_option_3 { get; set; }
    public string? question_option_4 { get; set; }
    public string? question_option_5 { get; set; }
    public string? question_modifier { get; set; }

    public static ResponseQuestion_P201 Of(params IReadOnlyList<int> numbers)
    {
        string At(int robot) => $"{(robot < numbers.Count ? numbers[robot] : 0)}";
        return new() { question_option_1 = At(0), question_option_2 = At(1), question_option_3 = At(2), question_option_4 = At(3) };
    }
}
