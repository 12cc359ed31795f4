using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>
/// How the stage lies in a window or picture: as large as fits, in the middle. Stage units count from its centre, y up;
/// pixels from the top left.
/// </summary>
internal readonly record struct StageView(Vector2 Stage, int Width, int Height)
{
    /// <summary>Pixels per stage unit.</summary>
    public float Scale { get; } = Math.Max(0.01f, Math.Min(Width / Stage.X, Height / Stage.Y));

    /// <summary>What a picture takes that covers the stage.</summary>
    public long Bytes => (long)(Stage.X * Stage.Y * Scale * Scale * 4);

    /// <summary>Whole pixels, so that what is painted to fit the pixels also falls on them.</summary>
    public Vector2 Centre { get; } = new(Width / 2, Height / 2);

    /// <summary>The stage's edges, in stage units.</summary>
    public Area Edges => new(-Stage.X / 2, -Stage.Y / 2, Stage.X / 2, Stage.Y / 2);

    /// <summary>The window's edges, in stage units.</summary>
    public Area Window
    {
        get
        {
            var corner = Centre / Scale;
            return new(-corner.X, corner.Y - Height / Scale, Width / Scale - corner.X, corner.Y);
        }
    }

    public Vector2 ToPixels(Vector2 point) => new(Centre.X + point.X * Scale, Centre.Y - point.Y * Scale);

    public Vector2 ToStage(Vector2 pixel) => new((pixel.X - Centre.X) / Scale, (Centre.Y - pixel.Y) / Scale);
}
