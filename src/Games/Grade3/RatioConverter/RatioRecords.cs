using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>Two sides joined by a colon, the right ratio, and three wrong ones.</summary>
public sealed class ResponseQuestion_P239 : ResponseQuestion
{
    [Numbered(3, "answer_option_#")] public string?[] answer_options { get; set; } = [];

    public static ResponseQuestion_P239 Of(string question, string answer, params string[] wrong) =>
        new() { question = question, answer = answer, difficulty = "1", answer_options = wrong };
}
