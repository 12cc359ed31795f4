using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

partial class PlanetMenuScene
{
    private const int Twinkles = 9;

    private void Sky()
    {
        (Menu.backgroundGradeColor1, Menu.backgroundGradeColor2) = (MenuArt.SkyAbove, MenuArt.SkyBelow);
        using var _ = Inside(Panel("sky", -1));
        Sprite("above", Look.Rectangle(8, 8), 0, 0, 1080, 1920).Object.Add<BackgroundColorChange>();
        Sprite("below", Dawn(), 0, 0, 1080, 1920).Object.Add<BackgroundColorChange>().backgroundID = 1;
        Sprite("stars", FarStars(), 0, -4);
        for (var i = 0; i < Twinkles; i++)
        {
            var star = Sprite("twinkle", Look.Particle(Bit.Spark, 48)).Object.Add<StarRotatingSprite>();
            (star.spawnBox, star.minScale, star.maxScale, star.duplicateExpandRate) = (new(-520, -180, 520, 300), 0.3f, 0.7f, 1.6f);
            using (Inside(star))
                star.spriteDuplicate = Sprite("glow", Look.Glow(48)).Faded(0);
        }
        var comet = Sprite("comet", Tail(), 0, 2000).Object.Add<MovingComet>();
        (comet.spawnBox, comet.minRandomRotationZ, comet.maxRandomRotationZ, comet.moveSpeed) = (new(-900, 1100, -300, 1200), 25, 45, 1500);
        var satellite = Image("satellite", "satellite", 0, 0, 90).Object.Add<MovingRotatingSprite>();
        (satellite.spawnBox, satellite.moveDirection, satellite.moveSpeed) = (new(-600, -100, -590, 300), new(600, -100, 610, 300), 300);
    }

    /// <summary>Clear above and white below, to be tinted.</summary>
    internal static Picture Dawn() => Look.Paint("dawn", 4, 480, canvas =>
    {
        using var paint = Brush.Vertical(0, 480, [.. new[] { 0, 0.1f, 0.28f, 0.52f, 0.8f, 1 }.Select(Color.White.WithAlpha)]);
        canvas.DrawPaint(paint);
    });

    internal static Picture FarStars() => Look.Paint("far stars", 1080, 1920, canvas =>
    {
        var land = new Land(canvas, 1080, 1920, seed: 3, Daylight.Evening);
        land.Haze(280, 620, 420, 3, 0x208C7BF0, 0x18C88BE0);
        land.Haze(880, 1050, 400, 3, 0x1C9AB0FF, 0x14FFFFFF);
        land.Stars(170, bottom: 0.88f);
        land.Horizon(1750, 0xB81C2474, 0xD8DCFF);
    }, sharpest: 0.75f);

    private static Picture Tail() => Look.Paint("comet", 12, 240, canvas =>
    {
        using var paint = Brush.Vertical(0, 240, Color.White.WithAlpha(0), Color.White.WithAlpha(0.8f));
        canvas.Draw("M6 0L11 234A5 5 0 0 1 1 234Z", paint);
    });
}
