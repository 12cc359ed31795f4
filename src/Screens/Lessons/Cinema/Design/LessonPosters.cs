using SkiaSharp;
using Tolvik.Engine;
using static Tolvik.Screens.Lessons.CinemaArt;

namespace Tolvik.Screens.Lessons;

/// <summary>Each lesson's idea without a word, on 540 × 680 units.</summary>
public static class LessonPosters
{
    private static readonly Color Red = Tint.Red.Lower, Blue = Tint.Blue.Lower, Orange = Tint.Orange.Lower, Yellow = Tint.Yellow.Lower;
    private static readonly Color Green = Tint.Green.Lower, Purple = Tint.Purple.Lower, Wood = 0xC98A4B, Ink = Tint.Navy.Lip;

    public static Picture Of(Lesson lesson) => lesson.Name switch
    {
        "AddAndSubtract" => Poster(lesson.Name, Tint.Blue, Ducks),
        "CountingToTen" => Poster(lesson.Name, Tint.Green, TenApples),
        "MeaningOfTheEqualSign" => Poster(lesson.Name, Tint.Purple, Balance),
        "TensAndOnes" => Poster(lesson.Name, Tint.Teal, Sticks),
        "AddingTwoDigitNumbers" => Poster(lesson.Name, Tint.Yellow, Rods),
        "MeasuringLength" => Poster(lesson.Name, Tint.Pink, Ruler),
        "Division" => Poster(lesson.Name, Tint.Orange, Plates),
        "WhatIsAFraction" => Poster(lesson.Name, Tint.Teal, Quarters),
        "MultiplicationOfTwoTwoDigitNumbers" => Poster(lesson.Name, Tint.Yellow, Fields),
        "EquivalentFractions" => Poster(lesson.Name, Tint.Blue, FinerCuts),
        "MultiplyingDecimalsByDecimals" => Poster(lesson.Name, Tint.Purple, HundredGrid),
        "Volume" => Poster(lesson.Name, Tint.Teal, Layers),
        "GreatestCommonFactor" => Poster(lesson.Name, Tint.Pink, GiftBags),
        "Ratios" => Poster(lesson.Name, Tint.Green, Juice),
        _ => throw new ArgumentException($"No poster is painted for {lesson.Name}"),
    };

    private static void Ducks(SKCanvas canvas)
    {
        canvas.Clay(Brush.Oval(270, 640, 420, 200), Blue, 20);
        foreach (var (x, y) in new[] { (170, 175), (360, 175), (110, 540), (265, 540), (420, 540) })
        {
            canvas.Clay(Brush.Path($"M{x - 70} {y - 26}q40 20 100 4q50 20 22 58q-50 34 -100 0q-22 -20 -22 -62Z"), Yellow);
            canvas.Clay(Brush.Oval(x + 62, y - 42, 20, 10), Orange);
            canvas.Clay(Brush.Oval(x + 22, y - 50, 35, 35), Yellow);
            canvas.Clay(Brush.Oval(x + 33, y - 57, 6, 7), Ink);
        }

        Plus(canvas, 270, 335);
    }

    private static void TenApples(SKCanvas canvas)
    {
        for (var row = 0; row < 4; row++)
            for (var i = 0; i <= row; i++)
            {
                var (x, y) = (270 + (i - row / 2f) * 118, 150 + row * 130);
                canvas.Clay(Brush.Oval(x, y, 54, 50), Red);
                canvas.Limb($"M{x} {y - 40}v-20", 9, Tint.Brown.Lower);
                canvas.Clay(Brush.Oval(x + 20, y - 56, 18, 9), Green);
                canvas.Shine(x - 22, y - 18, 22, 12);
            }
    }

    private static void Balance(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M270 440L360 610H180Z"), Purple);
        canvas.Limb("M55 440H485", 28, Wood);
        foreach (var (x, y, color) in new[] { (95, 388, Red), (173, 388, Red), (134, 320, Blue) })
        {
            canvas.Clay(Brush.Oval(x, y, 38, 38), color);
            canvas.Clay(Brush.Oval(PosterWidth - x, y, 38, 38), Orange);
        }

        canvas.Limb("M200 130H340M200 200H340", 40, Ink);
    }

