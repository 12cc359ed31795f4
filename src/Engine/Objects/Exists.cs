using System.Diagnostics.CodeAnalysis;

namespace Tolvik.Engine;

public static class Existence
{
    /// <summary>The one test for "is set and not destroyed".</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { Destroyed: false };

    /// <inheritdoc cref="Exists(SceneObject?)"/>
    public static bool Exists([NotNullWhen(true)] this Component? thing) => thing is { Destroyed: false };
}
