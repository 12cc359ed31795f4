using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>One character of an expression. Numbers, letters, signs and brackets have a colour each, here and in the phrase.</summary>
public sealed class TileFace : Behaviour
{
    private const float FadeTime = 0.4f;

    public Sprite tile;
    public Label charLabel;
    public int width, height;

    [NotCopied] public char Character { get; private set; } = ' ';

    public static Tint TintOf(char character) => character switch
    {
        >= '0' and <= '9' => Tint.Blue,
        >= 'a' and <= 'z' => Tint.Orange,
        '(' or ')' => Tint.Purple,
        _ => Tint.Teal,
    };

    /// <param name="fadeOutAlpha">The tile comes blank; <see cref="PlayFadeIn"/> writes on it.</param>
    public void SetData(char character, bool fadeOutAlpha)
    {
        Character = character;
        var look = Look.Tile(fadeOutAlpha ? Tint.Navy : TintOf(character));
        (tile.Picture, charLabel.Style) = (look.Up(width, height), look.Letters(height * 0.62f));
        charLabel.ShowSum($"{character}");
        charLabel.Object.FadeTo(fadeOutAlpha ? 0 : 1, 0);
    }

    public void PlayFadeIn()
    {
        SetData(Character, fadeOutAlpha: false);
        charLabel.Alpha = 0;
        charLabel.Object.FadeTo(1, FadeTime);
        Object.Pop(Feel.SlightlySwollen);
    }
}
