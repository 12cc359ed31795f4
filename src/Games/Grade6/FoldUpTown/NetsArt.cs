using Tolvik.Engine;

namespace Tolvik.Games.Grade6.FoldUpTown;

static class NetsArt
{
    public const int TabletSize = 1000, GridSize = 7;

    private const int Frame = 34;

    /// <summary>By the place in which a net waits, so a colour says nothing.</summary>
    public static Tint[] Tints { get; } = [Tint.Orange, Tint.Teal, Tint.Pink];

    public static Cast.Creature Architect { get; } = Animals.Fox.Wearing(Hat.Builder) with { Name = "architect fox", Suit = 0x3F6FC0 };

    public static Picture Tablet => Look.Paint("architect's tablet", TabletSize, TabletSize, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, TabletSize - 4, TabletSize - 4, 70), 0xE9EDF5, 14);
        using var screen = Brush.Vertical(0, TabletSize, 0x2B62A8, 0x173F78);
        canvas.DrawPath(Brush.Rounded(Frame, Frame, TabletSize - Frame, TabletSize - Frame, 44), screen);
    }, sharpest: 1);

    public static Picture Grid => Look.Paint("drawing grid", TabletSize - Frame * 2, TabletSize - Frame * 2, canvas =>
    {
        var size = TabletSize - Frame * 2f;
        using var ink = Brush.Stroke(0x50CFE6FF, 4);
        for (var i = 1; i < GridSize; i++)
        {
            canvas.DrawLine(size * i / GridSize, 0, size * i / GridSize, size, ink);
            canvas.DrawLine(0, size * i / GridSize, size, size * i / GridSize, ink);
        }
    }, sharpest: 1);
}
