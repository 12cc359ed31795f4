/*
 * Chooses which measurements to run and how. With exactly one name it measures that section in
 * this process and adds the load of the machine; with none or several it starts itself once for
 * each name, so each child takes the first path. The invariant culture, set before anything is
 * printed, keeps the decimal points of the figures the same everywhere.
 */
using System.Diagnostics;
using System.Globalization;
using Tolvik.Bench;
using Tolvik.Stage;

// Measures what the game promises, a line for each: dotnet run --project tools/Bench [-- SECTION…]
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
(string Name, bool NeedsScreen, Func<Task> Measure)[] sections =
[
    ("frames", false, () => Task.Run(Frames.Measure)),
    ("games", false, BusyGames.Measure),
    ("race", false, Race.Measure),
    ("menu", false, WholeMenu.Measure),
    ("hub", false, Station.Measure),
    ("class", false, WholeClass.Measure),
    ("school", false, FullSchool.Measure),
    ("rooms", false, Meetings.Measure),
    ("duel", false, Contests.Measure),
    ("start", true, BuiltProgram.Measure),
    ("scenes", true, Openings.Measure),
    ("maps", true, () => Task.Run(StageMaps.Measure)),
    ("login-window", true, () => Task.Run(InWindow.MeasureLogin)),
    ("menu-window", true, InWindow.MeasureMenu),
    ("hub-window", true, InWindow.MeasureHub),
    ("lessons", true, Cinema.Measure),
    ("flight", true, Flight.Measure),
    ("older-menus", true, OlderMenus.Measure),
    ("hub-memory", true, Visits.Measure),
];
var names = sections.Select(static section => section.Name).ToArray();
// One unknown name stops the whole call before anything is measured.
if (args.Except(names).Any())
{
    Console.Error.WriteLine("The sections are: " + string.Join(' ', names));
    return 1;
}

if (args is [var only])
{
    var (_, needsScreen, measure) = sections[Array.IndexOf(names, only)];
    // A missing screen only skips the section: the exit code stays 0.
    if (needsScreen && !VirtualScreen.IsPossible)
        Console.WriteLine($"Without Xvfb and libXtst there is no screen to measure \"{only}\" on");
    else
        await measure();
    Report.Load();
    return 0;
}

// Each in a process of its own: a window opens once, and none may find memory or compiled code that another has left.
var exitCode = 0;
// No names mean all sections, in the order of the table; a name given twice is measured twice.
foreach (var name in args is [] ? names : args)
{
    Console.WriteLine($"\n{name}");
    using var section = Process.Start(Environment.ProcessPath!, [name]);
    section.WaitForExit();
    // Or keeps a failure: codes 0, 1 and 0 end as 1, while the remaining sections still run.
    exitCode |= section.ExitCode;
}
return exitCode;
