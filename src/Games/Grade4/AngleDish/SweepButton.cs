using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AngleDish;

/// <summary>The dish sweeps for as long as this is held. A pause lets it go.</summary>
public sealed class SweepButton : HandControl
{
    public SatelliteDish dish;

    /// <summary>Up, and pressed down.</summary>
    public SceneObject up, down;

    protected override void OnGrab(Vector2 at)
    {
        dish.Drive();
        sound.Play();
        Show(isDown: true);
    }

    protected override void OnLetGo()
    {
        dish.LetGo();
        sound.Stop();
        Show(isDown: false);
        Changed.Call();
    }

    private void Show(bool isDown) => (up.Active, down.Active) = (!isDown, isDown);
}
