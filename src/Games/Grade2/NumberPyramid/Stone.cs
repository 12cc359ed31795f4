using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.NumberPyramid;

/// <summary>One step of the pyramid.</summary>
public sealed class Stone : Behaviour
{
    public const int Height = 138;

    private static readonly TextStyle Carved = Letters.Heading with { Size = 100 };

    public Sprite face;
    public Label number;

    /// <summary>What it reads; empty on a blank step.</summary>
    [NotCopied] public string Text { get; private set; } = "";

    public int Width => (int)face.Width;

    public static int WidthOf(int step) => 460 + 130 * step;

    public void ShowGiven(string text) => Show(text, PyramidArt.Step(Width), Carved);

    /// <summary>With a tile's number, in the tile's colour.</summary>
    public void ShowTaken(string text, Tint tint) => Show(text, Look.Tile(tint).Up(Width, Height), Look.Tile(tint).Letters(Carved.Size));

    public void ShowCorrected(string text) => Show(text, PyramidArt.Step(Width), Carved.In(Tint.Orange));

    public void ShowBlank()
    {
        Show("?", PyramidArt.Blank(Width), Carved);
        Text = "";
    }

    private void Show(string text, Picture picture, TextStyle style)
    {
        (face.Picture, number.Style) = (picture, style);
        number.ShowSum(Text = text);
    }
}
