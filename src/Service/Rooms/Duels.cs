using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Rooms;

/// <summary>A line of the duels' board.</summary>
sealed record BoardLine(string PlayerId, string Name, long Score);

/// <summary>Keeps who played in which duel, so that a result counts for them alone, however late it comes, and adds up their scores.</summary>
sealed class Duels(Database data, Players players, PublicNames names)
{
    private const int BoardLength = 10;

    public void Begin(string duel, IEnumerable<string> playerIds) => data.Do(() =>
    {
        // The same child may sit at both machines, and a player may have been deleted meanwhile.
        foreach (var player in playerIds.Distinct().Select(players.ById).OfType<Player>())
            data.Run($"insert into duel_player(duel, player, name) values ({duel}, {player.Id}, {names.Of(player)})");
    });

    /// <summary>
    /// Each player's own entry counts once. What the other one sends about them counts until then. Coins that were paid stay, and
    /// are only added to. Names that didn't play there are passed over.
    /// </summary>
    /// <returns>False if the sender wasn't in that duel.</returns>
    public bool Count(Player sender, Multi_Result result)
    {
        var seats = data.All($"select player, name, coalesce(score, 0) from duel_player where duel = {result.duel}",
            row => (Player: row.GetString(0), Name: row.GetString(1), Score: row.GetInt32(2)));
        if (!seats.Exists(seat => seat.Player == sender.Id))
            return false;
        foreach (var entry in result.player_ranking)
        {
            var score = Math.Clamp(entry.score, 0, DuelRules.MostPoints);
            foreach (var seat in seats.Where(seat => seat.Name == entry.username))
            {
                var isOwn = seat.Player == sender.Id ? 1 : 0;
                if (data.Run($"""
                    update duel_player set score = {score}, is_own = {isOwn}
                    where duel = {result.duel} and player = {seat.Player} and (score is null or is_own < {isOwn})
                    """) > 0)
                {
                    data.Run($"update player set duel_score = (select sum(score) from duel_player where player = {seat.Player}) where id = {seat.Player}");
                    players.Pay(players.ById(seat.Player)!, Math.Max(0, DuelRules.CoinsFor(score) - DuelRules.CoinsFor(seat.Score)));
                }
            }
        }
        return true;
    }

    /// <summary>All that a player has scored in duels.</summary>
    public long Total(Player player) => data.Number($"select duel_score from player where id = {player.Id}");

    /// <summary>Those who have scored most, the best first.</summary>
    public List<BoardLine> Board() => data.All($"""
        select id, duel_score from player where duel_score > 0 order by duel_score desc, id limit {BoardLength}
        """, row => (Player: row.GetString(0), Score: row.GetInt64(1)))
        .ConvertAll(line => new BoardLine(line.Player, names.Of(players.ById(line.Player)!), line.Score));
}
