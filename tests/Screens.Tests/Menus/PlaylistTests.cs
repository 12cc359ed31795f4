using System.Numerics;
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Lessons;
using Tolvik.Stage;
using static Tolvik.Screens.Tests.Menus.TestClass;

namespace Tolvik.Screens.Tests.Menus;

/// <summary>The games that a teacher has set, from the planet menu and back.</summary>
public class PlaylistTests
{
    [Fact]
    public async Task A_child_joins_by_code_and_finishes_a_playlist_of_which_one_game_waits_for_the_service()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([Playlist(1, [221, 220])]);
        var mia = await open.NewChild("Mia", "3");
        var stage = open.Enter(mia).Seconds(3);
        Assert.False(open.Menu.playlistButton.Active);
        stage.Tap("more").Seconds(1).Tap("Class code").Seconds(1);
        open.Menu.inputClassCode.Value = Code;
        stage.Tap("join").Seconds(2);

        // Quick taps on the first notice don't send off the one that follows it.
        Ok(open.Enter(mia).Seconds(3).TapQuickly("playlists unlocked/Sheet/Button_OK", times: 5, apart: 0.45f), "new playlist");
        Assert.True(stage.Shows("Completed 0 out of 2"));
        Assert.Equal("P221_AL", PlayFirst(stage));
        Assert.True(new Playthrough(stage).Play().IsPassed);
        BackToPlaylist(stage, "playlist");
        Assert.True(stage.Shows("Completed 1 out of 2"));
        Assert.False(stage.Shows("Games for you!") || stage.Shows("Playlists unlocked!"));

        Assert.Equal("P220_AL", PlayFirst(stage));
        open.OtherFault = _ => new("", 502);
        Assert.False(new Playthrough(stage).Play().IsStored);
        Assert.Single(PendingResults.All);
        open.OtherFault = null;
        BackToPlaylist(stage, "to playlist").Tap("review").Seconds(1.5f);
        Assert.True(stage.Shows("Completed 2 out of 2"));
        Assert.Empty(PendingResults.All);
        Assert.False(open.Menu.playlistManager.newPlaylistIndicator.Active);
        Assert.All(Finder.All<PlaylistGameSelectionBox>(), game => Assert.InRange(StarsOf(game), 1, 5));

