using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.PirateGrid;

/// <summary>The sea around the ship. While a finger lies on it, it tells in each frame where, seen from the ship.</summary>
public sealed class Helm : HandControl
{
    private Vector2 finger;

    public Handlers<Vector2> Steered { get; } = new();

    /// <summary>Touched, and not heard yet: the ship is still on its way. It tells so after a short tap, too.</summary>
    [NotCopied]
    public bool IsWaiting { get; set; }

    protected override bool OnlyDrags => finger.Length() < GameManager_RuzodededoZuzodi.MinimumTapDistance;

    protected override void OnGrab(Vector2 at) => (finger, IsWaiting) = (at, true);

    protected override void OnMove(Vector2 from, Vector2 to) => finger = to;

    protected override void Advance(float seconds)
    {
        if (IsHeld || IsWaiting)
            Steered.Call(finger);
    }
}
