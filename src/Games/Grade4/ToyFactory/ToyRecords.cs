using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The first pair, and the three rows of its table.</summary>
public sealed class ResponseQuestion_Toy : ResponseQuestion
{
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
    public string? answer_option_3 { get; set; }

    public static ResponseQuestion_Toy Of(string question, params ReadOnlySpan<string> rows) => new()
    {
        question = question, difficulty = "1", answer_option_1 = rows[0], answer_option_2 = rows[1], answer_option_3 = rows[2],
    };
}
