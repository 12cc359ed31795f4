using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Games.Shared.FlatShape;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>
/// Level 1 names the first shapes, level 2 tells them from their look-alikes, level 3 counts sides, level 4 angles of shapes that
/// stand on a tip, and level 5 asks for the kinds of quadrilaterals. Each statement is as often true as false.
/// </summary>
[QuestionsFor("111", "Shape Collector", "Naming shapes", Emblem = "blue-diamond")]
public sealed class ShapeStatements : StatementMaker
{
    private const string EqualSides = "All its sides are equal";

    private static readonly Claim[][] Levels =
    [
        [
            Is(Circle, Oval), Is(Circle, Hexagon), Is(Triangle, Pentagon), Is(Square, Rectangle), Is(Rectangle, Trapezoid),
            Is(Hexagon, Square), Is(Oval, Octagon),
        ],
        [
            Is(Triangle, Trapezoid), Is(Square, Rhombus), Is(Rectangle, Parallelogram), Is(Pentagon, Hexagon), Is(Hexagon, Pentagon),
            Is(Octagon, Hexagon), Is(Circle, Octagon),
        ],
        [
            Has("sides", Triangle, Trapezoid), Has("sides", Rhombus, Pentagon), Has("sides", Trapezoid, Triangle),
            Has("sides", Pentagon, Hexagon), Has("sides", Pentagon, Quadrilateral), Has("sides", Hexagon, Pentagon),
            Has("sides", Octagon, Hexagon),
        ],
        [
            Has("angles", Triangle, Rhombus), Has("angles", Parallelogram, Triangle), Has("angles", Quadrilateral, Pentagon),
            Has("angles", Pentagon, Hexagon), Has("angles", Hexagon, Octagon), Has("angles", Hexagon, Pentagon),
            Has("angles", Octagon, Hexagon), Is(Square, Rhombus),
        ],
        [
            Is(Rhombus, Trapezoid), Is(Trapezoid, Quadrilateral), Is(Quadrilateral, Pentagon) with { Fits = Square },
            Is(Quadrilateral, Triangle) with { Fits = Trapezoid }, Is(Quadrilateral, Hexagon) with { Fits = Parallelogram },
            Is(Rectangle, Parallelogram) with { Fits = Square }, new(EqualSides, Rhombus, Rectangle), new(EqualSides, Pentagon, Trapezoid),
        ],
    ];

    protected override ResponseQuestion_CorrectCollector_New Make(int level, bool isTrue, Random random)
    {
        var claim = random.Pick(Levels[level - 1]);
        var pose = random.Next(level < 4 ? 2 : Specimen.Poses);
        return CollectorRules.About(new(isTrue ? claim.Fits : claim.LookAlike, pose), claim.Text, isTrue);
    }

    private static Claim Is(FlatShape shape, FlatShape lookAlike) => new(Facts.NameOf(shape), shape, lookAlike);

    private static Claim Has(string what, FlatShape shape, FlatShape lookAlike) => new(Facts.CountOf(shape, what), shape, lookAlike);

    private sealed record Claim(string Text, FlatShape Fits, FlatShape LookAlike);
}
