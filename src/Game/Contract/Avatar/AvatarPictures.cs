using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>A player's picture: a round portrait of one of the five preset Zivoreros, or a friendly blank.</summary>
public static class AvatarPictures
{
    /// <summary>Avatars 1 to 5 can be chosen; the usual one shows where the device has stored none.</summary>
    public const int Count = 5, Usual = 3, Blank = 6;

    public const string StoredKey = "AvatarID";

    /// <summary>The avatar of whoever plays on this device.</summary>
    public static int StoredNumber => Number(StoredSettings.GetText(StoredKey)) ?? Usual;

    /// <summary>By id, "1" to "5", or by name, "avatar1" to "avatar5". Anything else, such as "999" or "default", gives the blank.</summary>
    public static Picture Of(string? avatar, float size = 200) => Of(Number(avatar) ?? Blank, size);

    /// <summary>The picture of whoever plays on this device.</summary>
    public static Picture Stored(float size = 200) => Of(StoredNumber, size);

    public static Picture Of(int avatar, float size = 200)
    {
        var number = avatar is >= 1 and <= Count ? avatar : Blank;
        return Look.Paint($"imgAvatar{number}@sprite", size, size, canvas =>
        {
            canvas.Scale(size / 400);
            Paint(canvas, number);
        });
    }

    /// <summary>The colour behind a portrait.</summary>
    public static Tint TintOf(int avatar) =>
        avatar switch { 1 => Tint.Teal, 2 => Tint.Orange, 3 => Tint.Purple, 4 => Tint.Blue, 5 => Tint.Yellow, _ => Tint.Indigo };

    private static int? Number(string? avatar) =>
        int.TryParse(avatar?.Replace("avatar", ""), out var number) && number is >= 1 and <= Blank ? number : null;

    private static void Paint(SKCanvas canvas, int avatar)
    {
        var tint = TintOf(avatar);
        using (var ground = Brush.Radial(200, 150, 260, tint.Upper.Shade(0.5f), tint.Upper, tint.Lower))
            canvas.DrawCircle(200, 200, 194, ground);
        canvas.Save();
        using (var disc = Brush.Oval(200, 200, 194, 194))
            canvas.ClipPath(disc, antialias: true);
        canvas.Translate(200, 62);
        canvas.Scale(1.1f);
        canvas.Translate(-ZivoreroArt.Middle, 0);
        if (avatar == Blank)
            SkinArt.PaintNobody(canvas);
        else
            ZivoreroArt.Paint(canvas, ZivoreroOutfit.OfAvatar(avatar));
        canvas.Restore();
        using var rim = Brush.Stroke(Color.White, 14);
        canvas.DrawCircle(200, 200, 192, rim);
    }
}
