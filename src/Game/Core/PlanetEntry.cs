namespace Tolvik.Game.Core;

/// <summary>One mini-game as menus and service list it.</summary>
/// <param name="Id">Decimal number; the web service knows the game by it alone.</param>
/// <param name="Grade">"K" or "1" to "6".</param>
/// <param name="Topic">Games of one grade and topic share a page of the menu; also the skill that the result page names.</param>
/// <param name="SceneName">The scene that opens when the planet is chosen.</param>
/// <param name="Title">What a child reads; also a translation key.</param>
public sealed record PlanetEntry(string Id, string Grade, string Topic, string SceneName, string Title);
