using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Core;

/// <summary>The window of a machine, as far as these screens need one.</summary>
sealed class WatchedHost : SilentHost, IHost
{
    public readonly List<string> Pages = [];

    public override void OpenAddress(Uri address) => Pages.Add(address.ToString());

    Picture? IHost.CaptureScreen(int sharpness) => Look.Rectangle(1080, 1920);
}

[Scene("Test.Rating")]
public sealed class RatingScene : GameDesign
{
    protected override void Build() => RatingRequest("rating", 5000);
}

public class GrownUpScreensTests
{
    private readonly WatchedHost host = new();

    private PlayStage Open(string scene, string root = "http://127.0.0.1:1/", bool isJoined = false) => new PlayStage(
        settings: new Dictionary<string, string>
        {
            ["service_root"] = root, ["store_page"] = "https://store/", ["feedback_page"] = "https://feedback/", ["dashboard_page"] = "https://dashboard/",
        },
        options: options => options with { Host = host, Joined = isJoined ? new(new(root), "", "") : null }).Open(scene);

    [Fact]
    public void A_mistake_in_the_teacher_s_file_is_shown_once_for_each_save_even_while_its_notice_is_open()
    {
        using var stage = Open("Test.Rating");
        // A service that can't start reads the file at each try.
        foreach (var minute in (int[])[1, 1, 2])
            StartNotice.Show(StartNotice.BrokenClasses, $"line 8: a comma is missing", new(2030, 5, 6, 12, minute, 0));
        for (var notices = 2; notices > 0; notices--)
        {
            Assert.True(stage.Seconds(1).Shows("line 8: a comma is missing"));
            stage.Tap(Finder.First<StartNotice>()!.Object.FindInChildren<Button>()!.Object);
        }
        Assert.False(stage.Seconds(1).Shows("line 8: a comma is missing"));
    }

    [Fact]
    public void Feedback_travels_with_a_picture_and_closing_the_form_early_stops_nothing()
    {
        var refuses = false;
        using var web = new TestWeb(_ => new(refuses ? "" : """{"status":"success"}"""));
        using var stage = Open("Gallery.Feedback", web.Root).Seconds(1);
        Assert.Equal(0, GameClock.Scale);
        stage.Tap("Send").Seconds(0.5f);
        Assert.True(stage.Shows("Please fill both the subject and message of this form."));
        stage.Tap("Button_OK").Tap("Subject").Type("Hi").Tap("Message").Type("Fine").Tap("Send");

        // Closed while the answer is on its way: it stays closed and the game goes on.
        stage.Find<FeedbackForm>().SubmitForm();
        stage.Find<FeedbackForm>().ToggleWindow();
        stage.Seconds(1);
        Assert.True(stage.Shows("Thank you for your feedback!"));
        Assert.Equal(1, GameClock.Scale);
        Assert.Null(Finder.Named("Page"));
        var sent = web.Calls.Single().Body;
        foreach (var part in new[] { "Hi", "Fine", "v5.0.0", "none", "screenshot.jpg", "image/jpeg" })
            Assert.Contains(part, sent);

        stage.Tap("Button_OK");
        stage.Find<FeedbackForm>().ToggleWindow();
        stage.Seconds(1).Tap("Send").Seconds(0.5f);
        Assert.True(stage.Shows("Please wait 60 seconds"));

        FeedbackForm.lastSubmitTime = DateTime.MinValue;
        refuses = true;
        stage.Tap("Button_OK").Tap("Subject").Type("Again").Tap("Message").Type("!").Tap("Send").Seconds(1);
        Assert.True(stage.Shows("An unexpected error has occurred."));
        Assert.Equal("Again", stage.Find("Subject").Get<InputField>().Value);

        // A scene that goes with its form open leaves no stopped clock behind.
        stage.Open("Test.Quiet");
        Assert.Equal(1, GameClock.Scale);
    }

