using System.Globalization;
using System.Text.Json;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

public delegate void CallbackEventHandler(string methodName);

/// <summary>
/// Fetches a game's questions and posts its result. One object serves one request: subscribe to its event, then start
/// one of the routines. A game always gets a question text: the service's, or a packed one.
/// </summary>
public sealed class ServerRequest
{
    private const string PostSuccess = "Post Success !";
    private const string PostFailed = "Post Failed";
    private const string QuestionTimeKey = "GetQuestionTime";
    private const float QuestionTimeOut = 10;

    /// <summary>Receives the question text.</summary>
    public event CallbackEventHandler? Callback_GET;

    /// <summary>Receives a word that tells what became of a post.</summary>
    public event CallbackEventHandler? Callback_POST;

    /// <summary>The questions were delivered.</summary>
    public bool isHandled { get; private set; }

    /// <param name="difficulty">"1" to "5", or "NULL" for the level that the player has reached.</param>
    public IEnumerator<Wait> wwwGETQuestion(string pid, string difficulty)
    {
        GameLog.Debug($"in_difficulty: '{difficulty}'");
        if (difficulty == "NULL")
            difficulty = GameSetting.GetPlanetDiff(pid);
        StoredSettings.SetFloat(QuestionTimeKey, GameClock.Time);
        GameLog.Debug("GetQuestionTime : " + GameClock.Time);
        if (!GameSetting.isOnline)
        {
            Callback_GET?.Invoke(GameSetting.GetLocalData(pid, difficulty));
            yield break;
        }
        GameLog.Debug("GET Question Attempt : 1");
        var address = $"{GameSetting.DOMAIN_NAME}game/play/{pid}/request?difficulty={difficulty}";
        GameLog.Debug(address);
        var (request, began) = (WebRequest.Get(address, GameUtilTolv.Identity()), GameClock.Time);
        while (!request.IsDone && GameClock.Time - began < QuestionTimeOut)
            yield return Wait.Frame;
        var text = Judge(request);
        if (!isHandled)
            Callback_GET?.Invoke(text ?? GameSetting.GetLocalData(pid, difficulty));
        isHandled = true;
    }

    /// <summary>Posts a finished game's result, or keeps it until there is a connection.</summary>
    public IEnumerator<Wait> wwwPOSTGameResult(string pid, string serializedResult)
    {
        GameLog.Debug("Post Answer : " + serializedResult);
        var played = GameClock.Time - StoredSettings.GetFloat(QuestionTimeKey);
        GameLog.Debug("curTime : " + played);
        var result = JsonOfflineResult.Sign(pid, serializedResult, played.ToString("F2", CultureInfo.InvariantCulture));
        var isKept = PendingResults.Add(result);
        if (!GameSetting.isOnline)
        {
            Callback_POST?.Invoke(isKept ? "OFFLINED, saved to device" : PostFailed);
            yield break;
        }
        var request = Post($"game/play/{pid}/result", result.game_code!, new WebForm()
            .Add("game_result", result.game_result).Add("random", result.random).Add("hash", result.hash).Add("played_time", result.played_time));
        yield return request;
        var isConfirmed = IsConfirmed(request);
        if (isConfirmed)
            PendingResults.Remove([result]);
        Callback_POST?.Invoke(isConfirmed ? PostSuccess : PostFailed);
    }

    /// <summary>Sends what waits on the device, each result under the player who earned it.</summary>
    public IEnumerator<Wait> PostStackedPendingResult()
    {
        var waiting = PendingResults.All;
        if (waiting.Count == 0)
        {
            GameLog.Debug("read Post is empty");
            Callback_POST?.Invoke("Post Stack Failed cuz its empty");
            yield break;
        }
        var ofGames = waiting.Where(result => result.call is null);
        foreach (var ofPlayer in ofGames.GroupBy(result => result.game_code).SelectMany(results => results.Chunk(PendingResults.MostAtOnce)))
        {
            var request = Post("game/play/push-result", ofPlayer[0].game_code ?? UserProfileManager.GetCurrentLoggedInGameCode(),
                new WebForm().Add("result", GameJson.Write(ofPlayer.Select(result => result.ForService()).ToList())));
            yield return request;
            if (IsConfirmed(request))
                PendingResults.Remove(ofPlayer);
        }
        yield return Wait.For(ClassResults.SendWaiting());
        var allConfirmed = !PendingResults.All.Exists(left => waiting.Exists(left.IsSameAs));
        Callback_POST?.Invoke(allConfirmed ? "Post Stack Success !" : "Post Stack Failed");
    }

    /// <summary>Posts a class quiz's result, or keeps it until there is a connection.</summary>
    public IEnumerator<Wait> wwwPOSTGameResultForQuizMode(string serializedResult)
    {
        GameLog.Debug("Run: wwwPOSTGameResultForQuizMode");
        GameLog.Debug("serializedResult = " + serializedResult);
        WWWProcessor.ResponseStatusType? outcome = null;
        ClassResults.Post(ClassResults.Quiz, serializedResult, (status, _) => outcome = status);
        yield return Wait.Until(() => outcome is not null);
        Callback_POST?.Invoke(outcome == WWWProcessor.ResponseStatusType.SUCCESS ? PostSuccess : PostFailed);
    }

    /// <summary>The service's questions; null when the packed ones must serve.</summary>
    private static string? Judge(WebRequest request)
    {
        if (!request.IsDone)
        {
            request.Abort();
            GameLog.Debug("Time out and still not get : " + request.Error);
            return null;
        }
        var text = request.Text;
        if (request.Error is not null || !text.Contains("\"status\":\"success\"", StringComparison.Ordinal))
        {
            GameLog.Debug("GETQuestion Error: " + request.Error);
            return null;
        }
        GameLog.Debug("GETQuestion Success: " + Private.Shown(text));
        var isPlayerLost = ServerCommandHandler.Instance.HandleServerCommand(text, null);
        return isPlayerLost || text.Contains("\"questions\":[]", StringComparison.Ordinal) ? null : text;
    }

    private static WebRequest Post(string path, string gameCode, WebForm form)
    {
        var address = GameSetting.DOMAIN_NAME + path;
        GameLog.Debug("POST url : " + address);
        return WebRequest.Post(address, form, UserProfileManager.IdentityOfEarner(gameCode));
    }

    private static bool IsConfirmed(WebRequest request)
    {
        string? status = null;
        try
        {
            status = request.Error is null ? GameJson.Read<WWWProcessor.ServerResponse>(request.Text)?.status : null;
        }
        catch (JsonException)
        {
            // This isn't JSON, so it wasn't the service that answered.
        }
        GameLog.Debug(Private.Shown(status == "success" ? "post Ok!: " + request.Text : $"post Error: {request.Error ?? request.Text}"));
        return status == "success";
    }
}

/// <summary>Asks an older service for a planet's questions. The reply isn't kept; the owner only waits for it.</summary>
public sealed class CoroutineWithData
{
    public CoroutineWithData(Behaviour owner, string pid)
    {
        var address = $"{Installation.StagingRoot}/api/1.0/game/play/{pid}/request";
        GameLog.Debug("Getting Question : " + address);
        coroutine = owner.StartRoutine(Ask(address));
    }

    public Routine coroutine { get; }

    private static IEnumerator<Wait> Ask(string address)
    {
        yield return WebRequest.Get(address, GameUtilTolv.Identity());
    }
}
