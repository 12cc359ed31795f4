using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.NumberPyramid;

/// <summary>The numbers of five steps, as they are counted.</summary>
public sealed class ResponseQuestion_P197 : ResponseQuestion
{
    public string? question_option_1 { get; set; }
    public string? question_option_2 { get; set; }
    public string? question_option_3 { get; set; }
    public string? question_option_4 { get; set; }
    public string? question_option_5 { get; set; }

    public static ResponseQuestion_P197 Counted(int first, int stride) => new()
    {
        question_option_1 = $"{first}",
        question_option_2 = $"{first + stride}",
        question_option_3 = $"{first + 2 * stride}",
        question_option_4 = $"{first + 3 * stride}",
        question_option_5 = $"{first + 4 * stride}",
    };
}
