using System.Text.RegularExpressions;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>
/// A solved sentence as dots, each number in a colour of its own and "?" in orange. 8 − 5 is eight dots, five of them crossed out.
/// </summary>
public sealed partial class SentenceDots : Behaviour
{
    public const int Most = 20;
    private const int PerRow = 10, Pitch = 78;

    public List<Sprite> dots = [];

    /// <summary>Shows none for a sentence with other signs or larger numbers.</summary>
    public void Show(MissingNumberQuestion question)
    {
        const int first = 1, sign = 2, second = 3, result = 4;
        var terms = Sentence().Match(question.Second).Groups;
        int Number(int term) => terms[term].Value == "?" ? question.Answer : int.Parse(terms[term].Value);
        var takesAway = terms[sign].Value == "-";
        var (whole, rest) = takesAway ? (first, result) : (result, first);
        var count = terms[whole].Success && Number(whole) <= Most ? Number(whole) : 0;
        foreach (var (i, dot) in dots.Index())
        {
            dot.Object.Active = i < count;
            if (i >= count)
                continue;
            var term = i < Number(rest) ? rest : second;
            var isAsked = terms[term].Value == "?" || takesAway && terms[whole].Value == "?";
            dot.Picture = DoorArt.Dot(isAsked ? Tint.Orange : term == second ? Tint.Pink : Tint.Blue, takesAway && term == second);
            dot.At((i % PerRow - (Math.Min(count, PerRow) - 1) / 2f) * Pitch, ((count - 1) / PerRow / 2f - i / PerRow) * Pitch);
        }
    }

    [GeneratedRegex(@"^([0-9]{1,2}|\?)([-+])([0-9]{1,2}|\?)=([0-9]{1,2}|\?)$")]
    private static partial Regex Sentence();
}
