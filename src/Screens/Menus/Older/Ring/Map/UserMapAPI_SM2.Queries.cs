using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Contract.UserMap;

namespace Tolvik.Screens.Menus.Older.Ring;

// What the menu asks of the map in use. Before there is one, all answers are empty.
public sealed partial class UserMapAPI_SM2
{
    public static string FirstName => Profile.first_name ?? "";

    public static string NickName1 => Profile.nick_name1 ?? "";

    public static string NickName2 => Profile.nick_name2 ?? "";

    public static string TotalStars => Profile.total_star ?? $"{Profile.total_best_stars}";

    public static string GameCode => Profile.username ?? "";

    public static string Grade => Profile.grade == "preschool" ? "K" : Profile.grade ?? "";

    /// <summary>0 for kindergarten, and for a child whose grade isn't known.</summary>
    public static int GradeNumber => int.TryParse(Grade.TrimEnd('+'), out var grade) && grade > 0 && grade < PlanetTree.Grades ? grade : 0;

    /// <summary>2 for a player without an account.</summary>
    public static int UserType => Profile.user_type;

    public static string AvatarID => Profile.avatar?.id ?? "";

    private static UserProfile Profile => Map.Value?.profile ?? new();

    public static string SystemName(string systemID) => Systems(systemID).LastOrDefault()?.name ?? "";

    public static string SubSystemName(string systemID, string subSystemID) => Groups(systemID, subSystemID).LastOrDefault()?.subsystem_name ?? "";

    public static int NumOfPlanets(string systemID, string subSystemID) => Groups(systemID, subSystemID).LastOrDefault()?.planet!.Count ?? 0;

    /// <summary>Four texts for each planet: name, description, id and the level that it stands at.</summary>
    public static List<string> PlanetInfo(string systemID, string subSystemID) =>
    [
        .. Groups(systemID, subSystemID).SelectMany(group => group.planet!)
            .SelectMany(planet => new[] { planet.Term, planet.description ?? "", planet.planet_id!, LevelOf(planet) }),
    ];

    /// <summary>Of the group's last planet; "0" where it has none.</summary>
    public static string PlanetID(string systemID, string subSystemID) =>
        Groups(systemID, subSystemID).LastOrDefault()?.planet!.LastOrDefault()?.planet_id ?? "0";

    /// <summary>All stars of this planet are earned. Its saved level alone doesn't tell the fifth from the fourth.</summary>
    private static bool HasLastStar(string planetID) =>
        GameSetting.GetIsPlayDiff5Once(StoredSettings.GetText(UserProfileManager.GameCodeKey), planetID) == 1
        || Map.Value?.Planets().Any(planet => planet.planet_id == planetID && planet.Stars() == PlanetTree.Levels) == true;

    /// <summary>What the device knows the child to have earned on a planet.</summary>
    public static int StarsOf(string planetID) =>
        int.Parse(GameSetting.GetPlanetDiff(planetID), CultureInfo.InvariantCulture) is var level && level == PlanetTree.Levels && HasLastStar(planetID)
            ? level
            : level - 1;

    private static string LevelOf(SystemPlanets planet) => IsFromService && GameSetting.isOnline
        ? $"{PlanetTree.NextLevel(planet.Stars())}"
        : GameSetting.GetPlanetDiff(planet.planet_id!);

    private static IEnumerable<SystemsData> Systems(string id) => (Map.Value?.system_planet ?? []).Where(system => system.system_id == id);

    private static IEnumerable<SubSystems> Groups(string systemID, string subSystemID) =>
        Systems(systemID).SelectMany(system => system.subsystem!).Where(group => group.subsystem_id == subSystemID);
}
