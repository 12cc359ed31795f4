using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Play;

/// <summary>Which tutorials a player has been through, and the coins that the hub's gives.</summary>
sealed class Tutorials(Database data, Players players)
{
    private const string Finished = "1";

    public GuidedTutorialProgress Of(Player player) =>
        data.First(
            $"select hub, daily_mission, shop, multiplayer, animated_lesson from tutorial where player = {player.Id}",
            row => new GuidedTutorialProgress("", "", row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4)))
        ?? new("", "", "0", "0", "0", "0", "");

    /// <summary>A finished hub stays so.</summary>
    public void Save(Player player, GuidedTutorialProgress now) => data.Run($"""
        replace into tutorial(player, hub, daily_mission, shop, multiplayer, animated_lesson)
        values ({player.Id}, {(IsOpen(player) ? now.hub : Finished)}, {now.daily_mission}, {now.shop}, {now.multiplayer}, {now.animated_lesson})
        """);

    /// <summary>Each of the two amounts once, and only while the hub's tutorial is open.</summary>
    public void Give(Player player, int coins)
    {
        if (coins is GuidedTutorial.StartCoins or GuidedTutorial.EndCoins && IsOpen(player)
            && data.Run($"insert into tutorial_gift(player, coins) values ({player.Id}, {coins}) on conflict(player, coins) do nothing") > 0)
            players.Pay(player, coins);
    }

    /// <summary>The open tutorial has given the coins for its floor and its item, so it gets both, whatever became of the coins.</summary>
    public bool HasPromised(Player player) => IsOpen(player)
        && data.Number($"select count(*) from tutorial_gift where player = {player.Id} and coins = {GuidedTutorial.StartCoins}") > 0;

    private bool IsOpen(Player player) => Of(player).hub != Finished;
}
