namespace Tolvik.Engine;

/// <summary>
/// Hears when a collider of the object begins or ends to overlap another one. Both objects hear it, 50 times a second and
/// before a dragged piece is let go. The other's name, tag and kind tell what it is.
/// </summary>
public interface IContacted
{
    void OnContactBegin(Collider own, Collider other) { }

    /// <summary>Also when one of them was switched off, hidden or destroyed.</summary>
    void OnContactEnd(Collider own, Collider other) { }
}
