/*
 * Plays through downloads of grades, lessons, Chinese letters and voice packs, with the network,
 * the free disk space or the answers changed along the way. A test lays bundles into the content
 * folder, starts the service with Serve, opens a stage on it with Play, asks a downloader for
 * content and advances the stage until a callback or a scene change shows the result. Service and
 * stage share the data folder, so a second stage in the same test finds what the first one kept.
 * Pretended conditions are set after Play and before the request they should affect.
 */
using System.Text;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.Lessons;
using Tolvik.Game.Startup;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Service.Tests.Content;

[Scene("Test.Grades")]
sealed class GradesScene : GameDesign
{
    protected override void Build()
    {
        Backdrop();
        Text("name", "Pick a game", 0, 600, Letters.Title);
    }
}

/// <summary>
/// One scene class answers to three names, and its text comes from the loaded resources. The
/// greeting on screen therefore tells which bundle was opened, and "Nothing here" means that none
/// supplied one. The "6" of Test.Sixth matches the left_out_grades setting in Play, so that game
/// needs a download while Test.Fifth does not.
/// </summary>
[Planet("9001", "6", GameBuild.Plain, typeof(GradesScene), scene: "Test.Sixth"), Planet("9002", "5", GameBuild.Plain, typeof(GradesScene), scene: "Test.Fifth")]
[Scene("Test.Lesson")]
sealed class ContentScene : GameDesign
{
    protected override void Build() => Text("greeting", Resources.Text("greeting") ?? "Nothing here", 0, 0, Letters.Title);
}

/// <summary>What a grade, a lesson or a language needs, on its way from the local service into a child's hands.</summary>
public sealed class ContentTests : IDisposable
{
    /// <summary>
    /// Tests rely on parts of this path: the full disk test swaps /p1/ for /p2/ to offer a newer
    /// bundle, and the harm test picks out the download by its .dlc ending.
    /// </summary>
    private const string Games = "premium_content_v2/com.brisko.tolvik/asset_bundle_premium_game_v10/p1/Android/grade_6_games_al.dlc";

    /// <summary>
    /// xUnit builds a new instance for every test case, so each test, and each Harm value, starts
    /// with empty folders of its own.
    /// </summary>
    private readonly string data = Directory.CreateTempSubdirectory("tolvik-player-").FullName;
    private readonly string content = Directory.CreateTempSubdirectory("tolvik-content-").FullName;

    public void Dispose()
    {
        Directory.Delete(data, recursive: true);
        Directory.Delete(content, recursive: true);
    }

    private void Offer(string path, params (string Path, string Text)[] files) =>
        OfferFile(path, BundleFile.Write(files.ToDictionary(file => file.Path, file => Encoding.UTF8.GetBytes(file.Text))));

