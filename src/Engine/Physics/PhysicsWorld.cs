using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Moves bodies and reports contacts, 50 times a second.</summary>
internal sealed class PhysicsWorld(RunningGame game)
{
    private readonly Contacts contacts = new(game);
    private int numbers;

    public Vector2 Gravity { get; set; } = new(0, -9.81f);

    public int NextNumber() => ++numbers;

    public void Step() => contacts.Update();

    /// <summary>Tells a piece, and all below it, what it touches where it lies now.</summary>
    public void BringUpToDate(SceneObject thing) => contacts.Update(thing);
}
