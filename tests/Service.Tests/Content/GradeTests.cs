using System.Text;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Startup;

namespace Tolvik.Service.Tests.Content;

public sealed class GradeTests : ContentFixture
{
    [Fact]
    public async Task A_grade_that_was_left_out_is_fetched_once_and_opens_offline_later()
    {
        Offer(Games, ("scenes.txt", "grade 6"), ("greeting.txt", "Hello sixth grade!"));
        await using (var service = await Serve())
        using (var stage = Play(service))
        {
            OpenGame("Test.Fifth");
            stage.Until(() => stage.SceneName == "Test.Fifth").Open("Test.Grades");

            OpenGame();
            stage.Frames(2);
            Assert.True(stage.Shows("Checking For Updates") && stage.Shows("0% to complete"));
            Assert.True(AssetBundleDownloaderV2.Instance!.IsBackButtonDisabled());
            stage.Until(() => stage.SceneName == "Test.Sixth").Seconds(1);
            Assert.True(stage.Shows("Hello sixth grade!"));
            Assert.Empty(GameMessageBox.gameMessageBoxList);
        }
        // The same service at another address, and no way to it.
        await using (var service = await Serve())
        using (var stage = Play(service))
        {
            Unplug();
            OpenGame();
            Assert.Equal("Test.Grades", stage.SceneName);
            stage.Until(() => stage.SceneName == "Test.Sixth").Seconds(1);
            Assert.True(stage.Shows("Hello sixth grade!"));
        }
    }

    [Fact]
    public async Task Without_a_connection_and_a_kept_bundle_the_child_stays_in_the_menu()
    {
        await using var service = await Serve();
        using var stage = Play(service);
        Unplug();
        var heard = OpenGame();
        stage.Until(() => heard.Count > 0).Seconds(1);
        Assert.Equal((false, "Unable to download the premium content and load the last selected scene from cache."), heard.Single());
        Assert.True(stage.Shows("Download Failed"));
        stage.Tap("Button_OK").Seconds(1);
        Assert.Equal(("Test.Grades", 0), (stage.SceneName, GameMessageBox.gameMessageBoxList.Count));
    }

    [Fact]
    public async Task A_full_disk_is_told_once_and_the_games_of_before_still_open()
    {
        Offer(Games, ("scenes.txt", "grade 6"), ("greeting.txt", "First version"));
        await using var service = await Serve();
        using var stage = Play(service);
        Device.PretendFreeDisk(0);
        var heard = OpenGame();
        stage.Until(() => heard.Count > 0).Seconds(1);
        Assert.False(heard.Single().Success);
        Assert.Single(GameMessageBox.gameMessageBoxList);
        Assert.True(stage.Shows("Insufficient Storage") && stage.Shows("1.00 MB."));
        stage.Tap("Button_OK").Seconds(1);
        Assert.Empty(GameMessageBox.gameMessageBoxList);

        Device.PretendFreeDisk(2);
        OpenGame();
        stage.Until(() => stage.SceneName == "Test.Sixth").Open("Test.Grades");
        Offer(Games.Replace("/p1/", "/p2/"), ("scenes.txt", "grade 6"), ("greeting.txt", "Second version"));
        Device.PretendFreeDisk(0);
        SceneLoader.Withhold(["Test.Sixth"]);
        OpenGame();
        stage.Until(() => stage.SceneName == "Test.Sixth").Seconds(1);
        Assert.True(stage.Shows("First version"));
    }

    public enum Harm { CutShort, Changed, LeadsOut, Stalled }

    [Theory]
    [InlineData(Harm.CutShort), InlineData(Harm.Changed), InlineData(Harm.LeadsOut), InlineData(Harm.Stalled)]
    public async Task What_did_not_arrive_whole_is_never_opened_and_comes_when_it_is_asked_for_again(Harm harm)
    {
        Offer(Games, ("scenes.txt", "grade 6"), ("greeting.txt", "Hello sixth grade!"));
        await using var service = await Serve();
        using var stage = Play(service);
        var sound = File.ReadAllBytes(Path.Combine(content, Games));
        WebRequest.AnswerWith(request => !request.Address.EndsWith(".dlc", StringComparison.Ordinal) ? null : harm switch
        {
            Harm.CutShort => new(200, sound[..(sound.Length / 2)]),
            Harm.Changed => new(200, Replace(sound, "Hello", "Hullo")),
            Harm.LeadsOut => new(200, BundleFile.Write(new Dictionary<string, byte[]> { ["scenes.txt"] = "grade 6"u8.ToArray(), ["../../../secrets.json"] = [1] })),
            _ => new(200, sound) { Frames = WebAnswer.Never },
        });
        var secrets = File.ReadAllText(Path.Combine(data, "secrets.json"));
        var heard = OpenGame();
        stage.Until(() => heard.Count > 0).Seconds(1);
        Assert.True(stage.Shows("The premium content downloading was unsuccessful. Please try again."));
        Assert.False(heard.Single().Success || SceneLoader.CanLoad("Test.Sixth") || BundleCache.Has(Games, 1));
        Assert.Equal(secrets, File.ReadAllText(Path.Combine(data, "secrets.json")));
        stage.Tap("Button_OK").Seconds(1);

        WebRequest.AnswerWith(null);
        OpenGame();
        stage.Until(() => stage.SceneName == "Test.Sixth").Seconds(1);
        Assert.True(stage.Shows("Hello sixth grade!"));
    }

