using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.GameSetting;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Hub;

// The notice board's two pictures. The hub starts without them, too.
public sealed partial class Hub_GetAPI
{
    private const float PictureTimeOut = 10;

    private bool isContentDone, isThumbsDone;

    public static Picture? noticeboard_Content => Kept.Value.Content;

    public static Picture? noticeboard_Thumbnail => Kept.Value.Thumbnail;

    public static void GetNoticeboardAPI()
    {
        var api = _this!;
        GameLog.Debug("Getting Noticeboard Version");
        api.isContentDone = api.isThumbsDone = false;
        api.OnAsked();
        WWWProcessorManager.CallAPI(
            DOMAIN_NAME + "announcement/version", WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.GET),
            api.OnGetNoticeboardVersionComplete);
    }

    private void OnGetNoticeboardVersionComplete(ResponseStatusType status, string body)
    {
        if (!this.Exists())
            return;
        var version = status == ResponseStatusType.SUCCESS ? Readable(GameJson.Read<Noticeboard_Json>, body)?.data?.version : null;

        // It becomes part of an address.
        if (string.IsNullOrEmpty(version) || !version.All(char.IsAsciiLetterOrDigit))
        {
            GameLog.Debug("Getting noticeboard version has failed: " + status);
            isContentDone = isThumbsDone = true;
            OnAnswered();
            return;
        }

        var language = GameUtilTolv.GetSelectedLanguageCode() is var code and not GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE ? code : "cn";
        var folder = $"{SERVER_STORAGE_URL_WITH_CDN}hub_announcement/{version}/{language}/";
        GameLog.Debug("Base Image Url: " + folder);
        StartRoutine(GetPictures(folder));
    }

    private IEnumerator<Wait> GetPictures(string folder)
    {
        GameLog.Debug("Getting Noticeboard Images");
        StartRoutine(Download(folder + "content_image.jpg", "Content", noticeboard_Content,
            got => (Kept.Value.Content, isContentDone) = (got, true)));
        StartRoutine(Download(folder + "thumbnail_image.jpg", "Thumbnail", noticeboard_Thumbnail,
            got => (Kept.Value.Thumbnail, isThumbsDone) = (got, true)));
        yield return Wait.Until(() => isContentDone && isThumbsDone);
        OnAnswered();
    }

    private static IEnumerator<Wait> Download(string address, string what, Picture? before, Action<Picture?> settle)
    {
        var request = WebRequest.Get(address);
        for (var waited = 0f; !request.IsDone && waited < PictureTimeOut; waited += GameClock.FrameTime)
            yield return Wait.Frame;
        if (!request.IsDone)
        {
            request.Abort();
            GameLog.Error($"Get Noticeboard {what} Took Too Long!");
            settle(before);
            yield break;
        }

        if (request.Picture is null)
            GameLog.Error($"Get Noticeboard {what} Failed!");
        else
            GameLog.Debug($"Get Noticeboard {what} Success!");
        settle(request.Picture);
    }
}
