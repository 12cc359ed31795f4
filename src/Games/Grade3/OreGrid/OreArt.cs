using Tolvik.Engine;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>The ores, the rock in which they sit, and the colours that say what has become of them.</summary>
static class OreArt
{
    public const int Kinds = 4;

    public static readonly Color Ink = new(70 / 255f, 39 / 255f, 17 / 255f), Checked = 0xFF8400, Mistake = 0xFF0000;

    /// <summary>Behind an ore that the child has taken, and behind one that stays marked.</summary>
    public static readonly Color Chosen = 0xFFFFFF, Fixed = 0xFFAE00;

    public static readonly Color Rock = 0x54446A;

    /// <summary>How much of its cell an ore fills.</summary>
    private const float Filled = 0.96f;

    /// <summary>A lump of stone with a crystal in it.</summary>
    public static Picture Ore(int kind, float pitch) => Look.Paint($"ore {kind}", pitch * Filled, pitch * Filled, canvas =>
    {
        canvas.Scale(pitch * Filled / 100);
        Color gem = kind switch { 0 => 0x3FC6E8, 1 => 0xB47CF2, 2 => 0xF56FA6, _ => 0x55D08A };
        canvas.Clay(Brush.Polygon(50, 52, 46, 7, round: 0.5f), 0x8F7F9E, 6, strength: 0.7f);
        canvas.Clay(Brush.Path("M50 12L78 34L70 74L50 88L30 74L22 34Z"), gem, 6);
        using var facet = Brush.Fill(0x70FFFFFF);
        canvas.Draw("M50 12L78 34L50 42L22 34Z", facet);
        using var edge = Brush.Stroke(0x50FFFFFF, 3);
        canvas.Draw("M50 42V88", edge);
    });

    public static Picture Highlight(float pitch) => Look.Rounded(pitch - 4, pitch - 4, 18);

    /// <summary>The face of the mine: dark rock in a frame of beams, with a faint line between any two ores.</summary>
    public static Picture Wall(Games.Shared.CellLayout layout)
    {
        const float beam = 18;
        var (width, height) = (layout.Size.X + 2 * beam, layout.Size.Y + 2 * beam);
        return Look.Paint("ore wall", width, height, canvas =>
        {
            canvas.Clay(Brush.Rounded(0, 0, width, height, 30), 0xB9783F, strength: 0.6f);
            canvas.Clay(Brush.Rounded(beam - 6, beam - 6, width - beam + 6, height - beam + 6, 20), Rock, 4, strength: 0.3f);
            using var line = Brush.Stroke(0x18FFFFFF, 3);
            for (var column = 1; column < layout.Columns; column++)
                canvas.DrawLine(beam + column * layout.Pitch, beam, beam + column * layout.Pitch, height - beam, line);
            for (var row = 1; row < layout.Rows; row++)
                canvas.DrawLine(beam, beam + row * layout.Pitch, width - beam, beam + row * layout.Pitch, line);
        }, sharpest: 1);
    }
}
