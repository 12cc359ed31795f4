using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>
/// A button that works for as long as it is held, also when the finger slides off it. It looks pressed only below the finger.
/// </summary>
public sealed class P326_ButtonHandler : HandControl
{
    public Picture? buttonDown, buttonUp, buttonOff;
    public Sprite buttonSprite;

    private bool isBelowFinger;

    /// <summary>The hold is over: the finger was lifted, or a lock or a pause ended it.</summary>
    public Handlers Ended { get; } = new();

    protected override void OnGrab(Vector2 at)
    {
        isBelowFinger = true;
        Changed.Call();
    }

    protected override void OnMove(Vector2 from, Vector2 to) =>
        isBelowFinger = Math.Max(Math.Abs(to.X), Math.Abs(to.Y)) <= buttonSprite.Width / 2f;

    protected override void OnLetGo()
    {
        isBelowFinger = false;
        Ended.Call();
    }

    protected override void Advance(float seconds) => buttonSprite.Picture = IsLocked ? buttonOff : isBelowFinger ? buttonDown : buttonUp;
}
