using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>The four kinds of game within a topic, in the order of the menu's buttons.</summary>
public enum PlanetGroup
{
    Training = 1,
    Accuracy,
    Speed,
    Mission,
}

/// <summary>Where a planet stands in the menu.</summary>
/// <param name="Grade">"K" or "1" to "6".</param>
/// <param name="TopicId">Tells the grade too: 1 to 99 kindergarten, 101 to 199 grade 1 and so on.</param>
/// <param name="Topic">Games of one topic share a page of the menu.</param>
public sealed record PlanetPlace(string Grade, int TopicId, string Topic, PlanetGroup Group);

/// <summary>One mini-game as menus and service list it.</summary>
/// <param name="Id">Decimal number; the web service knows the game by it alone.</param>
/// <param name="SceneName">The scene that opens when the planet is chosen.</param>
/// <param name="Title">The name that is stored and sent. A child reads the text behind <see cref="Term"/>.</param>
/// <param name="Skill">What the game trains, in plain words; also a translation key.</param>
/// <param name="Emblem">The picture that its planet carries; empty for none.</param>
public sealed record PlanetEntry(string Id, PlanetPlace Place, string SceneName, string Title, string Skill, string Emblem = "")
{
    public string Grade => Place.Grade;

    public string Term => TermOf(Title, Id);

    /// <summary>Some planets share a title. Their texts have the planet's number as context: "Diamond Scanner##137".</summary>
    public static string TermOf(string? title, string? id) => Localiser.InContext(title ?? "", id ?? "");
}
