using System.Globalization;
using Tolvik.Bench;
using Tolvik.Desktop.Tests;

// Measures what the game promises, a line for each: dotnet run --project tools/Bench
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Report.Load();
Frames.Measure();
await WholeMenu.Measure();
if (VirtualScreen.IsPossible)
{
    await BuiltProgram.Measure();
    await Openings.Measure();
}
else
    Console.WriteLine("Without Xvfb and libXtst there is no screen to measure the window on");
Report.Load();
