/*
 * Damages the database file beneath a running service and checks what its copy is worth
 * afterwards. The usual path is to post results, spoil the file, move the test clock so that the
 * timers ring, and then start a second service from the copy alone or restart the first. Row
 * counts tell which state has survived, and the log tells whether copying was given up. Further
 * tests fill the disk or take the files in the middle of a copy.
 */
using Tolvik.Engine;
using Tolvik.Service.Data;
using static Tolvik.Service.Tests.TestService;

namespace Tolvik.Service.Tests;

/// <summary>The database is spoilt while it is in use. Its copy, from which the next start mends it, is a good one or stays as it was.</summary>
public class SpoiltInPlayTests
{
    /// <summary>
    /// Both arrays must be as long as a database page, since Spoil reckons its offset from their
    /// length. The fixed seed makes the noise the same in each run.
    /// </summary>
    private static readonly byte[] Zeros = new byte[4096], Noise = new Random(1).GetItems([.. Enumerable.Range(0, 256).Select(i => (byte)i)], 4096);

    /// <summary>
    /// The tests get only the names as their data and look the action up here, so a new kind of
    /// damage needs just a new entry.
    /// </summary>
    private static readonly Dictionary<string, Action<string>> Damages = new()
    {
        ["a page of zeros"] = file => Spoil(file, "code", 0, Zeros),
        ["a page of noise"] = file => Spoil(file, "code", 0, Noise),
        ["cut in half"] = file => SetLength(file, new FileInfo(file).Length / 2),
        ["empty"] = file => SetLength(file, 0),
        ["deleted"] = File.Delete,
    };

    public static TheoryData<string> Kinds => [.. Damages.Keys];

