using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Contacts;

namespace Tolvik.Engine;

/// <summary>
/// Keeps the solver's world in line with the scene: before each step what code has changed goes in, after it what moved
/// comes out.
/// </summary>
internal sealed class RigidBodies(RunningGame game, Contacts contacts)
{
    private readonly Dictionary<SceneObject, Mover> movers = [];
    private readonly List<SceneObject> gone = [];
    private World? world;
    private int round;

    public void Step(Vector2 gravity)
    {
        contacts.ClearSolid();
        if (game.Tree.Bodies.Count == 0 && movers.Count == 0)
            return;
        if (world is null)
        {
            world = new();
            world.ContactManager.BeginContact = Met;
        }
        TakeIn(world);
        world.Gravity = Mover.Inside(gravity);
        foreach (var mover in movers.Values)
            mover.Before(gravity);
        world.Step(GameClock.PhysicsSeconds);
        foreach (var mover in movers.Values)
            mover.After();
        for (var contact = world.ContactList.Next; contact != world.ContactList; contact = contact.Next)
            if (contact.IsTouching)
                Met(contact);
    }

    private void TakeIn(World into)
    {
        round++;
        foreach (var body in game.Tree.Bodies)
            For(into, body.Object).Body = body;
        foreach (var collider in game.Tree.Tangibles)
            if (!collider.IsTrigger && collider.ActiveAndEnabled)
                For(into, BodyOf(collider)?.Object ?? collider.Object).Take(collider, round);
        foreach (var (thing, mover) in movers)
            if (mover.Seen != round)
                gone.Add(thing);
        foreach (var thing in gone)
        {
            into.Remove(movers[thing].Inner);
            movers.Remove(thing);
        }
        gone.Clear();
        foreach (var mover in movers.Values)
            mover.DropOldShapes(round);
    }

    private Mover For(World into, SceneObject thing)
    {
        if (!movers.TryGetValue(thing, out var mover))
            movers[thing] = mover = new(thing, into);
        if (mover.Seen != round)
            (mover.Seen, mover.Body) = (round, null);
        return mover;
    }

    private static Body? BodyOf(Collider collider)
    {
        for (var here = collider.Object; here is not null; here = here.Parent)
            if (here.Find<Body>() is { ActiveAndEnabled: true } body)
                return body;
        return null;
    }

    /// <summary>Also called for those that bounce off each other within one step.</summary>
    private bool Met(Contact contact)
    {
        contacts.SetSolid((Collider)contact.FixtureA.Tag, (Collider)contact.FixtureB.Tag);
        return true;
    }
}
