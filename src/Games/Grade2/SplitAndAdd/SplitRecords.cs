using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>The numbers on up to four robots; one that the level leaves out has a 0.</summary>
public sealed class ResponseQuestion_P201 : ResponseQuestion
{
    [Numbered(5, "question_option_#")] public string?[] question_options { get; set; } = [];
    public string? question_modifier { get; set; }

    public static ResponseQuestion_P201 Of(params IReadOnlyList<int> numbers) =>
        new() { question_options = [.. numbers.Concat([0, 0, 0, 0]).Take(4).Select(number => $"{number}")] };
}
