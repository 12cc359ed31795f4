using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>Whether a piece is ready, held down, or can't be pressed now.</summary>
public enum Press { Up, Down, Off }

/// <summary>
/// The solid piece that buttons, tiles, pills and cards are cut from: a rounded face with light from above, a soft gloss,
/// a fine bright rim and a darker lip below.
/// </summary>
internal readonly record struct Slab(float Radius, float Lip, float Rim = 0, float Gloss = 0, bool Circle = false)
{
    /// <summary>How much of the lip is left while a finger holds the piece down.</summary>
    private const float HeldLip = 0.3f;

    /// <summary>Distance from the centre of the whole piece up to the centre of its face.</summary>
    public float Lift(Press press) => press == Press.Down ? Lip * (HeldLip - 0.5f) : Lip / 2;

    public Edges Border => new(Radius + 2, Radius + Lip, Radius + 2, Radius + 2);

    public void Paint(SKCanvas canvas, float width, float height, Tint tint, Press press = Press.Up)
    {
        if (press == Press.Off)
            tint = tint.Faded();
        var top = press == Press.Down ? Lip * (1 - HeldLip) : 0;
        // A circle's face is as wide as it is high, whatever room the lip takes.
        var side = Circle ? Math.Max(0, (width - height + Lip) / 2) : 0;
        var face = new SKRect(side, top, width - side, top + height - Lip);
        var radius = Math.Min(Radius, Math.Min(face.Width, face.Height) / 2);

        if (Lip > 0)
        {
            // The lip is a body of its own, a little darker towards its foot.
            using var lip = Brush.Vertical(height - radius, height, tint.Lip.Shade(0.12f), tint.Lip);
            canvas.DrawRoundRect(new(side, face.Top + Math.Min(radius, Lip), width - side, height), radius, radius, lip);
        }
        var (upper, lower) = press == Press.Down ? (tint.Upper.Shade(-0.08f), tint.Lower.Shade(-0.1f)) : (tint.Upper, tint.Lower);
        using (var paint = Brush.Vertical(face.Top, face.Bottom, upper, lower))
            canvas.DrawRoundRect(face, radius, radius, paint);
        if (Gloss > 0)
            PaintGloss(canvas, face, radius, press == Press.Off ? Gloss * 0.5f : Gloss);
        if (Rim > 0)
        {
            var inner = face;
            inner.Inflate(-Rim / 2, -Rim / 2);
            using var rim = Brush.Vertical(face.Top, face.Bottom, Color.White.WithAlpha(0.72f), Color.White.WithAlpha(0.5f)).Stroked(Rim);
            canvas.DrawRoundRect(inner, radius - Rim / 2, radius - Rim / 2, rim);
        }
    }

    /// <summary>A band of light below the upper edge.</summary>
    private void PaintGloss(SKCanvas canvas, SKRect face, float radius, float strength)
    {
        var thick = Math.Clamp(face.Height * 0.13f, 6, 22);
        var depth = Rim + Math.Clamp(face.Height * 0.035f, 2, 7);
        // As far in as the round corner leaves room at this depth.
        var slope = Math.Max(0, radius - depth - thick * 0.25f);
        var inset = radius - MathF.Sqrt(radius * radius - slope * slope) + thick * 0.5f + Rim;
        var top = face.Top + depth;
        using var paint = Brush.Vertical(top, top + thick, Color.White.WithAlpha(strength), Color.White.WithAlpha(strength * 0.45f));
        canvas.DrawRoundRect(new(face.Left + inset, top, face.Right - inset, top + thick), thick / 2, thick / 2, paint);
    }
}
