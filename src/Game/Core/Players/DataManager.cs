using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Game.Core;

/// <summary>What one screen tells the next: how a game was chosen and how it ended.</summary>
public static class DataManager
{
    public enum GameMode { NORMAL, QUIZ }

    public class UserResultData(
        string planetID, int score, bool isPassed, bool hasSpeedBadge, bool hasAccuracyBadge, List<UserAnswerData> userAnswerDataList)
    {
        public string GetPlanetID() => planetID;
        public int GetScore() => score;
        public bool GetIsPassed() => isPassed;
        public bool GetHasSpeedBadge() => hasSpeedBadge;
        public bool GetHasAccuracyBadge() => hasAccuracyBadge;
        public List<UserAnswerData> GetUserAnswerDataList() => userAnswerDataList;
    }

    public class UserAnswerData(string questionID, string userAnswer, bool isCorrect)
    {
        public string GetQuestionID() => questionID;
        public string GetUserAnswer() => userAnswer;
        public bool GetIsCorrect() => isCorrect;
    }

    private sealed class Notes
    {
        public GameMode Mode;
        public UserResultData? Result;
        public string QuizId = "0";
        public string QuizType = "invited";
        public string PlanetScene = "";
        public string SceneBeforeMission = "";
        public bool ComesFromMissionToHub;
        public bool PlaysPlaylistGame;
        public int PlaylistId;
        public PlaylistJsonResponse.PlaylistGame[]? PlaylistGames;
        public int PlaylistPlace;
        public bool OpensPlaylist;
    }

    private static readonly Shared<Notes> Kept = new(() => new());

    private static Notes Now => Kept.Value;

    public static void Forget() => Kept.Value = new();

    /// <summary>A game that ends in quiz mode posts a quiz result.</summary>
    public static GameMode selectedGameMode { get => Now.Mode; set => Now.Mode = value; }

    /// <summary>The result of the game just ended.</summary>
    public static UserResultData? lastUserResultData { get => Now.Result; set => Now.Result = value; }

    public static string lastQuizID { get => Now.QuizId; set => Now.QuizId = value; }

    public static string lastQuizType { get => Now.QuizType; set => Now.QuizType = value; }

    /// <summary>The scene that the running game was opened from; its result and pause pages lead back there.</summary>
    public static string selectedPlanetSceneName { get => Now.PlanetScene; set => Now.PlanetScene = value; }

    /// <summary>Where to return to after a daily mission.</summary>
    public static string fromSceneInDailyMission { get => Now.SceneBeforeMission; set => Now.SceneBeforeMission = value; }

    public static bool comeOutFromDailyMissionGameResultToHub { get => Now.ComesFromMissionToHub; set => Now.ComesFromMissionToHub = value; }

    public static bool isPlayingAssignedGameFromPlaylist { get => Now.PlaysPlaylistGame; set => Now.PlaysPlaylistGame = value; }

    public static int selectedPlaylistId { get => Now.PlaylistId; set => Now.PlaylistId = value; }

    public static PlaylistJsonResponse.PlaylistGame[]? playlistGamesList { get => Now.PlaylistGames; set => Now.PlaylistGames = value; }

    public static int playlistCurrentGamePlanetIndex { get => Now.PlaylistPlace; set => Now.PlaylistPlace = value; }

    /// <summary>The playlist opens itself on the next visit to the menu.</summary>
    public static bool needToOpenPlaylist { get => Now.OpensPlaylist; set => Now.OpensPlaylist = value; }

    /// <summary>The running game was opened from the hub's missions, and all its ways out lead back there.</summary>
    public static bool IsOnMission => fromSceneInDailyMission == GameSetting.SCENE_OF_HUB;

    /// <summary>For every menu that opens a game: all ways out of that game lead back to this scene.</summary>
    public static void OpenGameFrom(string menu) => selectedPlanetSceneName = fromSceneInDailyMission = menu;

    /// <summary>Where the game was opened from, or else the edition's menu.</summary>
    public static string MenuOfGame => selectedPlanetSceneName is { Length: > 0 } menu ? menu : GameSetting.SceneOfMenu;

