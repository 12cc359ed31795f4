using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The first pair, and the three rows of its table.</summary>
public sealed class ResponseQuestion_Toy : ResponseQuestion
{
    [Numbered(3, "answer_option_#")] public string?[] answer_options { get; set; } = [];

    public static ResponseQuestion_Toy Of(string question, params string[] rows) =>
        new() { question = question, difficulty = "1", answer_options = rows };
}
