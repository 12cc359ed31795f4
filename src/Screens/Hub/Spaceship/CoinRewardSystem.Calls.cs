using System.Text.Json;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Hub;

using Done = Action<bool, CoinRewardSystem.SpaceshipResponse>;

// The calls. One runs at a time, and each is answered with the whole ship.
public sealed partial class CoinRewardSystem
{
    public const string GET_SPACESHIP = "game/spaceship";
    public const string POST_TO_UNLOCK_FLOOR = "game/spaceship/unlock/floor";
    public const string POST_TO_UNLOCK_ITEM = "game/spaceship/unlock/item";
    public const string PUT_TO_UPDATE_SELECTED_ITEMS = "game/spaceship/floor/{floor_id}/items";
    public const string PUT_TO_SET_PROFILE_COINS = "game/add/coin";

    private const float BackupLoadTimeOut = 60;

    private string currentApiUrl = "";
    private Dictionary<string, string>? currentApiHeaders, currentApiPostData;
    private bool isUsingBackupServer, wasRefused;

    public void LoadSpaceshipData()
    {
        Remember(GET_SPACESHIP, RequestMethodType.GET, null);
        Send(GameSetting.DOMAIN_NAME, processingTimeOut, OnLoadingSpaceshipDataComplete);
    }

    public void PostToUnlockFloor(string floorID, Done? onCompleteCallback) => Write(
        POST_TO_UNLOCK_FLOOR, RequestMethodType.POST,
        new() { ["spaceship_id"] = selectedSpaceshipID, ["floor_id"] = floorID }, onCompleteCallback);

    public void PostToUnlockItem(string floorID, string itemID, Done? onCompleteCallback) =>
        Write(POST_TO_UNLOCK_ITEM, RequestMethodType.POST, new() { ["floor_id"] = floorID, ["item_id"] = itemID }, onCompleteCallback);

    public void PutToUpdateSelectedItems(string floorID, string[] itemIdArray, Done? onCompleteCallback) => Write(
        PUT_TO_UPDATE_SELECTED_ITEMS.Replace("{floor_id}", Uri.EscapeDataString(floorID)), RequestMethodType.PUT,
        new() { ["item_id"] = string.Join(',', itemIdArray) }, onCompleteCallback);

    /// <summary>Only a service in development obeys.</summary>
    public void PutToSetProfileCoins(int coinAmount, Done? onCompleteCallback) =>
        Write(PUT_TO_SET_PROFILE_COINS, RequestMethodType.PUT, new() { ["coin"] = $"{coinAmount}", ["set"] = "1" }, onCompleteCallback);

    private void Write(string path, RequestMethodType method, Dictionary<string, string> form, Done? done)
    {
        processingObject.Show();
        Remember(path, method, form);
        Send(GameSetting.DOMAIN_NAME, processingTimeOut, (status, text) => OnPostingApiComplete(status, text, done));
    }

    private void Remember(string path, RequestMethodType method, Dictionary<string, string>? form)
    {
        (currentApiUrl, currentApiPostData, isUsingBackupServer) = (path, form, false);
        currentApiHeaders = WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(method);
    }

    private void Send(string root, float timeOut, Action<ResponseStatusType, string> answer) => WWWProcessorManager.ProcessCallingAPI(
        new(root + currentApiUrl, currentApiPostData, Headers: currentApiHeaders, onCompleteCallback: answer, TimeOut: timeOut));

    private bool TriesBackup(ResponseStatusType status, float timeOut, Action<ResponseStatusType, string> answer)
    {
        isUsingBackupServer = GameSetting.IsProductionEnvironment && !isUsingBackupServer
            && status is not (ResponseStatusType.FAILED_WITH_UNAUTHORISED or ResponseStatusType.FAILED_WITH_ERROR);
        if (isUsingBackupServer)
            Send(GameSetting.BACKUP_DOMAIN_NAME, timeOut, answer);
        return isUsingBackupServer;
    }

    private void OnLoadingSpaceshipDataComplete(ResponseStatusType statusType, string jsonString)
    {
        statusType = Take(statusType, jsonString);
        if (statusType == ResponseStatusType.SUCCESS)
            OnLoaded();
        else if (!TriesBackup(statusType, BackupLoadTimeOut, OnLoadingSpaceshipDataComplete))
        {
            WWWProcessorManager.GetErrorTitleAndMessage(statusType, out var title, out var message);
            TolvikGameUtility.ShowGameMessageBox(title, message, needToLocalize: false, ClickToMainMenu);
            loadingObject.Hide();
        }
    }

    private void OnPostingApiComplete(ResponseStatusType statusType, string jsonString, Done? done)
    {
        statusType = Take(statusType, jsonString);
        wasRefused = statusType == ResponseStatusType.FAILED_WITH_ERROR;
        var refusal = wasRefused ? Read<ServerResponse>(jsonString)?.message : null;
        var success = statusType == ResponseStatusType.SUCCESS || refusal == "floor already unlocked";
        if (!success)
        {
            if (TriesBackup(statusType, processingTimeOut, (status, text) => OnPostingApiComplete(status, text, done)))
                return;
            WWWProcessorManager.GetErrorTitleAndMessage(statusType, out var title, out var message);
            if (statusType == ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE)
                ShowMessage("", "That didn't work. Please try again!");
            else if (refusal == ShipItems.TooFewCoins)
                ShowNotEnoughCoins();
            else
                TolvikGameUtility.ShowGameMessageBox(title, message, needToLocalize: false);
        }
        processingObject.Hide();
        done?.Invoke(success, currentSpaceshipResponse);
    }

    /// <summary>Keeps a successful answer. One without a ship is no success.</summary>
    private ResponseStatusType Take(ResponseStatusType status, string text)
    {
        if (status != ResponseStatusType.SUCCESS)
            return status;
        if (Read<SpaceshipResponse>(text) is not { data: { profile: not null, spaceship: [{ floor: not null }, ..] } } reply)
            return ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE;
        currentSpaceshipResponse = reply;
        SetPlayerCoin(reply.data.Coins());
        return status;
    }

    private static T? Read<T>(string text) where T : class
    {
        try
        {
            return GameJson.Read<T>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
