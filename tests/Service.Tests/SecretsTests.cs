using Tolvik.Engine;

namespace Tolvik.Service.Tests;

public class SecretsTests
{
    [Fact]
    public void Are_made_once_for_game_and_service_and_read_by_their_user_only()
    {
        var folder = Directory.CreateTempSubdirectory("tolvik-secrets").FullName;
        var path = Path.Combine(folder, "data", "secrets.json");
        var made = new Secrets[16];
        Parallel.For(0, made.Length, i => made[i] = Secrets.LoadOrCreate(path));
        Assert.Single(made.Distinct());
        Assert.Equal((20, 8, 7), (made[0].SigningKey.Length, made[0].DevelopmentGameCode.Length, made[0].Grade6GameCode.Length));
        Assert.NotEqual(made[0], Secrets.LoadOrCreate(Path.Combine(folder, "other.json")));
        Assert.Equal([path, path + ".copy"], Directory.GetFiles(Path.GetDirectoryName(path)!).Order());
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(path));

        // A value that somebody sets is kept, and all others stay as they were.
        File.WriteAllText(path, """{"development_game_code":"MYCODE01"}""");
        var mixed = Secrets.LoadOrCreate(path);
        Assert.Equal(made[0] with { DevelopmentGameCode = "MYCODE01" }, mixed);
        Assert.Equal(mixed, Secrets.LoadOrCreate(path));

        File.WriteAllText(path, "{ a slip of the ke");
        Assert.Equal(mixed, Secrets.LoadOrCreate(path));
        Assert.Equal("{ a slip of the ke", File.ReadAllText(path + ".broken"));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Further_ones_are_made_once_and_leave_the_others_as_they_are()
    {
        var folder = Directory.CreateTempSubdirectory("tolvik-secrets").FullName;
        var path = Path.Combine(folder, "secrets.json");
        var keys = Secrets.LoadOrCreate(path);
        var made = new string[16];
        Parallel.For(0, made.Length, i => made[i] = string.Join(' ', Secrets.Further(path, "123456789", 4, "first", "second")));
        Assert.Matches("^[1-9]{4} [1-9]{4}$", Assert.Single(made.Distinct()));
        Assert.Equal(keys, Secrets.LoadOrCreate(path));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task Who_hangs_over_the_keys_of_a_folder_keeps_nobody_waiting_but_one_who_would_have_to_make_them()
    {
        var folder = Directory.CreateTempSubdirectory("tolvik-secrets").FullName;
        var path = Path.Combine(folder, "secrets.json");
        using ManualResetEventSlim hangs = new(), goesOn = new();
        void Hang()
        {
            hangs.Set();
            goesOn.Wait();
        }

        var first = Task.Run(() => Secrets.LoadOrCreate(path, beforeNewOnes: Hang));
        hangs.Wait();
        Assert.NotNull(await Soon(() => Secrets.LoadOrCreate(Path.Combine(folder, "other", "secrets.json"))));
        var second = Task.Run(() => Secrets.LoadOrCreate(path));
        await Task.Delay(1000);
        Assert.False(second.IsCompleted);
        goesOn.Set();
        var keys = await first;
        Assert.Equal(keys, await second);

        // The next one hangs while it mends them. Whoever reads them meanwhile leaves that to it.
        hangs.Reset();
        goesOn.Reset();
        File.WriteAllText(path, "{ a slip");
        var mending = Task.Run(() => Secrets.LoadOrCreate(path, _ => Hang()));
        hangs.Wait();
        File.WriteAllText(path, "{ another slip");
        Assert.Equal(keys, await Soon(() => Secrets.LoadOrCreate(path)));
        Assert.Equal("{ another slip", File.ReadAllText(path));
        goesOn.Set();
        await mending;
        Directory.Delete(folder, recursive: true);

        static Task<Secrets> Soon(Func<Secrets> load) => Task.Run(load).WaitAsync(TimeSpan.FromSeconds(60));
    }
}
