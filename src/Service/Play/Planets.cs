using Tolvik.Game.Core;

namespace Tolvik.Service.Play;

/// <summary>One page of the planet menu: a topic of a grade, its planets spread over the four buttons.</summary>
sealed record PlanetSystem(int Id, string Name, PlanetEntry[][] Buttons);

/// <summary>The planets that a child can open, and the menu made from them.</summary>
sealed class Planets(IReadOnlyList<PlanetEntry> planets)
{
    /// <summary>The menu reads them by position; the first has no button of its own.</summary>
    public static readonly string[] Subsystems = ["Basics", "Training", "Accuracy", "Speed", "Mission"];

    private readonly Dictionary<string, PlanetEntry> byId = planets.ToDictionary(planet => planet.Id);

    public IReadOnlyList<PlanetEntry> All => planets;

    public IReadOnlyList<PlanetSystem> Systems { get; } =
    [
        .. from planet in planets
        group planet by planet.Place.TopicId into topic
        orderby topic.Key
        let buttons = Subsystems.Select((_, button) => topic.Where(planet => (int)planet.Place.Group == button).ToArray())
        select new PlanetSystem(topic.Key, topic.First().Place.Topic, [.. buttons]),
    ];

    /// <summary>A planet that no menu lists can still be played; it then has its number for a title.</summary>
    public PlanetEntry Find(string id) => byId.GetValueOrDefault(id) ?? new(id, new("", 0, "", PlanetGroup.Training), "", id, "");

    /// <summary>Planets are told apart by a plain number.</summary>
    public static bool IsId(string id) => id.Length is > 0 and <= 6 && id.All(char.IsAsciiDigit);
}
