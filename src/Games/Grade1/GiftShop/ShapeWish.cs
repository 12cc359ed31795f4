using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>The wanted shape as a picture, or at the higher levels as its name.</summary>
public sealed class ShapeWish : Behaviour
{
    public Sprite icon;
    public Label word;

    public void Show(GiftOrder order)
    {
        (icon.Object.Active, word.Object.Active) = (!order.IsByName, order.IsByName);
        icon.Picture = GiftArt.Icon(order.Wanted);
        word.ShowTerm(order.Wanted.Name());
    }
}
