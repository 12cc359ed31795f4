namespace Tolvik.Game.Contract;

/// <summary>What the service answers to the player call, a purchase and a saved outfit. Hub and multiplayer both read it.</summary>
public sealed class MultiplayerProfile_Json
{
    public string? status;
    public MultiplayerProfile_Data? data;
}

public sealed class MultiplayerProfile_Data
{
    public MultiplayerProfile_PlayerStatus? player_status;
}

public sealed class MultiplayerProfile_PlayerStatus
{
    public string gender = ZivoreroOutfit.Male, coins = "0", total_score = "0";

    /// <summary>The ids of hat, eyes, skin and clothes.</summary>
    public string[] current = [];
    public string[] unlocked_items = [];
    public MultiplayerProfile_CoinRewards? coin_rewards;

    /// <summary>With the usual part in place of each that is missing.</summary>
    public ZivoreroOutfit Outfit => ZivoreroOutfit.OfAvatar(0).With(gender, current);
}

public sealed class MultiplayerProfile_CoinRewards
{
    public string? winner, loser;
}

public sealed class MultiplayerItemPriceList_Json
{
    public string? status;
    public MultiplayerItemPriceList_Data[]? data;
}

public sealed class MultiplayerItemPriceList_Data
{
    public string item_id = "", price = "";
}
