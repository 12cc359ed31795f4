using Tolvik.Engine;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>One of two gems that stand side by side, each with its fraction.</summary>
public sealed class ComparedGem : Behaviour
{
    public Sprite picture;
    public Label number;

    /// <summary>Of the picture. One of two gems is half as high, so it can be wider.</summary>
    public int size, sizeOfTwo;

    /// <param name="part">How the number of parts is written.</param>
    /// <param name="wholes">So many gems have room. Both compared gems get the same room, and so one scale.</param>
    public void Show(Gem gem, bool countsDark, string part, int wholes)
    {
        picture.Become(GemArt.Whole(gem, wholes == 2 ? sizeOfTwo : size, countsDark, wholes));
        number.Text = $"[frac]{part}[over]{gem.Upper}[/frac]";
    }
}
