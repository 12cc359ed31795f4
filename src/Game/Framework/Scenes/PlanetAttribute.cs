using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>A game may come in up to four builds. The menus open the first of these that a planet has.</summary>
public enum GameBuild
{
    /// <summary>An engine chooses each question by what the child can do.</summary>
    Adaptive,

    /// <summary>Newer and fuller than the plain one.</summary>
    Newer,

    Plain,

    /// <summary>The oldest: five questions in its own show.</summary>
    First,
}

/// <summary>
/// Names what a game's scene plays. Several may stand on one <see cref="MiniGameScene{T}"/>, one for each planet and build:
/// <c>[Planet("220", GameBuild.Plain, typeof(GameManager_P220))]</c>. Where the planet stands is in <see cref="PlanetTable"/>.
/// </summary>
/// <param name="id">Decimal number; the web service knows the game by it alone.</param>
/// <param name="manager">The build's own class of game.</param>
/// <param name="scene">A name of its own, where a planet has two builds of a kind.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class PlanetAttribute(string id, GameBuild build, Type manager, string? scene = null)
    : SceneAttribute(scene ?? SceneOf(id, build))
{
    public string Id { get; } = id;

    /// <summary>"K", "1" to "6", or "" for a game that no menu lists.</summary>
    public string Grade => PlanetTable.Find(Id)?.Place.Grade ?? "";

    public GameBuild Build { get; } = build;

    /// <summary>Null in the <see cref="Catalog"/>, which names no types.</summary>
    public Type? Manager { get; } = manager;

    /// <summary>Of a planet's two builds of one kind, this is the one that the menu opens.</summary>
    public bool ForMenu { get; init; }

    /// <summary>The name of a planet's scene, unless it was given one of its own.</summary>
    public static string SceneOf(string id, GameBuild build) => "P" + id + build switch
    {
        GameBuild.Adaptive => "_AL",
        GameBuild.Newer => "_Proto",
        GameBuild.Plain => "",
        _ => "_First",
    };
}
