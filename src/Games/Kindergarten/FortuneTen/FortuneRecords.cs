using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>Play reads only its id: the cards are dealt on the device.</summary>
public sealed class ResponseQuestion_P284 : ResponseQuestion
{
    public string? ans1, ans2, ans3;

    public static List<ResponseQuestion_P284> BuiltIn() =>
    [
        Of("1", "5", "=", "8", "2", "5"),
        Of("2", "7", "<", "4", "7", "6"),
        Of("3", "5", "=", "2", "1", "9"),
        Of("4", "6", "<", "5", "3", "5"),
        Of("5", "2", ">", "9", "4", "1"),
    ];

    private static ResponseQuestion_P284 Of(string id, string question, string answer, string ans1, string ans2, string ans3) =>
        new() { id = id, question = question, answer = answer, difficulty = id, ans1 = ans1, ans2 = ans2, ans3 = ans3 };
}
