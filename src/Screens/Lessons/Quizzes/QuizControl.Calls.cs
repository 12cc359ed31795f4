using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Lessons;

// What the screen asks the service. Whatever fails leads back to the planet menu.
public sealed partial class _QuizControl
{
    public string URLGetAPI = "multi-player-quiz/player", URLGuestHistoryAPI = "multi-player-quiz/guest/history";
    public string URLGuestAPI = "multi-player-quiz/guest-player/", URLScoresAPI = "";

    /// <summary>Below 1, all are asked for.</summary>
    public int leaderboardDisplayNamesMax = 50;

    private IEnumerator<Wait> GetMultiplayerQuiz()
    {
        if (currentStudentID == "" || !GameSetting.isOnline && StoredSettings.GetText(UserProfileManager.MapKey(currentStudentID)) == "")
        {
            GameLog.Debug("Could not get the game code online. Returning to system menu.");
            ReturnToPlanetMenu();
            yield break;
        }
        // A score that still waits goes first, so that the places have it.
        yield return Wait.For(ClassResults.SendWaiting());
        Ask<JsonQuiz>(URLGetAPI, _GetMultiplayerQuiz);
    }

    private void _GetMultiplayerQuiz(JsonQuiz reply)
    {
        Kept.sQuizInfo = reply;
        Ask<JsonQuiz>(URLGuestHistoryAPI, __GetMultiplayerQuiz);
    }

    private void GetGuestQuiz(string code) => Ask<JsonQuiz>(URLGuestAPI + Uri.EscapeDataString(code), reply => _GetGuestQuiz(code, reply));

    private void AskForScores(int quizID) => Ask<QuizScore>(
        leaderboardDisplayNamesMax < 1 ? $"{URLScoresAPI}{quizID}" : $"{URLScoresAPI}{quizID}/{leaderboardDisplayNamesMax}", _RefreshScorePage);

    private void Ask<T>(string path, Action<T> onReply) where T : class =>
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + path, GameUtilTolv.Identity(), (status, text) =>
        {
            if (!this.Exists() || isLeaving || ServerCommandHandler.Instance.HandleServerCommand(text, null))
                return;
            if (status == WWWProcessor.ResponseStatusType.SUCCESS && Read<T>(text) is { } reply)
                onReply(reply);
            else
                ReturnToPlanetMenu();
        });

    private static T? Read<T>(string text) where T : class
    {
        try
        {
            return GameJson.Read<T>(text);
        }
        catch (JsonException exception)
        {
            GameLog.Debug("The quiz reply can't be read: " + exception.Message);
            return null;
        }
    }
}
