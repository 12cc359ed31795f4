using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Http;
using Tolvik.Service.Play;

namespace Tolvik.Service.Calls;

/// <summary>The ship: opening a floor, booking the item that the game has drawn, and what stands where.</summary>
sealed class SpaceshipCalls(Players players, Ships ships)
{
    private static readonly Reply TooDear = Reply.Refused(ShipItems.TooFewCoins), UnknownFloor = Reply.Refused("unknown floor");
    private static readonly Reply ClosedFloor = Reply.Refused("floor is locked"), UnknownItem = Reply.Refused("unknown item");

    public void AddTo(CallTable calls)
    {
        calls.Add("game/spaceship", (_, player) => Record(player));
        calls.Add("game/spaceship/unlock/floor", Open);
        calls.Add("game/spaceship/unlock/item", Draw);
        calls.Add("game/spaceship/floor/{floor}/items", Place);
    }

    /// <summary>The whole ship with the balance as it is now.</summary>
    public Reply Record(Player player) => Reply.With(new JsonObject
    {
        ["profile"] = new JsonObject { ["coin"] = players.ById(player.Id)!.Coins.ToString() },
        ["spaceship"] = new JsonArray(JsonSerializer.SerializeToNode(ShipItems.Describe(ships.Floors(player), ships.Owned(player), ships.Placed(player)))),
    });

    private Reply Open(Call call, Player player) =>
        call.Field("spaceship_id") != ShipItems.ShipId || FloorOf(call.Field("floor_id")) is not { } floor ? UnknownFloor
        : ships.TryOpen(player, floor) ? Record(player)
        : TooDear;

    private Reply Draw(Call call, Player player) =>
        ShipItems.Find(call.Field("item_id")) is not { } item || item.Floor != FloorOf(call.Field("floor_id")) ? UnknownItem
        : !ships.Floors(player).Contains(item.Floor) ? ClosedFloor
        : ships.TryDraw(player, item) ? Record(player)
        : TooDear;

    private Reply Place(Call call, Player player)
    {
        if (FloorOf(call.Part("floor")) is not { } floor)
            return UnknownFloor;
        if (!ships.Floors(player).Contains(floor))
            return ClosedFloor;
        var (ids, owned) = (call.Field("item_id").Split(',', StringSplitOptions.RemoveEmptyEntries).ToHashSet(), ships.Owned(player));
        var items = ShipItems.Of(floor).Where(item => ids.Contains(item.Id) && owned.Contains(item.Number)).ToList();
        if (items.Count < ids.Count)
            return UnknownItem;
        if (items.DistinctBy(item => item.Slot).Count() < items.Count)
            return Reply.Refused("two items of one slot");
        ships.Place(player, floor, items);
        return Record(player);
    }

    private static int? FloorOf(string id) => int.TryParse(id, out var floor) && floor is >= 1 and <= ShipItems.Floors ? floor : null;
}
