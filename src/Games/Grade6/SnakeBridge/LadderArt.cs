using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>A carved wall in a temple, its ladders, and who climbs them.</summary>
static class LadderArt
{
    public const int BoardWidth = 1016, BoardHeight = 884;

    /// <summary>Of the tallest ladder. The others are drawn in the same frame, on its lower edge.</summary>
    public const int LadderWidth = 96, LadderHeight = DataRow.Highest * LadderBoard.RowHeight + 20;

    public const int DieSize = 108, SnakeWidth = 930, SnakeHeight = 120, PawnWidth = 92, PawnHeight = 98;

    public static readonly Vector3 GemAboveRung = new(0, 48, 0);

    public static readonly Color Wall = 0x2C3B7E;

    private static readonly Color Wood = 0xFFC766, Skin = 0xFF7C93;

    private static readonly Tint[] PawnTints = [Tint.Orange, Tint.Purple, Tint.Teal, Tint.Yellow, Tint.Blue, Tint.Pink];

    /// <summary>Where the pips of a die lie, on a field of 3 by 3.</summary>
    private static readonly int[][] Pips = [[], [4], [2, 6], [2, 4, 6], [0, 2, 6, 8], [0, 2, 4, 6, 8], [0, 2, 3, 5, 6, 8]];

    public static Cast.Creature Explorer => Animals.Elephant.Wearing(Hat.Explorer);

    /// <summary>A row for each height.</summary>
    /// <param name="middleY">Where its middle stands on the stage.</param>
    public static Picture Board(float middleY) => Look.Paint("ladder board", BoardWidth, BoardHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, BoardWidth - 2, BoardHeight - 2, 46), 0xC98F5E, 16);
        canvas.Clay(Brush.Rounded(26, 26, BoardWidth - 26, BoardHeight - 26, 30), Wall, 6, strength: 0.4f);
        using var row = Brush.Stroke(0x48FFFFFF, 5);
        row.PathEffect = SKPathEffect.CreateDash([4, 16], 0);
        using var ground = Brush.Stroke(0x90FFFFFF, 7);
        for (var height = 0; height <= DataRow.Highest; height++)
        {
            var (x, y) = (BoardWidth / 2 + LadderBoard.Left, BoardHeight / 2f + middleY - LadderBoard.RowY(height));
            canvas.Draw($"M{x} {y}h{DragArea_VedodiVavUvovuzo.LineMaxWidth + 40}", height == 0 ? ground : row);
        }
    });

    /// <summary>As many rungs as its value.</summary>
    public static Picture Ladder(int rungs) => Look.Paint($"ladder {rungs}", LadderWidth, LadderHeight, canvas =>
    {
        const float rail = 9;
        var top = LadderHeight - rungs * LadderBoard.RowHeight;
        for (var rung = 1; rung <= rungs; rung++)
        {
            var y = LadderHeight - rung * LadderBoard.RowHeight;
            canvas.Clay(Brush.Rounded(8, y - 9, LadderWidth - 8, y + 9, 8), Wood.Shade(0.1f), 5);
        }
        foreach (var x in new[] { 14, LadderWidth - 14 })
            canvas.Clay(Brush.Rounded(x - rail, top - 18, x + rail, LadderHeight - 2, 8), Wood, 6);
    });

    public static Picture Die(int number) => Look.Paint($"die {number}", DieSize, DieSize, canvas =>
    {
        canvas.Clay(Brush.Rounded(3, 3, DieSize - 3, DieSize - 3, 26), 0xFFF6E4, 12);
        foreach (var place in Pips[number])
            canvas.Clay(Brush.Oval(DieSize / 2f + (place % 3 - 1) * 30, DieSize / 2f - 3 + (place / 3 - 1) * 30, 12, 12), 0xE0506C, 4);
    });

    /// <param name="wave">1 or −1: which way its first bend goes.</param>
    public static Picture Snake(Mood mood, int wave) => Look.Paint($"snake bridge {mood} {wave}", SnakeWidth, SnakeHeight, canvas =>
    {
        const int middle = SnakeHeight / 2, bend = 76, head = SnakeWidth - 80;
        var body = $"M24 {middle}q{bend / 2} {wave * 16} {bend} 0" + string.Concat(Enumerable.Repeat($"t{bend} 0", 10));
        canvas.Clay(Brush.Thick(body, 38), Skin, 10);
        using (var back = Brush.Stroke(0xFFD98A, 10))
        {
            back.PathEffect = SKPathEffect.CreateDash([2, 36], 0);
            canvas.Draw(body, back);
        }
        using (var tongue = Brush.Stroke(0xD83A56, 6))
            canvas.Draw($"M{head + 46} {middle + 12}h20l10-8m-10 8l10 8", tongue);
        canvas.Clay(Brush.Oval(head, middle, 56, 46), Skin, 12);
        canvas.Eyes(head + 12, middle - 12, gap: 44, radius: 13, mood);
        canvas.Mouth(head + 14, middle + 18, width: 34, mood);
    });

    public static Picture Pawn(int lane, Mood mood) => Look.Paint($"pawn {lane} {mood}", PawnWidth, PawnHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, PawnWidth - 4, PawnHeight - 2, 40), PawnTints[lane].Lower, 10);
        canvas.Eyes(PawnWidth / 2f, 26, gap: 36, radius: 9, mood);
        using var belly = Brush.Fill(0xFFF6E4);
        canvas.DrawRoundRect(new(16, 42, PawnWidth - 16, PawnHeight - 8), 22, 22, belly);
    });
}
