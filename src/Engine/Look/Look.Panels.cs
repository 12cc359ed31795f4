using SkiaSharp;

namespace Tolvik.Engine;

public static partial class Look
{
    /// <summary>Sets what is white or clear apart from bright ground.</summary>
    private static readonly Color Outline = 0x5A3A2A8C;

    /// <summary>White card with a lip: a question, a list, a message.</summary>
    public static Picture Card(float width, float height, Tint? tint = null)
    {
        tint ??= Tint.White;
        var slab = new Slab(Math.Min(60, height * 0.32f), 14);
        return Paint($"{tint.Name} card", width, height, canvas =>
        {
            slab.Paint(canvas, width, height, tint);
            using var edge = Brush.Stroke(tint.Lip.WithAlpha(0.55f), 3);
            canvas.DrawRoundRect(new(1.5f, 1.5f, width - 1.5f, height - slab.Lip - 1.5f), slab.Radius - 1.5f, slab.Radius - 1.5f, edge);
        }, slab.Border);
    }

    /// <summary>Large pale machine or board that holds displays, slots and tiles.</summary>
    public static Picture Board(float width, float height)
    {
        var slab = new Slab(Math.Min(116, height * 0.3f), 18);
        var tint = new Tint("board", 0xF8F9FF, 0xC6CBED, 0x7A7D96, Tint.White.Ink);
        return Paint("board", width, height, canvas =>
        {
            slab.Paint(canvas, width, height, tint);
            using var rim = Brush.Stroke(0x8C96DC, 7);
            canvas.DrawRoundRect(new(3.5f, 3.5f, width - 3.5f, height - slab.Lip - 3.5f), slab.Radius - 3.5f, slab.Radius - 3.5f, rim);
            using var light = Brush.Stroke(Color.White.WithAlpha(0.75f), 4);
            canvas.DrawRoundRect(new(9, 9, width - 9, height - slab.Lip - 9), slab.Radius - 9, slab.Radius - 9, light);
        }, slab.Border);
    }

    /// <summary>Dark screen for a sum or a number in light letters.</summary>
    public static Picture Display(float width, float height)
    {
        var radius = Math.Min(56, height * 0.34f);
        return Paint("display", width, height, canvas =>
        {
            new Slab(radius, 0, Gloss: 0.2f).Paint(canvas, width, height, Tint.Night);
            // Sunk into its board: shade under the upper edge, light on the lower one.
            using var edge = Brush.Vertical(0, height, Color.Black.WithAlpha(0.45f), Color.White.WithAlpha(0), Color.White.WithAlpha(0.28f)).Stroked(4);
            canvas.DrawRoundRect(new(2, 2, width - 2, height - 2), radius - 2, radius - 2, edge);
        }, Edges.All(radius + 2));
    }

    /// <summary>Tray of frosted glass below tiles that wait to be taken: its face shows on dark ground, its edge on bright.</summary>
    public static Picture Tray(float width, float height)
    {
        var radius = Math.Min(68, height * 0.3f);
        return Paint("tray", width, height, canvas =>
        {
            var face = new SKRoundRect(new(4, 4, width - 4, height - 12), radius - 4);
            using (var frost = Brush.Vertical(0, height, 0x70FFFFFF, 0x58FFFFFF))
                canvas.DrawRoundRect(face, frost);
            using (var edge = Brush.Fill(Outline))
                canvas.DrawRoundRectDifference(new(new(0, 0, width, height), radius), face, edge);
            face.Deflate(3, 3);
            using var rim = Brush.Stroke(Color.White.WithAlpha(0.85f), 6);
            canvas.DrawRoundRect(face, rim);
        }, new(radius + 2, radius + 10, radius + 2, radius + 2));
    }

