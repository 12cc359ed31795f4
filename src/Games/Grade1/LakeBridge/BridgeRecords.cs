using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>A pattern has its terms in the options; an addition has its numbers in question and modifier.</summary>
public sealed class ResponseQuestion_P203 : ResponseQuestion
{
    [Numbered(5, "question_option_#")] public string?[] question_options { get; set; } = [];
    public string? question_modifier { get; set; }

    /// <summary>Five terms, from left to right.</summary>
    public static ResponseQuestion_P203 Pattern(int first, int stride) =>
        new() { question_options = [.. Enumerable.Range(0, 5).Select(i => $"{first + i * stride}")] };

    public static ResponseQuestion_P203 Addition(int first, int second) =>
        new() { question = $"{first}", question_modifier = $"{second}", answer = $"{first + second}" };
}
