using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>The little beings in the frames.</summary>
static class CellArt
{
    private const int Size = 150, Middle = Size / 2;

    public static Picture Spark => Look.Paint("cell spark", 110, 110, canvas =>
    {
        canvas.Glow(55, 55, 55, 55, 0xD0FFE27A);
        canvas.Clay(Brush.Polygon(55, 55, 40, corners: 4, inner: 0.42f), 0xFFF6C8, 4, strength: 0.4f);
    });

    /// <summary>A cheering one has evolved: it has feelers.</summary>
    public static Picture Cell(bool isGrey, Mood mood) => Look.Paint($"cell {isGrey} {mood}", Size, Size, canvas =>
    {
        Color jelly = isGrey ? 0xDDE1EEu : 0xFFB22Eu;
        canvas.Glow(Middle, Middle, Middle, Middle, jelly.Shade(0.3f));
        if (mood == Mood.Cheering)
            canvas.BothSides(() =>
            {
                canvas.Limb("M48 36L30 18", 8, jelly);
                canvas.Clay(Brush.Oval(26, 15, 12, 12), 0xFF7FB0);
            }, Middle);
        canvas.Clay(Brush.Oval(Middle, Middle, 61, 59), jelly, 10);
        canvas.Shine(48, 36, 28, 12);
        canvas.Cheeks(Middle, 94, 78, 12);
        canvas.Eyes(Middle, 70, 44, 16, mood);
        canvas.Mouth(Middle, 98, 30, mood);
    });
}
