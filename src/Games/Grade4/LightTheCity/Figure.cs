namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>In the order in which they are learnt.</summary>
public enum Figure { LineSegment, Line, Ray, RightAngle, AcuteAngle, ObtuseAngle, Perpendicular, Parallel }

public static class Figures
{
    /// <summary>As the service writes it, and the child reads it.</summary>
    public static string Name(this Figure figure) => figure switch
    {
        Figure.LineSegment => "Line Segment",
        Figure.RightAngle => "Right Angle",
        Figure.AcuteAngle => "Acute Angle",
        Figure.ObtuseAngle => "Obtuse Angle",
        Figure.Parallel => "Parallel Line",
        _ => $"{figure}",
    };

    public static Figure? Find(string? name) =>
        name is "Parallel" or "Parallel line" ? Figure.Parallel
        : Enum.GetValues<Figure>().Cast<Figure?>().FirstOrDefault(figure => figure!.Value.Name() == name);

    /// <summary>Angles and crossing lines are drawn between dots alone.</summary>
    public static bool HasArrows(this Figure figure) => figure is Figure.Line or Figure.Ray or Figure.LineSegment or Figure.Parallel;
}
