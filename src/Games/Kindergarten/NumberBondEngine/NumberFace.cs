using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>A number as a numeral above so many dots: a power cell, or the engine's total. Without a number it is out of sight.</summary>
public sealed class NumberFace : Behaviour
{
    public Sprite body;
    public Label label;
    public Func<int, Picture> paint;

    [NotCopied] public int Number { get; private set; }

    public void Show(int number)
    {
        Number = number;
        Object.Active = number != Bond.Empty;
        if (number != Bond.Empty)
            (body.Picture, label.Text) = (paint(number), $"{number}");
    }
}
