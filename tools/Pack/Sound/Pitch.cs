namespace Tolvik.Pack.Sound;

/// <summary>Names of notes and chords.</summary>
public static class Pitch
{
    /// <summary>"A4" is 440 Hz; "F#3" and "Bb5" are notes too.</summary>
    public static bool TryNote(string text, out double hz)
    {
        hz = 0;
        if (text.Length < 2 || !TryStep(text[..^1], out var step, out var rest) || rest.Length > 0 || !char.IsAsciiDigit(text[^1]))
            return false;
        hz = Hz(step + 12 * (text[^1] - '0'));
        return true;
    }

    /// <summary>Half steps above C0 to swings a second.</summary>
    public static double Hz(int halfSteps) => 440 * Math.Pow(2, (halfSteps - 57) / 12.0);

    /// <summary>"C#m7": the half steps from C to its root, and what follows the root.</summary>
    public static bool TryStep(string text, out int step, out string rest)
    {
        step = text.Length == 0 ? -1 : "C D EF G A B".IndexOf(text[0]);
        rest = "";
        if (step < 0 || text[0] == ' ')
            return false;
        rest = text[1..];
        if (rest.StartsWith('#'))
            (step, rest) = (step + 1, rest[1..]);
        else if (rest.StartsWith('b'))
            (step, rest) = (step - 1, rest[1..]);
        return true;
    }
}

/// <summary>A chord such as "C", "Am", "G7", "Fmaj7", "Dsus4": the scale that stands on its root.</summary>
public sealed class Chord
{
    private readonly int root;
    private readonly int[] scale;

    private Chord(int root, int[] scale) => (this.root, this.scale) = (root, scale);

    public static Chord? Parse(string text)
    {
        if (!Pitch.TryStep(text, out var root, out var kind))
            return null;
        int[]? scale = kind switch
        {
            "" or "maj7" => [0, 2, 4, 5, 7, 9, 11],
            "7" => [0, 2, 4, 5, 7, 9, 10],
            "m" or "m7" => [0, 2, 3, 5, 7, 8, 10],
            "sus4" => [0, 2, 5, 5, 7, 9, 10],
            "sus2" => [0, 2, 2, 5, 7, 9, 11],
            _ => null,
        };
        return scale == null ? null : new(root, scale);
    }

    /// <summary>1 is the root, 3 the third, 5 the fifth, 8 the root above, 10 the third above that.</summary>
    public int HalfSteps(int degree, int octave) => root + 12 * octave + scale[(degree - 1) % 7] + 12 * ((degree - 1) / 7);
}
