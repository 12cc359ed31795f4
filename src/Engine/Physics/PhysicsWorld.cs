namespace Tolvik.Engine;

/// <summary>Moves bodies and reports contacts, 50 times a second.</summary>
internal sealed class PhysicsWorld(RunningGame game)
{
    public void Step() => _ = game;
}
