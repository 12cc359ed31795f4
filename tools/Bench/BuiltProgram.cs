using System.Diagnostics;
using Tolvik.Stage;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Service;

namespace Tolvik.Bench;

/// <summary>Starts the built program on a virtual screen and measures it from outside. Times count from the start of its process.</summary>
internal static class BuiltProgram
{
    public static async Task Measure()
    {
        using var screen = new VirtualScreen();
        using var folder = new TemporaryFolder();
        using var web = new HttpClient();
        PlayedProgram Start(string? scene = null) => new(screen, folder.Path, scene);
        // The first start is left out: it also makes the database and fetches the program from the disk.
        double Starts(string? scene, Func<PlayedProgram, double> measure) => Enumerable.Range(0, 6).Select(_ =>
        {
            screen.MoveTo(0, 0);
            using var program = Start(scene);
            var seconds = measure(program);
            program.End();
            return seconds;
        }).ToArray()[1..].Median();

        // First, since a named scene brings the demo player into a new folder. The splash takes its own time, on purpose.
        Report.Line("The menu stands, without the splash",
            Starts(GameSetting.SCENE_OF_PLANET_SELECTION_MENU, static program => UntilSeen(program, static screen => Shows(screen, -292, 0, IsOrange))), "s", 1);
        Report.Line("  and PLAY is ready",
            Starts(GameSetting.SCENE_OF_PLANET_SELECTION_MENU, static program => UntilSeen(program, IsPlayReady)), "s", 2.2);
        Report.Line("First picture", Starts(null, static program => program.UntilPainted()), "s", 0.5);
        Report.Line("The login stands, without the splash", Starts(GameSetting.SCENE_OF_PLAYER_LOGIN, static program => program.UntilPainted()), "s", 0.8);
        Report.Line("The kindergarten edition's title stands, without the splash", Starts(GameSetting.SCENE_OF_KINDERGARTEN_TITLE, static program => program.UntilPainted()), "s", 1);
        Report.Line("The service, from opening its port to its first answer", Starts(null, program => Ask(web, ServiceOf(program)["geolocation_address"])), "s", 0.3);

        using (var login = Start())
        {
            Report.Line("The login, once it stands still", await Effort(login), "% of a core", 3);
            login.End();
        }

        using var menu = Start(GameSetting.SCENE_OF_PLANET_SELECTION_MENU);
        Report.Line("The menu, once it stands still", await Effort(menu), "% of a core", 3);
        Report.Line("Memory in the menu", menu.Memory / 1e6, "MB", 180);
        foreach (var (part, bytes) in MemoryParts.Of(menu.Id))
            Report.Line("  of that, " + part, bytes / 1e6, "MB");

        web.DefaultRequestHeaders.Add("X-username", Secrets.LoadOrCreate(folder.File("secrets.json")).DevelopmentGameCode);
        var map = ServiceOf(menu)["service_root"] + "3.0/game/user-map";
        Report.Line("A user map", Enumerable.Range(0, 101).Select(_ => Ask(web, map, "system_planet")).Median() * 1000, "ms", 5);
    }

    public static double UntilSeen(PlayedProgram program, Func<VirtualScreen, bool> seen)
    {
        program.UntilPainted();
        return program.Until(seen);
    }

    public static bool IsPlayReady(VirtualScreen screen) => Shows(screen, -200, 3, IsGreen);

    /// <summary>Looks for the colour of the grade's button or of PLAY, in one column and one quarter of the screen's height.</summary>
    private static bool Shows(VirtualScreen screen, int x, int quarter, Func<Color, bool> isThere) =>
        Enumerable.Range(quarter * screen.Height / 4, screen.Height / 4)
            .Any(row => isThere(Color.Hex((uint)screen.Pixel(screen.Width / 2 + x * screen.Height / 1920, row))));

    private static bool IsOrange(Color color) => color is { R: > 0.9f, G: < 0.75f, B: < 0.4f };

    private static bool IsGreen(Color color) => color is { R: < 0.6f, G: > 0.6f, B: < 0.5f };

    private static async Task<double> Effort(PlayedProgram program)
    {
        const int seconds = 10;
        program.UntilPainted();
        // Until the menu has come to rest, and the runtime has compiled what runs often.
        await Task.Delay(TimeSpan.FromSeconds(25));
        var before = program.ProcessorTime;
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        return (program.ProcessorTime - before) / seconds * 100;
    }

    /// <summary>Seconds until the whole answer is there.</summary>
    private static double Ask(HttpClient web, string address, string expected = "success")
    {
        var start = Stopwatch.GetTimestamp();
        var answer = web.GetStringAsync(address).Result;
        return answer.Contains(expected) ? Stopwatch.GetElapsedTime(start).TotalSeconds : throw new InvalidOperationException($"{address} answers {answer}");
    }

    /// <summary>The program takes any free port; the system knows which.</summary>
    private static Dictionary<string, string> ServiceOf(PlayedProgram program)
    {
        const string listening = "0A";
        string? place = null;
        program.Until(_ =>
        {
            var open = new DirectoryInfo($"/proc/{program.Id}/fd").GetFiles().Select(static file => file.LinkTarget).ToHashSet();
            place = (from line in File.ReadLines($"/proc/{program.Id}/net/tcp")
                     let fields = line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                     where fields[3] == listening && open.Contains($"socket:[{fields[9]}]")
                     select fields[1]).FirstOrDefault();
            return place is not null;
        });
        return LocalService.GameSettingsFor(new($"http://127.0.0.1:{Convert.ToInt32(place!.Split(':')[1], 16)}"));
    }
}
