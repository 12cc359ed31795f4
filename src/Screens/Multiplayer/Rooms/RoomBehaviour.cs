using System.Reflection;
using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Hears what happens in the room, calls its like in the other games, and shares values if a <see cref="Multiplayer.RoomObject"/> carries it.</summary>
public abstract class RoomBehaviour : Behaviour
{
    /// <summary>Null for what its scene has placed.</summary>
    public RoomObject? RoomObject => Object.Find<RoomObject>();

    /// <summary>Whether this game has made the object with <see cref="Rooms.Make"/>, or has taken it over.</summary>
    public bool IsMine => RoomObject is { IsMine: true };

    /// <summary>One may look for a room: after connecting, and after leaving a room.</summary>
    protected internal virtual void OnReadyToMatch() { }

    /// <summary>A new room was opened for this player, who has a seat in it at once.</summary>
    protected internal virtual void OnRoomOpened() { }

    protected internal virtual void OnRoomJoined() { }

    /// <summary>Another player has come into the room.</summary>
    protected internal virtual void OnPlayerEntered(RoomPlayer player) { }

    /// <summary>They left, or weren't heard for ten seconds. Their objects go after this call.</summary>
    protected internal virtual void OnPlayerLeft(RoomPlayer player) { }

    protected internal virtual void OnRoomLeft() { }

    /// <param name="isLost">Nobody here has asked for it. Also when no connection could be made.</param>
    protected internal virtual void OnDisconnected(bool isLost) { }

    /// <summary>
    /// Passes each value that all games share, always in the same order. It is called ten times a second in the owner's
    /// game, and then in the others.
    /// </summary>
    protected internal virtual void Share(RoomValues values) { }

    /// <summary>
    /// Calls a method marked <see cref="RoomCallAttribute"/> in the other games: on the same shared object, or on the scene's
    /// object of this name.
    /// </summary>
    protected void CallOthers(string method, params object?[] arguments) => Call(method, toAll: false, arguments);

    /// <summary>
    /// Like <see cref="CallOthers"/>, but this game is called too. All games hear the calls of a room in the same order.
    /// </summary>
    protected void CallAll(string method, params object?[] arguments) => Call(method, toAll: true, arguments);

    private void Call(string method, bool toAll, object?[] arguments) =>
        Rooms.Send("Call", RoomObject is { } thing ? $"{thing.Number}" : Object.Name, method, toAll, arguments);
}

/// <summary>Other members of the room may call this method; no other can be called. It may be a routine.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RoomCallAttribute : Attribute
{
    internal static void Call(RoomBehaviour behaviour, string name, JsonElement[] sent)
    {
        for (var type = behaviour.GetType(); type is not null; type = type.BaseType)
            foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (method.Name == name && method.IsDefined(typeof(RoomCallAttribute)))
                {
                    Rooms.Safely(() => Call(behaviour, method, sent));
                    return;
                }
    }

    private static void Call(RoomBehaviour behaviour, MethodInfo method, JsonElement[] sent)
    {
        var wanted = method.GetParameters();
        object?[] arguments;
        try
        {
            arguments = [.. wanted.Zip(sent, static (parameter, value) => value.Deserialize(parameter.ParameterType) ?? throw new JsonException())];
        }
        catch (JsonException)
        {
            arguments = [];
        }
        if (arguments.Length != wanted.Length)
            GameLog.Warning($"{method.Name} was called with other arguments than it takes");
        else if (method.Invoke(behaviour, arguments) is IEnumerator<Wait> steps)
            behaviour.StartRoutine(steps);
    }
}
