using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Game.Core;

/// <summary>
/// A player's name in the language chosen. Only the words of a nickname are translated, and what a guest without any name is called.
/// What somebody has typed stays as it is. Kept and sent are the English words.
/// </summary>
public static class PlayerNames
{
    private const string Context = "##nickname";

    /// <param name="name">As the service gives it. A number may stand behind a nickname that two children have.</param>
    public static string Shown(string name) => name.Split(' ') switch
    {
        [AccountRules.GuestName] => Localiser.Translate(name),
        [var first, var second, .. var rest] when NicknameWords.First.Contains(first) && Localiser.Text(second + Context) != "" =>
            string.Join(' ', [Localiser.Translate("{0} {1}" + Context, Word(first), Word(second)), .. rest]),
        _ => name,
    };

    /// <summary>One of the words that a nickname is chosen from.</summary>
    public static string Word(string word) => Localiser.Translate(word + Context);
}
