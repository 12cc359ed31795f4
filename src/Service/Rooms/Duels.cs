using Tolvik.Service.Data;

namespace Tolvik.Service.Rooms;

/// <summary>Keeps who played in which duel, so that a result counts for them alone, however late it comes.</summary>
sealed class Duels(Database data)
{
    public void Begin(string duel, IEnumerable<string> players) => data.Do(() =>
    {
        // The same child may sit at both machines, and a player may have been deleted meanwhile.
        foreach (var player in players.Distinct())
            data.Run($"insert into duel_player(duel, player) select {duel}, id from player where id = {player}");
    });
}
