using System.Numerics;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>A rectangular prism: how many small cubes lie along each edge.</summary>
public sealed record Prism(int Width, int Length, int Height)
{
    /// <summary>What a slider can set.</summary>
    public const int LongestEdge = 6;

    public int[] Edges => [Width, Length, Height];

    public int Cubes => Width * Length * Height;

    /// <summary>Such as 3×2×1=6.</summary>
    public string Volume => $"{string.Join('×', Edges)}={Cubes}";

    /// <summary>The place of each small cube. The length runs to the right, the width away from the viewer.</summary>
    public IEnumerable<Vector3> Cells => CubePile.Box(Length, Height, Width);
}

/// <summary>What is to be built: a prism whose edges are so many parts of 1.</summary>
/// <param name="Parts">How many small cubes make an edge of 1.</param>
public sealed record PrismQuestion(Prism Prism, int Parts)
{
    public string Text => string.Join(',', Prism.Edges.Select(edge => $"{edge}/{Parts}"));

    /// <summary>The first denominator holds for all. Throws over a question that can't be answered.</summary>
    public static PrismQuestion Read(string? text)
    {
        int[][] edges = [.. (text ?? "").Split(',').Select(edge => Array.ConvertAll(edge.Split('/'), number => WholeNumber.Read(number) ?? 0))];
        return edges is [[var width, var parts], [var length, _], [var height, _]] && parts > 0
            && new[] { width, length, height }.All(edge => edge is >= 1 and <= Prism.LongestEdge)
            ? new(new(width, length, height), parts)
            : throw new FormatException($"There is no prism with the edges \"{text}\"");
    }

    /// <summary>An edge as a mixed number that keeps its denominator: 6 quarters are 1 2/4.</summary>
    public string Written(int edge) => (edge / Parts, edge % Parts) switch
    {
        (0, var rest) => $"{rest}/{Parts}",
        (var whole, 0) => $"{whole}",
        var (whole, rest) => $"{whole} {rest}/{Parts}",
    };
}
