/*
 * Passes touches to the inherited swipe detection only while the pointer is over its collider, so
 * a release elsewhere completes no swipe.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Reads swipes over one area only.</summary>
public sealed class SwipeDetection : SwipeReader
{
    public BoxCollider boxCollider2D;

    protected override void Update()
    {
        if (Pointer.Over == boxCollider2D)
            DetectSwipe();
    }

    public float GetSwipeDistance() => swipeDistance;
}
