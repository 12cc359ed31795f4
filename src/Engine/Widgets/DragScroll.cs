using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Lets drags on this object scroll a list that it doesn't lie in.</summary>
public sealed class DragScroll : Behaviour, IDragged
{
    public ScrollView? View { get; set; }

    public bool IsDraggable => View is { ActiveAndEnabled: true, IsDraggable: true };

    public void OnDragStart() => View?.OnDragStart();

    public void OnDrag(Vector2 moved) => View?.OnDrag(moved);

    public void OnDragEnd() => View?.OnDragEnd();
}
