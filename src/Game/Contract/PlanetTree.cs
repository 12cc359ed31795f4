using Tolvik.Engine;
using static Tolvik.Game.Contract.UserMap;

namespace Tolvik.Game.Contract;

/// <summary>The tree of a user map: systems (topics), their subsystems (groups) and the planets in those.</summary>
public static class PlanetTree
{
    public const int Levels = 5, Grades = 7;

    /// <summary>The menu reads them by position; the first has no button of its own.</summary>
    private static readonly string[] Subsystems = ["Basics", "Training", "Accuracy", "Speed", "Mission"];

    /// <summary>Makes the tree, as the service sends it.</summary>
    public static List<SystemsData> Of(IEnumerable<PlanetEntry> planets, Func<string, SystemPlanetResultProgress> progressOn) =>
    [
        .. from planet in planets
        group planet by planet.Place.TopicId into topic
        orderby topic.Key
        select new SystemsData
        {
            system_id = $"{topic.Key}",
            name = topic.First().Place.Topic,
            subsystem =
            [
                .. Subsystems.Select((name, number) => new SubSystems
                {
                    subsystem_id = $"{number + 1}",
                    subsystem_name = name,
                    planet = [.. from planet in topic where (int)planet.Place.Group == number select Leaf(planet, progressOn(planet.Id))],
                }),
            ],
        },
    ];

    public static IEnumerable<SystemPlanets> Planets(this MainSystemDataAPI map) =>
        (map.system_planet ?? []).SelectMany(system => system.subsystem ?? []).SelectMany(subsystem => subsystem.planet ?? []);

    /// <summary>For each planet: its id, its system, its subsystem and its place among the listed ones, with "|" between.</summary>
    public static List<string> Shortcuts(this MainSystemDataAPI map, Predicate<SystemPlanets> isListed) =>
    [
        .. from system in (map.system_planet ?? []).Index()
        from subsystem in system.Item.subsystem!.Index()
        let listed = subsystem.Item.planet!.FindAll(isListed)
        from planet in subsystem.Item.planet!
        select $"{planet.planet_id}|{system.Index}|{subsystem.Index}|{Math.Max(0, listed.IndexOf(planet))}",
    ];

    /// <summary>Both words, with a space between.</summary>
    public static string Nickname(this UserProfile profile) => $"{profile.nick_name1} {profile.nick_name2}".Trim();

    /// <summary>0 for kindergarten; −1 where the id is no number.</summary>
    public static int Grade(this SystemsData system) => int.TryParse(system.system_id, out var id) && id >= 0 ? id / 100 : -1;

    public static int Stars(this SystemPlanets planet) =>
        Math.Clamp(planet.result_progress?.best_stars ?? (int.TryParse(planet.star, out var stars) ? stars : 0), 0, Levels);

    /// <summary>The level whose star is to be earned next.</summary>
    public static int NextLevel(int stars) => Math.Min(stars + 1, Levels);

    /// <summary>"K" or "1" to "6".</summary>
    public static string NameOfGrade(int grade) => grade == 0 ? "K" : $"{grade}";

    /// <summary>In words, in the child's language.</summary>
    public static string TitleOfGrade(int grade) => Localiser.Translate(grade == 0 ? "Kindergarten" : $"Grade {grade}");

    private static SystemPlanets Leaf(PlanetEntry planet, SystemPlanetResultProgress progress) => new()
    {
        planet_id = planet.Id, name = planet.Title, description = planet.Skill, star = $"{progress.best_stars}",
        enable = 1, playable = 1, result_progress = progress,
    };
}
