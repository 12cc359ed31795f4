using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>
/// The order as a picture for a child who can't read it: how many corners or sides, large or small. It shows no shape until
/// the order is answered.
/// </summary>
public sealed class WishBubble : Behaviour
{
    public Label number, kind;
    public Sprite counted, whole;

    /// <summary>One for each <see cref="ShapeType"/>, in its order.</summary>
    public P44_OptionScript_289[] treats;

    public void Show(ShapeOrder order)
    {
        Object.Show();
        foreach (var treat in treats)
            treat.Object.Hide();
        kind.Text = "";
        number.Object.Active = counted.Object.Active = order.Count is not null;
        whole.Object.Active = order.Count is null;
        if (order.Count is var (count, ofCorners))
        {
            number.ShowSum(count);
            counted.Picture = ofCorners ? WishArt.Corner : WishArt.Side;
        }
        else
            whole.Picture = order.ComparesSizes ? WishArt.Sizes(order.WantsBiggest) : WishArt.Secret;
    }

    /// <summary>
    /// The wanted treat takes the place of the riddle, above what it is if that was asked for. A comparison of sizes says all by itself.
    /// </summary>
    public void Solve(ShapeOrder order, int flavour)
    {
        Object.Pop();
        if (order.ComparesSizes)
            return;
        counted.Object.Hide();
        whole.Object.Hide();
        kind.ShowTerm(order.KindOf(order.Wanted));
        var counts = order.Count is not null;
        treats[(int)order.Wanted].At(counts ? counted.Object.X : 0, counts ? counted.Object.Y : 56)
            .Serve(flavour, counts ? 0.27f : 0.34f, order.CountsCorners);
    }
}
