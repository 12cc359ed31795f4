using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The order in words, and the pieces that make it: each a code, a comma and a turn from 1 to 4. Both builds read it.</summary>
public sealed class ResponseQuestion_P283 : ResponseQuestion
{
    public string? shape_count, answer_option_1, answer_option_2, answer_option_3, answer_option_4;

    public static ResponseQuestion_P283 Of(string question, params string[] options)
    {
        string Option(int index) => options.ElementAtOrDefault(index) ?? "FALSE";
        return new()
        {
            question = question, difficulty = "1", shape_count = $"{options.Length}",
            answer_option_1 = Option(0), answer_option_2 = Option(1), answer_option_3 = Option(2), answer_option_4 = Option(3),
        };
    }
}
