using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>The wanted shape as a picture, or at the higher levels as its name.</summary>
public sealed class ShapeWish : Behaviour
{
    public Sprite icon;
    public Label word;

    /// <summary>The middle of whichever stands alone.</summary>
    public float middle;

    public void Show(GiftOrder order)
    {
        icon.At(0, middle).Scaled(1);
        word.At(0, middle).Scaled(1);
        (icon.Object.Active, word.Object.Active) = (!order.IsByName, order.IsByName);
        icon.Picture = GiftArt.Icon(order.Wanted);
        word.ShowTerm(order.Wanted.Name());
    }

    /// <summary>Picture and name together, once the gifts are packed: so a child learns what the shape is called.</summary>
    public void ShowBoth()
    {
        icon.At(0, middle + 36).Scaled(0.68f).Object.Show();
        word.At(0, middle - 72).Scaled(0.76f).Object.Show();
    }
}
