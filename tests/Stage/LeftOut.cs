using System.Reflection;

namespace Tolvik.Stage;

/// <summary>
/// Says that the program was built with one game only, so that nobody who misses the others looks for a mistake of their own.
/// </summary>
public static class LeftOut
{
    /// <param name="games">The room of all games.</param>
    /// <param name="what">What is here of them, in words.</param>
    public static void Tell(Assembly games, string what)
    {
        var game = games.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(data => data.Key == "Only")?.Value;
        if (game is not null)
            Console.Error.WriteLine($"Built with -p:Only={game}: {what}. Build without it for all others.");
    }
}