    [Theory]
    [MemberData(nameof(Kinds))]
    public async Task What_stood_in_the_file_is_copied_all_the_same(string damage)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows guards a file that is in use");
        await using var test = await Start();
        // Setting the clock runs the timers that are due before the assignment returns, so work
        // done in their callbacks is over by the next line.
        test.Clock.Now += TimeSpan.FromSeconds(3);
        await test.Post("demo", Plain(score: 1));
        WriteAsAnotherProgram(test);
        test.Clock.Now += TimeSpan.FromMinutes(1);
        Damages[damage](In(test, "service.db"));
        Assert.Equal("success", await test.Post("demo", Plain(score: 2)));
        test.Clock.Now += TimeSpan.FromMinutes(1);
        // This service has nothing but the copy to start from, so its counts show what the copy
        // holds: both results, including the one posted after the damage.
        await using var mended = await test.FromItsCopy();
        Assert.Equal((2, 2, 0), (mended.Count("player"), mended.Count("result"), test.Log.Count));
        await test.Restart();
        Assert.Equal((2, 2), (test.Count("player"), test.Count("result")));
    }

    [Fact]
    public async Task So_is_a_large_file()
    {
        // Thirty thousand rows of 1000 bytes make a file of about 30 MB.
        await using var test = await Start(options => options with { SchemaSteps = [.. SchemaStep.All, Large(30)] });
        await test.Restart();
        // The page directly behind the table's root page is hit, not the root itself.
        Spoil(In(test, "service.db"), "ballast", 1, Zeros);
        await test.Post("demo", Plain(score: 1));
        await test.Restart();
        Assert.Equal((1, 0), (test.Count("result"), test.Log.Count(line => line.Contains("can't be copied"))));
    }

    [Fact]
    public async Task Where_nothing_knows_any_more_what_stood_there_the_copy_stays_and_the_log_says_so_once()
    {
        await using var test = await Start(options => options with { SchemaSteps = [.. SchemaStep.All, Large(1)] });
        await test.Post("demo", Plain(score: 1));
        var family = await test.SignUp();
        await test.Create(family, "Mia");
        await test.Restart();
        WriteAsAnotherProgram(test);
        Spoil(In(test, "service.db"), "ballast", 1, Zeros);
        // Kept to be compared byte for byte at the end, which also rules out a copy that was
        // rewritten with the same rows.
        var copy = File.ReadAllBytes(In(test, "service.db.copy"));
        // Not even a deletion costs all others the copy.
        Assert.Equal("success", (await test.Call("user/delete", account: family, form: new { email = Family.Email, password = Family.Password })).Status());
        for (var minute = 0; minute < 3; minute++)
        {
            Assert.Equal("success", await test.Post("demo", Plain(score: 2 + minute)));
            test.Clock.Now += TimeSpan.FromMinutes(1);
        }
        // Three minutes pass with the damage in place, yet Assert.Single allows one such line
        // only; it returns that line for the check of its ending.
        Assert.EndsWith("Please start it anew now.", Assert.Single(test.Log, line => line.Contains("can't be copied")));
        Assert.Equal(copy, File.ReadAllBytes(In(test, "service.db.copy")));
        await test.Restart();
        // Only the result from before the damage is left of four. The three later posts were
        // answered with success, but the restart goes back to the copy.
        Assert.Equal((3, 1), (test.Count("player"), test.Count("result")));
    }

    [Theory]
    [InlineData(true, 40_000), InlineData(false, 40_000), InlineData(true, 200_000), InlineData(false, 200_000)]
    public async Task On_a_full_disk_the_copy_stays_until_there_is_room(bool atStart, int room)
    {
        // Declared before the service and therefore disposed after it, so the disk is unmounted
        // when the service has stopped and deleted its folder. Where no disk can be made, the test
        // is skipped here, before a service starts.
        using var disk = new SmallDisk();
        await using var test = await Start(options => options with { DataFolder = disk.Folder });
        Assert.Equal("success", await test.Post("demo", Plain(score: 1)));
        await test.Restart(options =>
        {
            // This runs between stop and start, so the service meets a full disk at its very
            // start. In the other case the disk fills up only when it is running.
            if (atStart)
                disk.Fill(room);
            return options;
        });
        // Fill creates its ballast file anew, which frees the old one first, so the room is right
        // after a second call too.
        disk.Fill(room);
        // Counts the posts that were answered with success, starting with the one above. A post
        // may fail on a full disk, but what was confirmed must be there at the end, no more and no
        // less.
        var kept = 1;
        for (var minute = 0; minute < 3; minute++)
        {
            kept += await test.Post("demo", Plain(score: 2 + minute)) == "success" ? 1 : 0;
            test.Clock.Now += TimeSpan.FromMinutes(1);
            // A new service each minute shows that the copy can still be read and holds the state
            // from before the disk was full.
            await using var mended = await test.FromItsCopy();
            Assert.Equal((2, 1), (mended.Count("player"), mended.Count("result")));
        }
        Assert.Single(test.Log, line => line.Contains("can't be copied"));
        disk.Clear();
        await test.Restart();
        // With room again, the restart has renewed the copy. Deleting the database forces the next
        // start to live on that copy, which must now hold all confirmed results.
        File.Delete(In(test, "service.db"));
        await test.Restart();
        Assert.Equal((2, kept), (test.Count("player"), test.Count("result")));
    }

    [Fact]
    public async Task Whoever_is_killed_in_the_middle_of_a_copy_has_the_one_before()
    {
        // About 100 MB, so that copying takes long enough to be observed halfway.
        await using var test = await Start(options => options with { SchemaSteps = [.. SchemaStep.All, Large(100)] });
        await test.Post("demo", Plain(score: 1));
        await test.Restart();
        await test.Post("demo", Plain(score: 2));
        // The clock rings its timers on the thread that sets it, so the copying needs a task of
        // its own while the test watches for the draft.
        var copying = Task.Run(() => test.Clock.Now += TimeSpan.FromMinutes(1));
        Assert.True(SpinWait.SpinUntil(() => new FileInfo(In(test, "service.db.copy.draft")) is { Exists: true, Length: > 0 }, TimeSpan.FromSeconds(20)));
        await using var next = await Start(options =>
        {
            // What a killed program leaves beside a file that is spoilt, too. On a busy machine the copying may have ended by now.
            foreach (var file in (string[])["service.db.copy", "service.db.copy.draft"])
                File.WriteAllBytes(Path.Combine(options.DataFolder, file), new SafeFile(In(test, file), report: null).ReadAsItIs() ?? []);
            return options with { SchemaSteps = [.. SchemaStep.All, Large(100)] };
        });
        // The first service must be done with its copying before the test's end disposes it.
        await copying;
        Assert.Equal(2, next.Count("player"));
        // One result if the files were taken before the new copy was in place, two if after.
        Assert.InRange(next.Count("result"), 1, 2);
        next.Clock.Now += TimeSpan.FromSeconds(3);
        // The draft must be gone after the start. Names with a hyphen, such as SQLite's
        // service.db-wal, are left out.
        Assert.Equal(["service.db", "service.db.copy"], Directory.GetFiles(next.Folder, "service.db*").Select(Path.GetFileName).Where(file => !file!.Contains('-')).Order());
    }

    private static string In(TestService test, string file) => Path.Combine(test.Folder, file);

    /// <summary>With that, SQLite forgets what it had in memory.</summary>
    private static void WriteAsAnotherProgram(TestService test) => Sql(In(test, "service.db"), "update player set coins = coins + 1");

    /// <summary>A table that nobody reads.</summary>
    private static SchemaStep Large(int megabytes) => new("99-large", $"""
        create table ballast(weight blob);
        with recursive n(i) as (values (1) union all select i + 1 from n where i < {megabytes * 1000}) insert into ballast select randomblob(1000) from n;
        """);

    /// <summary>Writes over a table's first page, or one so many behind it.</summary>
    private static void Spoil(string file, string table, int behind, byte[] page)
    {
        // SQLite numbers its pages from 1, so page 5 begins at 4 * 4096. With behind at 1, the
        // write goes to (5 - 1 + 1) * 4096 = 20480, the start of page 6.
        var first = (long)Sql(file, $"select rootpage from sqlite_schema where name = '{table}'")!;
        // The service has the file open, so sharing must be allowed for reading and writing.
        using var open = File.OpenHandle(file, access: FileAccess.Write, share: FileShare.ReadWrite);
        RandomAccess.Write(open, page, (first - 1 + behind) * page.Length);
    }

    private static void SetLength(string file, long length)
    {
        using var open = new FileStream(file, FileMode.Open, FileAccess.Write, FileShare.ReadWrite);
        open.SetLength(length);
    }
}
