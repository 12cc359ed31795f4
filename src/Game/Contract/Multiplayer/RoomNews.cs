using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tolvik.Game.Contract;

/// <summary>Somebody who is connected to the rooms.</summary>
/// <param name="Number">Tells connections apart: one child at two machines has two.</param>
/// <param name="Name">First name and initial, with a number where two are alike: no two children share one. It is no login.</param>
public sealed record RoomPlayer(int Number, string Name);

/// <summary>An object that every member of a room has a copy of.</summary>
/// <param name="Template">Below "Rooms/".</param>
/// <param name="Values">What its owner shared last; null before the first time.</param>
public sealed record RoomThing(int Number, string Template, int Owner, float X, float Y, float Z, JsonElement[]? Values = null);

/// <summary>What service and game agree on.</summary>
public static class RoomRules
{
    /// <summary>Below a service's root.</summary>
    public const string Path = "rooms";

    /// <summary>The game's method that takes <see cref="RoomNews"/>.</summary>
    public const string Hear = "Hear";

    public const string DuelScene = "WhackAMole_Demo", ArenaScene = "RoomArena";

    /// <summary>The version of games that try the rooms out. They meet no child, and only they are led to the arena.</summary>
    public const string TrialVersion = "trial";

    public const int MostPlayers = 2;

    /// <summary>A player who is silent for so long has left.</summary>
    public static readonly TimeSpan Silence = TimeSpan.FromSeconds(10);
}

/// <summary>What the service tells a game, in the order in which it happened to the room.</summary>
[JsonDerivedType(typeof(Joined), "joined")]
[JsonDerivedType(typeof(Entered), "entered")]
[JsonDerivedType(typeof(Gone), "gone")]
[JsonDerivedType(typeof(Left), "left")]
[JsonDerivedType(typeof(Mastered), "mastered")]
[JsonDerivedType(typeof(Called), "called")]
[JsonDerivedType(typeof(Made), "made")]
[JsonDerivedType(typeof(Removed), "removed")]
[JsonDerivedType(typeof(Shared), "shared")]
[JsonDerivedType(typeof(SceneOpened), "scene")]
[JsonDerivedType(typeof(Settled), "settled")]
public abstract record RoomNews
{
    /// <param name="Players">All members, the listener too, in the order in which they came.</param>
    /// <param name="IsNew">The room was opened for the listener.</param>
    public sealed record Joined(RoomPlayer[] Players, int Master, bool IsNew, RoomThing[] Things, SceneOpened? Scene) : RoomNews;

    public sealed record Entered(RoomPlayer Player) : RoomNews;

    /// <summary>Another member left. What it owned is gone too.</summary>
    public sealed record Gone(int Player, int Master) : RoomNews;

    /// <summary>The listener has left its room and may look for another.</summary>
    public sealed record Left : RoomNews;

    public sealed record Mastered(int Master) : RoomNews;

    /// <param name="Target">The name of a scene's object, or the number of a shared one.</param>
    public sealed record Called(string Target, string Method, JsonElement[] Arguments) : RoomNews;

    public sealed record Made(RoomThing Thing) : RoomNews;

    public sealed record Removed(int Thing) : RoomNews;

    public sealed record Shared(int Thing, JsonElement[] Values) : RoomNews;

    /// <param name="Duel">Names the duel that begins with the scene; null in any other.</param>
    public sealed record SceneOpened(string Name, string? Duel) : RoomNews;

    /// <summary>The answer to a game that asks for all news so far: there are no more.</summary>
    public sealed record Settled : RoomNews;
}
