using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

/// <summary>What the service answers to the lobby: the player as the profile knows them, and the duels' board.</summary>
public sealed class LobbyPlayerJson
{
    public LobbyPlayerData? data;
}

public sealed class LobbyPlayerData
{
    public MultiplayerProfile_PlayerStatus? player_status;

    /// <summary>The best first.</summary>
    public wholeleaderboard[]? leaderboard;
}

#pragma warning disable CS8981 // The service's records are called so.
public sealed class wholeleaderboard
#pragma warning restore CS8981
{
    public int position, score;

    /// <summary>The name by which others know the player.</summary>
    public string name = "";

    /// <summary>It is the child who asks. Nobody else is told.</summary>
    public bool own;
}
