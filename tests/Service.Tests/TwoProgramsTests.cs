using static Tolvik.Service.Tests.TestService;

namespace Tolvik.Service.Tests;

/// <summary>Two programs use one folder, as a shared service and the game beside it do. Neither loses what the other has confirmed.</summary>
public class TwoProgramsTests
{
    [Fact]
    public async Task Who_starts_while_another_one_mends_the_database_uses_the_mended_one()
    {
        await using var test = await Start();
        await test.Post("demo", Plain(score: 1));
        Task<LocalService>? starting = null;
        await test.Restart(options =>
        {
            using (var database = File.OpenWrite(Path.Combine(test.Folder, "service.db")))
                database.SetLength(database.Length / 2);
            // It says that the database is damaged, and then would take its time.
            return options with { Log = _ => Task.WaitAny([starting ??= Beside(test)], TimeSpan.FromSeconds(2)) };
        });
        await using (var other = await starting!)
        {
            Assert.Equal("success", await test.Post("demo", Plain(score: 2)));
            Assert.Equal("success", await test.Post("demo", Plain(score: 3), root: other.MainRoot));
        }
        await test.Restart();
        Assert.Equal(3, test.Count("result"));
    }

    [Fact]
    public async Task Who_would_have_to_mend_the_database_under_a_running_service_does_not_start_and_says_why()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows guards a file that is in use");
        await using var test = await Start();
        File.Delete(Path.Combine(test.Folder, "service.db"));
        Assert.StartsWith("Another program", (await Assert.ThrowsAsync<IOException>(() => Beside(test))).Message);
        Assert.Equal("success", await test.Post("demo", Plain(score: 1)));
        await test.Restart();
        Assert.Equal(1, test.Count("result"));
        await using var other = await Beside(test);
    }

    [Fact]
    public async Task A_lock_that_cannot_be_made_stops_nobody()
    {
        await using var test = await Start();
        await test.Post("demo", Plain(score: 1));
        await test.Restart(options =>
        {
            foreach (var file in (string[])["start.lock", "service.lock", "service.db"])
                File.Delete(Path.Combine(test.Folder, file));
            foreach (var file in (string[])["start.lock", "service.lock"])
                Directory.CreateDirectory(Path.Combine(test.Folder, file));
            return options;
        });
        Assert.Equal(1, test.Count("result"));
    }

    private static Task<LocalService> Beside(TestService test) => LocalService.Start(new() { DataFolder = test.Folder, Secrets = Secrets, Log = _ => { } });
}
