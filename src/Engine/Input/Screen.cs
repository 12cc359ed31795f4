using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// The screen for code that counts in pixels: one pixel is one interface unit, (0, 0) is the bottom left corner, y goes
/// up. How large the window really is makes no difference to a game.
/// </summary>
public static class Screen
{
    public static Vector2 Size => RunningGame.Current.StageSize;

    public static float Width => Size.X;

    public static float Height => Size.Y;

    /// <summary>From stage units, which start in the centre, to pixels.</summary>
    public static Vector2 FromStage(Vector2 point) => point + Size / 2;

    public static Vector2 ToStage(Vector2 pixel) => pixel - Size / 2;

    /// <summary>The pixel at which a camera shows a place in the world.</summary>
    public static Vector2 ToScreen(this Camera camera, Vector3 place) => FromStage(camera.ToStage(place));
}
