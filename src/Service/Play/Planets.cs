using Tolvik.Game.Core;

namespace Tolvik.Service.Play;

/// <summary>One page of the planet menu: a topic of a grade, its planets spread over the four buttons.</summary>
sealed record PlanetSystem(int Id, string Name, PlanetEntry[][] Buttons);

/// <summary>The planets that a child can open, and the menu made from them.</summary>
sealed class Planets
{
    /// <summary>The menu reads them by position; the first has no button of its own.</summary>
    public static readonly string[] Subsystems = ["Basics", "Training", "Accuracy", "Speed", "Mission"];

    private readonly Dictionary<string, (PlanetEntry Planet, int System)> byId = [];

    public Planets(IReadOnlyList<PlanetEntry> planets)
    {
        All = planets;
        var systems = new List<PlanetSystem>();
        foreach (var grade in planets.GroupBy(planet => planet.Grade))
        {
            // The menu takes the grade from the number: 0 to 99 kindergarten, 100 to 199 grade 1 and so on.
            var id = grade.Key is "K" or "k" ? 0 : int.Parse(grade.Key) * 100;
            foreach (var topic in grade.GroupBy(planet => planet.Topic))
            {
                id++;
                systems.Add(new(id, topic.Key, [.. Enumerable.Range(0, Subsystems.Length)
                    .Select(button => topic.Where((_, i) => i % (Subsystems.Length - 1) + 1 == button).ToArray())]));
                foreach (var planet in topic)
                    byId[planet.Id] = (planet, id);
            }
        }
        Systems = [.. systems.OrderBy(system => system.Id)];
    }

    public IReadOnlyList<PlanetEntry> All { get; }

    public IReadOnlyList<PlanetSystem> Systems { get; }

    /// <summary>A planet that no menu lists can still be played; it then has its number for a title.</summary>
    public (PlanetEntry Planet, int System) Find(string id) =>
        byId.TryGetValue(id, out var found) ? found : (new(id, "", "", "", id), 0);

    /// <summary>Planets are told apart by a plain number.</summary>
    public static bool IsId(string id) => id.Length is > 0 and <= 6 && id.All(char.IsAsciiDigit);
}
