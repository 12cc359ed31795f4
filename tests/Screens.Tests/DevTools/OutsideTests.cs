/*
 * Tests developer tools for what lies outside the game: social sign-in, remotely set content and
 * remote values. Each test opens its tool on a stage of its own, presses the controls and reads
 * labels, pictures, the log or the clock. Static game state is read only after the stage's game
 * has been entered.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public class OutsideTests
{
    private static readonly Dictionary<string, string> Development = new() { ["development"] = "true" };

    [Fact]
    public void A_cancelled_sign_in_asks_for_no_profile_and_a_good_one_keeps_the_address_out_of_the_log()
    {
        const string address = "me@example.invalid";
        using var stage = new PlayStage(settings: Development).Open("Tool.Social").Seconds(1);
        stage.Tap("Sign in").Seconds(0.5f);
        // The clock's scale is 0 while the sign-in is open, so the game stands still behind it;
        // cancelling must set it going again.
        Assert.Equal(0, Scale(stage));
        stage.Tap("cancel").Seconds(0.5f);
        Assert.Equal(1, Scale(stage));
        Assert.DoesNotContain(stage.Game.LogEntries, static entry => entry.Text.StartsWith("Profile: "));

        stage.Tap("Sign in").Seconds(0.5f).Tap("address").Type(address).Tap("continue").Seconds(0.5f);
        Assert.Equal(address, stage.Find("email").Get<Label>().Text);
        // The log may say that an address came, but not which one.
        Assert.Contains(stage.Game.LogEntries, static entry => entry.Text == "Profile: email: received");
        Assert.DoesNotContain(stage.Game.LogEntries, static entry => entry.Text.Contains(address));
    }

    /// <summary>
    /// The pictures are numbered 0 to 3. An empty text, a number outside that range and a word that
    /// is no number must each lead to picture 0.
    /// </summary>
    [Theory]
    [InlineData("2", 2)]
    [InlineData("", 0)]
    [InlineData("4", 0)]
    [InlineData("-1", 0)]
    [InlineData("two", 0)]
    public void A_picture_that_does_not_exist_is_the_first_one(string typed, int shown)
    {
        using var stage = new PlayStage(settings: Development).Open("Tool.RemoteContent").Seconds(1);
        stage.Find("Picture, 0 to 3").Get<InputField>().Value = typed;
        stage.Tap("Update").Seconds(0.5f);
        var picture = stage.Find("picture").Get<Sprite>();
        // Has to come before PlanetArt, a static call that the test makes itself and not through
        // the stage.
        stage.Game.Enter();
        Assert.Equal(PlanetArt.Of(shown, 300), picture.Picture);

        // Typing On makes the text appear and hides the picture with its object.
        stage.Find("Trigger").Get<InputField>().Value = "On";
        stage.Tap("Update").Seconds(0.5f);
        Assert.Contains("Rate us trigger is off.", stage.Texts);
        Assert.False(picture.Object.ActiveInHierarchy);
    }

    [Fact]
    public void A_remote_value_holds_once_it_is_fetched_and_activated()
    {
        using var stage = new PlayStage(settings: Development).Open("Tool.MobileServices").Seconds(1);
        // The order is the test. The first Activate has nothing fetched to put in force, and Fetch
        // alone does not change the value either; only the second Activate brings Hello.
        Assert.Contains("tvk_remote_string = Dummy Test Str", Values("Set defaults"));
        Assert.Contains("tvk_remote_string = Dummy Test Str", Values("Activate"));
        Assert.Contains("tvk_remote_string = Dummy Test Str", Values("Fetch"));
        Assert.Contains("tvk_remote_string = Hello", Values("Activate"));

        string Values(string control) => stage.Tap(control).Seconds(0.2f).Find("values").Get<Label>().Text;
    }

    /// <summary>
    /// Enters the game first, because the clock is static.
    /// </summary>
    private static float Scale(PlayStage stage)
    {
        stage.Game.Enter();
        return GameClock.Scale;
    }
}
