using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>What decides a statement about a shape, marked on the shape itself. It stays on the scanner when the shape has left.</summary>
public sealed class ShapeMarks : Behaviour
{
    /// <summary>Of a shape's picture, from its middle to its farthest corner.</summary>
    private const float Radius = ShapeExhibit.Size * 0.48f;

    /// <summary>An angle's number stands inside the shape.</summary>
    private const float ToAngle = 0.72f;

    public Sprite lines;
    public CountBadge[] numbers = [];

    public void Show(Specimen specimen, string statement)
    {
        Clear();
        var what = Facts.MarksFor(specimen.Shape, statement);
        lines.Turned(specimen.Turn).Become(ShapeMarksArt.Lines(specimen.Shape, what));
        lines.Object.Show();
        if (what is not (Marks.Sides or Marks.Angles))
            return;
        var corners = specimen.Shape.Outline();
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(specimen.Turn));
        for (var i = 0; i < specimen.Shape.Corners(); i++)
        {
            var place = what == Marks.Angles ? corners[i] * ToAngle : (corners[i] + corners[(i + 1) % corners.Length]) / 2;
            place = Vector2.Transform(place, turn) * Radius;
            numbers[i].At(place.X, place.Y).Number = i + 1;
        }
    }

    public void Clear()
    {
        lines.Object.Hide();
        foreach (var number in numbers)
            number.Number = 0;
    }
}
