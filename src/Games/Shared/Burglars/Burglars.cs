using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Thieves who hide in a building, each of a colour of his own, and the aim that is set on one.</summary>
public static class Burglars
{
    /// <summary>In a striped jumper and a mask.</summary>
    public static Cast.Creature Disguised(Cast.Creature animal, Tint tint) => animal with
    {
        Name = $"thief {animal.Name}", Suit = tint.Lower, Lids = Color.White,
        Chest = canvas =>
        {
            canvas.Limb("M98 270Q150 284 202 270", 15, Color.White);
            canvas.Limb("M88 308Q150 324 212 308", 15, Color.White);
            canvas.Limb("M90 344Q150 358 210 344", 13, Color.White);
        },
        Mask = canvas =>
        {
            animal.Mask?.Invoke(canvas);
            const string mask = "M52 146C60 104 118 112 150 126C182 112 240 104 248 146C248 196 184 192 150 172C116 192 52 196 52 146Z";
            canvas.Clay(Brush.Path(mask), tint.Lip, 5);
        },
    };

    /// <summary>His face on a plate of his colour.</summary>
    public static Picture Portrait(Cast.Creature burglar, Tint tint, int size) =>
        Look.Paint($"portrait of {burglar.Name} {tint.Name}", size, size, canvas =>
        {
            const float headMiddle = 150, headSize = 262;
            canvas.Clay(Brush.Oval(size / 2f, size / 2f, size * 0.48f, size * 0.48f), tint.Upper, size * 0.05f);
            canvas.Translate(size / 2f, size / 2f);
            canvas.Scale(size * 0.88f / headSize);
            canvas.Translate(-150, -headMiddle);
            burglar.HeadAlone(Mood.Happy).Paint(canvas);
        });

    public static Picture Aim(Tint tint, int size) => Look.Paint($"aim {tint.Name}", size, size, canvas =>
    {
        var middle = size / 2f;
        foreach (var (color, thickness) in new (Color, float)[] { (Color.White, size * 0.2f), (tint.Lower, size * 0.11f) })
        {
            using var ring = Brush.Stroke(color, thickness);
            canvas.DrawCircle(middle, middle, size * 0.34f, ring);
            for (var turn = 0; turn < 4; turn++)
            {
                canvas.DrawLine(middle, size * 0.12f, middle, size * 0.3f, ring);
                canvas.RotateDegrees(90, middle, middle);
            }
        }
        canvas.Clay(Brush.Oval(middle, middle, size * 0.08f, size * 0.08f), tint.Lip, 2);
    });
}
