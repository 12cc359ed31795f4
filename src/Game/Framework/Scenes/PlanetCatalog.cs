using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>Every planet that a child can open, made from the attributes of the scenes and of the question makers.</summary>
public static class PlanetCatalog
{
    private static readonly Lazy<IReadOnlyList<PlanetEntry>> Found = new(Search);

    /// <summary>By grade, kindergarten first, then by number.</summary>
    public static IReadOnlyList<PlanetEntry> All => Found.Value;

    /// <summary>The same as records, one listing to a grade.</summary>
    public static PlanetListing[] Listings =>
    [
        .. from planet in All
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

    private static IReadOnlyList<PlanetEntry> Search() =>
    [
        .. from scene in Catalog.Scenes.Values.Select(entry => entry.Attribute).OfType<PlanetAttribute>()
        where scene.Grade.Length > 0
        group scene by scene.Id into builds
        let best = builds.MinBy(scene => scene.Build)!
        let named = QuestionBank.Find(best.Id)
        orderby best.Grade == "K" ? 0 : 1, best.Grade, int.Parse(best.Id)
        select new PlanetEntry(best.Id, best.Grade, named?.Skill ?? "", best.Name, named?.Title ?? PlanetNames.Title(best.Id) ?? best.Id),
    ];
}
