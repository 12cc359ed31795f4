using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Hub;

/// <summary>Where picture, nickname and grade go once a child has said yes to them.</summary>
static class AvatarChoice
{
    /// <summary>The two words of the nickname go by their positions.</summary>
    public static void Store(string avatar, string first, string second, string grade)
    {
        StoredSettings.SetText(AvatarPictures.StoredKey, avatar);
        StoredSettings.SetText("Nickname1Id", first);
        StoredSettings.SetText("Nickname2Id", second);
        StoredSettings.SetText("Grade", grade);
    }

    public static void Post(Dictionary<string, string> form, Action<ResponseStatusType, string> answered)
    {
        var address = GameSetting.DOMAIN_NAME + "game/profiles" + GameUtilTolv.ApiVersion;
        GameLog.Debug("Submit Avatar url : " + address);
        WWWProcessorManager.CallAPI(
            address, form, WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.PUT), answered);
    }

    public static void ShowFailure(ResponseStatusType status, Action closed)
    {
        WWWProcessorManager.GetErrorTitleAndMessage(status, out var title, out var message);
        TolvikGameUtility.ShowGameMessageBox(title, message, needToLocalize: false, _ => closed());
    }
}
