using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JunkYard;

static class EstimatorArt
{
    private const int Thickness = 66;

    /// <summary>What the pieces are compared with. Its ends are plain, and nothing on it can be counted.</summary>
    public static Picture Rod(int length) => Look.Paint("reference rod", length, Thickness, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 10, length, Thickness - 10, 6), 0xFFC23A, 6);
        foreach (var x in new[] { 0, length - 16 })
            canvas.Clay(Brush.Rounded(x, 0, x + 16, Thickness, 5), 0xE8862A, 4);
    });
}
