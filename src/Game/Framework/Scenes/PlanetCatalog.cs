using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>Every planet that a child can open: those of the table whose games are in the program.</summary>
public static class PlanetCatalog
{
    private static readonly Lazy<IReadOnlyList<PlanetEntry>> Found = new(Search);
    private static readonly Lazy<ILookup<string, PlanetAttribute>> Builds = new(SortBuilds);

    /// <summary>In the order of the menu, kindergarten first.</summary>
    public static IReadOnlyList<PlanetEntry> All => Found.Value;

    /// <summary>These planets as records, one listing to a grade.</summary>
    public static PlanetListing[] Listings => ListingsOf(All);

    /// <summary>Every planet of the table, also those whose games aren't in the program: to see how the whole tree lies.</summary>
    public static IReadOnlyList<PlanetEntry> Planned =>
        [.. PlanetTable.Rows.Select(row => Find(row.Id) ?? new(row.Id, row.Place, "", PlanetNames.Title(row.Id) ?? row.Id, row.Skill))];

    public static PlanetListing[] ListingsOf(IEnumerable<PlanetEntry> planets) =>
    [
        .. from planet in planets
        group planet by planet.Grade into grade
        select new PlanetListing
        {
            planetGrade = grade.Key == "K" ? GameSetup.GameGrade.KINDERGARTEN : GameSetup.GameGrade.ONE + int.Parse(grade.Key) - 1,
            listPlanetData =
            [
                .. from planet in grade
                select new PlanetData { planetID = int.Parse(planet.Id), planetSceneName = planet.SceneName, planetSpriteFileName = PlanetArt.FileNameOf(planet) },
            ],
        },
    ];

    public static PlanetEntry? Find(string id) => All.FirstOrDefault(planet => planet.Id == id);

    /// <summary>A planet's builds in the order in which the menu prefers them.</summary>
    public static IEnumerable<PlanetAttribute> BuildsOf(string id) => Builds.Value[id];

    private static ILookup<string, PlanetAttribute> SortBuilds() =>
        Catalog.Scenes.Values.Select(entry => entry.Attribute).OfType<PlanetAttribute>()
            .OrderBy(scene => scene.Build).ThenByDescending(scene => scene.ForMenu).ToLookup(scene => scene.Id);

    private static IReadOnlyList<PlanetEntry> Search() =>
    [
        .. from row in PlanetTable.Rows
        from best in BuildsOf(row.Id).Take(1)
        let named = QuestionBank.Find(row.Id)
        let title = named?.Title ?? PlanetNames.Title(row.Id) ?? row.Id
        select new PlanetEntry(row.Id, row.Place, best.Name, title, named?.Skill ?? row.Skill, named?.Emblem ?? ""),
    ];
}
