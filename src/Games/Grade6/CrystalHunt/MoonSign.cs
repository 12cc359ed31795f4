using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>What a moon stands for: a number on the rock itself, or a word on a plate across it.</summary>
public sealed class MoonSign : Behaviour
{
    private const int OneLine = 98, TwoLines = 184, AroundText = 26;

    /// <summary>The number or word, and below a word what it means, once that is explained.</summary>
    public Label label, meaning;
    public Sprite plate;

    /// <summary>A number as it stands, a word in the player's language.</summary>
    public static string TextOf(string choice) =>
        PartQuestion.IsNumber(choice) ? Sums.Write(choice) : GameSetting.GetLocalizedString("326_" + choice.ToUpperInvariant());

    public void Show(string choice)
    {
        var isNumber = PartQuestion.IsNumber(choice);
        label.Style = isNumber ? Letters.Number with { Size = 150 } : Letters.Heading with { Size = 58 };
        label.Text = TextOf(choice);
        label.Object.Y = 4;
        meaning.Text = "";
        plate.Become(AsteroidArt.Plate(label.Width + 2 * AroundText, OneLine));
        plate.Object.Active = !isNumber;
    }

    public void Explain(string text)
    {
        meaning.Text = text;
        (label.Object.Y, meaning.Object.Y) = (42, -36);
        plate.Become(AsteroidArt.Plate(Math.Max(label.Width, meaning.Width) + 2 * AroundText, TwoLines));
    }
}
