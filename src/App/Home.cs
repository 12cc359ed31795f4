using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Startup;

namespace Tolvik.App;

/// <summary>
/// The data folder, and the game that lives in it. Its file installation.json holds the settings of this installation; the
/// game talks to a service of its own unless they name another, or the folder "join" leads to one. Nothing that is wrong here
/// keeps the window from opening.
/// </summary>
public sealed class Home : IDisposable
{
    /// <summary>The runtime writes it; see Program.cs. It has some hundred thousand bytes.</summary>
    public const string StartProfile = "start.profile";

    private const int LargestProfile = 8_000_000;

    /// <summary>The splash needs no service, so the window may go first.</summary>
    private static readonly TimeSpan WindowOpens = TimeSpan.FromSeconds(0.5);

    private readonly string folder;
    private readonly Task<bool> opening;
    private readonly List<Action<RunningGame>> earlyTroubles = [];
    private RunningGame? started;
    private Secrets? secrets;
    private FileStream? claim;
    private OwnService? service;
    private DirectoryInfo? scratch;

    private string SettingsFile => Path.Combine(folder, "installation.json");

    /// <summary>The folder is made ready and the scenes are looked for side by side: the first picture waits for both.</summary>
    public Home(string folder)
    {
        this.folder = folder;
        opening = Task.Run(Open);
        Task.Run(static () => Catalog.Scenes);
    }

    /// <summary>The runtime reads the whole file before the window opens, however large a damaged one is.</summary>
    public static void DropSpoiltProfile(string folder)
    {
        if (new FileInfo(Path.Combine(folder, StartProfile)) is { Exists: true, Length: > LargestProfile } spoilt)
            SafeFile.Discard(spoilt.FullName);
    }

    /// <param name="scene">Opened in place of the first one. Nobody has signed in then, so a new folder gets the demo players.</param>
    public RunningGame StartGame(IHost host, string? scene = null)
    {
        if (!opening.GetAwaiter().GetResult())
        {
            scratch = Directory.CreateTempSubdirectory("tolvik-");
            return Start(host, scratch.FullName, [], AlreadyOpenScene.Name);
        }

        var areSettingsLost = false;
        var written = ReadSettings(trouble =>
        {
            areSettingsLost = trouble == StorageTrouble.FileLost;
            if (!areSettingsLost)
                Report(trouble);
        });
        var joined = FindJoined();
        foreach (var (name, value) in joined?.Addresses ?? new Dictionary<string, string>())
            written[name] = value;
        if (joined is not null)
            written["signing_key"] = joined.SigningKey;
        var isDevelopment = written.GetValueOrDefault("development") == "true";
        if (!written.ContainsKey("service_root"))
            service = new(patience: scene is null ? WindowOpens : TimeSpan.Zero, new()
            {
                DataFolder = folder, Secrets = secrets, HasDemoPlayers = scene is not null || isDevelopment, IsDevelopment = isDevelopment,
                Troubled = Report, ClassFileBroken = ReportClassFile,
            });
        var settings = service?.GameSettings ?? [];
        foreach (var (name, value) in written)
            settings[name] = value;

        var game = Start(host, joined is null ? folder : PlaceOf(joined), settings, scene, joined?.Service);
        lock (earlyTroubles)
        {
            earlyTroubles.ForEach(tell => tell(game));
            started = game;
        }
        if (areSettingsLost)
            StartNotice.Show(StartNotice.UnreadableSettings);
        if (service is null)
            ServiceCheck.Begin();
        else
            service.ReportTrouble();
        return game;
    }

    private JoinFile? FindJoined()
    {
        try
        {
            return JoinFile.Find(folder);
        }
        catch (InvalidDataException broken)
        {
            Console.Error.WriteLine($"The folder join can't be used: {broken.Message}");
            Tell(static game => game.Post(static () => StartNotice.Show(StartNotice.BrokenJoin)));
            return null;
        }
    }

