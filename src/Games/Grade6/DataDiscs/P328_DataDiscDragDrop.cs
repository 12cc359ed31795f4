using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>A disc that holds x, a number or a sign, each kind in a colour of its own.</summary>
public sealed class P328_DataDiscDragDrop : Behaviour
{
    private const float GrowTime = 0.167f;

    public Sprite face;
    public Label label;
    public int size;

    /// <summary>Null on a disc that only shows something.</summary>
    public SnapPiece? piece;

    [NotCopied] public string variable { get; private set; } = "";

    public void SetData(string token)
    {
        variable = token;
        var tint = token == "x" ? Tint.Red : char.IsAsciiDigit(token[0]) ? Tint.Teal : Tint.Purple;
        (face.Picture, label.Style) = (DiscArt.Disc(tint, size), Look.Tile(tint).Letters(size * 0.46f));
        label.ShowSum(token);
    }

    /// <summary>Home at once, and out of sight until the table's entrance has come to the discs.</summary>
    public void ResetItem()
    {
        piece?.GoHome(atOnce: true);
        Object.ScaleTo(0, 0);
    }

    public void ShowItemOnIntro() => Object.ScaleTo(1, GrowTime);
}
