using System.Reflection;
using System.Runtime.CompilerServices;
using Tolvik.Engine;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

internal static class Rooms
{
    /// <summary>The assemblies that make up the game as a child plays it, found as the catalogue finds its scenes.</summary>
    public static IEnumerable<Assembly> OfTheGame => Catalog.Assemblies().Where(static room =>
        room.GetName().Name is { } name && !name.EndsWith(".Tests", StringComparison.Ordinal) && !name.StartsWith("Tolvik.Stage", StringComparison.Ordinal));

    [ModuleInitializer]
    internal static void TellWhatIsLeftOut() => LeftOut.Tell(typeof(Sums).Assembly, "only its tests and those in House are here");
}
