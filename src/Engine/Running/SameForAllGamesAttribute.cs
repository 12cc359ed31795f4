namespace Tolvik.Engine;

/// <summary>
/// Marks a static value that changes although all running games use it, such as a cache. It must be safe to use from
/// several threads. Any other static value that changes must be a <see cref="Shared{T}"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SameForAllGamesAttribute : Attribute;
