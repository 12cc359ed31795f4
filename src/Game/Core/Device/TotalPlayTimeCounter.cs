using System.Globalization;
using Tolvik.Engine;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Game.Core;

/// <summary>Counts how long each player has played, in milliseconds of game time. A total never falls.</summary>
public sealed class TotalPlayTimeCounter : Singleton<TotalPlayTimeCounter>
{
    public const string TOTAL_PLAY_TIME_KEY = "TotalPlayTime";

    public bool showTimerRunningLog;

    private long playTimeInMilliseconds;
    private string currentGameCode = "";
    private bool isTimerRunning;
    private Routine? ticking;

    protected override void OnAwake() => RunningGame.Current.Quitting.Add(SavePlayerPlayTimeInMilliseconds);

    public bool GetIsTimerRunning() => isTimerRunning;

    public long GetPlayTimeInMilliseconds() => isTimerRunning ? playTimeInMilliseconds : StoredTotal(GetCurrentLoggedInGameCode());

    public void StartTimer()
    {
        if (isTimerRunning)
            return;
        playTimeInMilliseconds = GetCurrentPlayerTotalPlayTime();
        GameLog.Debug($"START Timer at {playTimeInMilliseconds} ms");
        isTimerRunning = true;
        ticking?.Stop();
        ticking = StartRoutine(RunTicking());
    }

    public void StopTimer()
    {
        if (!isTimerRunning)
            return;
        GameLog.Debug($"STOP Timer at {playTimeInMilliseconds} ms");
        isTimerRunning = false;
        ticking?.Stop();
        SavePlayerPlayTimeInMilliseconds();
    }

    /// <summary>Takes over what the service has counted, if that is more.</summary>
    public void UpdateTimer(long totalPlayTime)
    {
        FollowPlayer();
        playTimeInMilliseconds = Math.Max(playTimeInMilliseconds, totalPlayTime);
    }

    /// <summary>From now on the counter holds this player's total.</summary>
    public long GetCurrentPlayerTotalPlayTime()
    {
        currentGameCode = GetCurrentLoggedInGameCode();
        return StoredTotal(currentGameCode);
    }

    /// <summary>A total that belongs to another player is not stored under the present one.</summary>
    public void SavePlayerPlayTimeInMilliseconds()
    {
        if (playTimeInMilliseconds == 0)
            playTimeInMilliseconds = GetCurrentPlayerTotalPlayTime();
        if (currentGameCode == GetCurrentLoggedInGameCode())
            StoredSettings.SetText(KeyOf(currentGameCode), playTimeInMilliseconds.ToString(CultureInfo.InvariantCulture));
    }

    public void PostTotalPlayTimeToServer()
    {
        FollowPlayer();
        GameLog.Debug("playTimeInMilliseconds = " + playTimeInMilliseconds);
        if (playTimeInMilliseconds < 1 || currentPlayerLoginMode == PlayerLoginMode.PRACTISE_MODE && !GameSetting.isOnline)
            return;
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME_NO_VERSION + "total-play-time",
            new Dictionary<string, string> { ["total_play_time"] = playTimeInMilliseconds.ToString(CultureInfo.InvariantCulture) },
            WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(WWWProcessor.RequestMethodType.POST));
    }

    protected override void OnSceneLoaded(string sceneName)
    {
        SavePlayerPlayTimeInMilliseconds();
        PostTotalPlayTimeToServer();
    }

    private void FollowPlayer()
    {
        if (playTimeInMilliseconds == 0 || currentGameCode != GetCurrentLoggedInGameCode())
            playTimeInMilliseconds = GetCurrentPlayerTotalPlayTime();
    }

    private static long StoredTotal(string gameCode) =>
        long.TryParse(StoredSettings.GetText(KeyOf(gameCode)), CultureInfo.InvariantCulture, out var total) ? total : 0;

    private static string KeyOf(string gameCode) => $"{gameCode}_{TOTAL_PLAY_TIME_KEY}";

    private IEnumerator<Wait> RunTicking()
    {
        while (isTimerRunning)
        {
            var began = GameClock.Time;
            yield return 1f;
            var elapsed = GameClock.Time - began;
            playTimeInMilliseconds += (long)MathF.Round(elapsed * 1000);
            if (showTimerRunningLog)
                GameLog.Debug($"Time Distance = {elapsed}\nPlay Time In Milliseconds: {playTimeInMilliseconds}");
        }
    }
}
