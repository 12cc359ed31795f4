using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>What tells one gate from another.</summary>
/// <param name="Place">Where it stands.</param>
/// <param name="Who">Wants to get through.</param>
/// <param name="Frame">Around the opening, as large as <see cref="GateArt"/> says.</param>
/// <param name="View">Seen through the opening.</param>
/// <param name="Point">What a child lays on a corner.</param>
/// <param name="FireSound">Of the fire on the gate.</param>
public sealed record GateSite(
    Place Place, Cast.Creature Who, Picture Frame, Picture View, Color DoorColor, Color DeskColor, Picture Point, string FireSound);
