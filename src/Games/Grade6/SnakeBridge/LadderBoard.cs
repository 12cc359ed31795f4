using System.Numerics;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>Where things stand on the board: six lanes for the ladders, and a row for each height.</summary>
public static class LadderBoard
{
    public const int Lanes = DataRow.Most, LaneWidth = 130, RowHeight = 102;

    /// <summary>Where the ladders stand, and where each line begins.</summary>
    public const int Bottom = -172, Left = -400;

    private const int FirstLaneX = -340;

    public static float LaneX(int lane) => FirstLaneX + lane * LaneWidth;

    public static float RowY(int row) => Bottom + row * RowHeight;

    /// <summary>The nearest row; half way between two, the upper one.</summary>
    public static int RowAt(float y) => Math.Clamp((int)MathF.Floor((y - Bottom) / RowHeight + 0.5f), 1, DataRow.Highest);

    public static Vector3 Place(int lane, int row) => new(LaneX(lane), RowY(row), 0);
}
