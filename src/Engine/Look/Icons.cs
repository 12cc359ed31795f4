/*
 * Draws a sign into a box, in one colour and, if asked, with a shade beneath it. Shape gives each
 * sign as text: lines for a pen of a certain width, areas to fill, or both. Paint turns the text
 * into paths once, moves the canvas so that the middle of the sign's field meets the middle of the
 * box, and runs its inner Draw once or twice over the same paths.
 */
using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>Signs for round buttons and small marks.</summary>
public enum Icon
{
    /// <summary>
    /// A value added here needs a case in Shape as well; without one it falls to the empty default
    /// and paints nothing, with no error.
    /// </summary>
    Pause, Play, Back, Next, Up, Down, Home, Hint, Sound, SoundOff, Music, MusicOff, Replay, Close, Check, Menu, Settings,
    Plus, Minus, Help, Info, Person, Friends, Lock, Search, Mail, Shop, Edit, Trash, Eye, EyeOff, Speak, Hand, Trophy, Exit, Grid, Camera, Globe, NoSignal,
    FastForward, Rewind,
}

/// <summary>Signs drawn on a field of 24 × 24 with round pens.</summary>
internal static class Icons
{
    /// <param name="size">Part of the box that the sign fills.</param>
    public static void Paint(SKCanvas canvas, Icon icon, SKRect box, float size, Color color, Color? shade = null)
    {
        var (lines, width, areas) = Shape(icon);
        // An empty text means that the sign has no such part. It stays null, which Draw checks for
        // and using accepts.
        using var line = lines.Length > 0 ? Brush.Path(lines) : null;
        using var area = areas.Length > 0 ? Brush.Path(areas) : null;
        canvas.Save();
        // The calls apply to a point in reverse: first the field's middle (12, 12) goes to zero,
        // then comes the scale, then the move into the box. With a box 96 wide and size 0.5 the
        // scale is 2, so (24, 12) ends 24 to the right of the box's middle. Only the width counts,
        // so a box that isn't square doesn't stretch the sign.
        canvas.Translate(box.MidX, box.MidY);
        canvas.Scale(box.Width * size / 24);
        canvas.Translate(-12, -12);
        // The shade goes first, 1.1 field units lower, so that the sign itself covers all but its
        // lower edges. The drop grows with the sign: at scale 2 it is 2.2.
        if (shade is { } dark)
            Draw(dark.WithAlpha(0.55f), 1.1f);
        Draw(color, 0);
        canvas.Restore();

        void Draw(Color ink, float drop)
        {
            // Moves the canvas only for this pass. The opposite move at the end is needed because
            // the next pass starts from the same place; without it the sign would sink along with
            // its shade.
            canvas.Translate(0, drop);
            // Its round ends also make the dots: the one in Help is a line just 0.1 long, which
            // this pen of 3.8 turns into a spot. Signs without lines give a width of 0, but then
            // nothing is drawn with it.
            using var pen = Brush.Stroke(ink, width);
            if (line != null)
                canvas.DrawPath(line, pen);
            // Filled and outlined at once: the pen adds 0.8 units all round and, with its round
            // joins, softens corners such as those of the triangle in Play. Areas come out that
            // much larger than their text says.
            using var fill = Brush.Stroke(ink, 1.6f);
            fill.Style = SKPaintStyle.StrokeAndFill;
            if (area != null)
                canvas.DrawPath(area, fill);
            canvas.Translate(0, -drop);
        }
    }

