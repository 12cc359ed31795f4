namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>How a question comes in, in seconds from its start.</summary>
/// <param name="Walk">Until the guide stands on the near bank.</param>
/// <param name="Steps">When the steps arrive. Where there are fewer times than steps, some come together.</param>
/// <param name="Boards">When the holoboards arrive.</param>
/// <param name="End">When a whole bridge is tried.</param>
/// <param name="Footsteps">When the guide is heard; null for an even pace.</param>
public sealed record Entrance(float Walk, float[] Steps, float[] Boards, float End, float[]? Footsteps = null);
