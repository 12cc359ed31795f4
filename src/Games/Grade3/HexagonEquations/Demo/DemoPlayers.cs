using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Games.Grade3.HexagonEquations.Demo;

/// <summary>Where a kiosk's players go: to the event's service, and into a file of its own.</summary>
public static class DemoPlayers
{
    public const string FileName = "Vizirozadur_Demo_119_PlayerPostResults.txt", CopyKey = "Vizirozadur_Demo_119_PlayerPostResults";
    public const string AddressKey = "quiz_Ip_Address";

    private const string GETFullDetailAPI = "/api/quiz/load/";
    private const string GETLeaderBoardAPI = "/api/quiz/leaderboard", POSTResultAPI = GETLeaderBoardAPI + "/result";

    /// <summary>Seconds.</summary>
    private const float Patience = 10;

    /// <summary>The event's service, or else the quiz server on the kiosk's own network, whose paths begin with "/api".</summary>
    private static string Service => Installation.EventService.TrimEnd('/');

    public static WebRequest GetQuestions(string set) => WebRequest.Get(AddressOf(GETFullDetailAPI + Uri.EscapeDataString(set)), GameCode());

    public static WebRequest GetLeaderBoard() => WebRequest.Get(AddressOf(GETLeaderBoardAPI), GameCode());

    /// <param name="hasPlayed">Of who left early, only name and address are sent.</param>
    public static WebRequest Post(JsonResponseP119_Demo_UserDetail player, bool hasPlayed)
    {
        var form = new WebForm()
            .Add("user_id", player.user_id ?? "").Add("name", player.name ?? "").Add("email", player.email ?? "").Add("score", player.score ?? "");
        if (hasPlayed)
            form.Add("school", player.school ?? "").Add("state", player.state ?? "").Add("phone", player.phone ?? "");
        return WebRequest.Post(AddressOf(POSTResultAPI), form, new Dictionary<string, string> { ["header"] = "unknown" });
    }

    /// <summary>A service that stays silent counts as away: others are waiting to play.</summary>
    public static Wait AnswerTo(WebRequest request)
    {
        var end = GameClock.RealTime + Patience;
        return Wait.Until(() =>
        {
            if (GameClock.RealTime >= end)
                request.Abort();
            return request.IsDone;
        });
    }

    /// <summary>One record after the other, with an empty line between two.</summary>
    public static void Keep(JsonResponseP119_Demo_UserDetail player)
    {
        var kept = DataFiles.Read(FileName) is { Length: > 0 } earlier ? earlier + "\n\n" : "";
        DataFiles.Write(FileName, kept + GameJson.Write(player));
        StoredSettings.SetText(CopyKey, kept + GameJson.Write(player));
    }

    private static string AddressOf(string path) => Service.Length > 0 ? Service + path["/api".Length..]
        : (StoredSettings.GetText(AddressKey) is { Length: > 0 } chosen ? chosen : Installation.QuizServer).TrimEnd('/') + path;

    private static Dictionary<string, string> GameCode() => new() { ["X-game-code"] = UserProfileManager.GetCurrentLoggedInGameCode() };
}
