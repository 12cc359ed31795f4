using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Hub;

/// <summary>What the day's missions pay, and the keys under which the device notes that their panel has shown it.</summary>
public static class MissionCoins
{
    public const int ForEach = 100, ForBoth = 500;

    /// <summary>A stored number: 1 once the coins for both were shown.</summary>
    public static string BothShownKey => Code + "DailyMissionAllCompleted";

    private static string Code => StoredSettings.GetText("X-game-code");

    /// <summary>A stored text: "0" until the coins of mission 1 or 2 were shown.</summary>
    public static string ShownKey(int mission) => $"{Code}mission{mission}_id&completed";

    /// <summary>The coin labels hold these back, so that the panel can count them in.</summary>
    public static int NotYetShown(List<UserMap.DailyMission>? missions)
    {
        if (missions is not [{ } first, { } second, ..])
            return 0;
        int Of(UserMap.DailyMission mission, int number) =>
            mission.is_completed == 1 && StoredSettings.GetText(ShownKey(number)) == "0" ? ForEach : 0;
        var isBonusHeld = first.is_completed == 1 && second.is_completed == 1 && StoredSettings.GetInt(BothShownKey) != 1;
        return Of(first, 1) + Of(second, 2) + (isBonusHeld ? ForBoth : 0);
    }
}
