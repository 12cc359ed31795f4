using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Game.Contract.Strokes;

/// <summary>The few strokes that the ship and all its furniture are made of.</summary>
static class ShipStrokes
{
    public static readonly Color Steel = 0xB4BEE0, Iron = 0x565E96, Snow = 0xF4F6FF, Wood = 0xC98A52, Gold = 0xFFC72E, Ink = 0x2A2A5A;
    public static readonly Color Red = 0xF4566A, Orange = 0xFF9A3D, Green = 0x5FCF5A, Teal = 0x2FC8BC, Blue = 0x48A8F5, Violet = 0x9A6CF0, Pink = 0xFF8AC0;

    public static void Block(this SKCanvas canvas, float left, float top, float right, float bottom, Color color, float radius = 14) =>
        canvas.Clay(Brush.Rounded(left, top, right, bottom, radius), color, Math.Min(12, Math.Min(right - left, bottom - top) * 0.13f));

    public static void Ball(this SKCanvas canvas, float x, float y, float radius, Color color, float high = 0) =>
        canvas.Clay(Brush.Oval(x, y, radius, high > 0 ? high : radius), color);

    public static void Solid(this SKCanvas canvas, string outline, Color color) => canvas.Clay(Brush.Path(outline), color);

    /// <summary>A flat face that is lit from within: a screen, a window.</summary>
    public static void Pane(this SKCanvas canvas, float left, float top, float right, float bottom, Color upper, Color lower, float radius = 12)
    {
        using var light = Brush.Vertical(top, bottom, upper, lower);
        canvas.DrawRoundRect(left, top, right - left, bottom - top, radius, radius, light);
    }

    /// <summary>Clear glass over what was painted before.</summary>
    public static void Glass(this SKCanvas canvas, float left, float top, float right, float bottom, float radius)
    {
        canvas.Pane(left, top, right, bottom, 0x50E8F8FF, 0x4090D0FF, radius);
        using var rim = Brush.Stroke(0xD0FFFFFF, 6);
        canvas.DrawRoundRect(left, top, right - left, bottom - top, radius, radius, rim);
        canvas.Shine(left + (right - left) * 0.24f, top + (bottom - top) * 0.2f, (right - left) * 0.24f, 16, 0.85f, -45);
    }

    public static void Lamps(this SKCanvas canvas, float x, float y, float gap, float radius = 10)
    {
        foreach (var (i, color) in new[] { Red, Gold, Teal }.Index())
            canvas.Ball(x + (i - 1) * gap, y, radius, color);
    }

    public static void Star(this SKCanvas canvas, float x, float y, float radius, Color color) => canvas.Clay(Brush.Polygon(x, y, radius, 5, 0.55f), color);

    public static void Face(this SKCanvas canvas, float x, float y, float eye, Mood mood, bool hasOneEye = false)
    {
        canvas.Eyes(x, y, hasOneEye ? 0 : eye * 2.5f, eye, mood);
        canvas.Mouth(x, y + eye * 1.6f, eye * 1.6f, mood);
    }

    /// <summary>The shadow of what stands in the middle of an item's field.</summary>
    public static void Stands(this SKCanvas canvas, float width) => canvas.Shadow(ItemArt.Field / 2, ItemArt.Ground - 2, width);

    /// <summary>Another picture, this high, around a point.</summary>
    public static void Put(this SKCanvas canvas, Picture picture, float x, float y, float height)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(height / picture.Height);
        canvas.Translate(-picture.Width / 2, -picture.Height / 2);
        picture.Paint(canvas);
        canvas.Restore();
    }
}
