using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

public class PlanetTests
{
    /// <summary>An early quiz that only the list of all scenes opens, and the examples.</summary>
    private static bool IsUnlisted(string id) => int.Parse(id) is 102 or > 900;

    [Fact]
    public void Every_planet_with_a_scene_has_its_row_in_the_table() => HouseRulesTests.Nothing(
    [
        .. from scene in Catalog.Scenes.Values.Select(entry => entry.Attribute).OfType<PlanetAttribute>()
        where !IsUnlisted(scene.Id) && PlanetTable.Find(scene.Id) is null
        select $"{scene.Name}: planet {scene.Id} has no row",
    ]);

    [Fact]
    public void Of_two_builds_of_a_kind_one_is_the_menu_s() => HouseRulesTests.Nothing(
    [
        .. from planet in PlanetCatalog.All
        from kind in PlanetCatalog.BuildsOf(planet.Id).GroupBy(scene => scene.Build)
        where kind.Count() > 1 && kind.Count(scene => scene.ForMenu) != 1
        select $"{string.Join(", ", kind.Select(scene => scene.Name))}: exactly one must say ForMenu",
    ]);

    [Fact]
    public void The_menu_says_topic_and_title_up_to_grade_2()
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        HouseRulesTests.Nothing(
        [
            .. from planet in PlanetCatalog.All
            where planet.Grade is "K" or "1" or "2"
            from line in new[] { planet.Place.Topic, planet.Term }
            where !Narrator.HasClip(line)
            select $"{planet.Id}: {Narrator.WhatToAdd(line)}",
        ]);
    }

    [Fact]
    public void Every_planet_carries_an_emblem()
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        HouseRulesTests.Nothing(
        [
            .. from planet in PlanetCatalog.All
            where planet.Emblem == "" || Resources.Picture(planet.Emblem) is null
            select $"{planet.Id}: its question maker names no picture as Emblem",
        ]);
    }
}
