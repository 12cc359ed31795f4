using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Stands on an edge of a widget, whatever size that takes: (0, 1) is the middle of the upper edge, (0, −1) of the lower.</summary>
public sealed class EdgeAnchor : Tolvik.Engine.Layout
{
    public Widget widget;
    public Vector2 side;

    protected override void OnCreated() => Apply();

    protected override void Apply()
    {
        var area = widget.LocalArea;
        var place = new Vector2(area.Left + area.Width * (side.X + 1) / 2, area.Bottom + area.Height * (side.Y + 1) / 2);
        Object.LocalPosition = widget.Object.LocalPosition + new Vector3(place, 0);
    }
}
