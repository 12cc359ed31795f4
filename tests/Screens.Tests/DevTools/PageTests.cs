/*
 * Tests the remaining developer pages, from panels, animals and the hub to rating, player
 * statistics and sound. Each test opens one scene through Open, which gives it half a second to
 * settle, and then checks what is visible, heard, stored or logged after each tap. Many steps wait
 * for a time chosen to fall in the middle of a movement or after it, so those numbers depend on
 * how long the pages take to move.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.DevTools.Audio;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public sealed class PageTests : IDisposable
{
    private readonly PlayStage stage = new(settings: new Dictionary<string, string> { ["development"] = "true" });

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// After 0.7 seconds the credits are still moving in; after 1.5 they have arrived. The way back
    /// must end at the menu in both cases.
    /// </summary>
    [Theory]
    [InlineData(0.7f)]
    [InlineData(1.5f)]
    public void Whoever_comes_back_from_the_credits_finds_the_menu_also_when_they_are_still_on_their_way(float seconds)
    {
        Open("Tool.Panels");
        stage.Tap("credits").Seconds(seconds);
        Assert.True(stage.Shows("Thank you for playing"));
        stage.Tap("Menu").Seconds(2);
        Assert.True(stage.Shows("Locked in!"));
        Assert.False(stage.Shows("Thank you for playing"));
        // The second panel is called when the first has had only half a second. The one asked for
        // last must win, and the other must be gone.
        stage.Tap("Night").Seconds(0.5f).Tap("Yellow find").Seconds(1.5f);
        Assert.True(stage.Shows("You found something!"));
        Assert.False(stage.Shows("By night"));
        // Called back while the next one still grows.
        stage.Tap("Day").Seconds(1.5f).Tap("Night").Seconds(0.5f).Tap("Day").Seconds(1.5f);
        Assert.True(stage.Shows("By day"));
        Assert.False(stage.Shows("By night"));
    }

    [Fact]
    public void A_tapped_animal_stays_alone_until_the_others_are_brought_back()
    {
        Open("Tool.Animals");
        stage.Tap("area 3");
        Assert.Equal("monkey", Shown());
        // One tap writes the line five times, as many times as there are animals.
        Assert.Equal(5, stage.Game.LogEntries.Count(static line => line.Text == "Click button 3"));
        // The tap goes to the spot and not to the object, as a finger would; while the monkey is
        // alone, nothing may answer there.
        stage.Tap(stage.PlaceOf(stage.Find("area 1")));
        Assert.Equal("monkey", Shown());
        stage.Tap("All animals").Tap("area 1");
        Assert.Equal("lion", Shown());

        // Joins the names of all animals in view, so a second one left standing would fail the
        // comparison too.
        string Shown() => string.Join(' ', new[] { "lion", "elephant", "monkey", "crocodile", "flamingo" }.Where(name => Finder.Named(name) is { ActiveInHierarchy: true }));
    }

    [Fact]
    public void The_hub_is_shown_in_one_of_six_ways_and_rests_where_nobody_looks()
    {
        Open("Tool.Hub");
        stage.Seconds(1);
        (string Control, string Text, string Group)[] ways =
        [
            ("Original", "Original", "original"), ("Original: objects", "Original-GameObject", "original, objects"),
            ("Original: sprites", "Original-Sprite", "original, sprites"), ("Optimised", "Optimize", "optimised"),
            ("Optimised: objects", "Optimize-GameObject", "optimised, objects"), ("Optimised: sprites", "Optimize-Sprite", "optimised, sprites"),
        ];
        foreach (var (control, text, group) in ways)
        {
            stage.Tap(control).Seconds(1);
            Assert.Equal(text, stage.Find("group").Get<Label>().Text);
            // Single fails on none and on two, so the group shown before must have been switched
            // off.
            Assert.Equal(group, Assert.Single(stage.Find("rooms").Children, static each => each.Active).Name);
        }
        // Room 1 is in view at first and room 11 is not; after the ride to the right it must be
        // the other way round.
        Assert.Equal((true, false), (Sprites("room 1"), Sprites("room 11")));
        // A higher speed, so that the camera gets as far as room 11 in the 1.2 seconds given.
        stage.Find("Camera speed").Get<InputField>().Value = "9";
        stage.Tap("Set speed").Tap("Right").Seconds(1.2f).Tap("Stop").Seconds(0.5f);
        Assert.Equal((false, true), (Sprites("room 1"), Sprites("room 11")));
        Assert.Empty(stage.Errors);

        bool Sprites(string room) => stage.Find("optimised, sprites/" + room).AllInChildren<Sprite>().Any(static sprite => sprite.Enabled);
    }

    [Fact]
    public void The_third_result_brings_the_card_and_a_reset_a_first_start()
    {
        Open("Tool.Rating");
        // The network is declared reachable, so that the result does not depend on the machine
        // that runs the test.
        Network.Pretend(true);
        // The pause gives a card that came too early the time to show itself.
        stage.Tap("One more result").Tap("One more result").Seconds(2);
        Assert.False(stage.Shows("Do you like Tolvik?"));
        stage.Tap("One more result").Seconds(2).Tap("No thanks").Seconds(1);
        Assert.Equal(1, StoredSettings.GetInt("DisableNotification"));
        stage.Tap("First start");
        // The refusal stored a moment ago must be gone with the other two entries.
        Assert.False(StoredSettings.Has("DisableNotification") || StoredSettings.Has("FirstTimeInstall") || StoredSettings.Has("CurrentVersion"));
    }

    /// <summary>
    /// The first player has 500 points, more than the 400 that the 5 percent step asks for. An
    /// empty list leaves nothing to compare with. After a refusal, text is null and the page must
    /// not show a playing time at all.
    /// </summary>
    [Theory]
    [InlineData("""{"data":{"profile":{"total_best_score":500},"percentile_for_all_games":[{"percent":5,"score":400}]},"status":"success"}""", "Top 5% of all players")]
    [InlineData("""{"data":{"profile":{"total_best_score":500},"percentile_for_all_games":[]},"status":"success"}""", "Insufficient data")]
    [InlineData("""{"message":"no such player","status":"fail"}""", null)]
    public void The_page_says_what_the_service_knows_of_the_player(string answer, string? text)
    {
        stage.Game.Enter();
        // Set before the scene opens, so that the page's first request already gets the prepared
        // answer. Other addresses get none, as the null says.
        WebRequest.AnswerWith(request => request.Address.EndsWith("game/user-map") ? new(200, answer) : null);
        Open("Tool.World");
        stage.Seconds(2);
        Assert.Equal(text is not null, stage.Shows("You have played for"));
        Assert.True(text is null || stage.Shows(text));

        // A clock that stands says nothing more, also when nobody is signed in.
        UserProfileManager.SetCurrentLoggedInGameCode("");
        stage.Tap("Stop the clock").Seconds(0.5f);
        // Counted after the clock has stopped; a second later the log must not have grown.
        var written = GameLog.Written;
        stage.Seconds(1);
        Assert.Equal(written, GameLog.Written);
    }

    [Fact]
    public void Each_setting_of_a_filter_is_explained()
    {
        Open("Tool.AudioHelp");
        Assert.True(stage.Shows("A component that play audio clips and basic controls for 2D and 3D effects"));
        stage.Find("Reverb setting").Get<PopupList>().Value = "DENSITY";
        Assert.True(stage.Shows("Reverberation density (modal density) in percent, from 0f to 100f, default is 100f"));
        stage.Tap("Echo");
        Assert.True(stage.Shows("Takes an audio clip and creating echo effect"));
        // The number is cast past the named settings to reach the answer for a value that has no
        // explanation.
        stage.Find<AudioObjectsTestScript>().currentLowPassComponent = (LowPassComponents)3;
        stage.Tap("Low pass");
        Assert.True(stage.Shows("error input low pass"));
    }

    [Fact]
    public void A_sum_is_spoken_word_by_word_once_the_voices_are_there()
    {
        Open("Tool.Statements");
        stage.Seconds(8);
        // Keeps the clips of the voice and cuts each name after its last underscore, so that a
        // name ending in _Plus gives Plus. The order is compared too: the words must be heard as
        // the sum is read.
        Assert.Equal(["12", "Plus", "3", "Multiply", "4"], stage.Game.Heard.Where(static name => name.Contains("us_Generic")).Select(static name => name[(name.LastIndexOf('_') + 1)..]));
        stage.Find("choose").Get<PopupList>().Value = "Chinese";
        Assert.True(stage.Shows("zh-CN"));
    }

    [Fact]
    public void Saved_sound_settings_are_confirmed()
    {
        Open("Tool.AudioSettings");
        stage.Tap("Save").Seconds(0.5f);
        Assert.True(stage.Shows("The new audio settings have been saved."));
        // The text alone could stand on the page itself, so the box is asked for as well.
        Assert.True(GameMessageBox.HasMessageBox());
    }

    private void Open(string scene) => stage.Open(scene).Seconds(0.5f);
}