    [Fact]
    public async Task A_bundle_that_was_damaged_on_the_disk_is_fetched_anew_wherever_the_service_is_now()
    {
        Offer(Games, ("scenes.txt", "grade 6"), ("greeting.txt", "Hello sixth grade!"));
        for (var start = 1; start <= 2; start++)
        {
            await using var service = await Serve();
            using var stage = Play(service);
            var heard = OpenGame();
            stage.Until(() => heard.Count > 0).Seconds(2);
            Assert.True(stage.Shows("Hello sixth grade!"));
            File.WriteAllText(Directory.GetFiles(Path.Combine(data, "bundles"), "greeting.txt", SearchOption.AllDirectories).Single(), "Scratched");
        }
    }

    public enum Meanwhile { Nothing, MenuIsLeft, GameIsOpened }

    [Theory]
    [InlineData(Meanwhile.Nothing), InlineData(Meanwhile.MenuIsLeft), InlineData(Meanwhile.GameIsOpened)]
    public async Task A_check_in_the_background_offers_new_games_only_while_the_child_is_still_there(Meanwhile meanwhile)
    {
        Offer(Games, ("scenes.txt", "grade 6"));
        await using var service = await Serve();
        using var stage = Play(service);
        var downloader = AssetBundleDownloaderV2.Instance!;
        downloader.CheckForLatestPremiumContent(GameSetup.GameGrade.SIX, true);
        Assert.False(downloader.IsBackButtonDisabled());
        if (meanwhile == Meanwhile.MenuIsLeft)
            downloader.InterruptCheckingForLatestPremiumContent();
        else if (meanwhile == Meanwhile.GameIsOpened)
            OpenGame("Test.Fifth");
        Assert.Equal(meanwhile == Meanwhile.Nothing, stage.Seconds(2).Shows("games for grade 6."));
        if (meanwhile != Meanwhile.Nothing)
            return;
        Assert.True(stage.Tap("Button_OK").Seconds(2).Shows("are here.") && SceneLoader.CanLoad("Test.Sixth"));
        stage.Tap("Button_OK");
        downloader.CheckForLatestPremiumContent(GameSetup.GameGrade.SIX, true);
        stage.Seconds(2);
        Assert.Equal(("Test.Grades", false), (stage.SceneName, downloader.IsBackButtonDisabled()));
    }

    [Theory]
    [InlineData("""{"status":"fail","message":"Invalid Version Number"}""", "122"), InlineData("<html>", "130")]
    [InlineData("""{"status":"success","data":{"file_size":"9","file_version":"soon"}}""", "404")]
    public async Task A_reply_that_is_of_no_use_ends_in_one_box_and_no_bar(string reply, string code)
    {
        await using var service = await Serve();
        using var stage = Play(service);
        WebRequest.AnswerWith(request => request.Address.EndsWith("premium-assets", StringComparison.Ordinal) ? new(200, reply) : null);
        var heard = OpenGame();
        stage.Seconds(2);
        Assert.Equal((false, 1, code), (heard.Single().Success, GameMessageBox.gameMessageBoxList.Count, AssetBundleDownloaderV2.Instance!.currentErrorCode));
        Assert.False(stage.Shows("to complete"));
    }

    [Fact]
    public async Task The_first_downloader_brings_all_games_and_leaves_the_bundles_of_others_alone()
    {
        const string all = "premium_content/Android/premium_content_v5.0.0";
        Offer(Games, ("scenes.txt", "grade 6"));
        Offer(all, ("scenes.txt", "grade 6"), ("greeting.txt", "All games"));
        await using var service = await Serve();
        using var stage = Play(service);
        OpenGame();
        stage.Until(() => stage.SceneName == "Test.Sixth").Open("Test.Grades");
        SceneLoader.Withhold(["Test.Sixth"]);

        AssetBundleDownloader.Instance!.LoadSceneFromPremiumContent("Test.Sixth", null);
        stage.Until(() => stage.SceneName == "Test.Sixth").Seconds(1);
        Assert.True(stage.Shows("All games") && BundleCache.Has(Games, 1) && !GameMessageBox.HasMessageBox());
    }

    [Fact]
    public async Task The_web_build_holds_one_grade_at_a_time()
    {
        Offer("tolvik_webgl/dlcs/v1/sixth.dlc", ("scenes.txt", "Test.Sixth"));
        Offer("tolvik_webgl/dlcs/v1/fifth.dlc", ("scenes.txt", "Test.Fifth"));
        await using var service = await Serve();
        using var stage = Play(service);
        SceneLoader.Withhold(["Test.Sixth", "Test.Fifth"]);
        Assert.Equal((true, "Test.Sixth"), Ask("Test.Sixth", "sixth"));
        Assert.Equal((true, "Test.Fifth"), Ask("Test.Fifth", "fifth"));
        Assert.Equal((false, true), (SceneLoader.CanLoad("Test.Sixth"), SceneLoader.CanLoad("Test.Fifth")));
        Assert.False(Ask("Test.Sixth", "fourth").Success);

        (bool Success, string) Ask(string scene, string bundle)
        {
            (bool, string)? heard = null;
            WebGLAssetBundleController.DownloadOrLoadFromCache(scene, (success, text) => heard = (success, text), bundle);
            stage.Until(() => heard is not null);
            return heard!.Value;
        }
    }

    private static byte[] Replace(byte[] file, string old, string now)
    {
        var changed = file.ToArray();
        var at = changed.AsSpan().IndexOf(Encoding.UTF8.GetBytes(old));
        Encoding.UTF8.GetBytes(now).CopyTo(changed, at);
        return changed;
    }
}
