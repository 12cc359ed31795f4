namespace Tolvik.Engine;

/// <summary>
/// On a static value that changes and yet is no running game's own: a cache of what is the same for all of them. It must
/// bear being used from several threads. Any other static value that changes is a <see cref="Shared{T}"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SameForAllGamesAttribute : Attribute;
