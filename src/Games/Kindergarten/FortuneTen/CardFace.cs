using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>The front of a card: a number, and as many beads in a frame of ten.</summary>
public sealed class CardFace : Behaviour
{
    public Sprite picture;
    public Label label;

    public int Number { get; private set; }

    /// <summary>The first card of a sum has beads of one colour, the second of another, and the sum itself has both.</summary>
    public void Show(int first = 0, int second = 0)
    {
        Number = first + second;
        picture.Picture = CardArt.Front(first, second);
        label.ShowSum(Number);
    }
}
