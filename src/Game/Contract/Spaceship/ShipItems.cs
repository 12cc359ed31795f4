using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>The one list of floors, items and prices, for ship, buildings and service. Players keep ids, so its order never changes.</summary>
public static class ShipItems
{
    public const string ShipId = "1";
    public const int Floors = 4, Slots = 4, PerSlot = 4, PerFloor = Slots * PerSlot, FloorPrice = 500;

    /// <summary>The service's refusal. It comes where the coins that the game shows have been spent meanwhile.</summary>
    public const string TooFewCoins = "not enough coins";

    [SameForAllGames]
    public static readonly IReadOnlyList<ShipItem> All =
    [
        .. CabinItems.All.Concat(LaboratoryItems.All).Concat(HangarItems.All).Concat(DinerItems.All).Select((art, i) => new ShipItem(i + 1, art)),
    ];

    /// <param name="floor">From 1, here and below.</param>
    public static int DrawPrice(int floor) => 50 + 50 * floor;

    public static IEnumerable<ShipItem> Of(int floor) => All.Where(item => item.Floor == floor);

    public static ShipItem? Find(string id) => All.FirstOrDefault(item => item.Id == id);

    /// <summary>The ship of a player who has these floors and items.</summary>
    public static SpaceshipResponseData_Spaceship Describe(ICollection<int> open, ICollection<int> owned, ICollection<int> placed, bool hasDrawPrices = true)
    {
        static string Flag(bool isSet) => isSet ? "1" : "0";
        SpaceshipResponseData_Spaceship_Floor Floor(int floor) => new()
        {
            floor_id = $"{floor}",
            floor_name = $"Floor {floor}",
            locked = Flag(!open.Contains(floor)),
            next_item_coin = $"{(hasDrawPrices ? DrawPrice(floor) : 0)}",
            selected_items = [.. Of(floor).Where(item => placed.Contains(item.Number)).Select(item => item.Id)],
            items =
            [
                .. Of(floor).Select(item => new SpaceshipResponseData_Spaceship_Item
                {
                    item_id = item.Id, item_name = item.Name, locked = Flag(!owned.Contains(item.Number)), selected = Flag(placed.Contains(item.Number)),
                }),
            ],
        };
        return new()
        {
            spaceship_id = ShipId,
            spaceship_name = "Star Hopper",
            locked = Flag(open.Count == 0),
            next_floor_coin = $"{FloorPrice}",
            floor = [.. Enumerable.Range(1, Floors).Select(Floor)],
        };
    }
}
