using System.Text.Json;
using Tolvik.Service;

namespace Tolvik.App;

/// <summary>
/// The settings of this installation, from the file installation.json in the data folder, and the service that the game
/// talks to: one of its own unless the file names another.
/// </summary>
internal sealed class Home : IDisposable
{
    private readonly Task<LocalService>? service;
    private readonly Dictionary<string, string> written;

    public Home(string folder)
    {
        written = Read(Path.Combine(folder, "installation.json"));
        if (!written.ContainsKey("service_root"))
            service = Task.Run(() => LocalService.Start(new() { DataFolder = folder }));
    }

    /// <summary>Waits until the service answers.</summary>
    public IReadOnlyDictionary<string, string> Settings
    {
        get
        {
            if (service == null)
                return written;
            var settings = new Dictionary<string, string>(service.GetAwaiter().GetResult().GameSettings);
            foreach (var (name, value) in written)
                settings[name] = value;
            return settings;
        }
    }

    private static Dictionary<string, string> Read(string file)
    {
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) ?? [] : [];
        }
        catch (Exception broken) when (broken is JsonException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{file} can't be read and is left out: {broken.Message}");
            return [];
        }
    }

    public void Dispose() => service?.GetAwaiter().GetResult().DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(2));
}
