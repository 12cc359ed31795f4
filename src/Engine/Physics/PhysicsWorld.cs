using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Moves bodies and reports contacts, 50 times a second.</summary>
internal sealed class PhysicsWorld
{
    private readonly Contacts contacts;
    private readonly RigidBodies bodies;
    private int numbers;

    public PhysicsWorld(RunningGame game)
    {
        contacts = new(game);
        bodies = new(game, contacts);
    }

    public Vector2 Gravity { get; set; } = new(0, -9.81f);

    public int NextNumber() => ++numbers;

    public void Step()
    {
        bodies.Step(Gravity);
        contacts.Update();
    }

    /// <summary>Tells a piece, and all below it, what it touches where it lies now.</summary>
    public void BringUpToDate(SceneObject thing) => contacts.Update(thing);
}
