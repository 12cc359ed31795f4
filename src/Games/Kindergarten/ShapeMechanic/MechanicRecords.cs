using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The order in words, and the pieces that make it: each a code, a comma and a turn from 1 to 4. Both builds read it.</summary>
public sealed class ResponseQuestion_P283 : ResponseQuestion
{
    public string? shape_count { get; set; }
    [Numbered(4, "answer_option_#", Absent = "FALSE")] public string?[] answer_options { get; set; } = [];

    public static ResponseQuestion_P283 Of(string question, params string[] options) =>
        new() { question = question, difficulty = "1", shape_count = $"{options.Length}", answer_options = options };
}
