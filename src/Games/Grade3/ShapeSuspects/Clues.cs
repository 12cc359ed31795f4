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
        noRightAngle = new("Has no right angle", HasNoRightAngle),
        twoRightAngles = new("Has just 2 right angles", HasTwoRightAngles),
        fourRightAngles = new("Has 4 right angles", IsRectangle),
        equalButNotSquare = new("Has equal sides, but no right angle", HasEqualSides, HasNoRightAngle),
        neitherEqualNorSquare = new("Has no equal sides and no right angle", HasNoEqualSides, HasNoRightAngle);

    /// <summary>Clues that are seen at once, such as the number of sides.</summary>
    public static readonly Clue[] Sides =
    [
        new("Has 3 sides", IsTriangle),
        new("Has 4 sides", IsQuadrilateral),
        new("Has a right angle", HasRightAngle),
        new("Has sides of different lengths", figure => !AreAllSidesEqual(figure)),
        allSidesEqual, noRightAngle,
    ];

    /// <summary>Clues about equal sides and right angles.</summary>
    public static readonly Clue[] Corners =
    [
        new("Has just 1 right angle", figure => figure.RightAngles == 1),
        twoRightAngles, fourRightAngles, noRightAngle, noEqualSides, oneEqualPair, allSidesEqual,
    ];

    public static readonly Clue[] Parallels =
    [
        new("Has no parallel sides", HasNoParallels),
        new("Has just 1 pair of parallel sides", HasOneParallelPair),
        new("Has 2 pairs of parallel sides", IsParallelogram),
    ];

    public static readonly Clue[] RightAngles =
    [
        twoRightAngles, fourRightAngles, noRightAngle,
        noEqualSides, oneEqualPair, allSidesEqual,
    ];

    /// <summary>Clues that give a name, such as "Is a rectangle". That is true of a square too.</summary>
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

    /// <summary>Clues of two properties, for a row of triangles and quadrilaterals.</summary>
    public static readonly Clue[] Mixed =
    [
        new("Has 3 sides and a right angle", IsTriangle, HasRightAngle),
        new("Has 3 sides, but no right angle", IsTriangle, HasNoRightAngle),
        new("Has 3 sides, and some are equal", IsTriangle, HasEqualSides),
        new("Has 3 sides, but none are equal", IsTriangle, HasNoEqualSides),
        new("Has 4 sides and a right angle", IsQuadrilateral, HasRightAngle),
        new("Has 4 sides, but no right angle", IsQuadrilateral, HasNoRightAngle),
        new("Has 4 sides, and some are equal", IsQuadrilateral, HasEqualSides),
        new("Has 4 sides, but none are equal", IsQuadrilateral, HasNoEqualSides),
        new("Has equal sides and a right angle", HasEqualSides, HasRightAngle),
        new("Has a right angle, but no equal sides", HasRightAngle, HasNoEqualSides),
        equalButNotSquare, neitherEqualNorSquare,
    ];

    /// <summary>Clues of two properties, for a row of quadrilaterals.</summary>
    public static readonly Clue[] Pairs =
    [
        new("Has 2 pairs of parallel sides, but no right angle", IsParallelogram, HasNoRightAngle),
        new("Has 2 pairs of parallel sides, but not 4 equal sides", IsParallelogram, figure => !IsRhombus(figure)),
        new("Has just 1 pair of parallel sides and no right angle", HasOneParallelPair, HasNoRightAngle),
        new("Has just 1 pair of parallel sides and no equal sides", HasOneParallelPair, HasNoEqualSides),
        new("Has just 1 pair of parallel sides, but equal sides too", HasOneParallelPair, HasEqualSides),
        new("Has parallel sides and equal sides", HasParallels, HasEqualSides),
        new("Has parallel sides, but no equal sides", HasParallels, HasNoEqualSides),
        new("Has parallel sides, but no right angle", HasParallels, HasNoRightAngle),
        new("Has parallel sides, but not 2 pairs of them", HasParallels, figure => !IsParallelogram(figure)),
        new("Has equal sides, but not 2 pairs of parallel sides", HasEqualSides, figure => !IsParallelogram(figure)),
        new("Has right angles and equal sides", HasRightAngle, HasEqualSides),
        new("Has right angles, but not 4 of them", HasRightAngle, figure => !IsRectangle(figure)),
        new("Has no right angle, and not all sides are equal", HasNoRightAngle, figure => !IsRhombus(figure)),
        equalButNotSquare, neitherEqualNorSquare,
    ];

    public static readonly Clue[] Triangles =
    [
        new("Has a 90° angle", HasRightAngle),
        new("Has an angle over 90°", HasWideAngle),
        new("All its angles are under 90°", IsSharp),
        new("All its angles are equal", AreAllSidesEqual),
        noEqualSides, oneEqualPair, allSidesEqual,
    ];

    private static bool IsTriangle(PlaneFigure figure) => figure.Sides == 3;

    private static bool IsQuadrilateral(PlaneFigure figure) => figure.Sides == 4;

    private static bool IsParallelogram(PlaneFigure figure) => figure.Is(Parallelogram);

    private static bool IsRectangle(PlaneFigure figure) => figure.Is(Rectangle);

    private static bool IsRhombus(PlaneFigure figure) => figure.Is(Rhombus);

    private static bool IsSharp(PlaneFigure figure) => figure.Is(AcuteTriangle);

    private static bool HasWideAngle(PlaneFigure figure) => figure.Is(ObtuseTriangle);

    private static bool HasRightAngle(PlaneFigure figure) => figure.RightAngles > 0;

    private static bool HasNoRightAngle(PlaneFigure figure) => figure.RightAngles == 0;

    private static bool HasTwoRightAngles(PlaneFigure figure) => figure.RightAngles == 2;

    private static bool HasNoParallels(PlaneFigure figure) => figure.ParallelPairs == 0;

    private static bool HasParallels(PlaneFigure figure) => figure.ParallelPairs > 0;

    private static bool HasOneParallelPair(PlaneFigure figure) => figure.ParallelPairs == 1;

    private static bool HasEqualSides(PlaneFigure figure) => figure.EqualPairs > 0;

    private static bool HasNoEqualSides(PlaneFigure figure) => figure.EqualPairs == 0;

    private static bool HasOneEqualPair(PlaneFigure figure) => figure.EqualPairs == 1;

    private static bool AreAllSidesEqual(PlaneFigure figure) => figure.EqualPairs == figure.Sides * (figure.Sides - 1) / 2;
}
