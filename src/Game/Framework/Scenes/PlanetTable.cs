using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Game.Framework;

/// <param name="Ccss">Its domain in that curriculum, such as "1.OA".</param>
/// <param name="Kssr">Its learning area in that one.</param>
public sealed record PlanetRow(string Id, PlanetPlace Place, string Skill, string Ccss, string Kssr);

/// <summary>
/// Where every planet stands, whether its game is in the program or not: the rows of <c>planets.tsv</c>. Grade and topic come
/// from here alone. A room with planets of its own embeds a file of that name.
/// </summary>
public static class PlanetTable
{
    private static readonly Lazy<OrderedDictionary<string, PlanetRow>> ById = new(Read);

    /// <summary>In the order of the menu.</summary>
    public static IReadOnlyList<PlanetRow> Rows => ById.Value.Values;

    /// <summary>Null for a planet that no menu lists.</summary>
    public static PlanetRow? Find(string id) => ById.Value.GetValueOrDefault(id);

    private static OrderedDictionary<string, PlanetRow> Read() => new(
        from room in Catalog.Assemblies()
        from line in Lines(room.GetManifestResourceStream("planets.tsv")).Skip(1)
        let cell = line.Split('\t')
        let place = new PlanetPlace(cell[0], int.Parse(cell[1]), cell[2], Enum.Parse<PlanetGroup>(cell[3], ignoreCase: true))
        orderby place.TopicId, place.Group
        select KeyValuePair.Create(cell[4], new PlanetRow(cell[4], place, cell[5], cell.ElementAtOrDefault(6) ?? "", cell.ElementAtOrDefault(7) ?? "")));

    private static string[] Lines(Stream? file)
    {
        using var reader = new StreamReader(file ?? Stream.Null);
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }
}
