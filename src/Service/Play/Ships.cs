using Tolvik.Game.Contract;
using Tolvik.Service.Data;

namespace Tolvik.Service.Play;

/// <summary>A player's floors and items, which are also the buildings of the hub. What is owned costs nothing.</summary>
/// <param name="isPromised">The tutorial has paid this player for its floor and its item, so neither is refused.</param>
sealed class Ships(Database data, Players players, Func<Player, bool> isPromised)
{
    private const int TutorialFloor = 1, TutorialItem = 5;

    public List<int> Floors(Player player) => data.All($"select floor from ship_floor where player = {player.Id}", row => row.GetInt32(0));

    public List<int> Owned(Player player) => data.All($"select item from ship_item where player = {player.Id}", row => row.GetInt32(0));

    public List<int> Placed(Player player) => data.All($"select item from ship_item where player = {player.Id} and placed", row => row.GetInt32(0));

    /// <summary>False where the coins don't reach. A floor comes with its first item in place.</summary>
    public bool TryOpen(Player player, int floor)
    {
        if (Floors(player).Contains(floor))
            return true;
        if (!TryCharge(player, ShipItems.FloorPrice, floor == TutorialFloor))
            return false;
        data.Run($"insert into ship_floor(player, floor) values ({player.Id}, {floor})");
        Give(player, ShipItems.Of(floor).First());
        return true;
    }

    /// <summary>False where the coins don't reach.</summary>
    public bool TryDraw(Player player, ShipItem item)
    {
        if (Owned(player).Contains(item.Number))
            return true;
        if (!TryCharge(player, ShipItems.DrawPrice(item.Floor), item.Number == TutorialItem))
            return false;
        Give(player, item);
        return true;
    }

    public void Place(Player player, int floor, ICollection<ShipItem> items)
    {
        foreach (var item in ShipItems.Of(floor))
            data.Run($"update ship_item set placed = {(items.Contains(item) ? 1 : 0)} where player = {player.Id} and item = {item.Number}");
    }

    /// <summary>The first item of a slot stands in it at once, also if the game never gets to say so.</summary>
    private void Give(Player player, ShipItem item)
    {
        var owned = Owned(player);
        var isFirst = !ShipItems.Of(item.Floor).Any(other => other.Slot == item.Slot && owned.Contains(other.Number));
        data.Run($"insert into ship_item(player, item, placed) values ({player.Id}, {item.Number}, {(isFirst ? 1 : 0)})");
    }

    private bool TryCharge(Player player, int price, bool isOfTutorial)
    {
        if (player.Coins < price && !(isOfTutorial && isPromised(player)))
            return false;
        players.Pay(player, -Math.Min(price, player.Coins));
        return true;
    }
}
