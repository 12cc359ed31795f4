using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>A pattern has its terms in the options; an addition has its numbers in question and modifier.</summary>
public sealed class ResponseQuestion_P203 : ResponseQuestion
{
    public string? question_option_1 { get; set; }
    public string? question_option_2 { get; set; }
    public string? question_option_3 { get; set; }
    public string? question_option_4 { get; set; }
    public string? question_option_5 { get; set; }
    public string? question_modifier { get; set; }

    /// <summary>Five terms, from left to right.</summary>
    public static ResponseQuestion_P203 Pattern(int first, int stride) => new()
    {
        question_option_1 = $"{first}",
        question_option_2 = $"{first + stride}",
        question_option_3 = $"{first + 2 * stride}",
        question_option_4 = $"{first + 3 * stride}",
        question_option_5 = $"{first + 4 * stride}",
    };

    public static ResponseQuestion_P203 Addition(int first, int second) =>
        new() { question = $"{first}", question_modifier = $"{second}", answer = $"{first + second}" };
}
