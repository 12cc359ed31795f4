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
}
