using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>What grows on the field: one kind for a whole game.</summary>
public enum FarmCrop { Carrot = 1, Onion, Potato, Pumpkin, Turnip }

static partial class FarmArt
{
    public static Picture Crop(FarmCrop crop, float size) => Look.Paint($"farm crop {crop}", size, size, canvas =>
    {
        canvas.Scale(size / 100);
        switch (crop)
        {
            case FarmCrop.Carrot:
                canvas.Limb("M50 36L34 8M50 36L50 4M50 36L66 8", 9, Leaf);
                canvas.Clay(Brush.Path("M28 36Q50 22 72 36Q72 68 50 97Q28 68 28 36Z"), Skin(crop));
                Marks(canvas, "M34 48h14M56 60h12M42 74h12", 0xC85F12);
                break;
            case FarmCrop.Onion:
                canvas.Limb("M50 30L44 6M50 30L58 8", 8, Leaf);
                canvas.Clay(Brush.Path("M50 20Q58 36 76 44Q94 56 86 76Q76 96 50 96Q24 96 14 76Q6 56 24 44Q42 36 50 20Z"), Skin(crop));
                Marks(canvas, "M50 34Q34 60 44 90M50 34Q66 60 56 90", 0x9A4580);
                break;
            case FarmCrop.Potato:
                canvas.Clay(Brush.Path("M22 42Q44 12 74 28Q100 46 84 74Q62 102 30 86Q4 70 22 42Z"), Skin(crop));
                Marks(canvas, "M40 44h5M62 40h5M50 64h5M70 62h5M34 70h5", 0xA87838);
                break;
            case FarmCrop.Pumpkin:
                canvas.Limb("M50 34Q50 14 62 10", 11, Leaf);
                canvas.BothSides(() => canvas.Clay(Brush.Oval(30, 62, 24, 31), Skin(crop), 6), middle: 50);
                canvas.Clay(Brush.Oval(50, 62, 22, 34), 0xFFA23C, 6);
                break;
            default:
                canvas.Limb("M50 34L32 8M50 34L50 4M50 34L68 8", 9, Leaf);
                canvas.Clay(Brush.Path("M14 52Q18 28 50 28Q82 28 86 52Q86 78 58 84L50 98L42 84Q14 78 14 52Z"), 0xFBF3F6);
                canvas.Clay(Brush.Path("M14 52Q18 28 50 28Q82 28 86 52Q50 66 14 52Z"), Skin(crop), 5);
                break;
        }
    });

    /// <summary>The crop as it stands in the earth, in units of which a cell has 100.</summary>
    private static void Planted(SKCanvas canvas, FarmCrop crop)
    {
        using var leaf = Brush.Stroke(Leaf, 8);
        using var skin = Brush.Fill(Skin(crop));
        canvas.Draw(crop is FarmCrop.Pumpkin or FarmCrop.Potato
            ? "M50 50Q32 46 28 28M50 50Q68 46 72 28M50 50V26"
            : "M50 50L34 22M50 50V16M50 50L66 22", leaf);
        canvas.Draw("M28 75Q28 44 50 44Q72 44 72 75Z", skin);
    }

    private static Color Skin(FarmCrop crop) => crop switch
    {
        FarmCrop.Carrot => 0xFF8A2B,
        FarmCrop.Onion => 0xC46FA8,
        FarmCrop.Potato => 0xDDAA62,
        FarmCrop.Pumpkin => 0xF98A24,
        _ => 0xC65C9E,
    };

    private static void Marks(SKCanvas canvas, string lines, Color color)
    {
        using var pen = Brush.Stroke(color, 4);
        canvas.Draw(lines, pen);
    }
}
