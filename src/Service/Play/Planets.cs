using Tolvik.Game.Contract;

namespace Tolvik.Service.Play;

/// <summary>The planets that a child can open.</summary>
sealed class Planets(IReadOnlyList<PlanetEntry> planets)
{
    private readonly Dictionary<string, PlanetEntry> byId = planets.ToDictionary(planet => planet.Id);

    public IReadOnlyList<PlanetEntry> All => planets;

    public bool IsListed(string id) => byId.ContainsKey(id);

    /// <summary>A planet that no menu lists can still be played; it then has its number for a title.</summary>
    public PlanetEntry Find(string id) => byId.GetValueOrDefault(id) ?? new(id, new("", 0, "", PlanetGroup.Training), "", id, "");

    /// <summary>Planets are told apart by a plain number.</summary>
    public static bool IsId(string id) => id.Length is > 0 and <= 6 && id.All(char.IsAsciiDigit);
}
