using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Turns a solid into lit triangles. The pen counts in world units; the viewer looks along z, from below 0.</summary>
internal static class SolidPainter
{
    private static readonly Vector3 ToLight = Vector3.Normalize(new(-0.45f, 0.9f, -0.75f));

    /// <summary>Between the light and the viewer: what faces this way shines.</summary>
    private static readonly Vector3 ToShine = Vector3.Normalize(ToLight - Vector3.UnitZ);

    /// <summary>Width of the soft dark line around a solid, in world units.</summary>
    private const float Outline = 3.5f / Camera.UnitsPerWorld;

    /// <summary>How far a traced line reaches to each side at full strength, and until it has faded.</summary>
    private const float LineCore = 2 / Camera.UnitsPerWorld, LineEnd = 5 / Camera.UnitsPerWorld;

    public static void Paint(in Pen pen, SolidView solid, float alpha)
    {
        if (solid.Shape is not { } shape)
            return;
        var place = solid.Object.World;
        var handed = MathF.Sign(place.GetDeterminant());
        if (handed == 0)
            return;
        Span<Vector3> points = stackalloc Vector3[shape.Points.Length];
        for (var i = 0; i < points.Length; i++)
            points[i] = Vector3.Transform(shape.Points[i], place);
        Span<bool> seen = stackalloc bool[shape.Faces.Length];
        for (var i = 0; i < seen.Length; i++)
        {
            var corners = shape.Faces[i].Corners;
            var (along, across) = (points[corners[1]] - points[corners[0]], points[corners[2]] - points[corners[0]]);
            // A face that is seen from its edge has no area but for rounding.
            seen[i] = (along.X * across.Y - along.Y * across.X) * handed < -1e-9f;
        }
        var color = solid.Color.WithAlpha(alpha);
        PaintOutline(pen, shape, points, seen, color);
        for (var i = 0; i < seen.Length; i++)
            if (seen[i])
                PaintFace(pen, shape.Faces[i], points, place, color);
        for (var i = 0; i < seen.Length; i++)
            if (seen[i] && (i < solid.Faces.Count && solid.Faces[i] is { } own ? own : solid.Picture) is { } picture)
                PaintPicture(pen, shape.Faces[i], place, picture, alpha);
        if (solid.Lines is { } lines)
            PaintLines(pen, shape, points, seen, lines.WithAlpha(lines.A * alpha));
    }

    private static void PaintLines(in Pen pen, SolidShape shape, ReadOnlySpan<Vector3> points, ReadOnlySpan<bool> seen, Color color)
    {
        pen.Use(null);
        var tint = pen.Tint(color);
        foreach (var edge in shape.Edges)
        {
            // The narrow faces of a round side have no edges between them, except where that side turns away.
            var isSharp = shape.Faces[edge.OneFace].Inner.Length + shape.Faces[edge.OtherFace].Inner.Length > 0;
            var isDrawn = seen[edge.OneFace] != seen[edge.OtherFace] || seen[edge.OneFace] && isSharp;
            var (from, to) = (Flat(points[edge.From]), Flat(points[edge.To]));
            if (!isDrawn || from == to)
                continue;
            var side = Vector2.Normalize(new(to.Y - from.Y, from.X - to.X));
            foreach (var across in (ReadOnlySpan<float>)[-LineEnd, -LineCore, LineCore, LineEnd])
            {
                var strength = MathF.Abs(across) > LineCore ? 0 : tint;
                var first = pen.Corner(from.X + side.X * across, from.Y + side.Y * across, 0, 0, strength);
                pen.Corner(to.X + side.X * across, to.Y + side.Y * across, 0, 0, strength);
                if (across == -LineEnd)
                    continue;
                pen.Triangle(first - 2, first - 1, first + 1);
                pen.Triangle(first - 2, first + 1, first);
            }
        }
    }

