using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Moves bodies and reports contacts, 50 times a second.</summary>
internal sealed class PhysicsWorld
{
    private static readonly Vector2 Earth = new(0, -9.81f);

    private readonly Contacts contacts;
    private readonly RigidBodies bodies;
    private int numbers;

    public PhysicsWorld(RunningGame game)
    {
        contacts = new(game);
        bodies = new(game, contacts);
    }

    public Vector2 Gravity { get; set; } = Earth;

    /// <summary>Colliders of other layers only take touches.</summary>
    public HashSet<string> Layers { get; } = [SceneObject.DefaultLayer];

    /// <summary>Takes back what the last scene has set.</summary>
    public void Reset()
    {
        Gravity = Earth;
        Layers.IntersectWith([SceneObject.DefaultLayer]);
    }

    public int NextNumber() => ++numbers;

    public void Step()
    {
        bodies.Step(Gravity);
        contacts.Update();
    }

    /// <summary>Tells a piece, and all below it, what it touches where it lies now.</summary>
    public void BringUpToDate(SceneObject thing) => contacts.Update(thing);
}
