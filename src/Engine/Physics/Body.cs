namespace Tolvik.Engine;

/// <summary>A rigid body.</summary>
public sealed class Body : Component;
