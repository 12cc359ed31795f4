namespace Tolvik.Engine;

/// <summary>Makes a row of children endless: what leaves the list on one side comes back on the other.</summary>
public sealed class WrapContent : Behaviour
{
    /// <summary>Distance from one child to the next.</summary>
    public float ItemSize { get; set; } = 100;

    protected internal override void OnEnabled()
    {
        if (Object.FindInParents<ScrollView>() is { } view)
            view.KeepsInside = false;
    }

    protected internal override void LateUpdate()
    {
        if (Object.FindInParents<ScrollView>() is not { Object.Panel: { } panel } view)
            return;
        var count = 0;
        for (var i = 0; i < Object.ChildCount; i++)
            count += Object.Children[i].Active ? 1 : 0;
        var length = ItemSize * count;
        var middle = Object.ToLocal(view.Object.ToWorld(new(panel.ClipOffset, 0)));
        if (length <= 0)
            return;
        for (var i = 0; i < Object.ChildCount; i++)
        {
            var child = Object.Children[i];
            var place = child.LocalPosition;
            if (view.Horizontal)
                place.X -= length * MathF.Round((place.X - middle.X) / length);
            else
                place.Y -= length * MathF.Round((place.Y - middle.Y) / length);
            child.LocalPosition = place;
        }
    }
}
