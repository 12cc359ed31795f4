using System.Diagnostics;
using Tolvik.Desktop.Tests;
using Tolvik.Engine;
using Tolvik.Service;

namespace Tolvik.Bench;

/// <summary>Starts the built program on a virtual screen and measures it from outside. Times count from the start of its process.</summary>
internal static class BuiltProgram
{
    /// <summary>The menu that is measured.</summary>
    private const string Menu = "Gallery";

    public static async Task Measure()
    {
        using var screen = new VirtualScreen();
        using var folder = new TemporaryFolder();
        double Starts(string? scene, Action<PlayedProgram> until) => Enumerable.Range(0, 6).Select(_ =>
        {
            screen.MoveTo(0, 0);
            using var program = new PlayedProgram(screen, folder.Path, scene);
            until(program);
            return program.Age;
            // The first start also makes the database and fetches the program from the disk.
        }).ToArray()[1..].Median();

        Report.Line("First picture", Starts(Menu/*DBG*/, static program => program.UntilPainted()), "s", 0.5);
        Report.Line("A menu answers a press", Starts(Menu, program => UntilAnswer(program, screen)), "s", 1);
        using var web = new HttpClient();
        Report.Line("The service answers, with the start of the process", Starts(Menu/*DBG*/, program => Ask(web, ServiceOf(program)["geolocation_address"])), "s", 0.3);

        using var resting = new PlayedProgram(screen, folder.Path, Menu);
        resting.UntilPainted();
        // Until the runtime has finished compiling what runs often.
        await Task.Delay(8000);
        var before = resting.ProcessorTime;
        await Task.Delay(5000);
        Report.Line("A still screen", (resting.ProcessorTime - before) / 5 * 100, "% of a core", 3);
        Report.Line("Memory in a menu", resting.Memory / 1e6, "MB", 180);

        web.DefaultRequestHeaders.Add("X-username", Secrets.LoadOrCreate(folder.File("secrets.json")).DevelopmentGameCode);
        var map = ServiceOf(resting)["service_root"] + "3.0/game/user-map";
        Report.Line("A user map", Enumerable.Range(0, 101).Select(_ => Ask(web, map, "system_planet")).Median() * 1000, "ms", 5);
    }

    /// <summary>Presses the first button as soon as there is one, and sees it go down.</summary>
    private static void UntilAnswer(PlayedProgram program, VirtualScreen screen)
    {
        program.UntilPainted();
        var (x, y) = (screen.Width / 2 - 130, screen.Height / 2 - 182);
        int[] Column() => [.. Enumerable.Range(y - 40, 80).Select(row => screen.Pixel(x, row))];
        var up = Column();
        screen.MoveTo(x, y);
        screen.Press();
        program.Until(_ => !Column().SequenceEqual(up));
        screen.Release();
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
