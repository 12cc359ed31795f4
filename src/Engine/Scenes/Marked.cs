using System.Reflection;

namespace Tolvik.Engine;

/// <summary>A type that carries an attribute. It isn't loaded before somebody asks for it: there are hundreds.</summary>
public sealed class Marked<T>(T attribute, Module module, int token) where T : Attribute
{
    /// <summary>Complete but for the types that it names, which are null.</summary>
    public T Attribute => attribute;

    public Type Type => module.ResolveType(token);
}
