using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Play;

/// <summary>The words behind the positions that a player chose; the first of each list for who chose none.</summary>
static class Nicknames
{
    public static (string First, string Second) Of(Player player) => Of(player.Nickname1, player.Nickname2);

    public static (string First, string Second) Of(int one, int two) => (Word(NicknameWords.First, one), Word(NicknameWords.Second, two));

    /// <summary>Empty for who chose none.</summary>
    public static string Chosen(int one, int two)
    {
        var (first, second) = Of(one, two);
        return one > 0 || two > 0 ? $"{first} {second}" : "";
    }

    private static string Word(IReadOnlyList<string> words, int position) => words.ElementAtOrDefault(position - 1) ?? words[0];
}