    private static void Sticks(SKCanvas canvas)
    {
        foreach (var left in new[] { 68, 304 })
        {
            for (var i = 0; i < 10; i++)
                canvas.Limb($"M{left + i * 19} 90v250", 16, Wood);
            canvas.Limb($"M{left - 6} 215h183", 30, Red);
        }

        for (var i = 0; i < 3; i++)
            canvas.Limb($"M{190 + i * 80} 385v240", 16, Wood);
    }

    private static void Rods(SKCanvas canvas)
    {
        Cells(canvas, 55, 110, 2, 10, 46, 46, (_, _) => Blue, apart: 8);
        Cells(canvas, 170, 432, 1, 3, 46, 46, (_, _) => Orange);
        Plus(canvas, 262, 300);
        Cells(canvas, 370, 110, 1, 10, 46, 46, (_, _) => Blue);
        Cells(canvas, 436, 386, 1, 4, 46, 46, (_, _) => Orange);
    }

    private static void Ruler(SKCanvas canvas)
    {
        using var ink = Brush.Stroke(Ink, 7);
        canvas.Clay(Brush.Rounded(45, 370, 560, 520, 20), Yellow, 10);
        for (var mark = 0; mark < 13; mark++)
            canvas.DrawLine(75 + mark * 37, 374, 75 + mark * 37, mark % 2 == 0 ? 445 : 410, ink);
        canvas.Clay(Brush.Path("M360 225L445 270L360 315Z"), 0xF3D2A2, 6);
        canvas.Clay(Brush.Path("M415 254L445 270L415 286Z"), Ink, 2);
        canvas.Clay(Brush.Rounded(75, 225, 364, 315, 8), Blue, 14);
        canvas.Clay(Brush.Rounded(75, 225, 125, 315, 8), Red, 10);
        canvas.Draw("M75 160V360M445 160V360M75 180H445", ink);
    }

    private static void Plates(SKCanvas canvas)
    {
        foreach (var (x, y) in new[] { (270, 190), (150, 460), (390, 460) })
        {
            canvas.Clay(Brush.Oval(x, y, 114, 114), Color.White, 10);
            for (var i = 0; i < 4; i++)
            {
                var (across, down) = (x - 40 + i % 2 * 80, y - 40 + i / 2 * 80);
                canvas.Clay(Brush.Oval(across, down, 36, 36), Wood);
                foreach (var (right, below) in new[] { (-13, -9), (13, -5), (-1, 15) })
                    canvas.Clay(Brush.Oval(across + right, down + below, 6, 6), Tint.Brown.Lip);
            }
        }
    }

    private static void Quarters(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M262 252H92A170 170 0 0 1 262 82Z"), Color.White, 10);
        canvas.Clay(Brush.Path("M262 264V434A170 170 0 0 1 92 264Z"), Color.White, 10);
        canvas.Clay(Brush.Path("M274 264H444A170 170 0 0 1 274 434Z"), Color.White, 10);
        canvas.Clay(Brush.Path("M294 232V62A170 170 0 0 1 464 232Z"), Red, 14);
        using var ink = Brush.Stroke(Ink, 9);
        canvas.Draw("M70 550H470M70 515v70M170 530v40M270 530v40M370 530v40M470 515v70", ink);
        canvas.Limb("M76 550H170", 22, Red);
    }

    private static void Fields(SKCanvas canvas)
    {
        canvas.Clay(Brush.Rounded(55, 110, 350, 405, 16), Blue, 14);
        canvas.Clay(Brush.Rounded(362, 110, 485, 405, 16), Green, 14);
        canvas.Clay(Brush.Rounded(55, 417, 350, 570, 16), Purple, 14);
        canvas.Clay(Brush.Rounded(362, 417, 485, 570, 16), Red, 14);
        canvas.Limb("M152 207l100 100M252 207l-100 100", 34, Color.White);
    }