    /// <summary>
    /// Creates the missing parent folders first, since WriteAllBytes does not. An existing file at
    /// the same path is overwritten.
    /// </summary>
    private void OfferFile(string path, byte[] file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, path))!);
        File.WriteAllBytes(Path.Combine(content, path), file);
    }

    private Task<LocalService> Serve() => LocalService.Start(new() { DataFolder = data, ContentFolder = content, Seed = 1 });

    /// <summary>
    /// Copies the service's settings before setting left_out_grades, so the override stays with
    /// this stage. The stage is returned with the menu open, and the caller has to dispose it
    /// before the service it talks to.
    /// </summary>
    private PlayStage Play(LocalService service) =>
        new PlayStage(dataFolder: data, settings: new Dictionary<string, string>(service.GameSettings) { ["left_out_grades"] = "6" }).Open("Test.Grades");

    /// <summary>
    /// The list is empty on return and fills when the downloader reports, which takes further stage
    /// frames. Tests keep it and wait for a count above zero; Single then also proves that the
    /// result was reported once. Scene names other than Test.Sixth are requested as grade five.
    /// </summary>
    private static List<(bool Success, string Message)> OpenGame(PlayStage stage, string scene = "Test.Sixth")
    {
        var heard = new List<(bool, string)>();
        var downloader = AssetBundleDownloaderV2.Instance!;
        downloader.onLastSelectedSceneNameLoaded = (success, message) => heard.Add((success, message));
        downloader.LoadSceneFromPremiumContent(scene == "Test.Sixth" ? GameSetup.GameGrade.SIX : GameSetup.GameGrade.FIVE, scene, null);
        return heard;
    }

    [Fact]
    public async Task A_grade_that_was_left_out_is_fetched_once_and_opens_offline_later()
    {
        Offer(Games, ("scenes.txt", "grade 6"), ("greeting.txt", "Hello sixth grade!"));
        await using (var service = await Serve())
        using (var stage = Play(service))
        {
            // Grade 5 has no bundle in the content folder, so its opening shows that a grade which
            // was not left out needs no download.
            OpenGame(stage, "Test.Fifth");
            stage.Until(() => stage.SceneName == "Test.Fifth").Open("Test.Grades");

            OpenGame(stage);
            // Two frames are enough to bring up the progress display but not to finish, so the 0%
            // text and the disabled back button can be checked before the scene changes.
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
            // Comes after Play, so the stage starts normally and just the request for the game
            // meets the dead network. The bundle has to come from the data folder filled by the
            // first block.
            Unplug();
            OpenGame(stage);
            // The request does not switch scenes at once; the menu stays until later frames have
            // loaded the kept bundle.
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
        var heard = OpenGame(stage);
        // The extra second after the first report gives a second report or message box time to
        // appear, which Single and the later count would catch.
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
        // With no free space the download must fail with one message box, whose text names 1.00 MB
        // as the space needed. Closing the box empties the list, so the next attempt starts
        // without leftovers.
        Device.PretendFreeDisk(0);
        var heard = OpenGame(stage);
        stage.Until(() => heard.Count > 0).Seconds(1);
        Assert.False(heard.Single().Success);
        Assert.Single(GameMessageBox.gameMessageBoxList);
        Assert.True(stage.Shows("Insufficient Storage") && stage.Shows("1.00 MB."));
        stage.Tap("Button_OK").Seconds(1);
        Assert.Empty(GameMessageBox.gameMessageBoxList);

        Device.PretendFreeDisk(2);
        OpenGame(stage);
        stage.Until(() => stage.SceneName == "Test.Sixth").Open("Test.Grades");
        // The newer bundle gets its own path, so p1 remains in the content folder beside p2. Their
        // greetings differ, which lets the last check tell them apart.
        Offer(Games.Replace("/p1/", "/p2/"), ("scenes.txt", "grade 6"), ("greeting.txt", "Second version"));
        Device.PretendFreeDisk(0);
        // Test.Sixth was already opened on this stage, so it is withheld before asking again. With
        // zero space the second version cannot be stored, and "First version" shows that the
        // bundle kept earlier was used.
        SceneLoader.Withhold(["Test.Sixth"]);
        OpenGame(stage);
        stage.Until(() => stage.SceneName == "Test.Sixth").Seconds(1);
        Assert.True(stage.Shows("First version"));
    }

    /// <summary>
    /// Public because the public theory method takes it as a parameter, and C# requires a parameter
    /// type to be at least as accessible as the method.
    /// </summary>
    public enum Harm { CutShort, Changed, LeadsOut, Stalled }

    [Theory]
    [InlineData(Harm.CutShort), InlineData(Harm.Changed), InlineData(Harm.LeadsOut), InlineData(Harm.Stalled)]
    public async Task What_did_not_arrive_whole_is_never_opened_and_comes_when_it_is_asked_for_again(Harm harm)
    {
        Offer(Games, ("scenes.txt", "grade 6"), ("greeting.txt", "Hello sixth grade!"));
        await using var service = await Serve();
        using var stage = Play(service);
        var sound = File.ReadAllBytes(Path.Combine(content, Games));
        // Requests for other addresses get null and so go on to the service; the .dlc download
        // alone is spoiled. CutShort sends the first half of the bytes, Changed keeps the length
        // but alters one letter, LeadsOut is a well-formed bundle with an entry pointing above its
        // folder, and Stalled never delivers its answer.
        WebRequest.AnswerWith(request => !request.Address.EndsWith(".dlc", StringComparison.Ordinal) ? null : harm switch
        {
            Harm.CutShort => new(200, sound[..(sound.Length / 2)]),
            Harm.Changed => new(200, Replace(sound, "Hello", "Hullo")),
            Harm.LeadsOut => new(200, BundleFile.Write(new Dictionary<string, byte[]> { ["scenes.txt"] = "grade 6"u8.ToArray(), ["../../../secrets.json"] = [1] })),
            _ => new(200, sound) { Frames = WebAnswer.Never },
        });
        // Read before the download, so that the comparison afterwards shows whether the LeadsOut
        // entry reached this file in the data folder.
        var secrets = File.ReadAllText(Path.Combine(data, "secrets.json"));
        var heard = OpenGame(stage);
        stage.Until(() => heard.Count > 0).Seconds(1);
        Assert.True(stage.Shows("The premium content downloading was unsuccessful. Please try again."));
        // One false assertion covers three conditions: no success was reported, the scene cannot
        // be loaded, and the cache holds no bundle for this path.
        Assert.False(heard.Single().Success || SceneLoader.CanLoad("Test.Sixth") || BundleCache.Has(Games, 1));
        Assert.Equal(secrets, File.ReadAllText(Path.Combine(data, "secrets.json")));
        stage.Tap("Button_OK").Seconds(1);

        // Removing the answer function lets the service deliver the intact file, so a failed
        // attempt must leave nothing behind that blocks the next one.
        WebRequest.AnswerWith(null);
        OpenGame(stage);
        stage.Until(() => stage.SceneName == "Test.Sixth").Seconds(1);
        Assert.True(stage.Shows("Hello sixth grade!"));
    }

    [Fact]
    public async Task Lessons_come_once_again_when_they_are_gone_and_open_offline()
    {
        const string lessons = "animated_lesson/com.tvk.grade/asset_bundle_animated_lesson/p3/Android/animated_lesson.dlc";
        Offer(lessons, ("scenes.txt", "Test.Lesson"), ("greeting.txt", "Today: halves"));
        await using var service = await Serve();
        using var stage = Play(service);

        Assert.Equal((true, AnimatedLessonMessage.Type.SUCCESS), Ask());
        Assert.True(stage.Open("Test.Lesson").Shows("Today: halves"));
        // Clearing the cache forces the next Ask to download again. The one after Unplug then
        // succeeds from the cache, and after the second clearing neither source is left, which
        // gives OFFLINE.
        Assert.True(BundleCache.Clear());
        Assert.Equal((true, AnimatedLessonMessage.Type.SUCCESS), Ask());
        Unplug();
        Assert.Equal((true, AnimatedLessonMessage.Type.SUCCESS), Ask());
        Assert.True(BundleCache.Clear());
        Assert.Equal((false, AnimatedLessonMessage.Type.OFFLINE), Ask());
        // Both parts of Unplug are undone here, the answers and the network state; otherwise the
        // result would be OFFLINE again and the full disk would not be reached.
        Device.PretendFreeDisk(0);
        WebRequest.AnswerWith(null);
        Network.Pretend(null);
        Assert.Equal((false, AnimatedLessonMessage.Type.INSUFFICIENT_STORAGE), Ask());

        (bool, AnimatedLessonMessage.Type) Ask()
        {
            var heard = new List<(bool, AnimatedLessonMessage.Type)>();
            // Success counts only together with a bundle, so a report of success with null comes
            // out as false.
            AssetBundleDownloaderV2.Instance!.DownloadAnimatedLessonContent((success, type, bundle) => heard.Add((success && bundle is not null, type)), null);
            stage.Until(() => heard.Count > 0).Seconds(1);
            return heard.Single();
        }
    }

    [Fact]
    public async Task Chinese_letters_are_fetched_written_with_and_found_again()
    {
        const string letters = "font_file/chinese_font/Android/chinese_font_v1";
        // The font file is taken from the bundles folder beside the packed content. It exists only
        // if it was fetched during the build, so the test is skipped rather than failed without
        // it.
        var built = Path.Combine(Path.GetDirectoryName(ContentFolder.FindPacked()!)!, "bundles", letters);
        Assert.SkipUnless(File.Exists(built), "The letters were not fetched when the game was built");
        OfferFile(letters, File.ReadAllBytes(built));
        await using var service = await Serve();
        using (var stage = Play(service))
        {
            var heard = new List<bool>();
            var fonts = FontAssetBundleManager.Instance!;
            // Initialize reports true before the language is switched and false for zh-CN while
            // its letters are missing. Both reports arrive during the calls, so the list can be
            // compared without advancing the stage.
            fonts.Initialize(heard.Add);
            GameUtilTolv.SetSelectedLanguageCode("zh-CN");
            fonts.Initialize(heard.Add);
            Assert.Equal([true, false], heard);

            // The list keeps growing through the test: the download with too little space adds the
            // third entry, false, and the one after the limit is lifted adds the fourth, true.
            Device.PretendFreeDisk(1);
            fonts.DownloadChineseFont(heard.Add);
            stage.Until(() => heard.Count == 3).Seconds(1).Tap("Button_OK");
            Device.PretendFreeDisk(null);
            fonts.DownloadChineseFont(heard.Add);
            stage.Until(() => heard.Count == 4).Seconds(1);
            Assert.Equal([true, false, false, true], heard);
            Assert.Equal(1, StoredSettings.GetInt("DownloadedChineseFontPathVersion"));

            // The fetched letters are put to use by refreshing the texts, after which the Chinese
            // message must be on screen.
            fonts.RefreshAllLocalizedText();
            Assert.True(stage.Shows("下载成功"));
        }
        using (var stage = Play(service))
        {
            Unplug();
            var heard = new List<bool>();
            // A new stage on the same data folder has to find the letters without a network.
            FontAssetBundleManager.Instance!.SelectLanguageOfChinese(heard.Add, null);
            stage.Until(() => heard.Count == 1);
            Assert.True(heard[0] && FontAssetBundleManager.Instance!.HasChineseFont());
        }
    }

    [Fact]
    public async Task A_voice_pack_is_fetched_in_its_newest_version_and_speaks_offline()
    {
        var pack = TonePack.Make(Path.Combine(content, "tones"), ("VoiceOver/cn/cn_GenericNumber_7", 0.3f));
        // Offers the same pack as versions 1 and 3. The gap matters: version 3 is expected below,
        // which neither taking the first version nor counting the two would give. Backslashes are
        // replaced so that entry names use forward slashes on Windows too.
        foreach (var version in new[] { 1, 3 })
            OfferFile($"voice_over/com.brisko.tolvik/v5.0.0/v{version}/Android/vo_cn", BundleFile.Write(Directory
                .GetFiles(pack, "*", SearchOption.AllDirectories).ToDictionary(file => Path.GetRelativePath(pack, file).Replace('\\', '/'), File.ReadAllBytes)));
        await using var service = await Serve();
        using (var stage = Play(service))
        {
            GameUtilTolv.SetSelectedLanguageCode("zh-CN");
            Assert.False(VoiceOverAssetBundleManager.HasVoiceOverPack("zh-CN"));
            var heard = new List<bool>();
            var downloader = AssetBundleDownloader.Instance!;
            downloader.onDownloadingPremiumContentCompleted = (success, _) => heard.Add(success);
            downloader.DownloadVoiceOverFromServer(false, false, false, false);
            stage.Until(() => heard.Count > 0);
            Assert.True(heard.Single() && VoiceOverAssetBundleManager.HasVoiceOverPack("zh-CN"));
            Assert.Equal(3, VoiceOverAssetBundleManager.GetVoiceOverPackVersion("zh-CN"));
        }
        using (var stage = Play(service))
        {
            Unplug();
            GameUtilTolv.SetSelectedLanguageCode("zh-CN");
            // Null means that no report has come yet, which is what the wait below tests.
            IReadOnlyList<AudioClip>? clips = null;
            AssetBundleDownloader.Instance!.DownloadVoiceOverFromCache(loaded => clips = loaded);
            stage.Until(() => clips is not null);
            // The length is compared to two decimals, since 0.3 seconds need not come back
            // exactly; Single also checks that the pack's one tone produced one clip.
            Assert.Equal(0.3f, clips!.Single().Length, 2);
            Assert.NotNull(clips![0].Samples);
        }
    }

    private static void Unplug()
    {
        Network.Pretend(false);
        WebRequest.AnswerWith(_ => new(0, "") { Error = "no network" });
    }

    /// <summary>
    /// Overwrites the first match in a copy, without moving the bytes after it. Hello and Hullo are
    /// both five bytes, so the file length stays the same. If the old text is missing, the index is
    /// -1 and CopyTo throws, so the test cannot go on with an unchanged file.
    /// </summary>
    private static byte[] Replace(byte[] file, string old, string now)
    {
        var changed = file.ToArray();
        var at = changed.AsSpan().IndexOf(Encoding.UTF8.GetBytes(old));
        Encoding.UTF8.GetBytes(now).CopyTo(changed, at);
        return changed;
    }
}