    /// <summary>Lines with the width of their pen, and filled areas.</summary>
    private static (string Lines, float Width, string Areas) Shape(Icon icon) => icon switch
    {
        Icon.Pause => ("M7.5 4.5V19.5M16.5 4.5V19.5", 5, ""),
        Icon.Play => ("", 0, "M7.5 4.2L19.5 12L7.5 19.8Z"),
        Icon.FastForward => ("", 0, "M4 6L12 12L4 18ZM13.5 6L21.5 12L13.5 18Z"),
        Icon.Rewind => ("", 0, "M20 6L12 12L20 18ZM10.5 6L2.5 12L10.5 18Z"),
        Icon.Back => ("M15 4.5L7.5 12L15 19.5", 4.4f, ""),
        Icon.Next => ("M9 4.5L16.5 12L9 19.5", 4.4f, ""),
        Icon.Up => ("M4.5 15.5L12 8L19.5 15.5", 4.4f, ""),
        Icon.Down => ("M4.5 8.5L12 16L19.5 8.5", 4.4f, ""),
        Icon.Home => ("M3 11.5L12 3.8L21 11.5", 3, "M6 12.2L12 7.4L18 12.2V20H14.6V15H9.4V20H6Z"),
        Icon.Hint => ("M9.6 19.6H14.4M10.6 22.4H13.4", 2.2f, "M9.4 16.2C9.4 13.6 6 12.4 6 8.4A6 6 0 0 1 18 8.4C18 12.4 14.6 13.6 14.6 16.2Z"),
        Icon.Sound => ("M16 8.6A5 5 0 0 1 16 15.4M18.8 5.4A9.4 9.4 0 0 1 18.8 18.6", 2.4f, "M3 9.4H6.6L12 4.8V19.2L6.6 14.6H3Z"),
        Icon.SoundOff => ("M16.2 9.2L21.6 14.8M21.6 9.2L16.2 14.8", 2.6f, "M3 9.4H6.6L12 4.8V19.2L6.6 14.6H3Z"),
        Icon.Music => ("M9 17.4V5.6L19 3.8V15.4M9 9L19 7.2", 2.4f, "M9 17.6A2.9 2.5 0 1 1 3.2 17.6A2.9 2.5 0 1 1 9 17.6ZM19 15.6A2.9 2.5 0 1 1 13.2 15.6A2.9 2.5 0 1 1 19 15.6Z"),
        Icon.MusicOff => ("M8 17.4V5.6L15 4.2V8M16.4 13L21.8 18.6M21.8 13L16.4 18.6", 2.4f, "M8 17.6A2.9 2.5 0 1 1 2.2 17.6A2.9 2.5 0 1 1 8 17.6Z"),
        Icon.Replay => ("M18.6 15.6A7.6 7.6 0 1 1 17.4 6.6", 3.4f, "M19.6 2.6V9.6H12.8Z"),
        Icon.Close => ("M5.5 5.5L18.5 18.5M18.5 5.5L5.5 18.5", 4.6f, ""),
        Icon.Check => ("M4 12.8L9.6 18.2L20 6.2", 4.6f, ""),
        Icon.Menu => ("M4.5 5.6H19.5M4.5 12H19.5M4.5 18.4H19.5", 3.8f, ""),
        Icon.Settings => ("M12 2.6V5M12 19V21.4M2.6 12H5M19 12H21.4M5.36 5.36L7.05 7.05M16.95 16.95L18.64 18.64M5.36 18.64L7.05 16.95M16.95 7.05L18.64 5.36M12 6.4A5.6 5.6 0 1 1 12 17.6A5.6 5.6 0 1 1 12 6.4", 4, ""),
        Icon.Plus => ("M12 4.5V19.5M4.5 12H19.5", 4.8f, ""),
        Icon.Minus => ("M4.5 12H19.5", 4.8f, ""),
        Icon.Help => ("M7.4 7.8A4.7 4.7 0 1 1 13.6 12.4C12.4 12.9 12 13.6 12 15M12 20.2V20.3", 3.8f, ""),
        Icon.Info => ("M12 4.4V4.5M12 10.4V19.6", 4.6f, ""),
        Icon.Person => ("", 0, "M16.2 7.4A4.2 4.2 0 1 1 7.8 7.4A4.2 4.2 0 1 1 16.2 7.4ZM4.4 20.4C4.4 12 19.6 12 19.6 20.4Z"),
        Icon.Friends => ("", 0, "M11.8 8A3.3 3.3 0 1 1 5.2 8A3.3 3.3 0 1 1 11.8 8ZM2.6 18.6C2.6 12.2 14.4 12.2 14.4 18.6ZM19.2 9.2A2.5 2.5 0 1 1 14.2 9.2A2.5 2.5 0 1 1 19.2 9.2ZM16.4 14.2C18.6 13.4 21.6 14.4 21.6 18.6H16.8Z"),
        Icon.Lock => ("M7.8 11V8A4.2 4.2 0 0 1 16.2 8V11", 2.8f, "M5.6 11.6H18.4V20.2H5.6Z"),
        Icon.Search => ("M16.4 10.2A6.2 6.2 0 1 1 4 10.2A6.2 6.2 0 1 1 16.4 10.2M15.4 15.4L20.4 20.4", 3.4f, ""),
        Icon.Mail => ("M3.6 6H20.4V18.4H3.6ZM4 6.8L12 13.2L20 6.8", 2.8f, ""),
        Icon.Shop => ("M8 9V7.4A4 4 0 0 1 16 7.4V9", 2.6f, "M5 9.4H19L20 20.4H4Z"),
        Icon.Edit => ("", 0, "M4 20L5.2 15L16 4.2L19.8 8L9 18.8Z"),
        Icon.Trash => ("M4.6 6.6H19.4M9.6 3.8H14.4", 2.6f, "M6.4 10H17.6L16.6 20.4H7.4Z"),
        Icon.Eye => ("M2.8 12C7.4 4.4 16.6 4.4 21.2 12C16.6 19.6 7.4 19.6 2.8 12Z", 2.6f, "M14 12A2 2 0 1 1 10 12A2 2 0 1 1 14 12Z"),
        Icon.EyeOff => ("M2.8 12C7.4 4.4 16.6 4.4 21.2 12C16.6 19.6 7.4 19.6 2.8 12ZM5 20L19 4", 2.6f, ""),
        Icon.Speak => ("M4 5H20V15.6H11L6.6 19.8V15.6H4ZM8.4 10.3H8.5M12 10.3H12.1M15.6 10.3H15.7", 2.6f, ""),
        Icon.Hand => ("M9 13V4.4M12.6 11V8.6M16 11.6V9.6M19.2 13.4V11.6", 3.4f, "M7.6 12.4H20.4C20.4 18 18.8 21 14.4 21C10.4 21 8.6 18.4 4.4 13.8Z"),
        Icon.Trophy => ("M6.6 5.4H3.4C3.4 9.6 5 11 7.4 11.2M17.4 5.4H20.6C20.6 9.6 19 11 16.6 11.2M12 14V18M8.4 20.4H15.6", 2.4f, "M7 3.8H17V8.6A5 5.6 0 0 1 7 8.6Z"),
        Icon.Exit => ("M10.4 4.4H5V19.6H10.4M10.6 12H19.4M15.4 7.6L19.8 12L15.4 16.4", 3.2f, ""),
        Icon.Grid => ("M6.5 6.5H6.6M12 6.5H12.1M17.5 6.5H17.6M6.5 12H6.6M12 12H12.1M17.5 12H17.6M6.5 17.5H6.6M12 17.5H12.1M17.5 17.5H17.6", 4, ""),
        Icon.Camera => ("M15.2 13A3.2 3.2 0 1 1 8.8 13A3.2 3.2 0 1 1 15.2 13M3.6 7.8H7.4L9 5H15L16.6 7.8H20.4V18.8H3.6Z", 2.6f, ""),
        Icon.Globe => ("M20.6 12A8.6 8.6 0 1 1 3.4 12A8.6 8.6 0 1 1 20.6 12M3.8 12H20.2M12 3.6C7.6 8 7.6 16 12 20.4C16.4 16 16.4 8 12 3.6", 2.2f, ""),
        Icon.NoSignal => ("M2.6 9.6A14 14 0 0 1 21.4 9.6M6.6 13.8A8.4 8.4 0 0 1 17.4 13.8M12 18.8V18.9M5.4 4.2L19.6 19.4", 2.6f, "M13 18.8A1 1 0 1 1 11 18.8A1 1 0 1 1 13 18.8Z"),
        _ => ("", 0, ""),
    };
}
