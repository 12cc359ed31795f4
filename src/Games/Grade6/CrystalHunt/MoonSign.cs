using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>What a moon stands for: a number on the rock itself, or a word on a plate across it.</summary>
public sealed class MoonSign : Behaviour
{
    private const int OneLine = 98, LargeLine = 124, TwoLines = 184, AroundText = 26, WordSize = 58, Widest = 310;

    /// <summary>The number or word. Once a wrong one is explained, its name, if it has one, and below it what that looks like.</summary>
    public Label label, meaning;
    public Sprite plate;

    public void Show(string choice)
    {
        var isNumber = PartQuestion.IsNumber(choice);
        label.Style = isNumber ? Letters.Number with { Size = 150 } : Letters.Heading with { Size = WordSize };
        label.Text = PartQuestion.TextOf(choice);
        label.Object.Y = 4;
        meaning.Text = "";
        plate.Become(AsteroidArt.Plate(label.Width + 2 * AroundText, OneLine));
        plate.Object.Active = !isNumber;
    }

    public void Explain(string name, string look)
    {
        (label.Style, label.Text, meaning.Text) = (Letters.Heading with { Size = WordSize }, name, look);
        (label.Object.Y, meaning.Object.Y) = (42, name == "" ? 4 : -36);
        // So that the plate of an outer moon stays on the stage.
        var width = Math.Min(meaning.Width, Widest);
        meaning.Object.LocalScale = new(width / Math.Max(1f, meaning.Width));
        plate.Become(AsteroidArt.Plate(Math.Max(label.Width, width) + 2 * AroundText, name == "" ? LargeLine : TwoLines));
        plate.Object.Show();
    }
}
