using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>The front of a card: a number, and as many beads in a frame of ten.</summary>
public sealed class CardFace : Behaviour
{
    public Sprite picture;
    public Label label;

    public int Number { get; private set; }

    public void Show(int number, bool isSecond = false)
    {
        Number = number;
        picture.Picture = CardArt.Front(number, isSecond);
        label.ShowSum(number);
    }
}
