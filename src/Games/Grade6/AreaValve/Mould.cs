using System.Numerics;

namespace Tolvik.Games.Grade6.AreaValve;

/// <summary>A line between two corners, and where the label with its length stands. It is dashed where the mould has no edge.</summary>
public sealed record MeasureLine(Measure Measure, Vector2 From, Vector2 To, Vector2 Label);

/// <summary>The outline of a shape and its measures, around its middle, with y up.</summary>
public sealed record Mould(P330_ShapeEnum Kind, Vector2[] Corners, params MeasureLine[] Lines)
{
    /// <summary>In the order in which the screen keeps them. One kind may have several.</summary>
    public static IReadOnlyList<Mould> All { get; } =
    [
        new(P330_ShapeEnum.RIGHTTRI, [new(-160, -150), new(220, -150), new(-160, 200)],
            Line(Measure.H1, -205, -150, -205, 200, -240, 25), Line(Measure.W1, -160, -195, 220, -195, 30, -225)),
        new(P330_ShapeEnum.ISOSCELESTRI, [new(-210, -150), new(210, -150), new(0, 210)],
            Line(Measure.H1, 0, -150, 0, 210, 0, 0), Line(Measure.W1, -210, -195, 210, -195, 0, -225)),
        new(P330_ShapeEnum.IRREGULARTRI, [new(-210, -150), new(220, -150), new(-50, 210)],
            Line(Measure.H1, -50, -150, -50, 210, -50, 0), Line(Measure.W1, -210, -195, -50, -195, -130, -230),
            Line(Measure.W2, -50, -195, 220, -195, 85, -230)),
        new(P330_ShapeEnum.PARALLELOGRAM, [new(-250, -130), new(130, -130), new(250, 150), new(-130, 150)],
            Line(Measure.H1, -130, -130, -130, 150, -110, 10), Line(Measure.W1, -250, -175, 130, -175, -60, -210)),
        new(P330_ShapeEnum.TRAPEZIUM, [new(-250, -130), new(250, -130), new(110, 130), new(-110, 130)],
            Line(Measure.H1, -110, -130, -110, 130, -90, 0), Line(Measure.W1, -110, 175, 110, 175, 0, 205),
            Line(Measure.W2, -250, -175, -110, -175, -180, -210), Line(Measure.W2, 110, -175, 250, -175, 180, -210)),
        new(P330_ShapeEnum.KITES, [new(0, 230), new(190, 80), new(0, -180), new(-190, 80)],
            Line(Measure.H1, 0, 80, 0, 230, 0, 145), Line(Measure.W1, -190, -215, 190, -215, 0, -240),
            Line(Measure.H2, 0, -180, 0, 80, 0, -30)),
        new(P330_ShapeEnum.PENTAGON, [new(-170, -160), new(190, -160), new(190, 60), new(10, 220), new(-170, 60)],
            Line(Measure.H1, -215, -160, -215, 60, -250, -50), Line(Measure.W1, -170, -205, 190, -205, 10, -235),
            Line(Measure.H2, 10, 60, 10, 220, 10, 120)),
        new(P330_ShapeEnum.HEXAGON, [new(-150, -90), new(20, -220), new(190, -90), new(190, 90), new(20, 220), new(-150, 90)],
            Line(Measure.H1, -195, -90, -195, 90, -235, 0), Line(Measure.W1, -150, 0, 190, 0, 20, 0),
            Line(Measure.H2, 20, 90, 20, 220, 20, 135), Line(Measure.H2, 20, -220, 20, -90, 20, -135)),
        // A smaller triangle is cut out of a corner, or of the middle of the lower side.
        new(P330_ShapeEnum.TRIANGLEMINUS, [new(0, -150), new(240, -150), new(-190, 220), new(-190, 10)],
            Line(Measure.H1, -270, -150, -270, 220, -270, 110), Line(Measure.W1, -190, -220, 240, -220, 90, -235),
            Line(Measure.H2, -190, -150, -190, 10, -200, -50), Line(Measure.W2, -190, -150, 0, -150, -90, -150)),
        new(P330_ShapeEnum.TRIANGLEMINUS, [new(0, -150), new(-240, -150), new(190, 220), new(190, 10)],
            Line(Measure.H1, 270, -150, 270, 220, 270, 110), Line(Measure.W1, -240, -220, 190, -220, -90, -235),
            Line(Measure.H2, 190, -150, 190, 10, 200, -50), Line(Measure.W2, 0, -150, 190, -150, 90, -150)),
        new(P330_ShapeEnum.TRIANGLEMINUS, [new(-190, -150), new(-90, -150), new(20, 30), new(130, -150), new(230, -150), new(20, 220)],
            Line(Measure.H1, -250, -150, -250, 220, -250, 60), Line(Measure.W1, -190, -225, 230, -225, 20, -240),
            Line(Measure.H2, 20, -150, 20, 30, 20, -70), Line(Measure.W2, -90, -150, 130, -150, 20, -155)),
        new(P330_ShapeEnum.RECTANGLEMINUSTRI, [new(-190, -150), new(210, -150), new(210, 0), new(20, 170), new(-190, 170)],
            Line(Measure.H1, -235, -150, -235, 170, -265, 10), Line(Measure.W1, -190, -195, 210, -195, 10, -230),
            Line(Measure.H2, 210, 0, 210, 170, 245, 75), Line(Measure.W2, 20, 170, 210, 170, 105, 185)),
        new(P330_ShapeEnum.RECTANGLEMINUSRECT, [new(-190, -150), new(210, -150), new(210, 0), new(20, 0), new(20, 170), new(-190, 170)],
            Line(Measure.H1, -235, -150, -235, 170, -265, 10), Line(Measure.W1, -190, -195, 210, -195, 10, -230),
            Line(Measure.H2, 210, 0, 210, 170, 245, 75), Line(Measure.W2, 20, 170, 210, 170, 105, 185)),
        new(P330_ShapeEnum.RECTANGLEMINUSRECT,
            [new(-190, -150), new(230, -150), new(230, 170), new(120, 170), new(120, 10), new(-80, 10), new(-80, 170), new(-190, 170)],
            Line(Measure.H1, -235, -150, -235, 170, -265, 10), Line(Measure.W1, -190, -195, 230, -195, 20, -230),
            Line(Measure.H2, 20, 10, 20, 170, 20, 80), Line(Measure.W2, -80, 170, 120, 170, 20, 190)),
    ];

    private static MeasureLine Line(Measure measure, float x1, float y1, float x2, float y2, float labelX, float labelY) =>
        new(measure, new(x1, y1), new(x2, y2), new(labelX, labelY));
}
