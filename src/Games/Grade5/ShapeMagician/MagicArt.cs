using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ShapeMagician;

/// <summary>The magic circle with its two sets, and who works magic there.</summary>
static class MagicArt
{
    public const string Task = "Where does each shape belong?";

    public const int ShapeSize = 210, CircleWidth = 1056, CircleHeight = 800;

    /// <summary>Half the way between the sets' middles, and half of a set's width and height.</summary>
    public const int Apart = 182, SetWidth = 326, SetHeight = 360;

    private const int MarkSize = 186, MarkApart = 192;

    private static readonly Color Gold = 0xFFC93D;

    private static readonly Tint[] tints = [Tint.Pink, Tint.Purple, Tint.Orange];

    public static Cast.Creature Witch { get; } = Animals.Cat.Wearing(Hat.Wizard) with
    {
        Name = "witch cat",
        Suit = 0x6A48D0,
        Chest = canvas => canvas.Clay(Brush.Polygon(150, 290, 26, 5, 0.55f, 0.2f), Gold, 5),
    };

    public static Cast.Creature LeftWizard { get; } = Animals.Owl.Wearing(Hat.Wizard) with { Name = "wizard owl" };

    public static Cast.Creature RightWizard { get; } = Animals.Rabbit.Wearing(Hat.Wizard) with { Name = "wizard rabbit", Suit = 0x2E7FC8 };

    /// <summary>The colour goes by the place where a shape waits, so it says nothing about where it belongs.</summary>
    public static Picture Shape(ShapeCard card, int place) => card.Tile(ShapeSize, tints[place]);

    /// <summary>Where shapes lie in a region, from the middle of its marks.</summary>
    public static Vector2[] MarkPlaces => [new(0, 0), new(0, MarkApart), new(0, -MarkApart)];

    /// <param name="place">From the middle of the two sets.</param>
    public static Region RegionAt(Vector3 place)
    {
        return (IsIn(-Apart) ? Region.Left : 0) | (IsIn(Apart) ? Region.Right : 0);

        bool IsIn(int middle) => new Vector2((place.X - middle) / SetWidth, place.Y / SetHeight).Length() < 1;
    }

    /// <summary>A round stone with runes along its edge.</summary>
    public static Picture Circle => Look.Paint("magic circle", CircleWidth, CircleHeight, canvas =>
    {
        const int runes = 22;
        string[] signs = ["M-9-9L9 9M9-9L-9 9", "M-10 8L0-10L10 8Z", "M-9 0A9 9 0 1 0 9 0A9 9 0 1 0-9 0"];
        var (x, y) = (CircleWidth / 2f, CircleHeight / 2f);
        canvas.Clay(Brush.Rounded(4, 4, CircleWidth - 4, CircleHeight - 4, 330), 0x5A48A8, 18);
        using (var face = Brush.Radial(x, y, CircleWidth / 2f, 0x7C68D0, 0x4A3A94))
            canvas.DrawRoundRect(SKRect.Create(26, 24, CircleWidth - 52, CircleHeight - 56), 306, 306, face);
        using var ink = Brush.Stroke(0x90FFE28A, 6);
        for (var i = 0; i < runes; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / runes);
            canvas.Save();
            canvas.Translate(x + cos * 496, y + sin * 368);
            canvas.Draw(signs[i % signs.Length], ink);
            canvas.Restore();
        }
    }, sharpest: 1);

    /// <summary>Two pools. Where they overlap, blue and yellow make green.</summary>
    public static Picture Sets => Look.Paint("two sets", (Apart + SetWidth) * 2, SetHeight * 2, canvas =>
    {
        using var left = Edge(Region.Left);
        using var right = Edge(Region.Right);
        Pool(canvas, left, 0xBFE6FF);
        Pool(canvas, right, 0xFFEFAE);
        canvas.Save();
        canvas.ClipPath(left, antialias: true);
        Pool(canvas, right, 0xC6F0BC);
        canvas.Restore();
        Rim(canvas, left, Tint.Blue.Lower);
        Rim(canvas, right, Tint.Yellow.Lower);
    }, sharpest: 1);

    /// <summary>Lies over a region while a shape is held there.</summary>
    public static Picture Light(Region region) => Look.Paint($"light {region}", (Apart + SetWidth) * 2, SetHeight * 2, canvas =>
    {
        foreach (var set in (Region[])[Region.Left, Region.Right])
        {
            using var edge = Edge(set);
            canvas.ClipPath(edge, region.HasFlag(set) ? SKClipOperation.Intersect : SKClipOperation.Difference, antialias: true);
        }
        canvas.DrawColor(new(0x90FFFFFF));
    }, sharpest: 1);

    /// <summary>Where shapes may lie.</summary>
    public static Picture Marks(Color color) => Look.Paint($"marks {color}", MarkSize, MarkSize + MarkApart * 2, canvas =>
    {
        using var face = Brush.Fill(color.WithAlpha(0.16f));
        using var rim = Brush.Stroke(color.WithAlpha(0.5f), 5);
        rim.PathEffect = SKPathEffect.CreateDash([18, 14], 0);
        const float middle = MarkSize / 2f;
        for (var i = 0; i < ShapeSets.ShapeCount; i++)
            foreach (var paint in (SKPaint[])[face, rim])
                canvas.DrawCircle(middle, middle + i * MarkApart, middle - 6, paint);
    });

    /// <summary>Round and friendly, on the end of its thread.</summary>
    public static Picture Spider => Look.Paint("magic spider", 230, 240, canvas =>
    {
        string[] legs = ["M150 130Q196 84 212 116", "M156 146Q204 122 218 154", "M154 164Q202 158 208 192", "M146 180Q182 188 184 222"];
        using (var thread = Brush.Stroke(0xB0FFFFFF, 5))
            canvas.DrawLine(115, 0, 115, 70, thread);
        canvas.BothSides(() =>
        {
            foreach (var leg in legs)
                canvas.Limb(leg, 13, 0x5B46B0);
        }, 115);
        canvas.Clay(Brush.Oval(115, 142, 66, 62), 0x8A6BE8, 14);
        canvas.Eyes(115, 130, 50, 21, Mood.Surprised);
        canvas.Mouth(115, 168, 30, Mood.Surprised);
    });

    private static SKPath Edge(Region set) =>
        Brush.Oval(set == Region.Left ? SetWidth : SetWidth + Apart * 2, SetHeight, SetWidth - 8, SetHeight - 8);

    private static void Pool(SKCanvas canvas, SKPath shape, Color color)
    {
        using var light = Brush.Fill(color);
        canvas.DrawPath(shape, light);
    }

    private static void Rim(SKCanvas canvas, SKPath shape, Color color)
    {
        using var line = Brush.Stroke(color, 12);
        canvas.DrawPath(shape, line);
    }
}
