/*
 * Paints the numbered fish of the lake and the smaller pictures around them: the outline for a
 * missing number, the comparing signs, a tail and a distant shoal. A fish is drawn to the measures
 * of its FishSize, while its lane picks the colours and the shape of the back fin. Tail indexes
 * the same colours, so it matches the fish of its lane.
 */
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>The fish look to the left.</summary>
static class FishArt
{
    /// <summary>Where a fish carries its number, as a part of its length.</summary>
    public const float NumberAt = 0.46f;

    // None is green: that would say which is right.
    private static readonly (Color Body, Color Fins)[] Colors =
        [(0xFF9A2E, 0xFF6A3D), (0xFF74AE, 0xE0478F), (0xFFD03A, 0xFF9F2A), (0xAE82F7, 0x8052E0), (0xFF6B62, 0xFFB648)];

    public static Picture Fish(FishSize size, int lane) => Look.Paint($"lake fish {size} {lane}", size.Width, size.Height, canvas =>
    {
        // Lanes run from 0 to 4, one for each pair of colours; any other throws.
        var (w, h, (body, fins)) = (size.Width, size.Height, Colors[lane]);
        using var ribs = Brush.Stroke(Color.White.WithAlpha(0.35f), h * 0.018f);
        // The fins come before the body, which then covers their roots.
        canvas.Clay(Shape("M70 50Q84 12 98 16Q100 34 91 50Q100 66 98 84Q84 88 70 50Z"), fins);
        using (var rays = Shape("M80 45L93 28M82 50H88M80 55L93 72"))
            canvas.DrawPath(rays, ribs);
        // Even lanes get a single back fin, odd ones a fin with several humps.
        canvas.Clay(Shape(lane % 2 == 0 ? "M28 22Q44-6 64 4Q62 16 68 34Z" : "M24 22Q28 0 40 6Q48-4 55 8Q66 4 68 34Z"), fins);
        canvas.Clay(Shape("M38 80Q46 104 62 97Q59 84 64 70Z"), fins);
        canvas.Clay(Shape("M1 52C2 22 22 10 42 11C62 12 74 32 81 50C74 70 62 89 42 89C20 90 2 78 1 52Z"), body);
        using (var scales = Shape("M63 34Q67 39 64 44M67 45Q71 50 67 55M64 56Q67 61 63 66"))
            canvas.DrawPath(scales, ribs);
        canvas.Shine(w * 0.27f, h * 0.2f, w * 0.12f, h * 0.06f, 0.6f, -15);
        // The smaller of the two limits keeps the eye inside a long, low fish: at 400 by 150 the
        // height decides, with 18 against 30.
        canvas.Eyes(w * 0.15f, h * 0.42f, 0, Math.Min(w * 0.075f, h * 0.12f), Mood.Happy);
        canvas.Glow(w * 0.2f, h * 0.63f, w * 0.06f, h * 0.07f, 0x90FF4F81);
        canvas.Mouth(w * 0.09f, h * 0.62f, w * 0.09f, Mood.Happy);
        // The plate for the number is sized by the font and not by the fish, so it stays nearly
        // round however far the body is stretched.
        canvas.Clay(Brush.Oval(w * NumberAt, h / 2f - size.LabelY * 0.6f, size.Font * 0.58f, size.Font * 0.56f), 0xFFFBF0, strength: 0.4f);

        // Drawn in hundredths of its length and height.
        SKPath Shape(string drawing)
        {
            // Width and height scale apart: in a fish of 300 by 200 the point 50, 50 lands on 150,
            // 100. Scaling the path and not the canvas leaves the strokes of the ribs at their own
            // thickness.
            var path = Brush.Path(drawing);
            path.Transform(SKMatrix.CreateScale(w / 100f, h / 100f));
            return path;
        }
    });

    /// <summary>The place of the missing number.</summary>
    public static Picture Outline => Look.Paint("fish outline", 250, 150, canvas =>
    {
        const string shape = "M6 75C20 0 150-22 196 58L242 24Q228 75 242 126L196 92C150 172 20 150 6 75Z";
        using var fill = Brush.Fill(0xFFF0D6);
        canvas.Draw(shape, fill);
        // The rim follows the fill, so its inner half isn't painted over.
        using var rim = Brush.Stroke(Tint.Orange.Lower, 6);
        canvas.Draw(shape, rim);
        canvas.Eyes(34, 66, 0, 10, Mood.Happy);
    });

    /// <summary>
    /// More opens to the left and Less to the right; any other relation gets the two bars of an
    /// equals sign.
    /// </summary>
    public static Picture Sign(Relation relation) => Look.Paint($"comparing sign {relation}", 110, 80, canvas => canvas.Limb(
        relation switch { Relation.More => "M22 12L90 40L22 68", Relation.Less => "M88 12L20 40L88 68", _ => "M18 24H92M18 57H92" },
        20, Tint.Pink.Lower));

    public static Picture Tail(int lane) => Look.Paint($"fish tail {lane}", 60, 80, canvas =>
        canvas.Clay(Brush.Path("M14 80L24 40Q2 28 4 4Q22 6 30 20Q38 6 56 4Q58 28 36 40L46 80Z"), Colors[lane].Body));

    public static Picture FarShoal => Look.Paint("far shoal", 240, 120, canvas =>
    {
        using var shade = Brush.Fill(0x28FFFFFF);
        // After its first point the path is relative, so one drawing serves all four fish. Each is
        // 74 long: the one at 150 ends at 224, inside the width of 240.
        foreach (var (x, y) in new[] { (4, 60), (70, 22), (84, 92), (150, 54) })
            canvas.Draw($"M{x} {y}q28-28 56-4l18-12v32l-18-12q-28 24-56-4Z", shade);
    });
}
