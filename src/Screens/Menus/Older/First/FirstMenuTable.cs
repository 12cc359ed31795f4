using Tolvik.Game.Contract;
using Tolvik.Game.Framework;
using static Tolvik.Screens.Menus.GameManagerPlanetMenu;

namespace Tolvik.Screens.Menus;

/// <summary>Which planets lie in which system of the first planet menu: the program's own, sorted by what they train.</summary>
public static class FirstMenuTable
{
    /// <summary>Planets with numbers from the first of these to below the second count as new.</summary>
    private const int FirstNew = 300, FirstOfEarlierRow = 500;

    /// <summary>The first line that has a word of the skill decides; a skill without one is about plus and minus.</summary>
    private static readonly (ExpoMenu System, string Words)[] Skills =
    [
        (ExpoMenu.SYSTEM_TIME, "time"),
        (ExpoMenu.SYSTEM_COORDINATES, "coordinate coordinates quadrant"),
        (ExpoMenu.SYSTEM_GEOMETRY, "shape shapes solids polygon polygons triangles quadrilaterals nets symmetry area perimeter volume"),
        (ExpoMenu.SYSTEM_FRACTION, "fraction fractions halves decimal decimals"),
        (ExpoMenu.SYSTEM_RATIO, "ratio ratios rates percent"),
        (ExpoMenu.SYSTEM_ANGLE, "angles"),
        (ExpoMenu.SYSTEM_MEASUREMENT, "length height measuring capacity mass units converting money data plots charts histograms mean"),
        (ExpoMenu.SYSTEM_DIVISION, "division dividing divided"),
        (ExpoMenu.SYSTEM_MULTIPLICATION, "multiplication multiplying factor"),
        (ExpoMenu.SYSTEM_EXPRESSION, "expression expressions operations exponents inequalities function rational"),
    ];

    /// <summary>In the order of the other menus, kindergarten first. A new planet lies in two systems.</summary>
    public static IEnumerable<PlanetEntry> PlanetsOf(ExpoMenu system) => system switch
    {
        ExpoMenu.SYSTEM_AREA51 => FirstMap.BetaPlanets.Select(PlanetCatalog.Find).OfType<PlanetEntry>(),
        ExpoMenu.SYSTEM_NEWGAME => PlanetCatalog.All.Where(planet => int.Parse(planet.Id) is >= FirstNew and < FirstOfEarlierRow),
        _ => PlanetCatalog.All.Where(planet => SystemOf(planet) == system),
    };

    public static ExpoMenu SystemOf(PlanetEntry planet)
    {
        if (planet.Grade == "K")
            return ExpoMenu.SYSTEM_PRESCHOOL;
        // The table's words, since a game may call its skill otherwise.
        var skill = (PlanetTable.Find(planet.Id)?.Skill ?? planet.Skill).ToLowerInvariant().Split(' ', ',', ':');
        return Skills.Where(line => line.Words.Split(' ').Intersect(skill).Any()).Select(line => line.System).FirstOrDefault(ExpoMenu.SYSTEM_ADDSUB);
    }
}