    /// <summary>A family's own service keeps it, and nobody improves an app with it.</summary>
    [Theory]
    [InlineData("http://127.0.0.1:1/", false, "are kept on this computer.", "It is kept on this computer.")]
    [InlineData("https://192.168.1.20/", true, "are kept on the computer with the players.", "It is kept on the computer with the players.")]
    [InlineData("https://example.org/", false, "is sent with your message.", "It will help us improve the app")]
    public void The_form_tells_where_the_message_goes(string root, bool isJoined, string before, string after)
    {
        using var stage = Open("Test.Quiet", root, isJoined);
        var watch = new ChineseWatch(stage, "Hi");
        WebRequest.AnswerWith(_ => new(200, """{"status":"success"}"""));
        foreach (var language in new[] { Localiser.TermLanguage, ChineseWatch.Language })
        {
            Localiser.Language = language;
            stage.Open("Gallery.Feedback").Seconds(1);
            Assert.Equal(language == Localiser.TermLanguage, stage.Texts.Any(text => text.EndsWith(before)));
            FeedbackForm.lastSubmitTime = DateTime.MinValue;
            stage.Tap("Subject").Type("Hi").Tap("Message").Type("Hi").Tap("Send").Seconds(1);
            Assert.Equal(language == Localiser.TermLanguage, stage.Texts.Any(text => text.Contains(after)));
        }
        Assert.Empty(watch.Faults);
    }

    [Fact]
    public void A_page_that_is_not_set_opens_nothing_and_says_so()
    {
        using var stage = Open("Test.Quiet");
        new SceneObject("link").Add<OpenURLOnBtnClick>().OnClick();
        Assert.Empty(host.Pages);
        Assert.True(stage.Seconds(1).Shows("This page is not there yet."));
    }

    [Fact]
    public void The_card_comes_after_three_results_and_its_pages_lie_behind_the_gate()
    {
        using var stage = Open("Test.Rating");
        var card = stage.Find<RatingPageScript>();
        Network.Pretend(true);
        for (var result = 0; result < 3; result++)
        {
            card.SpawnRatingPage();
            stage.Seconds(1.5f);
            Assert.Null(Finder.Named("Rate"));
            RatingPageScript.AddRatingPageCounter();
        }
        card.SpawnRatingPage();
        stage.Seconds(1.5f).Tap("Rate").Seconds(0.5f);
        var gate = stage.Find<ParentalGateManager>();
        for (var mistake = 0; mistake < 12; mistake++)
        {
            var asked = gate.correctAns;
            stage.Tap("Answer").Type("0" + asked).Tap("Confirm").Seconds(0.5f);
            Assert.True(stage.Shows("That is not the answer. Here is another sum.") && gate.correctAns != asked);
        }
        Assert.Empty(host.Pages);
        stage.Tap("Answer").Type(gate.correctAns).Key(Key.Enter).Seconds(0.5f);
        Assert.Equal(["https://store/"], host.Pages);
        Assert.Null(Finder.Named("Rate"));
        Assert.Null(Finder.Named("Gate"));

        // A child who has answered is asked again only when there is something new.
        RatingPageScript.AddRatingPageCounter();
        Assert.Equal((0, 1), (StoredSettings.GetInt("SpawnSequence"), StoredSettings.GetInt("DisableNotification")));
        StoredSettings.SetInt("FirstTimeInstall", 1);
        StoredSettings.SetText("CurrentVersion", "v4.9.0");
        card.VersionCompare();
        Assert.Equal(0, StoredSettings.GetInt("DisableNotification"));
    }

    [Theory]
    [InlineData("\"5.0.1\"", true)]
    [InlineData("\"5.0.0\"", false)]
    [InlineData("\"5.0\"", false)]
    [InlineData("\"5.0.0.1\"", true)]
    [InlineData("\"v5.1.0\"", false)]
    [InlineData("\"5\"", false)]
    [InlineData("null", false)]
    public void Only_an_older_version_is_held_up(string required, bool isHeldUp)
    {
        using var web = new TestWeb(_ => new($$$"""{"status":"success","data":{"android":{{{required}}}}}"""));
        using var stage = Open("Test.Quiet", web.Root);
        bool? told = null;
        ForceUpdateVersionChecker.onCompleteCallback = needed => told = needed;
        ForceUpdateVersionChecker.CheckRequirementGameVersion();
        stage.Seconds(1);
        Assert.Equal(isHeldUp, told);
        Assert.Equal(isHeldUp, stage.Shows("Update available!"));
        Assert.Equal("apps/version/com.brisko.tolvik/android", web.Calls.Single().Path);
        if (!isHeldUp)
            return;
        stage.Tap("Button_OK").Tap("Button_OK");
        Assert.Equal(2, host.Pages.Count);
        Assert.True(stage.Shows("Update available!"));
    }
}
