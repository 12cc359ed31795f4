using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus.Older.Ring;
using Tolvik.Screens.Menus.Older.Tiers;
using Tolvik.Stage;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Screens.Tests.Menus.Ring;

public class TiersTests
{
    private const string Scene = "UI_Tiers";

    [Fact]
    public async Task Topic_group_and_orbit_lead_to_a_game_and_back_to_its_group()
    {
        await using var open = await OpenMenu.Start();
        open.Stage.Game.Enter();
        SetCurrentLoggedInGameCode(open.Demo);
        var stage = open.Stage.Open(Scene).Until(() => Finder.Named("topic 102") is not null).Seconds(1);
        Assert.Equal([], stage.LayoutFaults());
        // The list begins at the child's grade.
        stage.Tap("topic 102").Seconds(0.5f).Tap("topic 101").Seconds(0.5f).Tap("group 101 2").Until(() => stage.Find<TierPlanetCard>().box.Active).Seconds(1);
        Assert.Equal([], stage.LayoutFaults());
        var first = stage.Find<TierPlanetCard>().title.Text;
        var topic = UserMap.currentUserMapResponse!.data!.system_planet!.Find(system => system.system_id == "101")!;
        var planets = topic.subsystem!.Find(group => group.subsystem_id == "2")!.planet!.Select(planet => planet.name!).ToHashSet();

        // Either way, a tap in mid-orbit included, it comes to a planet.
        var titles = new HashSet<string>();
        for (var i = 0; i < 12; i++)
        {
            var way = i % 2 == 0 ? 300 : -300;
            stage.Drag(new Vector2(-way / 2, 300), new(way / 2, 300), 0.1f);
            Assert.False(stage.Find<TierPlanetCard>().box.Active);
            if (i % 3 == 0)
                stage.Seconds(0.1f * i).Tap(new Vector2(0, 300));
            stage.Until(() => stage.Find<TierPlanetCard>().box.Active, "a planet").Seconds(1);
            titles.Add(stage.Find<TierPlanetCard>().title.Text);
            Assert.Contains(Finder.AllTagged(Tagger.Planets), planet => Math.Abs(planet.MiddleOnStage.X) < 1);
        }
        Assert.InRange(titles.Count, 2, planets.Count);
        Assert.Subset(planets, titles);
        Assert.Contains(first, titles);

        var shown = stage.Find<TierPlanetCard>().title.Text;
        stage.Tap("play").Until(() => Catalog.Scenes[stage.SceneName].Attribute is PlanetAttribute, "a game");
        new Playthrough(stage).Play();
        stage.LeaveResult();
        Assert.Equal(Scene, stage.SceneName);
        stage.Until(() => Finder.First<TierPlanetCard>() is { box.Active: true }, "the group").Seconds(1);
        Assert.Contains(shown, titles);
        stage.Tap("back to the topics").Seconds(0.5f);
        Assert.True(stage.Shows("Training"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_swiped_camera_goes_on_to_the_next_planet_and_shows_its_stars()
    {
        using var stage = new PlayStage().Open("Gallery.OlderMenus").Seconds(2);
        var camera = stage.Find<MoveCamTouch>();
        Swipe(new(0, -300), 0.2f);
        Assert.Equal(1100 / 960f, camera.Object.Position.Y, 0.3f);
        var planet = Finder.AllTagged(Tagger.Planets).ElementAt(1);
        Assert.True(planet.Get<SpriteAlphaController>().alpha > 0.9f && planet.Get<SpriteScaleControll>().trgt.LocalScale.X > 1.2f);
        var place = camera.Object.Position.Y;
        foreach (var (way, seconds) in new[] { (new Vector2(300, -200), 0.2f), (new(0, -300), 0.7f), (new(0, -45), 0.1f) })
            Swipe(way, seconds);
        Assert.Equal(place, camera.Object.Position.Y);
        Swipe(new(0, 300), 0.2f);
        Assert.InRange(camera.Object.Position.Y, 0, 0.3f);

        void Swipe(Vector2 way, float seconds) => stage.Drag(new Vector2(200, 0), new Vector2(200, 0) + way, seconds).Seconds(4);
    }
}