    private static void PaintFace(in Pen pen, SolidShape.Face face, ReadOnlySpan<Vector3> points, in Matrix4x4 place, Color color)
    {
        pen.Use(null);
        var (corners, inner) = (face.Corners, face.Inner);
        var first = -1;
        for (var i = 0; i < corners.Length; i++)
        {
            var point = points[corners[i]];
            var index = pen.Corner(point.X, point.Y, 0, 0, pen.Tint(Light(color, face.Normals[i], place, inner.Length > 0)));
            if (first < 0)
                first = index;
        }
        if (inner.Length == 0)
        {
            for (var i = 2; i < corners.Length; i++)
                pen.Triangle(first, first + i - 1, first + i);
            return;
        }
        var tint = pen.Tint(Light(color, face.Normal, place, isRim: false));
        var firstInner = first + corners.Length;
        foreach (var corner in inner)
        {
            var point = Vector3.Transform(corner, place);
            pen.Corner(point.X, point.Y, 0, 0, tint);
        }
        for (var i = 0; i < corners.Length; i++)
        {
            var next = (i + 1) % corners.Length;
            pen.Triangle(first + i, first + next, firstInner + next);
            pen.Triangle(first + i, firstInner + next, firstInner + i);
            if (i > 1)
                pen.Triangle(firstInner, firstInner + i - 1, firstInner + i);
        }
    }

    private static void PaintPicture(in Pen pen, SolidShape.Face face, in Matrix4x4 place, Picture picture, float alpha)
    {
        // It keeps its shape and fits inside the rim.
        var (width, height) = (face.Right.Length(), face.Up.Length());
        var fit = Math.Min(width / picture.Width, height / picture.Height) * 0.9f;
        var middle = Vector3.Transform(face.Middle, place);
        var right = Vector3.TransformNormal(face.Right * (fit * picture.Width / width), place);
        var up = Vector3.TransformNormal(face.Up * (fit * picture.Height / height), place);
        pen.Use(picture, right.Length() * 2 / picture.Width);
        var tint = pen.Tint(Color.Lerp(Light(Color.White, face.Normal, place, isRim: false), Color.White, 0.5f).WithAlpha(alpha));
        pen.Slanted(Flat(middle), Flat(right), Flat(up), tint);
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    /// <summary>A line that fades outwards, where seen faces meet hidden ones. It also smooths the steps of the edge.</summary>
    private static void PaintOutline(in Pen pen, SolidShape shape, ReadOnlySpan<Vector3> points, ReadOnlySpan<bool> seen, Color color)
    {
        Span<Vector2> outward = stackalloc Vector2[points.Length];
        outward.Clear();
        foreach (var edge in shape.Edges)
        {
            if (seen[edge.OneFace] == seen[edge.OtherFace])
                continue;
            var side = Outside(edge, points);
            outward[edge.From] += side;
            outward[edge.To] += side;
        }
        pen.Use(null);
        var (dark, clear) = (pen.Tint(color.Shade(-0.62f).WithAlpha(color.A * 0.75f)), 0u);
        foreach (var edge in shape.Edges)
        {
            if (seen[edge.OneFace] == seen[edge.OtherFace])
                continue;
            var (from, to) = (points[edge.From], points[edge.To]);
            var (fromOut, toOut) = (Vector2.Normalize(outward[edge.From]) * Outline, Vector2.Normalize(outward[edge.To]) * Outline);
            var first = pen.Corner(from.X, from.Y, 0, 0, dark);
            pen.Corner(to.X, to.Y, 0, 0, dark);
            pen.Corner(to.X + toOut.X, to.Y + toOut.Y, 0, 0, clear);
            pen.Corner(from.X + fromOut.X, from.Y + fromOut.Y, 0, 0, clear);
            pen.Triangle(first, first + 1, first + 2);
            pen.Triangle(first, first + 2, first + 3);
        }
    }

    private static Vector2 Outside(SolidShape.Edge edge, ReadOnlySpan<Vector3> points)
    {
        var (from, to) = (points[edge.From], points[edge.To]);
        var side = new Vector2(to.Y - from.Y, from.X - to.X);
        if (side == Vector2.Zero)
            return side;
        // The solid is convex: all of it lies on one side of the line.
        foreach (var point in points)
        {
            var across = Vector2.Dot(side, new(point.X - from.X, point.Y - from.Y));
            if (MathF.Abs(across) > 1e-9f)
                return Vector2.Normalize(across > 0 ? -side : side);
        }
        return Vector2.Zero;
    }

    /// <summary>Light from above, a little from the left; deep colours where it doesn't reach.</summary>
    private static Color Light(Color color, Vector3 normal, in Matrix4x4 place, bool isRim)
    {
        var way = Vector3.Normalize(Vector3.TransformNormal(normal, place));
        var light = Vector3.Dot(way, ToLight);
        var shine = MathF.Pow(Math.Max(0, Vector3.Dot(way, ToShine)), 24) * 0.35f;
        return color.Shade(light * (light > 0 ? 0.34f : 0.4f) - 0.14f + shine + (isRim ? 0.1f : 0));
    }
}
