using System.Numerics;

namespace Tolvik.Games.Shared;

/// <summary>What a figure with straight sides can be. One figure is many: a square is a rectangle, a rhombus and a kite too.</summary>
public enum FigureKind
{
    Triangle, EquilateralTriangle, IsoscelesTriangle, ScaleneTriangle, AcuteTriangle, RightTriangle, ObtuseTriangle,

    /// <summary>Four sides, whatever they are like.</summary>
    Quadrilateral,

    /// <summary>Just one pair of parallel sides. Schools disagree on parallelograms, so show none where trapezoids are asked for.</summary>
    Trapezoid,

    /// <summary>No parallel sides, as it is taught where the figure above is a trapezoid.</summary>
    Trapezium,
    Parallelogram, Rectangle, Rhombus, Square, Kite, Pentagon, Hexagon, Heptagon, Octagon,
}

public static class FigureKinds
{
    /// <summary>What makes a figure one of this kind.</summary>
    public static string Definition(this FigureKind kind) => kind switch
    {
        FigureKind.Triangle => "3 sides",
        FigureKind.Quadrilateral => "4 sides",
        FigureKind.RightTriangle => "One right angle",
        FigureKind.EquilateralTriangle => "3 equal sides",
        FigureKind.IsoscelesTriangle => "At least 2 equal sides",
        FigureKind.ScaleneTriangle => "No equal sides",
        FigureKind.Trapezoid => "Just 1 pair of parallel sides",
        FigureKind.Parallelogram => "2 pairs of parallel sides",
        FigureKind.Rectangle => "4 right angles",
        FigureKind.Rhombus => "4 equal sides",
        FigureKind.Square => "4 equal sides, 4 right angles",
        FigureKind.Kite => "2 equal sides meet; so do the other 2",
        FigureKind.Pentagon => "5 sides",
        FigureKind.Hexagon => "6 sides",
        FigureKind.Heptagon => "7 sides",
        FigureKind.Octagon => "8 sides",
        _ => "",
    };
}

/// <summary>A figure with straight sides. What it is follows from its corners alone, so a picture never says anything else.</summary>
public sealed class PlaneFigure
{
    private const float SameLength = 0.01f, SameDegrees = 0.5f;

    private readonly float[] ways;

    /// <param name="corners">In their order around it, either way.</param>
    public PlaneFigure(params IEnumerable<Vector2> corners)
    {
        Corners = [.. corners];
        if (Corners.Count < 3)
            throw new ArgumentException("A figure has three corners or more", nameof(corners));
        Vector2[] sides = [.. Corners.Select((corner, i) => Corners[(i + 1) % Corners.Count] - corner)];
        Lengths = [.. sides.Select(static side => side.Length())];
        ways = [.. sides.Select(Engine.Kit.AngleOf)];
        var turns = ways.Select((way, i) => Engine.Kit.DeltaAngle(ways[(i + ways.Length - 1) % ways.Length], way)).ToList();
        Angles = [.. turns.Select(turn => 180 - turn * Math.Sign(turns.Sum()))];
    }

    public IReadOnlyList<Vector2> Corners { get; }

    /// <summary>Of each side, from its corner to the next.</summary>
    public IReadOnlyList<float> Lengths { get; }

    /// <summary>Inside, in degrees, at each corner.</summary>
    public IReadOnlyList<float> Angles { get; }

    public int Sides => Corners.Count;

    public int RightAngles => Angles.Count(static angle => IsDegrees(angle, 90));

    /// <summary>Pairs of sides that run alike.</summary>
    public int ParallelPairs => Pairs().Count(pair => IsDegrees(MathF.Abs(Engine.Kit.DeltaAngle(2 * ways[pair.One], 2 * ways[pair.Other])), 0));

    /// <summary>Pairs of sides of one length: 1 in an isosceles triangle, 3 in an equilateral one.</summary>
    public int EqualPairs => Pairs().Count(pair => AreEqual(pair.One, pair.Other));

    public bool Is(FigureKind kind) => kind switch
    {
        FigureKind.Triangle => Sides == 3,
        FigureKind.EquilateralTriangle => Sides == 3 && EqualPairs == 3,
        FigureKind.IsoscelesTriangle => Sides == 3 && EqualPairs > 0,
        FigureKind.ScaleneTriangle => Sides == 3 && EqualPairs == 0,
        FigureKind.AcuteTriangle => Sides == 3 && Angles.Max() < 90 - SameDegrees,
        FigureKind.RightTriangle => Sides == 3 && RightAngles == 1,
        FigureKind.ObtuseTriangle => Sides == 3 && Angles.Max() > 90 + SameDegrees,
        FigureKind.Quadrilateral => Sides == 4,
        FigureKind.Trapezoid => Sides == 4 && ParallelPairs == 1,
        FigureKind.Trapezium => Sides == 4 && ParallelPairs == 0,
        FigureKind.Parallelogram => Sides == 4 && ParallelPairs == 2,
        FigureKind.Rectangle => Sides == 4 && RightAngles == 4,
        FigureKind.Rhombus => Sides == 4 && EqualPairs == 6,
        FigureKind.Square => Is(FigureKind.Rectangle) && Is(FigureKind.Rhombus),
        FigureKind.Kite => Sides == 4 && (AreEqual(0, 1) && AreEqual(2, 3) || AreEqual(1, 2) && AreEqual(3, 0)),
        _ => Sides == kind - FigureKind.Pentagon + 5,
    };

    /// <summary>Sides of one length share a number from 1 on; 0 is for a side without a like.</summary>
    internal int[] EqualSides()
    {
        var (groups, count) = (new int[Sides], 0);
        for (var i = 0; i < Sides; i++)
            if (groups[i] == 0 && Enumerable.Range(i + 1, Sides - i - 1).Where(other => AreEqual(i, other)).ToList() is { Count: > 0 } alike)
            {
                groups[i] = ++count;
                alike.ForEach(other => groups[other] = count);
            }
        return groups;
    }

    private static bool IsDegrees(float angle, float wanted) => MathF.Abs(angle - wanted) < SameDegrees;

    private bool AreEqual(int one, int other) => MathF.Abs(Lengths[one] - Lengths[other]) < SameLength * Lengths[one];

    private IEnumerable<(int One, int Other)> Pairs() =>
        from one in Enumerable.Range(0, Sides) from other in Enumerable.Range(one + 1, Sides - one - 1) select (one, other);
}
