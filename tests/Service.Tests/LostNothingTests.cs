/*
 * Plays once while copying the disk at each change of state, then restarts from every copy. Watch
 * runs the play with Remember called before each frame; Remember stores a copy of the folder in
 * moments, together with what had been made until then. AssertAllArrive later starts service and
 * game on each copy, lets the game send what waits and compares the database with that list. Watch
 * must therefore run first.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Service.Tests;

/// <summary>
/// Game and service may end at any moment: here after each frame that changed a waiting file or the database, also while the
/// service has taken something in and the game does not know it yet. Started again from what then lay on the disk, the game
/// must bring everything to the service, once and under the right name.
/// </summary>
public sealed class LostNothingTests : IDisposable
{
    private const string ReportsFile = "/ErrorTrackingPendingData.txt";
    /// <summary>
    /// Each row has the form "player planet", the same as the entries in made, so the two can be
    /// compared directly.
    /// </summary>
    private const string Results = "select username || ' ' || planet from result join player on player.id = result.player";
    /// <summary>
    /// Only the last character of the address is taken, so the calls given to Fail must be one
    /// character long.
    /// </summary>
    private const string Reports = "select game_code || ' ' || substr(json_extract(error_message, '$.url'), -1) from error_report";

    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-killed-").FullName;
    private readonly List<(string Folder, string[] Made)> moments = [];
    private readonly List<string> made = [];
    /// <summary>
    /// Read anew at each request. While it is true the service does its work but the game receives
    /// a 502, so the game must send again something that is already stored.
    /// </summary>
    private bool answersAreLost;
    private string? lastState;

    private string Now => Path.Combine(folder, "now");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task Results_arrive_once_under_the_player_who_earned_them()
    {
        await Watch(stage =>
        {
            Network.Pretend(false);
            Play(stage, "demo", "105");
            Play(stage, "demo6", "105");
            Play(stage, "demo6", "215");
            Network.Pretend(true);
            answersAreLost = true;
            Assert.Equal("Post Stack Failed", Push(stage));
            Play(stage, "demo6", "220");
            answersAreLost = false;
            Assert.Equal("Post Stack Success !", Push(stage));
            Play(stage, "demo", "221");
        });
        await AssertAllArrive(Results, stage =>
        {
            // The first push may find something or nothing, depending on the moment, so its answer
            // is not checked. The second must find the stack empty.
            Push(stage);
            Assert.Equal("Post Stack Failed cuz its empty", Push(stage));
        });
    }

    [Fact]
    public async Task Error_reports_arrive_once_under_the_player_who_met_the_error()
    {
        await Watch(stage =>
        {
            Network.Pretend(false);
            Fail(stage, "demo", "a");
            Fail(stage, "demo6", "b");
            Network.Pretend(true);
            answersAreLost = true;
            Fail(stage, "demo6", "c");
            answersAreLost = false;
            Fail(stage, "demo", "d");
        });
        await AssertAllArrive(Reports, stage =>
        {
            stage.Call("game/user-map");
            Assert.Empty(stage.Seconds(0.5f).Errors);
            // A missing file and an empty one both mean that no report is waiting.
            Assert.Equal("", DataFiles.Read(ReportsFile) ?? "");
        });
    }

    private static string Push(PlayStage stage) => stage.Ask(request => request.PostStackedPendingResult());

    private void Play(PlayStage stage, string player, string planet)
    {
        UserProfileManager.SetCurrentLoggedInGameCode(player);
        stage.Ask(request =>
        {
            // Noted just before the post begins, so that moments copied while it is under way
            // already expect this result.
            made.Add($"{player} {planet}");
            return request.wwwPOSTGameResult(planet, TestService.Plain());
        });
        stage.Frames(1);
    }

    private void Fail(PlayStage stage, string player, string call)
    {
        UserProfileManager.SetCurrentLoggedInGameCode(player);
        stage.Call("unknown/" + call);
        // Noted only after the call has ended, so a moment copied during the call does not expect
        // a report of an error not yet met.
        made.Add($"{player} {call}");
        stage.Seconds(0.5f);
    }

    private async Task Watch(Action<PlayStage> play)
    {
        await using var service = await LocalService.Start(new() { DataFolder = Now, Faults = _ => answersAreLost ? new("", 502, AfterWork: true) : null });
        using var stage = service.Game(Now);
        stage.BeforeFrame = Remember;
        play(stage);
    }

    private void Remember()
    {
        // Holds the waiting files, the list made and the rows in the database, so a change in any
        // of them gives a new moment and idle frames give none.
        var state = string.Join('|', [GameSetting.ReadPendingPost(), DataFiles.Read(ReportsFile), .. made, .. ServiceFile.Ask(Now, Results), .. ServiceFile.Ask(Now, Reports)]);
        if (state == lastState)
            return;
        lastState = state;
        var copy = Directory.CreateDirectory(Path.Combine(folder, moments.Count.ToString())).FullName;
        foreach (var file in Directory.GetFiles(Now).Where(file => !file.Contains("service.db")))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        // The database is open, so its files are left out of the plain copying above. SQLite's
        // vacuum into writes a consistent copy, including changes not yet merged into the main
        // file.
        ServiceFile.Ask(Now, $"vacuum into '{Path.Combine(copy, "service.db")}'");
        // The list is copied because made goes on growing.
        moments.Add((copy, [.. made]));
    }

    private async Task AssertAllArrive(string kept, Action<PlayStage> send)
    {
        // Guards against a watch that saw too little: five results, for example, need at least six
        // moments.
        Assert.True(moments.Count > made.Count);
        foreach (var (copy, expected) in moments)
        {
            await using var service = await LocalService.Start(new() { DataFolder = copy });
            using (var stage = service.Game(copy))
                send(stage);
            // Sorting leaves the order of arrival open but keeps duplicates, so something stored
            // twice fails just as something lost does.
            Assert.Equal(expected.Order(), ServiceFile.Ask(copy, kept).Order());
        }
    }
}
