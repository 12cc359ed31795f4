using System.Numerics;

namespace Tolvik.Games.Shared;

/// <summary>
/// The eight points around a gem, clockwise from A at the upper left. A line between two of them is written as their letters: "AE".
/// </summary>
public static class GemPoints
{
    public const int Count = 8;

    /// <summary>The gem's radius, where the points lie 1 from its middle.</summary>
    public const float GemRadius = 0.76f;

    /// <summary>The lines through the gem's middle.</summary>
    public static IReadOnlyList<string> Across { get; } = ["AE", "BF", "CG", "DH"];

    /// <summary>Every line that can be drawn.</summary>
    public static IReadOnlyList<string> Lines { get; } =
        [.. from one in Enumerable.Range(0, Count) from other in Enumerable.Range(one + 1, Count - one - 1) select Line(one, other)];

    public static char Letter(int point) => (char)('A' + point);

    public static string Line(int from, int to) => $"{Letter(from)}{Letter(to)}";

    public static (int From, int To) Ends(string line) => (line[0] - 'A', line[1] - 'A');

    /// <summary>In units of the gem's radius, from its middle, y up.</summary>
    public static (Vector2 From, Vector2 To) Places(string line) =>
        (Place(Ends(line).From) / GemRadius, Place(Ends(line).To) / GemRadius);

    /// <summary>1 from the middle.</summary>
    public static Vector2 Place(int point)
    {
        var (sin, cos) = MathF.SinCos((3 - point) * MathF.PI / 4);
        return new(cos, sin);
    }

    /// <summary>An accepted line names both ends, in any order. What isn't a line, as "0", accepts none.</summary>
    public static bool Accepts(string? accepted, string line) =>
        accepted is not null && accepted.Contains(line[0]) && accepted.Contains(line[1]);
}