    private static void FinerCuts(SKCanvas canvas)
    {
        for (var bar = 0; bar < 3; bar++)
        {
            var parts = 2 << bar;
            Cells(canvas, 54, 100 + bar * 175, parts, 1, 432 / parts, 130, (column, _) => column < parts / 2 ? Orange : Color.White);
        }
    }

    private static void HundredGrid(SKCanvas canvas) => Cells(canvas, 45, 115, 10, 10, 45, 45, (column, row) => (column < 4, row < 3) switch
    {
        (true, true) => Green,
        (true, false) => Yellow,
        (false, true) => Blue,
        _ => Color.White,
    });

    private static void Layers(SKCanvas canvas)
    {
        const int side = 100, slant = 48;
        foreach (var (top, color) in new[] { (500, Blue), (400, Purple), (180, Orange) })
            for (var depth = 1; depth >= 0; depth--)
                for (var i = 0; i < 3; i++)
                {
                    var corner = $"M{72 + i * side + depth * slant} {top - depth * slant}";
                    Face($"{corner}h{side}v{side}h-{side}Z", color);
                    Face($"{corner}l{slant} -{slant}h{side}l-{slant} {slant}Z", color.Shade(0.4f));
                    Face($"{corner}m{side} 0l{slant} -{slant}v{side}l-{slant} {slant}Z", color.Shade(-0.25f));
                }

        void Face(string outline, Color color)
        {
            using var fill = Brush.Fill(color);
            using var edge = Brush.Stroke(Ink, 4);
            canvas.Draw(outline, fill);
            canvas.Draw(outline, edge);
        }
    }

    private static void GiftBags(SKCanvas canvas)
    {
        foreach (var (x, y) in new[] { (155, 130), (385, 130), (155, 430), (385, 430) })
        {
            canvas.Limb($"M{x - 42} {y + 6}c0 -85 84 -85 84 0", 14, Purple);
            canvas.Clay(Brush.Rounded(x - 98, y, x + 98, y + 185, 22), Color.White, 10);
            for (var i = -1; i <= 1; i++)
                canvas.Clay(Brush.Oval(x + i * 58, y + 132, 26, 26), Red);
            foreach (var side in new[] { -1, 1 })
                canvas.Clay(Brush.Polygon(x + side * 42, y + 58, 42, 5, 0.5f), Yellow);
        }
    }

    private static void Juice(SKCanvas canvas)
    {
        foreach (var (x, color) in new[] { (85, Orange), (175, Orange), (265, Orange), (370, Blue), (460, Blue) })
        {
            canvas.Clay(Brush.Path($"M{x - 40} 80h80l-10 120h-60Z"), Color.White, 6);
            canvas.Clay(Brush.Path($"M{x - 31} 105h62l-8 87h-46Z"), color, 8);
        }

        canvas.Limb("M370 345c120 0 120 190 0 190", 28, Color.White);
        canvas.Clay(Brush.Path("M110 280H380V580Q380 620 340 620H190Q150 620 150 580V335Z"), Color.White, 10);
        canvas.Clay(Brush.Rounded(168, 370, 362, 602, 28), Orange.Shade(0.25f), 16);
        canvas.Clay(Brush.Oval(265, 486, 66, 66), Orange, 8);
        canvas.Limb("M265 434v104M220 460l90 52M220 512l90 -52", 8, Tint.Yellow.Upper);
    }

    private static void Plus(SKCanvas canvas, int x, int y) => canvas.Limb($"M{x - 48} {y}h96M{x} {y - 48}v96", 32, Red);

    /// <param name="apart">Between the columns.</param>
    private static void Cells(
        SKCanvas canvas, int left, int top, int columns, int rows, int width, int height, Func<int, int, Color> colorOf, int apart = 0)
    {
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var (x, y) = (left + column * (width + apart), top + row * height);
                canvas.Clay(Brush.Rounded(x + 2, y + 2, x + width - 2, y + height - 2, 7), colorOf(column, row), 4);
            }
    }
}
