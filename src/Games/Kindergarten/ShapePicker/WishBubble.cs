using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>The order as a picture for a child who can't read it: how many corners or sides, large or small. It shows no shape.</summary>
public sealed class WishBubble : Behaviour
{
    public Label number;
    public Sprite counted, whole;

    public void Show(ShapeOrder order)
    {
        Object.Show();
        number.Object.Active = counted.Object.Active = order.Count is not null;
        whole.Object.Active = order.Count is null;
        if (order.Count is var (count, ofCorners))
        {
            number.ShowSum(count);
            counted.Picture = ofCorners ? WishArt.Corner : WishArt.Side;
        }
        else
            whole.Picture = order.WantsBiggest || order.WantsSmallest ? WishArt.Sizes(order.WantsBiggest) : WishArt.Secret;
    }
}
