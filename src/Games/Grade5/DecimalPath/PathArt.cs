using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade5.DecimalPath;

static class PathArt
{
    public const int StoneWidth = 236, StoneHeight = 146;

    /// <summary>From one stone to the next in its row, and from row to row.</summary>
    public const float PitchX = 262, PitchY = 165;

    private static readonly float PlankLength = MathF.Sqrt(PitchX * PitchX / 4 + PitchY * PitchY);

    public const int ExplorerHeight = 172;

    /// <summary>Where the chest lands on the far bank.</summary>
    public static Vector2 Treasure => new(330, 472);

    /// <summary>From the middle of the board.</summary>
    public static Vector2 PlaceOn(PathBoard board, int stone)
    {
        var (row, column, width) = board.PlaceOf(stone);
        return new(PitchX * (column - (width - 1) / 2f), PitchY * (row - (board.Rows - 1) / 2f));
    }

    public static Picture Stone(Crossing crossing) => Look.Paint($"stone of {crossing.Name}", StoneWidth, StoneHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 16, StoneWidth - 2, StoneHeight, 56), crossing.Stone.Side, 14);
        canvas.Clay(Brush.Rounded(8, 2, StoneWidth - 8, StoneHeight - 24, 52), crossing.Stone.Face, 5);
    });

    public static Picture Marker => Look.Paint("path marker", StoneWidth + 28, StoneHeight + 28, canvas =>
    {
        using var ring = Brush.Stroke(Tint.Yellow.Lower, 12);
        canvas.DrawRoundRect(new SkiaSharp.SKRect(8, 8, StoneWidth + 20, StoneHeight + 20), 66, 66, ring);
    });

    /// <summary>As long as the way to a stone that touches this one in the next row.</summary>
    public static Picture Plank => Look.Paint("path plank", PlankLength, 46, canvas =>
        canvas.Clay(Brush.Rounded(0, 4, PlankLength, 42, 14), 0xE9A75C, 8));

    public static Picture Bridge => Look.Paint("path bridge", 200, 600, canvas =>
    {
        canvas.Clay(Brush.Rounded(12, 0, 30, 600, 6), 0xA86B3C);
        canvas.Clay(Brush.Rounded(170, 0, 188, 600, 6), 0xA86B3C);
        for (var y = 4; y < 600; y += 44)
            canvas.Clay(Brush.Rounded(2, y, 198, y + 36, 10), 0xF0B468, 6);
    });
}
