using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

static class PhraseTexts
{
    /// <summary>In the player's language, with each number and letter in the colour of its tile.</summary>
    public static void ShowPhrase(this Label label, Phrase phrase)
    {
        var text = GameSetting.GetLocalizedString("324_" + phrase.Key);
        foreach (var (i, named) in phrase.Vars.Index())
            text = text.Replace($"{{{i}}}", Written(named));
        label.Text = text;
    }

    /// <summary>Letters side by side are factors, and no word.</summary>
    public static void ShowExpression(this Label label, string row) => label.ShowSum(string.Concat(
        row.Select((sign, i) => i > 0 && char.IsAsciiLetter(sign) && char.IsAsciiLetter(row[i - 1]) ? $" {sign}" : $"{sign}")));

    private static string Written(string named)
    {
        var ink = TileFace.TintOf(named[0]).Ink;
        var hex = string.Concat(new[] { ink.R, ink.G, ink.B }.Select(part => $"{(int)MathF.Round(part * 255):X2}"));
        return $"[{hex}]{(char.IsAsciiLetter(named[0]) ? $"[i]{named}[/i]" : named)}[-]";
    }
}