    /// <summary>
    /// Cards, last login and waiting results are of use to one service alone, so each has a folder of its own. A service is known by
    /// its signing key, whatever its address; the one that was started in this very folder finds its things where they were.
    /// </summary>
    private string PlaceOf(JoinFile joined) => joined.SigningKey == secrets?.SigningKey
        ? folder
        : Path.Combine(folder, "services", Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(joined.SigningKey)), 0, 8));

    private void Report(StorageTrouble trouble) => Tell(game => game.Report(trouble));

    private void ReportClassFile(FormattableString flaw, DateTime savedAt) =>
        Tell(game => game.Post(() => StartNotice.Show(StartNotice.BrokenClasses, flaw, savedAt)));

    /// <summary>Tells the game something. May be called from any thread, also before the game has started.</summary>
    private void Tell(Action<RunningGame> tell)
    {
        lock (earlyTroubles)
            if (started is null)
                earlyTroubles.Add(tell);
            else
                tell(started);
    }

    private static RunningGame Start(
        IHost host, string dataFolder, Dictionary<string, string> settings, string? scene, JoinedService? joined = null)
    {
        var game = new RunningGame(new()
        {
            DataFolder = dataFolder,
            Host = host,
            Settings = settings,
            Joined = joined,
            ContentFolders = ContentFolder.FindPacked() is { } packed ? [packed] : [],
            Seed = Environment.TickCount,
            Troubled = static trouble =>
            {
                // The kindergarten edition keeps stars and ship on the device, under the last login, and goes on with them.
                if (trouble == StorageTrouble.PlayersLost && Installation.IsKindergarten)
                    trouble = StorageTrouble.FileLost;
                if (trouble == StorageTrouble.PlayersLost)
                    LoginScreens.StartOver();
                StartNotice.Show(StartNotice.TextFor(trouble));
            },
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

    /// <summary>False while another game lives here.</summary>
    private bool Open()
    {
        if (!Claim())
            return false;
        try
        {
            secrets = DataFolder.Open(folder, Report);
            OwnerOnly.MakeFile(Path.Combine(folder, StartProfile));
        }
        catch (Exception refused) when (SafeFile.IsRefusal(refused))
        {
            // Game and service will meet the same error and report it.
            Console.Error.WriteLine($"{folder} can't be made ready: {refused.Message}");
        }
        return true;
    }

    /// <summary>
    /// Marks the folder as in use; false if another program has done so. The mark goes when the program ends, even in a crash.
    /// </summary>
    private bool Claim()
    {
        var file = Path.Combine(folder, "open.lock");
        try
        {
            OwnerOnly.MakeFolder(folder);
            OwnerOnly.MakeFile(file);
            // On a network drive a file that is open for reading only is held against nobody.
            claim = new(file, FileMode.OpenOrCreate, UsesOtherService() ? FileAccess.Read : FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception refused) when (SafeFile.IsRefusal(refused))
        {
            // If not even this file can be written, two games can't write over each other's files here either.
            return !SafeFile.IsHeld(refused);
        }
    }

    /// <summary>Then no players are kept here, and the machines of a school may share the folder on a network drive.</summary>
    private bool UsesOtherService()
    {
        try
        {
            return JoinFile.Find(folder) is not null || ParseSettings(File.ReadAllBytes(SettingsFile)).ContainsKey("service_root");
        }
        catch (Exception)
        {
            // A file that is missing or broken names none.
            return false;
        }
    }

    private Dictionary<string, string> ReadSettings(Action<StorageTrouble> report)
    {
        var file = new SafeFile(SettingsFile, report);
        // Somebody deleted the file to remove its addresses, so the copy must not bring them back.
        if (!File.Exists(SettingsFile))
        {
            file.Retire("The file itself was deleted.");
            return [];
        }
        return file.Load(ParseSettings) ?? [];
    }

    /// <summary>An empty service address counts as none; numbers and switches may stand without quotes.</summary>
    private static Dictionary<string, string> ParseSettings(byte[] content)
    {
        var settings = new Dictionary<string, string>();
        using var text = new StreamReader(new MemoryStream(content));
        using var document = JsonDocument.Parse(text.ReadToEnd(), new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        foreach (var setting in document.RootElement.EnumerateObject())
            if ((setting.Value.ValueKind is JsonValueKind.String or JsonValueKind.Null ? setting.Value.GetString() : setting.Value.GetRawText()) is { } value)
                settings[setting.Name] = value;
        if (settings.GetValueOrDefault("service_root") == "")
            settings.Remove("service_root");
        return settings;
    }

    public void Dispose()
    {
        opening.GetAwaiter().GetResult();
        service?.Dispose();
        claim?.Dispose();
        scratch?.Delete(recursive: true);
    }
}
