using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JetpackComparison;

/// <summary>The jetpack fires as long as this is held.</summary>
public sealed class ComparisonFlyButton : HandControl
{
    public Pilot character;
    public Sprite face;

    /// <summary>Loose and held.</summary>
    public Picture loose, pressed;

    /// <summary>The arrow key does the same, in the oldest builds.</summary>
    public bool takesKey;

    private bool IsFiring => IsHeld || takesKey && Listens && Keys.Held(Key.Up);

    protected override void OnGrab(Vector2 at)
    {
        face.Picture = pressed;
        sound.Play();
    }

    protected override void OnLetGo()
    {
        face.Picture = loose;
        sound.Stop();
    }

    protected override void PhysicsUpdate()
    {
        if (IsFiring)
            character.Push();
    }
}
