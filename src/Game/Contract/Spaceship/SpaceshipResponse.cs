namespace Tolvik.Game.Contract;

/// <summary>The whole ship and the balance: the answer to every call about it. Numbers and flags travel as texts.</summary>
public sealed class SpaceshipResponse
{
    public SpaceshipResponseData data { get; set; } = new();

    /// <summary>Of the first ship, from 0.</summary>
    public SpaceshipResponseData_Spaceship_Floor GetFloor(int i) => data.spaceship[0].floor[i];
}

public sealed class SpaceshipResponseData
{
    public UserMap.UserProfile profile { get; set; } = new();
    public SpaceshipResponseData_Spaceship[] spaceship { get; set; } = [];

    public int Coins() => Whole(profile.coin);

    public SpaceshipResponseData_Spaceship? GetSpaceship(string spaceshipID) => spaceship.FirstOrDefault(ship => ship.spaceship_id == spaceshipID);

    /// <summary>What is no whole number reads as 0.</summary>
    internal static int Whole(string? text) => int.TryParse(text, out var number) ? number : 0;
}

public sealed class SpaceshipResponseData_Spaceship
{
    public string spaceship_id { get; set; } = "";
    public string spaceship_name { get; set; } = "";
    public string locked { get; set; } = "1";
    public string next_floor_coin { get; set; } = "0";
    public SpaceshipResponseData_Spaceship_Floor[] floor { get; set; } = [];

    public int FloorPrice() => SpaceshipResponseData.Whole(next_floor_coin);

    public SpaceshipResponseData_Spaceship_Floor? GetFloor(string floorID) => floor.FirstOrDefault(one => one.floor_id == floorID);
}

public sealed class SpaceshipResponseData_Spaceship_Floor
{
    public string floor_id { get; set; } = "";
    public string floor_name { get; set; } = "";
    public string locked { get; set; } = "1";
    public string next_item_coin { get; set; } = "0";
    public string[] selected_items { get; set; } = [];
    public SpaceshipResponseData_Spaceship_Item[] items { get; set; } = [];

    public bool IsOpen() => locked == "0";

    public int DrawPrice() => SpaceshipResponseData.Whole(next_item_coin);
}

public sealed class SpaceshipResponseData_Spaceship_Item
{
    private int itemIndex, groupId, indexInGroup;

    public string item_id { get; set; } = "";
    public string item_name { get; set; } = "";
    public string locked { get; set; } = "1";
    public string selected { get; set; } = "0";

    public bool IsOwned() => locked == "0";

    public bool IsPlaced() => selected == "1";

    public void SetUp(int itemIndex, int groupId, int indexInGroup) =>
        (this.itemIndex, this.groupId, this.indexInGroup) = (itemIndex, groupId, indexInGroup);

    public int GetItemIndex() => itemIndex;

    public int GetGroupId() => groupId;

    public int GetIndexInGroup() => indexInGroup;
}
