using System.Reflection;
using Tolvik.Engine;

namespace Tolvik.Games.Tests.House;

internal static class Rooms
{
    /// <summary>The assemblies that make up the game as a child plays it, found as the catalogue finds its scenes.</summary>
    public static IEnumerable<Assembly> OfTheGame => Catalog.Assemblies().Where(static room =>
        room.GetName().Name is { } name && !name.EndsWith(".Tests", StringComparison.Ordinal) && name != "Tolvik.Stage");
}
