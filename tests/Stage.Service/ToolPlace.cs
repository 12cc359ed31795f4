using System.Numerics;
using System.Text;
using Tolvik.Engine;
using Tolvik.Service;

namespace Tolvik.Stage;

/// <summary>A developer at a tool, with a service of the same build.</summary>
public sealed class ToolPlace : IAsyncDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-tool-").FullName;
    private LocalService service = null!;

    public PlayStage Stage { get; private set; } = null!;

    public string Demo => service.Secrets.DevelopmentGameCode;

    /// <summary>What stands in each file on the device and in the service, but for the secrets.</summary>
    public IEnumerable<string> Files =>
        from file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        where !Path.GetFileName(file).StartsWith(Secrets.FileName, StringComparison.Ordinal)
        select Read(file);

    public static async Task<ToolPlace> Open(string scene)
    {
        var place = new ToolPlace();
        place.service = await LocalService.Start(new() { DataFolder = place.folder, Seed = 1, IsDevelopment = true });
        place.Stage = new(dataFolder: place.folder, settings: new Dictionary<string, string>(place.service.GameSettings) { ["development"] = "true" });
        place.Stage.Open(scene).Seconds(0.5f);
        return place;
    }

    public ToolPlace Set(string field, string value)
    {
        Stage.Find("controls/" + field).Get<InputField>().Value = value;
        return this;
    }

    /// <summary>Drags the list until this is there to be tapped.</summary>
    public ToolPlace ScrollTo(string name)
    {
        var thing = Stage.Find(name);
        for (var drags = 0; Pointer.At(Stage.PlaceOf(thing))?.Object != thing && drags < 40; drags++)
            Stage.Drag(new Vector2(0, -300), new(0, 200), 0.5f).Seconds(0.5f);
        return this;
    }

    public async ValueTask DisposeAsync()
    {
        Stage.Dispose();
        await service.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    private static string Read(string path)
    {
        try
        {
            // The database is open in the service.
            using var file = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete), Encoding.Latin1);
            return file.ReadToEnd();
        }
        catch (FileNotFoundException)
        {
            // A draft, which has become the file by now.
            return "";
        }
    }
}
