namespace Tolvik.Game.Contract;

/// <summary>What a day's missions pay, and how many days the row of login chests has.</summary>
public static class DailyRules
{
    public const int EachMission = 100, BothMissions = 500, LoginDays = 7;
}
