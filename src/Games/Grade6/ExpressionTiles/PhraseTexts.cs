using Tolvik.Engine;
using Tolvik.Game.Core;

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

    private static string Written(string named)
    {
        var ink = TileFace.TintOf(named[0]).Ink;
        var hex = string.Concat(new[] { ink.R, ink.G, ink.B }.Select(part => $"{(int)MathF.Round(part * 255):X2}"));
        return $"[{hex}]{(char.IsAsciiLetter(named[0]) ? $"[i]{named}[/i]" : named)}[-]";
    }
}
