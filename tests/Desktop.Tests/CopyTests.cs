using System.Diagnostics;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

/// <summary>
/// What a family gets: copies for machines without tools, which .ci/run makes and names in TOLVIK_COPIES. A test can't
/// look into such a program, so it taps at fixed places, where the game is known to have its buttons.
/// </summary>
public partial class CopyTests
{
    private static readonly string Copies = Environment.GetEnvironmentVariable("TOLVIK_COPIES") ?? "none";

    [Fact]
    public void Each_native_library_that_comes_along_has_its_notice()
    {
        var libraries = Directory.GetFiles(Path.Combine(PlayedProgram.Folder, "runtimes"), "*", SearchOption.AllDirectories);
        var notices = string.Concat(Directory.GetFiles(Path.Combine(ContentFolder.FindPacked()!, "licences")).Select(File.ReadAllText));
        Assert.NotEmpty(libraries);
        Assert.All(libraries, file => Assert.Contains(NameOfLibrary().Match(Path.GetFileName(file)).Value, notices, StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void The_copy_for_Linux_plays_a_game_to_its_stored_result_and_its_service_starts_alone()
    {
        var folder = Path.Combine(Copies, "linux-x64");
        Play(Path.Combine(folder, "Tolvik"));
        // Started as somebody does who is in the folder.
        using var service = Process.Start(new ProcessStartInfo(Path.Combine(folder, "Tolvik.Service"), ["reset-password"])
        {
            WorkingDirectory = folder, RedirectStandardOutput = true,
        })!;
        Assert.StartsWith("Usage: reset-password", service.StandardOutput.ReadToEnd());
    }

    [Fact]
    public void The_copy_for_Windows_does_too_where_Wine_is_installed()
    {
        Assert.SkipUnless(File.Exists("/usr/bin/wine"), "There is no Wine");
        using var disk = new TemporaryFolder();
        // SDL looks for no gamepads: on a busy machine, Wine's library for them crashes when the game lets go of it at its end.
        string[] settings = [$"WINEPREFIX={disk.Path}", "WINEDEBUG=-all", "DOTNET_EnableWriteXorExecute=0", "SDL_XINPUT_ENABLED=0"];
        // It makes the disk, without parts that only old programs need. What it leaves running must not hold our error output, and
        // takes the desktop along when it ends, so the game waits for that.
        const string start = """
            exec 2>/dev/null
            WINEDLLOVERRIDES=mscoree,mshtml= wineboot --init
            wineserver --wait
            exec wine "$@"
            """;
        try
        {
            Play(Path.Combine(Copies, "win-x64", "Tolvik.exe"), ["env", .. settings, "sh", "-c", start, "sh"]);
        }
        finally
        {
            Process.Start("env", [.. settings, "wineserver", "--kill"]).WaitForExit();
        }
    }

    private static void Play(string program, params string[] under)
    {
        Assert.SkipUnless(File.Exists(program), "There is no such copy");
        Assert.SkipUnless(VirtualScreen.IsPossible, "There is no virtual screen");
        using var folder = new TemporaryFolder();
        using var screen = new VirtualScreen(540, 960);
        using var copy = new PlayedProgram(screen, folder.Path, "Template", [.. under, program]);
        copy.Until(static screen => screen.Colours > 10, patience: 300);
        copy.Until(_ =>
        {
            // "I know it" and a digit lie in the same place, and GO below them.
            foreach (var y in (int[])[680, 873])
            {
                screen.MoveTo(270, y);
                Thread.Sleep(100);
                screen.Press();
                Thread.Sleep(100);
                screen.Release();
                Thread.Sleep(400);
            }
            return Results(folder.Path) > 0;
        }, patience: 300);
        screen.Close(screen.Window()!.Value);
        // Wine kills a program that has ended but needs half a second to go.
        Assert.Contains(copy.WaitForEnd(), under.Length == 0 ? [0] : (int?[])[0, 137]);
        Assert.Equal(1, Results(folder.Path));
        var licences = Directory.GetFiles(Path.Combine(Path.GetDirectoryName(program)!, "licences")).Select(Path.GetFileName);
        Assert.Equal(4, licences.Count(static name => name!.StartsWith("LGPL") || name.StartsWith("Microsoft.")));
    }

    /// <summary>Read from a copy, since the locks of another system may not hold here.</summary>
    private static long Results(string folder)
    {
        using var seen = new TemporaryFolder();
        try
        {
            foreach (var file in (string[])["service.db", "service.db-wal"])
                if (File.Exists(Path.Combine(folder, file)))
                    File.Copy(Path.Combine(folder, file), seen.File(file));
            using var data = new SqliteConnection($"Data Source={seen.File("service.db")};Pooling=false");
            data.Open();
            using var results = new SqliteCommand("select count(*) from result", data);
            return (long)results.ExecuteScalar()!;
        }
        catch (Exception failure) when (failure is SqliteException or IOException)
        {
            // It is only being made.
            return 0;
        }
    }

    /// <summary>The same on every system: without "lib" and version.</summary>
    [GeneratedRegex(@"(?<=^lib|^(?!lib))\w+")]
    private static partial Regex NameOfLibrary();
}
