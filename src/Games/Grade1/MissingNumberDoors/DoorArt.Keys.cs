using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

// The heroes, and what they bring to the machine: the arm, its light and the keys.
static partial class DoorArt
{
    public static Cast.Creature Mechanic => Animals.Cat.Wearing(Hat.Builder) with { Name = "mechanic cat", Suit = 0x2FB5A8 };

    public static Cast.Creature Scientist => Animals.Monkey.Wearing(Hat.Explorer) with
    {
        Name = "scientist monkey",
        Suit = 0xF1F3FC,
        Chest = canvas => canvas.Clay(Brush.Path("M122 234L150 300L178 234Z"), 0x3EB8C8, 4),
        Front = canvas =>
        {
            var eyes = Animals.Monkey.Eyes;
            using var glasses = Brush.Stroke(0x3A3560, 6);
            canvas.BothSides(() => canvas.DrawCircle(150 - eyes.Gap / 2, eyes.Y, eyes.Gap / 2 - 3, glasses));
        },
    };

    /// <summary>A coloured tile with a white field, on which a number of any colour can be read.</summary>
    public static Picture Key(int index, int width) => Look.Paint($"number key {index}", width, KeyHeight, canvas =>
    {
        Look.Tile(index).Up(width, KeyHeight).Paint(canvas);
        using var field = Brush.Vertical(34, 176, 0xFFFFFF, 0xEFECFF);
        canvas.DrawRoundRect(new SKRect(18, 32, width - 18, 174), 34, 34, field);
    });

    public static Picture Dot(Tint tint, bool isCrossedOut) => Look.Paint($"{tint.Name} dot {isCrossedOut}", 72, 72, canvas =>
    {
        canvas.Clay(Brush.Oval(36, 36, 31, 31), tint.Lower);
        using var line = Brush.Stroke(Tint.Navy.Lower, 9);
        if (isCrossedOut)
            canvas.Draw("M9 63L63 9", line);
    });

    /// <summary>The jointed arm that the hero holds out: as wide as the stage, with its lamp in the middle.</summary>
    public static Picture Arm(DoorCast cast) => Look.Paint($"{cast.Name} arm", 1080, 480, canvas =>
    {
        canvas.Translate(540, 240);
        canvas.Limb("M-296 226L-226 50L0 30", 26, Steel);
        canvas.Clay(Brush.Oval(-226, 50, 28, 28), cast.Casing);
        canvas.Clay(Brush.Path("M-84-10H84C84 80-84 80-84-10Z"), cast.Casing);
        canvas.Clay(Brush.Oval(0, -10, 88, 26), Gold);
        canvas.Clay(Brush.Oval(0, -12, 66, 16), 0x7FEBFF);
    });

    public static Picture Ring => Look.Paint("chosen key", KeyWidth + 40, KeyHeight + 40, canvas =>
    {
        var outline = new SKRect(16, 16, KeyWidth + 24, KeyHeight + 24);
        using var edge = Brush.Stroke(Color.White, 28);
        using var band = Brush.Stroke(0xFF932A, 17);
        canvas.DrawRoundRect(outline, 54, 54, edge);
        canvas.DrawRoundRect(outline, 54, 54, band);
    });

    /// <summary>Points up, with its fingertip at 35 % of the width.</summary>
    public static Picture Finger(DoorCast cast) => Look.Paint($"{cast.Name} finger", 240, 640, canvas =>
    {
        var (paw, sleeve) = (cast.Creature.Gloves ?? cast.Creature.Skin, cast.Creature.Suit ?? cast.Creature.Skin);
        foreach (var (x, top) in new[] { (130, 128), (168, 140), (202, 160) })
            canvas.Limb($"M{x} 230V{top}", 44, paw);
        canvas.Limb("M84 220V28", 52, paw);
        canvas.Limb("M72 262L28 196", 46, paw);
        canvas.Clay(Brush.Rounded(54, 164, 226, 340, 66), paw);
        canvas.Clay(Brush.Path("M68 340H212L228 680H52Z"), sleeve, 18);
        canvas.Clay(Brush.Rounded(58, 312, 222, 364, 18), 0xF4F5FF);
    });

    public static Picture Beam => Look.Paint("lamp beam", 960, 124, canvas =>
    {
        using var light = Brush.Vertical(0, 124, 0x604FC8FF, 0xE07FEBFF);
        canvas.Draw("M0 0H960L500 124H460Z", light);
    });

    /// <summary>Screen of light in the air.</summary>
    public static Picture Hologram(float width, float height) => Look.Paint("hologram", width, height, canvas =>
    {
        using var body = Brush.Vertical(0, height, 0xD03FB8F0, 0xE03C8CE8, 0xE04670E0);
        canvas.DrawRoundRect(8, 8, width - 16, height - 16, 54, 54, body);
        using var line = Brush.Fill(Color.White.WithAlpha(0.09f));
        for (var y = 30f; y < height - 28; y += 12)
            canvas.DrawRect(18, y, width - 36, 4, line);
        using var halo = Brush.Stroke(0x80A8F4FF, 12).Blurred(4);
        canvas.DrawRoundRect(8, 8, width - 16, height - 16, 54, 54, halo);
        using var rim = Brush.Stroke(0xD8FBFF, 4);
        canvas.DrawRoundRect(8, 8, width - 16, height - 16, 54, 54, rim);
    });
}
