using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>A glass jar with stars in it, in rows, so that they can be counted.</summary>
public sealed class CaughtStars : Behaviour
{
    public const float MiddleY = 172;

    public SceneObject[] stars = [];

    /// <summary>Shows so many of all the stars that fell. The fewer fell, the larger they are.</summary>
    public void Hold(int caught, int of)
    {
        const float room = 290;
        var columns = (int)MathF.Ceiling(MathF.Sqrt(Math.Max(of, 2)));
        var (pitch, rows) = (room / columns, (of + columns - 1) / columns);
        foreach (var (i, star) in stars.Index())
        {
            var inRow = Math.Min(columns, of - i / columns * columns);
            star.LocalPosition = new((i % columns - (inRow - 1) / 2f) * pitch, MiddleY + (i / columns - (rows - 1) / 2f) * pitch * 0.9f, 0);
            star.LocalScale = new(pitch * 1.1f / StarArt.StarSize);
            star.Active = i < caught;
        }
    }
}