    /// <summary>Dark glass pill behind a name, a score or a number of coins.</summary>
    public static Picture Pill(float width, float height) => Paint("pill", width, height, canvas =>
    {
        var (radius, body) = (height / 2, Color.Hex(0xEB2C3270));
        new Slab(radius, 0, Gloss: 0.2f).Paint(canvas, width, height, new("pill", body.Shade(0.06f), body.Shade(-0.1f), body, body));
        using var rim = Brush.Vertical(0, height, Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0.34f)).Stroked(5);
        canvas.DrawRoundRect(new(2.5f, 2.5f, width - 2.5f, height - 2.5f), radius - 2.5f, radius - 2.5f, rim);
    }, Edges.All(height / 2 + 2));

    /// <summary>Message box: a coloured frame with a white sheet inside.</summary>
    public static Picture Dialog(float width, float height, Tint? tint = null)
    {
        tint ??= Tint.Indigo;
        var slab = new Slab(84, 18, Rim: 5);
        return Paint($"{tint.Name} dialog", width, height, canvas =>
        {
            slab.Paint(canvas, width, height, tint);
            canvas.Translate(26, 26);
            using var shade = Brush.Fill(tint.Lip.WithAlpha(0.35f));
            canvas.DrawRoundRect(new(0, -5, width - 52, height - 70), 60, 60, shade);
            new Slab(60, 0).Paint(canvas, width - 52, height - 70, Tint.White);
        }, new(92, 112, 92, 92));
    }

    /// <summary>Coloured frame with nothing inside: marks a place or a picture.</summary>
    public static Picture Frame(float width, float height, Tint? tint = null)
    {
        tint ??= Tint.Yellow;
        return Paint($"{tint.Name} frame", width, height, canvas =>
        {
            foreach (var (color, inset, line) in new[] { (tint.Lip, 8f, 16f), (tint.Lower, 7f, 11f), (tint.Upper, 5.5f, 4f) })
            {
                using var paint = Brush.Stroke(color, line);
                canvas.DrawRoundRect(new(inset, inset, width - inset, height - inset), 36, 36, paint);
            }
        }, Edges.All(46));
    }

    /// <summary>Empty place for a tile, with a faint face.</summary>
    public static Picture Slot(float width, float height)
    {
        var radius = Math.Min(width, height) * 0.25f;
        var tint = new Tint("slot", 0xDDE1F7, 0xADB4E5, 0x6E739A, 0x7580CF);
        return Paint("slot", width, height, canvas =>
        {
            new Slab(radius, 8, Gloss: 0.3f).Paint(canvas, width, height, tint);
            using var rim = Brush.Stroke(tint.Ink, 6);
            canvas.DrawRoundRect(new(3, 3, width - 3, height - 11), radius - 3, radius - 3, rim);
        }, new(radius + 4, radius + 10, radius + 4, radius + 4));
    }

    /// <summary>Sunk into a card or lying on a backdrop: a place to write in.</summary>
    public static Picture Field(float width, float height)
    {
        var radius = Math.Min(42, height * 0.32f);
        return Paint("field", width, height, canvas =>
        {
            using var face = Brush.Vertical(0, 26, 0xDDE1F7, Color.White);
            canvas.DrawRoundRect(new(0, 0, width, height), radius, radius, face);
            using var rim = Brush.Stroke(0x9AA3E6, 6);
            canvas.DrawRoundRect(new(3, 3, width - 3, height - 3), radius - 3, radius - 3, rim);
        }, Edges.All(radius + 2));
    }

    /// <summary>Dashed outline of a place where something is to be put.</summary>
    public static Picture DashedSlot(float width, float height) => Paint("dashed slot", width, height, canvas =>
    {
        var radius = Math.Min(width, height) * 0.25f;
        var box = new SKRect(5, 5, width - 5, height - 5);
        using var fill = Brush.Fill(Color.White.WithAlpha(0.24f));
        canvas.DrawRoundRect(box, radius, radius, fill);
        // Whole dashes all the way round, so that no seam shows.
        var length = 2 * (box.Width + box.Height) - (8 - 2 * MathF.PI) * radius;
        var dash = length / MathF.Max(8, MathF.Round(length / 36));
        foreach (var (color, thick) in new[] { (Outline.WithAlpha(0.75f), 10f), (Color.White, 5f) })
        {
            using var line = Brush.Stroke(color, thick);
            using var dashes = SKPathEffect.CreateDash([dash * 0.5f, dash * 0.5f], 0);
            line.PathEffect = dashes;
            canvas.DrawRoundRect(box, radius, radius, line);
        }
    });

    /// <summary>Channel of a progress bar or a slider.</summary>
    public static Picture Bar(float width, float height) => Paint("bar", width, height, canvas =>
    {
        new Slab(height / 2, 0).Paint(canvas, width, height, Tint.Night);
        using var rim = Brush.Stroke(Color.White.WithAlpha(0.45f), 4);
        canvas.DrawRoundRect(new(2, 2, width - 2, height - 2), height / 2 - 2, height / 2 - 2, rim);
    }, Edges.All(height / 2));

    /// <summary>What fills the channel; a little smaller than it on every side looks best.</summary>
    public static Picture BarFill(float width, float height, Tint? tint = null)
    {
        tint ??= Tint.Yellow;
        return Paint($"{tint.Name} bar fill", width, height, canvas => new Slab(height / 2, 0, Gloss: 0.5f).Paint(canvas, width, height, tint), Edges.All(height / 2));
    }

    /// <summary>Speech bubble; its tail hangs from the lower edge at this part of the width.</summary>
    public static Picture Bubble(float width, float height, float tail = 0.25f) => Paint($"bubble {tail:0.##}", width, height, canvas =>
    {
        var corner = Math.Min(90, width / 2);
        var (bottom, foot) = (height - 44, Math.Clamp(width * tail, corner, width - corner));
        var bend = tail <= 0.5f ? -44 : 44;
        using var box = Brush.Rounded(0, 0, width, bottom, Math.Min(56, bottom / 2));
        using var hook = Brush.Path($"M{foot - 34} {bottom - 6}Q{foot - 22} {bottom + 26} {foot + bend} {height - 12}Q{foot + 16} {bottom + 22} {foot + 34} {bottom - 6}Z");
        using var body = box.Op(hook, SKPathOp.Union);
        using var lip = Brush.Fill(Tint.White.Lip);
        canvas.Translate(0, 10);
        canvas.DrawPath(body, lip);
        canvas.Translate(0, -10);
        using var face = Brush.Vertical(0, bottom, Tint.White.Upper, Tint.White.Lower);
        canvas.DrawPath(body, face);
    });
}
