using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Marks each object that <see cref="Rooms.Make"/> has made, in the game of every member.</summary>
public sealed class RoomObject : Component
{
    private const string Templates = "Rooms/";

    private bool isTakenOver;

    internal int Number { get; private set; }

    /// <summary>Whose game made it. Only the owner's values count.</summary>
    public RoomPlayer Owner { get; private set; } = null!;

    public bool IsMine => isTakenOver || Owner == Rooms.Me;

    /// <summary>
    /// From now on it belongs to this game alone: it stays when its owner leaves, and hears no more of them. For
    /// <see cref="RoomBehaviour.OnPlayerLeft"/>, and for a player who is there but doesn't play.
    /// </summary>
    public void TakeOver()
    {
        isTakenOver = true;
        Rooms.Detach(this);
    }

    internal static RoomObject? Make(RoomThing thing, RoomPlayer owner)
    {
        var parent = Finder.First<InterfaceRoot>()?.Object;
        // Whatever stands on it may ask for its owner as soon as it is created.
        var cradle = new SceneObject("cradle", parent) { Active = false };
        var made = Engine.Templates.Make(Templates + thing.Template, cradle)?.Add<RoomObject>();
        if (made is not null)
        {
            (made.Number, made.Owner) = (thing.Number, owner);
            made.Object.Position = new(thing.X, thing.Y, thing.Z);
            made.Object.SetParent(parent, Keep.Local);
            if (thing.Values is { } values)
                made.Take(values);
        }
        cradle.DestroyNow();
        return made;
    }

    internal object?[] Values()
    {
        var values = new RoomValues(null);
        Share(values);
        return values.Given;
    }

    internal void Take(JsonElement[] values) => Share(new(values));

    private void Share(RoomValues values)
    {
        foreach (var behaviour in Object.All<RoomBehaviour>())
            Rooms.Safely(() => behaviour.Share(values));
    }

    protected override void OnDestroyed() => Rooms.Forget(this);
}

/// <summary>One method passes all values in the same order, whether this game gives or takes them.</summary>
public sealed class RoomValues
{
    private readonly JsonElement[]? taken;
    private readonly List<object?> given = [];
    private int next;

    internal RoomValues(JsonElement[]? taken) => this.taken = taken;

    internal object?[] Given => [.. given];

    /// <summary>In the owner's game the value is sent; in the others it replaces the one that they hold.</summary>
    public void Pass<T>(ref T value)
    {
        if (taken is null)
            given.Add(value);
        else if (next < taken.Length)
            value = taken[next++].Deserialize<T>() ?? value;
    }
}
