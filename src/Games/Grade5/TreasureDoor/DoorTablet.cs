using Tolvik.Engine;

namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>A digit, a sign or a bracket on a tile. Each kind has its colour, so that the brackets of a pair find each other.</summary>
public sealed class DoorTablet : Behaviour
{
    public Sprite face;
    public Label label;
    public int height;

    [NotCopied] public char Sign { get; private set; }

    public void Show(char sign, int width)
    {
        Sign = sign;
        var look = Look.Tile(TintOf(sign));
        face.Become(look.Up(width, height));
        label.Style = look.Letters(MathF.Min(height * 0.6f, width * 1.1f));
        (label.Width, label.Height) = (width, height - 30);
        label.Object.LocalPosition = new(0, look.Lift(width, height), 0);
        label.Text = sign switch { 'x' or 'X' or '*' => "×", '/' => "÷", '-' => "−", _ => $"{sign}" };
    }

    private static Tint TintOf(char sign) => sign switch
    {
        '(' or ')' => Tint.Purple,
        '[' or ']' => Tint.Pink,
        '{' or '}' => Tint.Orange,
        _ => char.IsAsciiDigit(sign) ? Tint.Blue : Tint.Teal,
    };
}
