using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Startup;

namespace Tolvik.App;

/// <summary>
/// The data folder, and the game that lives in it. Its file installation.json holds the settings of this installation; the
/// game talks to a service of its own unless they name another. Nothing that is wrong here keeps the window from opening.
/// </summary>
public sealed class Home(string folder) : IDisposable
{
    private FileStream? claim;
    private OwnService? service;
    private DirectoryInfo? scratch;

    public static string Usual => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Tolvik");

    /// <param name="scene">Opened in place of the first one.</param>
    public RunningGame StartGame(IHost host, string? scene = null)
    {
        if (!Claim())
        {
            scratch = Directory.CreateTempSubdirectory("tolvik-");
            return Start(host, scratch.FullName, [], AlreadyOpenScene.Name);
        }

        var written = ReadSettings();
        if (written?.ContainsKey("service_root") != true)
            service = new(folder);
        var settings = service?.GameSettings ?? [];
        foreach (var (name, value) in written ?? [])
            settings[name] = value;

        var game = Start(host, folder, settings, scene);
        if (written is null)
            StartNotice.Show(StartNotice.UnreadableSettings);
        service?.ReportTrouble();
        return game;
    }

    private static RunningGame Start(IHost host, string dataFolder, Dictionary<string, string> settings, string? scene)
    {
        var game = new RunningGame(new()
        {
            DataFolder = dataFolder,
            Host = host,
            Settings = settings,
            ContentFolders = ContentFolder.FindPacked() is { } packed ? [packed] : [],
            Seed = Environment.TickCount,
            Logged = static entry =>
            {
                if (entry.Level != LogLevel.Debug)
                    Console.Error.WriteLine(entry.Text);
            },
        });
        if (scene is null || SceneLoader.Load(scene).Failed)
            SceneLoader.Load(0);
        return game;
    }

    /// <summary>False while another game lives here. The system lets go of the claim however a program ends.</summary>
    private bool Claim()
    {
        var file = Path.Combine(folder, "open.lock");
        try
        {
            Directory.CreateDirectory(folder);
            claim = new(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            return true;
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            // Where not even this file can be made, nothing can be written over either.
            return refused is UnauthorizedAccessException || !File.Exists(file);
        }
    }

    /// <summary>Null when the file is broken. An empty service address counts as none; numbers and switches may stand without quotes.</summary>
    private Dictionary<string, string>? ReadSettings()
    {
        var file = Path.Combine(folder, "installation.json");
        var settings = new Dictionary<string, string>();
        if (!File.Exists(file))
            return settings;
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllText(file), new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
            foreach (var setting in document.RootElement.EnumerateObject())
                if ((setting.Value.ValueKind is JsonValueKind.String or JsonValueKind.Null ? setting.Value.GetString() : setting.Value.GetRawText()) is { } value)
                    settings[setting.Name] = value;
            if (settings.GetValueOrDefault("service_root") == "")
                settings.Remove("service_root");
            return settings;
        }
        catch (Exception broken) when (broken is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{file} can't be read and is left out: {broken.Message}");
            return null;
        }
    }

    public void Dispose()
    {
        service?.Dispose();
        claim?.Dispose();
        scratch?.Delete(recursive: true);
    }
}
