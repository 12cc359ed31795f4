using Tolvik.App;
using Tolvik.Desktop;
using Tolvik.Engine;

// The game: dotnet run --project src/App [DATA_FOLDER [SCENE]]
var folder = args.ElementAtOrDefault(0)
    ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Tolvik");
using var home = new Home(folder);
PlayWindow.Play(host =>
{
    var game = new RunningGame(new()
    {
        DataFolder = folder,
        Host = host,
        Settings = home.Settings,
        ContentFolders = ContentFolder.FindPacked() is { } packed ? [packed] : [],
        Seed = Environment.TickCount,
        Logged = entry =>
        {
            if (entry.Level != LogLevel.Debug)
                Console.Error.WriteLine(entry.Text);
        },
    });
    if (args.ElementAtOrDefault(1) is { } scene)
        SceneLoader.Load(scene);
    else
        SceneLoader.Load(0);
    return game;
});
