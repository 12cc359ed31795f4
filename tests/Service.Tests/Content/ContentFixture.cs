/*
 * Gives content tests a base with two temporary folders, one holding the player's data and one
 * holding the files that can be downloaded. A test puts bundles into the content folder with
 * Offer, starts the service with Serve, and hands that service to Play, which opens the menu
 * scene. OpenGame then asks the downloader for a scene, and Unplug cuts the connection. Service
 * and stage share the data folder, so what one stage keeps is there for the next.
 */
using System.Text;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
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

[Planet("9001", GameBuild.Plain, typeof(GradesScene), scene: "Test.Sixth"), Planet("9002", GameBuild.Plain, typeof(GradesScene), scene: "Test.Fifth")]
[Scene("Test.Lesson")]
sealed class ContentScene : GameDesign
{
    protected override void Build() => Text("greeting", Resources.Text("greeting") ?? "Nothing here", 0, 0, Letters.Title);
}

/// <summary>What a grade, a lesson or a language needs, on its way from the local service into a child's hands.</summary>
public abstract class ContentFixture : IDisposable
{
    protected const string Games = "premium_content_v2/com.brisko.tolvik/asset_bundle_premium_game_v10/p1/Android/grade_6_games_al.dlc";

    protected readonly string data = Directory.CreateTempSubdirectory("tolvik-player-").FullName;
    protected readonly string content = Directory.CreateTempSubdirectory("tolvik-content-").FullName;

    public void Dispose()
    {
        Directory.Delete(data, recursive: true);
        Directory.Delete(content, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Packs the texts as UTF-8 under their given paths; a path given twice makes ToDictionary
    /// throw.
    /// </summary>
    protected void Offer(string path, params (string Path, string Text)[] files) =>
        OfferFile(path, BundleFile.Write(files.ToDictionary(file => file.Path, file => Encoding.UTF8.GetBytes(file.Text))));

    protected void OfferFile(string path, byte[] file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, path))!);
        File.WriteAllBytes(Path.Combine(content, path), file);
    }

    protected Task<LocalService> Serve() => LocalService.Start(new() { DataFolder = data, ContentFolder = content, Seed = 1 });

    /// <summary>
    /// Settings are copied before grade 6 is marked as left out, so the service's own dictionary
    /// stays unchanged.
    /// </summary>
    protected PlayStage Play(LocalService service) =>
        new PlayStage(dataFolder: data, settings: new Dictionary<string, string>(service.GameSettings) { ["left_out_grades"] = "6" }).Open("Test.Grades");

    /// <summary>
    /// The returned list fills later, when the callback runs, so wait on it. A further call
    /// replaces the callback, and the earlier list then stops filling.
    /// </summary>
    protected static List<(bool Success, string Message)> OpenGame(string scene = "Test.Sixth")
    {
        var heard = new List<(bool, string)>();
        var downloader = AssetBundleDownloaderV2.Instance!;
        downloader.onLastSelectedSceneNameLoaded = (success, message) => heard.Add((success, message));
        downloader.LoadSceneFromPremiumContent(scene == "Test.Sixth" ? GameSetup.GameGrade.SIX : GameSetup.GameGrade.FIVE, scene, null);
        return heard;
    }

    protected static void Unplug()
    {
        Network.Pretend(false);
        WebRequest.AnswerWith(_ => new(0, "") { Error = "no network" });
    }
}
