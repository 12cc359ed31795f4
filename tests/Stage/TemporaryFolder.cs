using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>A folder of its own, which goes with all it holds.</summary>
public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("tolvik-played-").FullName;

    /// <summary>A game's new data folder. All have one key for their encrypted settings, since each takes long to work out.</summary>
    public static string ForGame(string name)
    {
        var folder = Directory.CreateTempSubdirectory(name).FullName;
        System.IO.File.WriteAllText(System.IO.Path.Combine(folder, Secrets.FileName), """{"store_password":"known","store_salt":"known"}""");
        return folder;
    }

    public string File(string name) => System.IO.Path.Combine(Path, name);

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
