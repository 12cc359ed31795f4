using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Hub;

// What the device keeps for each player: selections that couldn't be sent, a saved answer, and the first visit.
public sealed partial class CoinRewardSystem
{
    public const string COIN_REWARD_SYSTEM_JSON = "CoinRewardSystemJSON_";
    public const string LAST_FLOOR_ITEM_SELECTION = "CoinRewardSystem_LastFloorItemSelection_";
    public const string FIRST_TIME_TO_ENTER_COIN_REWARD_SYSTEM_KEY = "_FirstTimeToEnterCoinRewardSystem";

    private static string GameCode => UserProfileManager.GetCurrentLoggedInGameCode();

    /// <summary>The keys of a player that don't begin with the game code.</summary>
    public static string[] KeysOf(string gameCode) =>
        [COIN_REWARD_SYSTEM_JSON + gameCode, .. Enumerable.Range(1, ShipItems.Floors).Select(floor => SelectionKey(gameCode, $"{floor}"))];

    private static string SelectionKey(string gameCode, string floorID) => $"{LAST_FLOOR_ITEM_SELECTION}{gameCode}_{floorID}";

    /// <summary>What was chosen for a floor and couldn't be sent yet: "floor:item,item".</summary>
    internal static KeptText WaitingSelection(string floorID) => new(SelectionKey(GameCode, floorID));

    public static bool GetIsFirstTimeToEnterCoinRewardSystem() => StoredSettings.GetInt(GameCode + FIRST_TIME_TO_ENTER_COIN_REWARD_SYSTEM_KEY) == 0;

    public static void OnEnteringCoinRewardSystem() => StoredSettings.SetInt(GameCode + FIRST_TIME_TO_ENTER_COIN_REWARD_SYSTEM_KEY, 1);

    public string GetCurrentProfileLastFloorItemSelectionKeyName(string floorID) => SelectionKey(GameCode, floorID);

    public void SaveLastFloorItemSelection(string floorID, IEnumerable<string> itemIDs) =>
        WaitingSelection(floorID).Set($"{floorID}:{string.Join(',', itemIDs)}");

    /// <summary>
    /// The items that were placed on a floor but couldn't be sent yet; empty if nothing waits.
    /// If the child took all items away, it holds one empty id.
    /// </summary>
    public string[] GetPendingSelectedItemIDs(string floorID) =>
        WaitingSelection(floorID).Value.Split(':', 2) is [_, var ids] ? ids.Split(',') : [];

    public void DeletePendingSelectedItemIDs(string floorID) => WaitingSelection(floorID).Delete();

    /// <summary>
    /// Whether an item stands on its floor. If a selection waits to be sent, that one counts,
    /// since it is newer than the service's.
    /// </summary>
    public bool IsPlaced(string floorID, SpaceshipResponseData_Spaceship_Item item) =>
        item.IsOwned() && (GetPendingSelectedItemIDs(floorID) is { Length: > 0 } pending ? pending.Contains(item.item_id) : item.IsPlaced());

    /// <summary>Sends the waiting selections, floor by floor, up to the first failure. False, and no callback, where none waits.</summary>
    public bool UpdatePendingItemSelection(Action<bool>? onCompleteCallback)
    {
        var floors = GetSelectedSpaceshipData().floor.Select(floor => floor.floor_id);
        if (floors.FirstOrDefault(id => GetPendingSelectedItemIDs(id).Length > 0) is not { } floorID)
            return false;
        PutToUpdateSelectedItems(floorID, GetPendingSelectedItemIDs(floorID), (success, _) =>
        {
            // A refused selection would always be refused, and every shop stays shut while one is kept.
            if (success || wasRefused)
                DeletePendingSelectedItemIDs(floorID);
            if (success && UpdatePendingItemSelection(onCompleteCallback))
                return;
            loadingObject.Hide();
            onCompleteCallback?.Invoke(success);
        });
        return true;
    }

    public string GetCurrentProfileCoinRewardSystemJsonKeyName() => COIN_REWARD_SYSTEM_JSON + GameCode;

    public void SaveAsLocalData(string jsonString) => StoredSettings.SetText(GetCurrentProfileCoinRewardSystemJsonKeyName(), jsonString);

    public string GetLocalSavedData() => StoredSettings.GetText(GetCurrentProfileCoinRewardSystemJsonKeyName(), GetDefaultLocalData());

    /// <summary>A ship with nothing in it, and the coins that the device last heard of.</summary>
    public string GetDefaultLocalData() => GameJson.Write(new SpaceshipResponse
    {
        status = "success",
        data = new()
        {
            profile = new() { coin = UserProfileManager.GetCurrentLoggedInUserMap()?.data?.profile?.coin ?? "0" },
            spaceship = [ShipItems.Describe([], [], [], hasDrawPrices: false)],
        },
    });
}
