using System.Numerics;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>A line between two corners, and where the label with its length stands.</summary>
public sealed record MeasureLine(Measure Measure, Vector2 From, Vector2 To, Vector2 Label);

/// <summary>The outline of a shape and its measures, around its middle, with y up.</summary>
public sealed record Mould(P330_ShapeEnum Kind, Vector2[] Corners, params MeasureLine[] Lines)
{
    /// <summary>Of its picture.</summary>
    public const int Width = 680, Height = 560;

    /// <summary>In the order in which the screen keeps them. One kind may have several.</summary>
    public static IReadOnlyList<Mould> All { get; } =
    [
        new(P330_ShapeEnum.RIGHTTRI, [new(-180, -160), new(310, -160), new(-180, 225)],
            Line(Measure.H1, -225, -160, -225, 225, -250, 30), Line(Measure.W1, -180, -205, 310, -205, 65, -235)),
        new(P330_ShapeEnum.ISOSCELESTRI, [new(-290, -160), new(290, -160), new(0, 225)],
            Line(Measure.H1, 0, -160, 0, 225, 0, -10), Line(Measure.W1, -290, -205, 290, -205, 0, -235)),
        new(P330_ShapeEnum.IRREGULARTRI, [new(-290, -160), new(300, -160), new(-70, 225)],
            Line(Measure.H1, -70, -160, -70, 225, -70, -10), Line(Measure.W1, -290, -205, -70, -205, -180, -235),
            Line(Measure.W2, -70, -205, 300, -205, 115, -235)),
        new(P330_ShapeEnum.PARALLELOGRAM, [new(-310, -150), new(150, -150), new(310, 190), new(-150, 190)],
            Line(Measure.H1, -150, -150, -150, 190, -120, 20), Line(Measure.W1, -310, -195, 150, -195, -80, -230)),
        new(P330_ShapeEnum.TRAPEZIUM, [new(-310, -140), new(310, -140), new(140, 150), new(-140, 150)],
            Line(Measure.H1, -140, -140, -140, 150, -115, 0), Line(Measure.W1, -140, 190, 140, 190, 0, 208),
            Line(Measure.W2, -310, -185, -140, -185, -225, -215), Line(Measure.W2, 140, -185, 310, -185, 225, -215)),
        new(P330_ShapeEnum.KITES, [new(0, 230), new(280, 70), new(0, -180), new(-280, 70)],
            Line(Measure.H1, 0, 70, 0, 230, 0, 145), Line(Measure.W1, -280, -220, 280, -220, 0, -240),
            Line(Measure.H2, 0, -180, 0, 70, 0, -45)),
        new(P330_ShapeEnum.PENTAGON, [new(-190, -160), new(310, -160), new(310, 50), new(60, 225), new(-190, 50)],
            Line(Measure.H1, -235, -160, -235, 50, -260, -55), Line(Measure.W1, -190, -205, 310, -205, 60, -235),
            Line(Measure.H2, 60, 50, 60, 225, 60, 120)),
        new(P330_ShapeEnum.HEXAGON, [new(-190, -80), new(60, -225), new(310, -80), new(310, 80), new(60, 225), new(-190, 80)],
            Line(Measure.H1, -235, -80, -235, 80, -260, 0), Line(Measure.W1, -190, 0, 310, 0, 60, 0),
            Line(Measure.H2, 60, 80, 60, 225, 60, 140), Line(Measure.H2, 60, -225, 60, -80, 60, -140)),
        // A smaller triangle is cut out of a corner, or of the middle of the lower side.
        new(P330_ShapeEnum.TRIANGLEMINUS, [new(70, -150), new(310, -150), new(-180, 225), new(-180, 50)],
            Line(Measure.H1, -270, -150, -270, 225, -270, 130), Line(Measure.W1, -180, -215, 310, -215, 65, -237),
            Line(Measure.H2, -180, -150, -180, 50, -195, -45), Line(Measure.W2, -180, -150, 70, -150, -60, -168)),
        new(P330_ShapeEnum.TRIANGLEMINUS, [new(-70, -150), new(-310, -150), new(180, 225), new(180, 50)],
            Line(Measure.H1, 270, -150, 270, 225, 270, 130), Line(Measure.W1, -310, -215, 180, -215, -65, -237),
            Line(Measure.H2, 180, -150, 180, 50, 195, -45), Line(Measure.W2, -70, -150, 180, -150, 60, -168)),
        new(P330_ShapeEnum.TRIANGLEMINUS,
            [new(-220, -150), new(-95, -150), new(45, 45), new(185, -150), new(310, -150), new(45, 225)],
            Line(Measure.H1, -265, -150, -265, 225, -265, 60), Line(Measure.W1, -220, -215, 310, -215, 45, -237),
            Line(Measure.H2, 45, -150, 45, 45, 45, -30), Line(Measure.W2, -95, -150, 185, -150, 45, -168)),
        new(P330_ShapeEnum.RECTANGLEMINUSTRI, [new(-190, -150), new(260, -150), new(260, 20), new(20, 195), new(-190, 195)],
            Line(Measure.H1, -235, -150, -235, 195, -260, 20), Line(Measure.W1, -190, -195, 260, -195, 35, -230),
            Line(Measure.H2, 260, 20, 260, 195, 272, 108), Line(Measure.W2, 20, 195, 260, 195, 145, 213)),
        new(P330_ShapeEnum.RECTANGLEMINUSRECT,
            [new(-190, -150), new(260, -150), new(260, 20), new(20, 20), new(20, 195), new(-190, 195)],
            Line(Measure.H1, -235, -150, -235, 195, -260, 20), Line(Measure.W1, -190, -195, 260, -195, 35, -230),
            Line(Measure.H2, 260, 20, 260, 195, 272, 108), Line(Measure.W2, 20, 195, 260, 195, 145, 213)),
        new(P330_ShapeEnum.RECTANGLEMINUSRECT,
            [new(-190, -150), new(310, -150), new(310, 195), new(190, 195), new(190, 10), new(-70, 10), new(-70, 195), new(-190, 195)],
            Line(Measure.H1, -235, -150, -235, 195, -260, 20), Line(Measure.W1, -190, -195, 310, -195, 60, -230),
            Line(Measure.H2, 60, 10, 60, 195, 60, 95), Line(Measure.W2, -70, 195, 190, 195, 60, 213)),
    ];

    private static MeasureLine Line(Measure measure, float x1, float y1, float x2, float y2, float labelX, float labelY) =>
        new(measure, new(x1, y1), new(x2, y2), new(labelX, labelY));
}
