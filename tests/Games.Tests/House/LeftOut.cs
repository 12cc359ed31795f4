using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tolvik.Games.Tests.House;

/// <summary>Says which tests are missing from a program that was built for one game.</summary>
static class LeftOut
{
    [ModuleInitializer]
    internal static void Tell()
    {
        var game = typeof(LeftOut).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(data => data.Key == "Only")?.Value;
        if (game is not null)
            Console.Error.WriteLine($"Built with -p:Only={game}: only its tests and those in House are here. Build without it for all others.");
    }
}
