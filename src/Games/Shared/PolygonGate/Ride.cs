using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Waits behind a gate and takes the hero along.</summary>
public sealed class Ride : Behaviour
{
    /// <summary>Where it goes, and how large it is there.</summary>
    public Vector2 goal;
    public float sizeAtGoal = 1;

    /// <summary>The hero's face, which looks out on the way.</summary>
    public Sprite rider;

    /// <summary>What drives it, if that is seen.</summary>
    public SceneObject? drive;

    private Vector3 home;

    public void Leave(float seconds)
    {
        rider.Object.Show();
        drive?.Show();
        Object.MoveTo(goal.X, goal.Y, seconds, Ease.In);
        Object.ScaleTo(sizeAtGoal, seconds, Ease.In);
    }

    /// <summary>At once, and empty.</summary>
    public void Return()
    {
        rider.Object.Hide();
        drive?.Hide();
        Object.MoveTo(home.X, home.Y, 0);
        Object.ScaleTo(1, 0);
    }

    protected override void OnCreated() => home = Object.LocalPosition;
}
