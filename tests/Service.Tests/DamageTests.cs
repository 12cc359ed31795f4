using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Service.Data;
using Tolvik.Stage;
using static Tolvik.Engine.StorageTrouble;

namespace Tolvik.Service.Tests;

/// <summary>A folder that was played in is damaged, and game and service start in it again as the program starts them.</summary>
public sealed class DamageTests : IDisposable
{
    private const string Reports = "ErrorTrackingPendingData.txt";

    private static readonly string[] Files = ["secrets.json", "settings.json", "store.bin", "PendingPost.txt", Reports, "device-id.txt", "service.db"];

    private static readonly Dictionary<string, Action<string>> Damages = new()
    {
        ["empty"] = file => File.WriteAllBytes(file, []),
        ["cut in half"] = file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..(int)(new FileInfo(file).Length / 2)]),
        ["random bytes"] = file => File.WriteAllBytes(file, new Random(1).GetItems([.. Enumerable.Range(0, 256).Select(i => (byte)i)], 5000)),
        ["missing"] = File.Delete,
    };

    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-damage-").FullName;
    private string device;
    private int games;

    public static MatrixTheoryData<string, string> Cases => new(Files, Damages.Keys);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [MemberData(nameof(Cases))]
    public Task A_damaged_file_is_mended_from_its_copy(string file, string damage) => AssertMended(file, Damages[damage]);

    [Theory]
    [InlineData("PendingPost.txt", """{"offlineResultArr":[null]}""")]
    [InlineData("PendingPost.txt", """{"offlineResultArr":[{}]}""")]
    [InlineData("PendingPost.txt", "{}")]
    [InlineData("PendingPost.txt", "null")]
    [InlineData("settings.json", """{"X-game-code":[null]}""")]
    [InlineData("settings.json", "{\"name\":\"\u00ff\"}")]
    [InlineData("secrets.json", "{\"signing_key\":\"\u00ff\"}")]
    [InlineData("secrets.json", "[null]")]
    public Task So_is_one_of_the_wrong_shape_or_with_a_byte_that_is_no_letter(string file, string content) =>
        AssertMended(file, path => File.WriteAllText(path, content, System.Text.Encoding.Latin1));

    [Fact]
    public Task So_is_some_other_database() => AssertMended("service.db", path => TestService.Sql(path, "drop table code; alter table player rename to cook"));

    [Theory]
    [InlineData(18)]
    [InlineData(47)]
    public Task So_is_a_database_with_one_wrong_byte_in_its_header(int place) => AssertMended("service.db", path =>
    {
        var content = File.ReadAllBytes(path);
        content[place] = 23;
        File.WriteAllBytes(path, content);
    });

    [Theory]
    [InlineData("secrets.json")]
    [InlineData("settings.json")]
    [InlineData("service.db")]
    public async Task A_damaged_copy_is_made_again_without_a_word(string file)
    {
        await Fill();
        Damages["random bytes"](In(file + ".copy"));
        Assert.Empty(await Run(AssertWhole));
        File.Delete(In(file));
        Assert.Equal([Mended], await Run(AssertWhole));
    }

    [Theory]
    [InlineData("secrets.json", "missing", KeysLost, "PendingPost.txt", 1)]
    [InlineData("secrets.json", "cut in half", KeysLost, "settings.json", 1)]
    [InlineData("settings.json", "random bytes", FileLost, "settings.json", 2)]
    [InlineData("PendingPost.txt", "cut in half", FileLost, "PendingPost.txt", 1)]
    [InlineData("service.db", "empty", PlayersLost, "service.db", 1)]
    public async Task With_the_copy_gone_too_it_is_said_once_and_saving_goes_on(string file, string damage, StorageTrouble told, string aside, long saved)
    {
        await Fill();
        Damages[damage](In(file));
        File.Delete(In(file + ".copy"));
        Assert.Equal([told], await Run(PushAndPlay));
        Assert.Empty(await Run(PushAndPlay));
        Assert.Equal(saved + 2, Results);
        Assert.NotEmpty(Directory.GetFiles(folder, aside + "*.broken"));
    }

    [Theory, InlineData(0), InlineData(4096)]
    public async Task A_first_start_without_room_loses_nobody(int room)
    {
        using var disk = new SmallDisk();
        Directory.CreateDirectory(disk.Folder);
        disk.Fill(room);
        var told = new List<StorageTrouble>();
        var options = new LocalServiceOptions { DataFolder = disk.Folder, Secrets = TestService.Secrets, Troubled = told.Add, Log = _ => { } };
        await Assert.ThrowsAnyAsync<Exception>(() => LocalService.Start(options));
        disk.Clear();
        await using var service = await LocalService.Start(options);
        Assert.Empty(told);
    }

    /// <summary>So the game offers practice mode.</summary>
    [Fact]
    public async Task On_a_write_protected_disk_it_does_not_start()
    {
        using var disk = new SmallDisk();
        var options = new LocalServiceOptions { DataFolder = disk.Folder, Secrets = TestService.Secrets, Log = _ => { } };
        await (await LocalService.Start(options)).DisposeAsync();
        disk.Protect();
        await Assert.ThrowsAsync<SqliteException>(() => LocalService.Start(options));
    }

    /// <summary>Who copies a folder over another one keeps what only the other one had.</summary>
    /// <param name="wasPlayedThere">Otherwise the program was only tried there, and an earlier version closed the players who come.</param>
    [Theory, InlineData(true), InlineData(false)]
    public async Task Players_who_are_copied_over_those_of_a_killed_program_are_all_there(bool wasPlayedThere)
    {
        await using var killed = await TestService.Start();
        if (wasPlayedThere)
            await killed.Post("demo6", TestService.Plain(score: 9));
        await using var moved = await TestService.Start();
        for (var score = 1; score <= 3; score++)
            await moved.Post("demo", TestService.Plain(score: score));
        await moved.Restart(options =>
        {
            var journal = Path.Combine(moved.Folder, "service.db-wal");
            if (!wasPlayedThere)
                File.Delete(journal);
            if (!File.Exists(journal))
                File.Copy(Path.Combine(killed.Folder, "service.db-wal"), journal);
            return options;
        });
        moved.Clock.Now += TimeSpan.FromSeconds(3);
        await using var mended = await moved.FromItsCopy();
        Assert.Equal((3, 3), (moved.Count("result"), mended.Count("result")));
    }

    [Fact]
    public async Task The_folder_is_its_owners_alone_also_one_that_was_open_or_read_only()
    {
        await Fill();
        if (OperatingSystem.IsWindows())
            return;
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite, readByAll = UnixFileMode.UserRead | UnixFileMode.GroupRead | UnixFileMode.OtherRead;
        foreach (var file in Directory.GetFiles(folder))
        {
            Assert.Equal((file, own), (file, File.GetUnixFileMode(file)));
            File.SetUnixFileMode(file, readByAll);
        }
        File.SetUnixFileMode(folder, readByAll | UnixFileMode.UserExecute | UnixFileMode.OtherExecute);
        Assert.Empty(await Run(AssertWhole));
        Assert.Equal(own | UnixFileMode.UserExecute, File.GetUnixFileMode(folder));
        foreach (var file in Directory.GetFiles(folder))
            Assert.Equal((file, own), (file, File.GetUnixFileMode(file)));
    }

    [Fact]
    public async Task What_else_lies_in_the_folder_stays_as_it_is()
    {
        if (OperatingSystem.IsWindows())
            return;
        File.WriteAllText(In("letter.txt"), "Dear Ana");
        File.SetUnixFileMode(In("letter.txt"), UnixFileMode.UserRead | UnixFileMode.OtherRead);
        Directory.CreateDirectory(In("photos")).UnixFileMode |= UnixFileMode.OtherRead;
        var before = (File.GetUnixFileMode(In("letter.txt")), File.GetUnixFileMode(In("photos")));
        await Fill();
        Assert.Equal(before, (File.GetUnixFileMode(In("letter.txt")), File.GetUnixFileMode(In("photos"))));
    }

    [Fact]
    public Task A_failed_write_leaves_no_draft_and_no_copy_that_would_undo_a_later_one() => Run(_ =>
    {
        Directory.CreateDirectory(In("blocked.txt"));
        Assert.False(DataFiles.Write("blocked.txt", "text"));
        Assert.Empty(Directory.GetFiles(folder, "blocked*.draft"));

        DataFiles.Write("list.txt", "one two");
        Directory.CreateDirectory(In("list.txt.copy.draft"));
        Assert.True(DataFiles.Write("list.txt", "one"));
        Assert.Equal("one", DataFiles.Read("list.txt"));
    });

    [Fact]
    public async Task The_database_is_copied_soon_after_the_start_and_in_each_minute_with_a_change()
    {
        await using var test = await TestService.Start();
        var copy = Path.Combine(test.Folder, "service.db.copy");
        test.Clock.Now += TimeSpan.FromSeconds(3);
        Assert.True(File.Exists(copy));
        foreach (var stars in new[] { 1, 2 })
        {
            await test.Post("demo6", TestService.Plain(level: stars));
            test.Clock.Now += TimeSpan.FromMinutes(1);
            await using var mended = await test.FromItsCopy();
            Assert.Equal(stars, await mended.Stars("demo6"));
        }
        File.SetLastWriteTimeUtc(copy, DateTime.UnixEpoch);
        test.Clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(copy));
    }

    [Fact]
    public async Task A_result_without_room_on_the_disk_is_written_when_there_is_room()
    {
        var inTheWay = In("PendingPost.txt.draft");
        Assert.Equal([CannotSave], await Run(stage =>
        {
            Network.Pretend(false);
            Play(stage);
            Directory.CreateDirectory(inTheWay);
            Assert.Equal("Post Failed", Play(stage));
            Directory.Delete(inTheWay);
        }));
        Assert.Empty(await Run(stage => Push(stage)));
        Assert.Equal(2, Results);
    }

    [Fact]
    public async Task A_full_database_is_told_of_and_takes_the_result_when_there_is_room()
    {
        // The file may grow no further, and SQLite answers as it does on a full disk.
        SchemaStep full = new("99-full", """
            create table ballast(weight blob);
            insert into ballast values (zeroblob(200000)), (zeroblob(50000));
            create table room(taken blob);
            create trigger large_result after insert on result begin insert into room values (zeroblob(100000)); end;
            delete from ballast where length(weight) = 50000;
            pragma max_page_count = 1;
            """);
        var log = new List<string>();
        Assert.Equal([CannotSave], await Run(stage =>
        {
            Assert.Equal("Post Failed", Play(stage));
            Assert.Equal(0, Results);
            TestService.Sql(In("service.db"), "delete from ballast");
            Assert.Equal("Post Stack Success !", Push(stage));
        }, options => options with { SchemaSteps = [.. SchemaStep.All, full], Log = log.Add }));
        Assert.Equal(1, Results);
        Assert.Contains("disk is full", Assert.Single(log));
    }

    [Fact]
    public async Task More_waiting_results_than_fit_in_one_request_all_arrive()
    {
        await Run(stage =>
        {
            GameSetting.WritePendingPost(GameJson.Write(new JsonOfflineResultArr
            {
                offlineResultArr = [.. Enumerable.Range(0, 300).Select(score => TestService.Plain(score: score) + new string(' ', 20_000)).Select(result =>
                    new JsonOfflineResult { planet_id = "220", game_result = result, random = "", hash = GameUtilTolv.GetPostResultHash(result, "") })],
            }));
            Assert.Equal("Post Stack Success !", Push(stage));
        });
        Assert.Equal(300, Results);
    }

    [Fact]
    public Task The_log_shows_no_game_code() => Run(stage =>
    {
        stage.Call("game/user-map");
        stage.Call("game/play/220/request-all");
        stage.Ask(request => request.wwwGETQuestion("220", "4"));
        PushAndPlay(stage);
        Assert.Contains(GameLog.Entries, line => line.Text.Contains("X-username"));
        Assert.DoesNotContain(GameLog.Entries, line => line.Text.Contains(GameSetting.DEV_GAMECODE));
    });

    [Fact]
    public Task Nor_one_in_an_address_or_under_another_name_nor_a_parents_address() => Run(stage =>
    {
        JsonNode Ask(string path, Dictionary<string, string> form) => JsonNode.Parse(stage.Call(path, form).Text)!;
        var child = Ask("students/create/app-only", new() { ["parent_email"] = Family.Email, ["first_name"] = "Max", ["grade"] = "1" }).Child();
        var guest = Ask("api/game/sign-up", new() { ["first_name"] = "Mia" }).Text("data");
        stage.Call($"students/{child["id"]}");
        stage.Call($"check-user-type/{guest}");
        stage.Call("game/verify-transfer", new() { ["game_code_enter"] = guest });
        stage.Frames(5);
        Assert.Contains(GameLog.Entries, line => line.Text.Contains("check-user-type"));
        foreach (var code in new[] { child.Text("id"), child.Text("student_id"), guest, Family.Email, GameSetting.DEV_GAMECODE })
            Assert.DoesNotContain(GameLog.Entries, line => line.Text.Contains(code));
    });

    private long Results => (long)TestService.Sql(In("service.db"), "select count(*) from result")!;

    private string In(string name) => Path.Combine(folder, name);

    private async Task AssertMended(string file, Action<string> damage)
    {
        await Fill();
        damage(In(file));
        var damaged = File.Exists(In(file)) ? File.ReadAllBytes(In(file)) : null;
        Assert.Equal([Mended], await Run(AssertWhole));
        Assert.Empty(await Run(AssertWhole));
        Assert.Equal(damaged, Directory.GetFiles(folder, "*.broken").Select(File.ReadAllBytes).SingleOrDefault());
    }

    /// <summary>Leaves something in every file: one result stored, one waiting.</summary>
    private async Task Fill() => Assert.Empty(await Run(stage =>
    {
        Play(stage);
        device = Device.UniqueId;
        StoredSettings.SetInt("volume", 7);
        UserProfileManager.AddCoinsInPractiseModeForCurrentPlayer(30);
        Network.Pretend(false);
        Play(stage);
        stage.Call("game/user-map");
    }));

    private void AssertWhole(PlayStage stage)
    {
        stage.Call("game/user-map");
        PushAndPlay(stage);
        Assert.Equal((device, 7, 30), (Device.UniqueId, StoredSettings.GetInt("volume"), UserProfileManager.GetCoinsInPractiseModeForCurrentPlayer()));
        Assert.Equal(games, Results);
        Assert.Equal(1L, TestService.Sql(In("service.db"), "select count(*) from error_report"));
    }

    private void PushAndPlay(PlayStage stage)
    {
        Assert.NotEqual("Post Stack Failed", Push(stage));
        Assert.Equal("Post Success !", Play(stage));
    }

    private static string Push(PlayStage stage) => stage.Ask(request => request.PostStackedPendingResult());

    private string Play(PlayStage stage) => stage.Ask(request => request.wwwPOSTGameResult("220", TestService.Plain(score: ++games)));

    /// <summary>One start; gives what the player was told.</summary>
    private async Task<List<StorageTrouble>> Run(Action<PlayStage> play, Func<LocalServiceOptions, LocalServiceOptions>? change = null)
    {
        var told = new List<StorageTrouble>();
        var options = new LocalServiceOptions { DataFolder = folder, Secrets = DataFolder.Open(folder, told.Add), Troubled = told.Add, Log = _ => { } };
        await using var service = await LocalService.Start(change?.Invoke(options) ?? options);
        using var stage = new PlayStage(dataFolder: folder, settings: service.GameSettings, options: game => game with { Troubled = told.Add }).Open("Test.Caller");
        EncryptedStore.Open(Installation.Secrets.StorePassword, Installation.Secrets.StoreSalt);
        UserProfileManager.SetCurrentLoggedInGameCode(GameSetting.GetGameCode());
        play(stage);
        stage.Frames(1);
        return told;
    }
}
