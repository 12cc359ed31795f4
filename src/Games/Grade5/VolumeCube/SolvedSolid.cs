using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VolumeCube;

/// <summary>The same solid with its layers lifted apart, so that every cube can be seen, above the sum that counts them.</summary>
public sealed class SolvedSolid : Behaviour
{
    /// <summary>From layer to layer, in cubes.</summary>
    private const int Lift = 3;

    /// <summary>From a cube's middle to its uppermost corner, however it is turned, in cubes.</summary>
    private const float HalfDiagonal = 0.87f;

    public CubePile pile;

    /// <summary>What the layers may take up between title and sum.</summary>
    public float height;

    public Label working;

    public void Show(CubeSolid solid, IReadOnlyCollection<Vector3> cells)
    {
        if (solid.IsBox)
            (solid, cells) = (solid.LaidFlat(), solid.LaidFlat().Cells(GameRandom.Dice));
        pile.Show(cells.Select(cell => cell with { Y = cell.Y * Lift }), GameManager_VolumeCube.Ice);
        // Each layer stands out from the next.
        foreach (var (cell, cube) in pile.Cubes)
            if ((int)MathF.Round(cell.Y / Lift) % 2 == 1)
                cube.Color = Tint.Yellow.Lower;
        pile.FaceFront();
        float[] heights = [.. pile.Cubes.Values.Select(cube => Vector3.Transform(cube.Object.LocalPosition, pile.pivot.WorldTurn).Y)];
        var (low, high) = (heights.Min(), heights.Max());
        var scale = Math.Min(1, height / (high - low + 2 * HalfDiagonal * pile.Unit));
        (pile.pivot.LocalScale, pile.pivot.Y) = (new(scale), -(low + high) / 2 * scale);
        Write(working, solid, cells);
    }

    /// <summary>One layer alone is its own sum.</summary>
    public static void Write(Label label, CubeSolid solid, IEnumerable<Vector3> cells)
    {
        var sum = solid.Working(cells);
        label.ShowSum(sum == $"{solid.Volume}" ? "?" : $"{sum}=?", answer: $"{solid.Volume}");
    }
}
