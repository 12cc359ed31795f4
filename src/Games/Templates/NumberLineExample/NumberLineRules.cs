using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

public sealed class ResponseQuestion_Example : ResponseQuestion
{
    /// <summary>The ruler's first value, as the question names it.</summary>
    public string? option_from { get; set; }

    /// <summary>Units on the ruler.</summary>
    public float option_until_total { get; set; }

    /// <summary>How many of its marks bear a number: see <see cref="NumberLineRules.NumberEvery"/>.</summary>
    public string? ruler_type { get; set; }
}

public static class NumberLineRules
{
    /// <summary>Type 1 numbers every mark, type 2 every second, type 3 every fifth, any other only the ends.</summary>
    public static int NumberEvery(string? rulerType) => rulerType switch { "1" => 1, "2" => 2, "3" => 5, _ => 0 };

    public static ResponseQuestion_Example Record(int number, int total = 10, int rulerType = 1) =>
        new() { question = $"{number}", answer = $"{number}", option_from = "0", option_until_total = total, ruler_type = $"{rulerType}", difficulty = "1" };
}