    /// <summary>Games lead to the menu again.</summary>
    public static void EndMission()
    {
        if (IsOnMission)
            fromSceneInDailyMission = GameSetting.SceneOfMenu;
    }

    /// <summary>Where a game that is given up leads: to this menu, or from a mission to the hub.</summary>
    public static string WayOut(string menu) => IsOnMission ? GameSetting.SCENE_OF_HUB : menu;

    /// <summary>
    /// Where a result page leads: to this menu, or from a mission to the hub, which then shows its missions at once.
    /// </summary>
    public static string LeaveResultFor(string menu)
    {
        if (IsOnMission)
            OnComingOutFromDailyMissionGameResultToHub();
        return WayOut(menu);
    }

    public static void SetSelectedGameMode(GameMode mode) => selectedGameMode = mode;
    public static GameMode GetSelectedGameMode() => selectedGameMode;
    public static void SetLastUserResultData(UserResultData? result) => lastUserResultData = result;
    public static UserResultData? GetLastUserResultData() => lastUserResultData;
    public static void SetLastQuizID(string id) => lastQuizID = id;
    public static string GetLastQuizID() => lastQuizID;
    public static void SetLastQuizType(string type) => lastQuizType = type;
    public static string GetLastQuizType() => lastQuizType;
    public static void SetSelectedPlanetSceneName(string name) => selectedPlanetSceneName = name;
    public static string GetSelectedPlanetSceneName() => selectedPlanetSceneName;
    public static void SetFromSceneInDailyMission(string name) => fromSceneInDailyMission = name;
    public static string GetFromSceneInDailyMission() => fromSceneInDailyMission;
    public static void SetNeedToOpenPlaylist(bool need) => needToOpenPlaylist = need;
    public static bool GetNeedToOpenPlaylist() => needToOpenPlaylist;
    public static int GetSelectedPlaylistId() => selectedPlaylistId;
    public static bool GetIsPlayingAssignedGameFromPlaylist() => isPlayingAssignedGameFromPlaylist;

    public static void OnComingOutFromDailyMissionGameResultToHub() => comeOutFromDailyMissionGameResultToHub = true;
    public static void ResetComingOutFromDailyMissionGameResultToHub() => comeOutFromDailyMissionGameResultToHub = false;
    public static bool IsComingOutFromDailyMissionGameResultToHub() => comeOutFromDailyMissionGameResultToHub;

    public static void OnPlaylistAssignedGameSelected(int playlistId, PlaylistJsonResponse.PlaylistGame[] playlistGames, int currentGameIndex) =>
        (isPlayingAssignedGameFromPlaylist, selectedPlaylistId, playlistGamesList, playlistCurrentGamePlanetIndex) =
        (true, playlistId, playlistGames, currentGameIndex);

    public static void ResetIsPlayingAssignedGameFromPlaylist() => isPlayingAssignedGameFromPlaylist = false;

    /// <summary>
    /// Moves on to the next game that isn't completed, and behind the last one to the first that isn't. When all are, the
    /// playlist is dropped.
    /// </summary>
    public static void IterateNextPlaylistGame()
    {
        if (playlistGamesList is not { } games)
            return;
        var next = Array.FindIndex(games, Math.Min(playlistCurrentGamePlanetIndex + 1, games.Length), game => game.is_completed <= 0);
        if (next < 0)
            next = Array.FindIndex(games, game => game.is_completed == 0);
        if (next < 0)
            playlistGamesList = null;
        playlistCurrentGamePlanetIndex = Math.Max(0, next);
    }

    public static int GetPlaylistCurrentGamePlanetId() => PlaylistGame?.id ?? 0;

    public static string GetPlaylistCurrentGameName() =>
        PlaylistGame is { } game ? UserMap.GetGameData(game.system_id, game.subsystem_id, game.id).name ?? "" : "";

    public static void SetCurrentGameAsCompleted()
    {
        if (PlaylistGame is { } game)
            game.is_completed = 1;
    }

    private static PlaylistJsonResponse.PlaylistGame? PlaylistGame => playlistGamesList?.ElementAtOrDefault(playlistCurrentGamePlanetIndex);
}