        // A planet that has its stars already is played adaptively, also with an earlier level chosen on its card.
        open.WriteClass([Playlist(2, [220])]);
        open.Enter(mia).Seconds(5).Key(Key.Escape).Seconds(1);
        open.Menu.TableOfContents_TopicSelected(0, 0, 0, 0, 220);
        stage.Seconds(2);
        open.Picker.difficultyChange(1);
        Assert.Equal(("220", 1), (open.Front, open.Picker.currentStar));
        Assert.Equal("P220_AL", PlayFirst(stage.Tap("playlists").Seconds(1)));
        Assert.Equal((true, 2), (DataManager.isPlayingAssignedGameFromPlaylist, DataManager.selectedPlaylistId));
    }

    [Fact]
    public async Task The_news_of_a_playlist_leaves_at_any_touch_and_keeps_nobody_from_playing()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([Playlist(1, [220])]);
        var mia = await open.NewPupil("Mia");
        var stage = open.Enter(mia).Seconds(3);
        Assert.True(stage.Shows("Games for you!"));
        stage.Tap("more").Seconds(1);
        Assert.True(stage.Shows("Change player") && !stage.Shows("Games for you!"));

        // The notice above it names the button.
        open.Enter(await open.NewChild("Ben", "1", Code)).Seconds(3).Tap("playlists unlocked/Sheet/Button_OK").Seconds(1);
        Assert.False(stage.Tap("playlists").Seconds(1).Shows("Games for you!"));

        open.Enter(mia).Seconds(3).Tap("play").Until(() => Catalog.Scenes[stage.SceneName].Attribute is PlanetAttribute, "a game");
        Assert.False(DataManager.isPlayingAssignedGameFromPlaylist);
    }

    [Fact]
    public async Task The_purple_check_mark_answers_also_while_the_menu_is_dim_and_leads_to_the_spaceship()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([Playlist(1, [220])]);
        var mia = await open.NewChild("Mia", "1", Code);
        open.Stage.Game.Enter();
        StoredSettings.SetInt(mia + "_IsSpaceshipTutorial", 1);
        var stage = Ok(open.Enter(mia).Seconds(3), "playlists unlocked").Tap("playlists").Seconds(1);
        Assert.True(open.Menu.blocker1!.ActiveInHierarchy);
        Assert.Equal("P220_AL", PlayFirst(stage));
    }

    [Fact]
    public async Task A_long_list_scrolls_to_its_refresh_button_and_its_last_playlist_comes_to_the_top()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([.. Enumerable.Range(1, 6).Select(id => Playlist(id, [220, 221], $"Week {id}", id))]);
        var stage = Ok(open.Enter(await open.NewPupil("Mia")).Seconds(3), "new playlist");
        var (refresh, top) = (open.Menu.playlistManager.playlistMenu.RefreshPanelAnimator, Boxes()[0].Object.MiddleOnStage.Y);
        Assert.False(refresh.IsSet("IsDisplayed"));
        stage.Drag(Boxes()[3].Object, Boxes()[0].Object).Seconds(3);
        Assert.True(refresh.IsSet("IsDisplayed"));
        stage.Tap(Boxes()[5].selectBtn.MiddleOnStage).Seconds(0.8f);
        for (var looks = 0; looks < 10; looks++, stage.Seconds(0.15f))
            Assert.InRange(Assert.Single(Boxes()).Object.MiddleOnStage.Y, top - 30, top + 30);
        Assert.False(refresh.IsSet("IsDisplayed"));

        stage.Key(Key.Escape).Seconds(3);
        Assert.Equal(Enumerable.Range(1, 6).Select(id => $"{id} Week {id}"), Listed());
        Assert.Equal(top, Boxes()[0].Object.MiddleOnStage.Y, 1f);
        stage.Key(Key.Escape).Seconds(1);
        Assert.Empty(Boxes());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task A_tap_on_the_card_opens_a_playlist_and_one_on_the_planet_its_game_but_no_slow_second_tap()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([Playlist(1, [220], "First", 3), Playlist(2, [221, 220])]);
        var stage = Ok(open.Enter(await open.NewPupil("Mia")).Seconds(3), "new playlist");
        stage.Tap("playlist info").Seconds(1).Tap("about playlists").Seconds(1);
        Assert.False(open.Menu.playlistManager.playlistMenu.infoBarAnimator.IsSet("isOpen"));
        stage.TapQuickly(Boxes()[1].labelTitle.Object.MiddleOnStage - new Vector2(250, 60), apart: 0.7f).Seconds(2);
        Assert.Equal(["2 Week 1"], Listed());
        var planet = Finder.All<PlaylistGameSelectionBox>().First().planetIcon.Object.MiddleOnStage;
        stage.Tap(planet).Until(() => stage.SceneName == "P221_AL", "the game");
    }

    [Fact]
    public async Task The_most_urgent_comes_first_and_those_that_ended_are_told_once()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass();
        var mia = await open.NewChild("Mia", "1", Code);
        open.WriteClass(
        [
            Playlist(1, [220], "Last", 9), Playlist(2, [220], "[b]First", 2), Playlist(3, [221, 220], "Second", 4),
            Playlist(4, [220], "Late", -1), Playlist(5, [220], "Off", cancelled: true),
        ]);
        var stage = open.Enter(mia).Seconds(3);
        foreach (var text in (string[])["— Off", "— Late", "Playlists unlocked!"])
        {
            Assert.True(stage.Shows(text), text);
            stage.Tap(Finder.All<PopUpMessageBox>().MaxBy(box => box.Object.Get<Panel>().Depth)!.okButton.Object.MiddleOnStage).Seconds(1);
        }
        open.Enter(mia).Seconds(3).Key(Key.Escape).Seconds(1);
        Assert.False(stage.Shows("— Off") || stage.Shows("— Late") || stage.Shows("Playlists unlocked!"));
        Assert.Equal("3", open.Menu.playlistManager.newPlaylistIndicator.FindInChildren<Label>()!.Text);
        stage.Tap("playlists").Seconds(1.5f);
        Assert.Equal(["1 [b]First", "2 Second", "3 Last"], Listed());
        stage.Tap(Boxes()[1].selectBtn.MiddleOnStage).Seconds(1.5f);
        Assert.Equal(["2 Second"], Listed());
        stage.Tap("all playlists").Seconds(0.4f).Tap("close playlists").Seconds(1).Tap("playlists").Seconds(1.5f);
        Assert.Equal(["1 [b]First", "2 Second", "3 Last"], Listed());
        Assert.Empty(Finder.All<PlaylistGameSelectionBox>());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task A_notice_is_read_aloud_once_no_other_lies_above_it()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass();
        var mia = await open.NewChild("Mia", "1", Code);
        open.WriteClass([Playlist(1, [220]), Playlist(2, [220], "Late", -1)]);
        var stage = open.Enter(mia).Seconds(3);
        string[] Said() => [.. stage.Game.Heard.Where(static name => name.Contains("VoiceOver")).Select(static name => name.Split('_')[^1][..10])];
        Assert.Empty(Said());
        Ok(stage, "playlists ended");
        Assert.Equal(["YouAreInAC"], Said());
        Ok(stage, "playlists unlocked");
        Assert.Equal(["YouAreInAC", "YourTeache"], Said());
    }

    [Fact]
    public async Task Refreshing_brings_the_teachers_changes_and_a_failure_leaves_the_list()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass();
        var stage = Ok(open.Enter(await open.NewChild("Mia", "1", Code)).Seconds(3), "playlists unlocked").Tap("playlists").Seconds(1);
        Assert.True(stage.Shows("No playlists right now."));
        stage.Tap("playlist info").Seconds(1);
        stage.Tap("playlist info");
        open.WriteClass([Playlist(1, [220])]);
        stage.Tap("look again").Seconds(2);
        Assert.Equal(["1 Week 1"], Listed());

        open.OtherFault = path => path.EndsWith("/playlists", StringComparison.Ordinal) ? new("<html>") : null;
        Assert.True(stage.Tap("refresh").Seconds(2).Shows("An unexpected error has occurred."));
        Ok(stage, "playlist trouble");
        await open.WithoutService(() => Assert.True(stage.Tap("refresh").Seconds(2).Shows("OK")));
        Assert.Equal(["1 Week 1"], Listed());
    }

    [Fact]
    public async Task An_entry_that_makes_no_sense_is_dropped_alone_and_two_stars_are_two()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([Playlist(1, [220, 221]), Playlist(2, [220], "Undated"), Playlist(3, [220], "Empty", 8), Playlist(4, [220], "Just over")]);
        var mia = await open.NewChild("Mia", "1", Code);
        var map = await open.Ask("game/user-map", mia);
        var lists = map["data"]!["playlist"]!["playlists"]!;
        var (stranger, passed) = (lists[0]!["games"]![0]!, lists[0]!["games"]![1]!);
        (stranger["system_id"], passed["is_completed"], passed["stars"]) = (9999, 1, 2);
        lists[0]!["due_date"] = new DateTime(2090, 5, 3, 17, 5, 0, DateTimeKind.Local).ToUniversalTime().ToString("s");
        (lists[1]!["due_date"], lists[2]!["games"], lists[3]!["due_date"]) = ("soon", new JsonArray(), "2020-01-01 00:00:00");
        open.MapFault = _ => new(map.ToJsonString());

        var stage = Ok(Ok(open.Enter(mia).Seconds(3), "playlists ended"), "playlists unlocked").Tap("playlists").Seconds(1);
        Assert.Equal(["1 Empty", "2 Week 1"], Listed());
        Assert.All(Boxes(), box => Assert.Equal((true, 1), (box.completedRibbon.Active, box.progressBar.FillAmount)));
        Assert.Equal(("03 May 2090", "5.05 p.m."), (Boxes()[1].labelDueDate.Text, Boxes()[1].labelDueTime.Text));
        GameUtilTolv.SetSelectedLanguageCode(ChineseWatch.Language);
        Assert.Equal(("2090年5月3日", "下午 5:05"), (Boxes()[1].labelDueDate.Text, Boxes()[1].labelDueTime.Text));
        stage.Tap(Boxes()[1].reviewBtn.MiddleOnStage).Seconds(1);
        Assert.Equal(2, StarsOf(Assert.Single(Finder.All<PlaylistGameSelectionBox>())));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task A_card_that_was_there_before_the_first_Chinese_letters_is_written_anew()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([Playlist(1, [220, 221])]);
        var mia = await open.NewPupil("Mia");
        open.Stage.Game.Enter();
        GameUtilTolv.SetSelectedLanguageCode(ChineseWatch.Language);
        var stage = open.Enter(mia).Seconds(3).Key(Key.Escape).Seconds(1).Key(Key.Escape).Seconds(1).Tap("playlists").Seconds(1.5f);
        var box = Assert.Single(Boxes());
        Assert.All([box.progressLabel, box.labelDueDate, box.labelDueTime], label => Assert.DoesNotContain(label.Text, char.IsAsciiLetter));
    }

    [Fact]
    public async Task A_map_without_playlists_tells_nothing_and_refreshing_fetches_them()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([Playlist(1, [220])]);
        var mia = await open.NewChild("Mia", "1", Code);
        var map = await open.Ask("game/user-map", mia);
        map["data"]!.AsObject().Remove("playlist");
        open.MapFault = _ => new(map.ToJsonString());

        var stage = open.Enter(mia).Seconds(3);
        Assert.False(stage.Shows("Games for you!") || stage.Shows("Playlists unlocked!"));
        stage.Tap("playlists").Seconds(1).Tap("look again").Seconds(2);
        Assert.Equal(["1 Week 1"], Listed());
    }

    internal static PlayStage Ok(PlayStage stage, string notice) => stage.Tap(notice + "/Sheet/Button_OK").Seconds(1.5f);

    private static PlaylistSelectionBox[] Boxes() => [.. Finder.All<PlaylistSelectionBox>().OrderByDescending(box => box.Object.MiddleOnStage.Y)];

    private static string[] Listed() => [.. Boxes().Select(box => $"{box.labelId.Text} {box.labelTitle.Text}")];

    private static int StarsOf(PlaylistGameSelectionBox game) => game.starsParent.Children.Count(child => child is { Name: "star", ActiveInHierarchy: true });

    /// <summary>The first game that isn't passed yet. Returns its scene.</summary>
    internal static string PlayFirst(PlayStage stage)
    {
        stage.Tap("select").Seconds(1.5f);
        stage.Tap(Finder.All<PlaylistGameSelectionBox>().First(game => !game.IsCompleted()).playButton.MiddleOnStage);
        return stage.Until(() => Catalog.Scenes[stage.SceneName].Attribute is PlanetAttribute, "a game").Seconds(1).SceneName;
    }

    internal static PlayStage BackToPlaylist(PlayStage stage, string button)
    {
        for (var taps = 0; taps < 6 && Reachable(button) is null; taps++)
            stage.Tap((Reachable("Button_OK") ?? Reachable("next"))?.MiddleOnStage ?? new(0, 900)).Seconds(6);
        return stage.Tap(button).Seconds(5);

        static SceneObject? Reachable(string name) =>
            Finder.Named(name) is { } found && Pointer.At(found.MiddleOnStage)?.Object == found ? found : null;
    }
}
