using Tolvik.Games.Shared;
using static Tolvik.Games.Shared.FigureKind;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>All that may be known of a culprit. It is true by the real definitions, so a square is a rectangle.</summary>
public static class Clues
{
    private static readonly Clue
        noEqualSides = new("Has no equal sides", HasNoEqualSides),
        oneEqualPair = new("Has just 2 equal sides", HasOneEqualPair),
        allSidesEqual = new("All its sides are equal", AreAllSidesEqual),
        noSquareCorner = new("Has no square corner", HasNoRightAngle);

    /// <summary>What is seen or counted at once.</summary>
    public static readonly Clue[] Sides =
    [
        new("Has 3 sides", figure => figure.Sides == 3),
        new("Has 4 sides", figure => figure.Sides == 4),
        new("Has a square corner", HasRightAngle),
        new("Has sides of different lengths", figure => !AreAllSidesEqual(figure)),
        allSidesEqual, noSquareCorner,
    ];

    /// <summary>How many sides are equal, and how many corners are square.</summary>
    public static readonly Clue[] Corners =
    [
        new("Has just 1 square corner", figure => figure.RightAngles == 1),
        new("Has just 2 square corners", HasTwoRightAngles),
        new("Has 4 square corners", IsRectangle),
        noSquareCorner, noEqualSides, oneEqualPair, allSidesEqual,
    ];

    public static readonly Clue[] Parallels =
    [
        new("Has no parallel sides", HasNoParallels),
        new("Has just 1 pair of parallel sides", HasOneParallelPair),
        new("Has 2 pairs of parallel sides", IsParallelogram),
    ];

    public static readonly Clue[] RightAngles =
    [
        new("Has just 2 right angles", HasTwoRightAngles),
        new("Has 4 right angles", IsRectangle),
        new("Has no right angle", HasNoRightAngle),
        noEqualSides, oneEqualPair, allSidesEqual,
    ];

    /// <summary>A name is true of more figures than of those that are called so.</summary>
    public static readonly Clue[] Names =
    [
        new("Is a rectangle", IsRectangle),
        new("Is a rhombus", IsRhombus),
        new("Is a parallelogram", IsParallelogram),
        new("Is not a rectangle", figure => !IsRectangle(figure)),
        new("Is not a rhombus", figure => !IsRhombus(figure)),
        new("Is not a parallelogram", figure => !IsParallelogram(figure)),
        new("Is a rectangle and a rhombus", IsRectangle, IsRhombus),
        new("Is neither a rectangle nor a rhombus", figure => !IsRectangle(figure), figure => !IsRhombus(figure)),
        new("Is a parallelogram, but not a rectangle", IsParallelogram, figure => !IsRectangle(figure)),
        new("Is a parallelogram, but not a rhombus", IsParallelogram, figure => !IsRhombus(figure)),
    ];

    /// <summary>Two properties of what has four sides.</summary>
    public static readonly Clue[] Pairs =
    [
        new("Has 4 equal sides and 4 right angles", IsRhombus, IsRectangle),
        new("Has 4 equal sides, but no right angle", IsRhombus, HasNoRightAngle),
        new("Has 4 right angles, but not 4 equal sides", IsRectangle, figure => !IsRhombus(figure)),
        new("Has 2 pairs of parallel sides, but no right angle", IsParallelogram, HasNoRightAngle),
        new("Has 2 pairs of parallel sides, but not 4 equal sides", IsParallelogram, figure => !IsRhombus(figure)),
        new("Has 2 pairs of equal sides, but no parallel sides", HasTwoEqualPairs, HasNoParallels),
        new("Has just 1 pair of parallel sides and no right angle", HasOneParallelPair, HasNoRightAngle),
        new("Has just 1 pair of parallel sides and no equal sides", HasOneParallelPair, HasNoEqualSides),
        new("Has just 1 pair of parallel sides, but equal sides too", HasOneParallelPair, HasEqualSides),
        new("Has just 1 pair of parallel sides and 2 right angles", HasOneParallelPair, HasTwoRightAngles),
        new("Has parallel sides, but no equal sides", figure => !HasNoParallels(figure), HasNoEqualSides),
        new("Has equal sides, but no right angle", HasEqualSides, HasNoRightAngle),
        new("Has no equal sides and no parallel sides", HasNoEqualSides, HasNoParallels),
        new("Has no equal sides and no right angle", HasNoEqualSides, HasNoRightAngle),
        new("Has no parallel sides and no right angle", HasNoParallels, HasNoRightAngle),
    ];

    public static readonly Clue[] Triangles =
    [
        new("Has a 90° angle", HasRightAngle),
        new("Has an angle over 90°", HasWideAngle),
        new("All its angles are under 90°", IsSharp),
        new("All its angles are equal", AreAllSidesEqual),
        noEqualSides, oneEqualPair, allSidesEqual,
    ];

    /// <summary>Two properties of a triangle.</summary>
    public static readonly Clue[] TrianglePairs =
    [
        new("Has equal sides, but not 3 of them", HasEqualSides, figure => !AreAllSidesEqual(figure)),
        new("Has equal sides, and all angles are under 90°", HasEqualSides, IsSharp),
        new("Has no equal sides, and all angles are under 90°", HasNoEqualSides, IsSharp),
        new("Has no equal sides, but a 90° angle", HasNoEqualSides, HasRightAngle),
        new("Has no equal sides, but an angle over 90°", HasNoEqualSides, HasWideAngle),
        new("Has no equal sides and no 90° angle", HasNoEqualSides, HasNoRightAngle),
        new("Has no 90° angle, but a larger one", HasNoRightAngle, HasWideAngle),
    ];

    private static bool IsParallelogram(PlaneFigure figure) => figure.Is(Parallelogram);

    private static bool IsRectangle(PlaneFigure figure) => figure.Is(Rectangle);

    private static bool IsRhombus(PlaneFigure figure) => figure.Is(Rhombus);

    private static bool IsSharp(PlaneFigure figure) => figure.Is(AcuteTriangle);

    private static bool HasWideAngle(PlaneFigure figure) => figure.Is(ObtuseTriangle);

    private static bool HasRightAngle(PlaneFigure figure) => figure.RightAngles > 0;

    private static bool HasNoRightAngle(PlaneFigure figure) => figure.RightAngles == 0;

    private static bool HasTwoRightAngles(PlaneFigure figure) => figure.RightAngles == 2;

    private static bool HasNoParallels(PlaneFigure figure) => figure.ParallelPairs == 0;

    private static bool HasOneParallelPair(PlaneFigure figure) => figure.ParallelPairs == 1;

    private static bool HasEqualSides(PlaneFigure figure) => figure.EqualPairs > 0;

    private static bool HasNoEqualSides(PlaneFigure figure) => figure.EqualPairs == 0;

    private static bool HasOneEqualPair(PlaneFigure figure) => figure.EqualPairs == 1;

    private static bool HasTwoEqualPairs(PlaneFigure figure) => figure.Sides == 4 && figure.EqualPairs >= 2;

    private static bool AreAllSidesEqual(PlaneFigure figure) => figure.EqualPairs == figure.Sides * (figure.Sides - 1) / 2;
}
