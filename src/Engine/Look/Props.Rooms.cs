using SkiaSharp;

namespace Tolvik.Engine;

public static partial class Props
{
    /// <summary>A solid seen a little from above, filling its box.</summary>
    public static Picture Solid(Solid kind, float width, float height, Tint? tint = null)
    {
        tint ??= Tint.Tiles[(int)kind];
        return Look.Paint($"{tint.Name} solid {kind}", width, height, canvas =>
        {
            // The depth of what is seen from above.
            var tilt = Math.Min(width * 0.32f, height * 0.3f);
            switch (kind)
            {
                case Engine.Solid.Cube or Engine.Solid.Cuboid:
                    var side = Math.Min(width, height) * 0.26f;
                    Face($"M2 {side}H{width - side}V{height - 2}H2Z", tint.Upper, tint.Lower);
                    Face($"M2 {side}L{side} 2H{width - 2}L{width - side} {side}Z", tint.Upper.Shade(0.45f), tint.Upper.Shade(0.2f));
                    Face($"M{width - side} {side}L{width - 2} 2V{height - side}L{width - side} {height - 2}Z", tint.Lower, tint.Lip);
                    break;
                case Engine.Solid.Cylinder:
                    Round($"M2 {tilt / 2}V{height - tilt / 2}A{width / 2 - 2} {tilt / 2 - 2} 0 0 0 {width - 2} {height - tilt / 2}V{tilt / 2}Z");
                    using (var lid = Brush.Vertical(0, tilt, tint.Upper.Shade(0.5f), tint.Upper.Shade(0.2f)))
                        canvas.DrawOval(width / 2, tilt / 2, width / 2 - 2, tilt / 2 - 2, lid);
                    break;
                case Engine.Solid.Cone:
                    Round($"M{width / 2} 2L2 {height - tilt / 2}A{width / 2 - 2} {tilt / 2 - 2} 0 0 0 {width - 2} {height - tilt / 2}Z");
                    break;
                case Engine.Solid.Sphere:
                    canvas.Clay(Brush.Oval(width / 2, height / 2, width / 2 - 2, height / 2 - 2), tint.Lower, Math.Min(width, height) * 0.2f);
                    canvas.Shine(width * 0.32f, height * 0.26f, width * 0.2f, height * 0.11f);
                    break;
            }

            void Face(string drawing, Color upper, Color lower)
            {
                using var paint = Brush.Vertical(0, height, upper, lower);
                canvas.Draw(drawing, paint);
                using var edge = Brush.Stroke(Color.White.WithAlpha(0.35f), 3);
                canvas.Draw(drawing, edge);
            }

            void Round(string drawing)
            {
                using var paint = new SKPaint
                {
                    IsAntialias = true,
                    Shader = SKShader.CreateLinearGradient(new(0, 0), new(width, 0),
                        [tint.Lower.ToSkia(), tint.Upper.Shade(0.25f).ToSkia(), tint.Lower.ToSkia(), tint.Lip.ToSkia()], [0, 0.28f, 0.64f, 1], SKShaderTileMode.Clamp),
                };
                canvas.Draw(drawing, paint);
            }
        });
    }
}

/// <summary>The solids that children learn to tell apart.</summary>
public enum Solid { Cube, Cuboid, Cylinder, Cone, Sphere }
