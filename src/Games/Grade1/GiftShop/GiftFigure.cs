using Tolvik.Engine;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>A gift as it is seen on a shelf, in a box and on the answer panel: a toy inside a coloured outline.</summary>
public sealed class GiftFigure : Behaviour
{
    public Sprite toy, outline;

    public void Show(Gift gift)
    {
        var painted = gift with { Width = Gift.Widest };
        (toy.Picture, outline.Picture, outline.Color) = (GiftArt.Toy(painted), GiftArt.Outline(painted), gift.Color);
        toy.Width = outline.Width = GiftArt.Room * gift.Width / painted.Width;
        toy.Height = outline.Height = GiftArt.Room * gift.Height / painted.Height;
    }
}
