using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Core;

public sealed partial class GameSetting
{
    private const int OfflineTexts = 5;

    private static string StoredGameCode => StoredSettings.GetText(UserProfileManager.GameCodeKey);

    /// <summary>Saves the level that a player has reached on a planet. It never falls.</summary>
    /// <exception cref="FormatException"><paramref name="diff"/> is no number; nothing is stored.</exception>
    public static void SetPlanetDiff(string pid, string diff)
    {
        var key = DifficultyKey(pid);
        var saved = StoredSettings.GetText(key, "0");
        if (int.Parse(diff, CultureInfo.InvariantCulture) >= int.Parse(saved, CultureInfo.InvariantCulture))
            StoredSettings.SetText(key, diff);
        else
            GameLog.Debug($"in_diff: {diff} is smaller than savedDiff: {saved}");
    }

    /// <summary>"1" to "5". A stored "6" is the mark that level 5 was passed.</summary>
    public static string GetPlanetDiff(string pid)
    {
        var key = DifficultyKey(pid);
        switch (StoredSettings.GetText(key))
        {
            case "" or "0":
                return "1";
            case "6":
                StoredSettings.SetText(key, "5");
                return "5";
            case var saved:
                return saved;
        }
    }

    public static void SetIsPlayDiff5Once(string gameCode, string pid)
    {
        GameLog.Debug($"SetIsPlayDiff5Once for pid: {pid}");
        if (GetIsPlayDiff5Once(gameCode, pid) == 1)
            return;
        GameLog.Debug("register play diff5 once");
        StoredSettings.SetInt($"{gameCode}_IsPlayDiff5Once_{pid}", 1);
    }

    public static int GetIsPlayDiff5Once(string gameCode, string pid)
    {
        var once = StoredSettings.GetInt($"{gameCode}_IsPlayDiff5Once_{pid}");
        if (once == 1)
            GameLog.Debug("already play diff5 once");
        return once;
    }

    public static void SetUserType(string gameCode, string userType) => StoredSettings.SetText(gameCode + "_UserType", userType);

    /// <summary>The account's kind as the service last reported it.</summary>
    public static string GetUserType(string gameCode)
    {
        var type = StoredSettings.GetText(gameCode + "_UserType", "2");
        GameLog.Debug($"savedUserType is : {type}");
        return type;
    }

    public static string GetGameCode()
    {
        if (StoredGameCode is { Length: > 0 } code)
            return code;
        GameLog.Debug("no game code found, will return dev game code!");
        return DEV_GAMECODE;
    }

    /// <summary>One of the question texts that a planet is played with offline; empty when it has none.</summary>
    public static string GetLocalData(string pid, string diff)
    {
        var number = GameRandom.Range(0, OfflineTexts);
        GameLog.Debug($"Getting from local filePath : localData/{pid}/{diff}/{number}");
        return PackedQuestions.LocalData(pid, diff, number) ?? "";
    }

    private static string DifficultyKey(string pid) => $"{StoredGameCode}_PlayerDiff_{pid}";
}
