using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VirusGrid;

public enum Inhabitant
{
    Healthy,
    Asleep,
    Virus,
    TamedVirus,
}

static class VirusArt
{
    public static readonly Color Columns = 0x62C4F2, Rows = 0xF79AC0, Crossing = 0x9A6BE0, Alarm = 0xF0506A, Dark = 0x262C5E;

    private static readonly Color Ink = 0x2A2A50, Iron = 0x4A4F86;

    public static Cast.Creature Teacher => (Animals.Owl with { Name = "computer owl" });

    public static Cast.Creature Mechanic => (Animals.Panda with { Name = "computer panda", Suit = 0xF2884B }).Wearing(Hat.Cap);

    public static Picture Solved(TenthsProduct product, float side) =>
        FractionArea.Picture(new(product.Columns, 10), new(product.Rows, 10), side, side, Tint.Blue, Tint.Pink);

    /// <summary>Yellow and blue by turns, so that each can be told from the next.</summary>
    public static Color Charge(int index) => index % 2 == 0 ? 0xFFC23Du : 0x4FB4F5u;

    /// <summary>The dividend on a screen of hundredths, row by row, in as many shares as the divisor fits into it.</summary>
    /// <param name="counted">So many shares have their colour already.</param>
    public static Picture Shares(DecimalQuotient quotient, float width, float height, int counted) =>
        Look.Paint($"{counted} shares of {quotient.Question}", width, height, canvas =>
    {
        var (across, down) = (width / 10, height / 10);
        for (var i = 0; i < DecimalQuotient.Cells; i++)
        {
            var share = i / quotient.Divisor;
            Color color = i >= quotient.Dividend ? 0xE4E8FBu : share >= counted ? 0xA9B2DCu : Charge(share);
            using var cell = Brush.Fill(color);
            canvas.DrawRoundRect(i % 10 * across + 1.5f, i / 10 * down + 1.5f, across - 3, down - 3, 6, 6, cell);
        }
    });

    /// <summary>Who lives in a cell of the computer: a chip with a face, or a virus.</summary>
    public static Picture Chip(Inhabitant who) => Look.Paint($"computer's {who}", 50, 50, canvas =>
    {
        if (who is Inhabitant.Virus or Inhabitant.TamedVirus)
        {
            Color color = who == Inhabitant.Virus ? 0x8EE04Au : 0xC8CCE8u;
            for (var i = 0; i < 8; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
                canvas.Limb($"M25 25L{25 + 21 * cos:0.#} {25 + 21 * sin:0.#}", 5, color);
            }
            canvas.Clay(Brush.Oval(25, 25, 16, 16), color, 3);
        }
        else
        {
            canvas.Limb("M15 4V46M25 4V46M35 4V46", 4, 0xFFD24A);
            canvas.Clay(Brush.Rounded(7, 8, 43, 42, 10), who == Inhabitant.Healthy ? 0xFFF4DCu : 0xB8BCD8u, 3);
        }
        using var line = Brush.Stroke(Ink, 3);
        using var eye = Brush.Fill(Ink);
        if (who is Inhabitant.Healthy or Inhabitant.Virus)
        {
            canvas.DrawCircle(19, 22, 3, eye);
            canvas.DrawCircle(31, 22, 3, eye);
        }
        else
            canvas.Draw("M15 22H22M28 22H35", line);
        canvas.Draw(who switch
        {
            Inhabitant.Healthy => "M18 30Q25 37 32 30",
            Inhabitant.Virus => "M18 33L22 30L26 33L30 30L33 33",
            _ => "M21 32H29",
        }, line);
    });

    /// <summary>A cell to be tinted, in which a virus can be made out.</summary>
    public static Picture Infected(int width, int height, float radius = 0) =>
        Look.Paint($"infected cell {width}x{height}", width, height, canvas =>
    {
        using var cell = Brush.Fill(0xFFFFFF);
        canvas.DrawRoundRect(new(0, 0, width, height), radius, radius, cell);
        canvas.Translate(width / 2f, height / 2f);
        using var shade = Brush.Fill(0xC4C4D4);
        using var spike = Brush.Stroke(0xC4C4D4, 5);
        for (var i = 0; i < 8; i++, canvas.RotateDegrees(45))
            canvas.DrawLine(0, 0, 20, 0, spike);
        canvas.DrawCircle(0, 0, 15, shade);
        using var eye = Brush.Fill(Dark);
        canvas.DrawCircle(-6, -2, 3, eye);
        canvas.DrawCircle(6, -2, 3, eye);
    });

    /// <summary>A hundred dark places.</summary>
    public static Picture Cells(int pitch) => Look.Paint("virus grid", 10 * pitch, 10 * pitch, canvas =>
    {
        using var place = Brush.Fill(0x3A4280);
        for (var i = 0; i < 100; i++)
            canvas.DrawRoundRect(i % 10 * pitch + 2, i / 10 * pitch + 2, pitch - 4, pitch - 4, 8, 8, place);
    });

    /// <summary>A monitor with a dark glass; the cells lie on it.</summary>
    public static Picture Monitor(int width, int height) => Look.Paint($"infected monitor {width}x{height}", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, width, height, 46), 0xE8ECFF, 12);
        canvas.Clay(Brush.Rounded(16, 16, width - 16, height - 22, 32), Dark, 4, strength: 0.4f);
    });

    public static Picture Stick(Tint tint) => Look.Paint($"memory stick {tint.Name}", 170, 150, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, 170, 150, 30), tint.Lower, 9);
        canvas.Clay(Brush.Rounded(22, 14, 148, 132, 20), 0xFFFFFF, 3);
    });

    public static Picture Plug => Look.Paint("memory stick's plug", 90, 64, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, 90, 70, 8), 0xC8D0F0, 5);
        canvas.Clay(Brush.Rounded(18, 16, 36, 34, 3), Iron, 2);
        canvas.Clay(Brush.Rounded(54, 16, 72, 34, 3), Iron, 2);
    });

    /// <summary>The decimal point on its stem, over the handle that a finger takes.</summary>
    public static Picture Point => Look.Paint("decimal point", 110, 190, canvas =>
    {
        canvas.Limb("M55 20V120", 10, 0xF2884B);
        canvas.Clay(Brush.Oval(55, 20, 18, 18), 0xE0414F, 5);
        canvas.Clay(Brush.Oval(55, 135, 52, 52), 0xFF932A, 10);
        canvas.Clay(Brush.Path("M36 118L18 135L36 152ZM74 118L92 135L74 152Z"), 0xFFFFFF, 3);
    });
}
