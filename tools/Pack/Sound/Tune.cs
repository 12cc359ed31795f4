using System.Globalization;

namespace Tolvik.Pack.Sound;

/// <summary>One note of a tune: when it starts and how long it is held, in seconds; where it sounds, from -1 (left) to 1.</summary>
public readonly record struct Note(string Voice, double Hz, double Start, double Seconds, double Gain, double Pan, double Room);

/// <summary>
/// A tune written as text:
/// <code>
/// tempo 108                        beats a minute; "beats 3" makes a waltz, "swing 0.2" lets it dance
/// chords C Am F G                  one a bar; they give the tune its length
///
/// bass octave 2 gain 0.8:          a voice of <see cref="Instruments"/>; also "pan -0.3" and "room 0.5"
///   1 - 5 - | 1 - 3 5 | %          its bars, which repeat to the end of the tune
/// </code>
/// The signs of a bar share its time evenly: "E5" a note, "3" a tone of the chord (1 root, 3 third, 5 fifth, 8 octave),
/// "1+3+5" together, "x" a beat of a drum, "-" holds on, "." is silent, "!" after a sign makes it strong. "%" repeats a bar.
/// </summary>
public sealed class Tune
{
    private readonly List<Note> notes = [];
    private readonly List<Chord> chords = [];
    private double tempo = 100, beats = 4, swing;

    public IReadOnlyList<Note> Notes => notes;

    public double Seconds => chords.Count * beats * 60 / tempo;

    public static Tune Parse(string text)
    {
        var tune = new Tune();
        Line? line = null;
        var lines = new List<Line>();
        foreach (var row in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var words = row.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (row.StartsWith('#'))
                continue;
            if (row.EndsWith(':'))
                lines.Add(line = new(row[..^1]));
            else if (line != null)
                line.AddBars(row);
            else if (words[0] == "chords")
                tune.chords.AddRange(words[1..].Select(word => Chord.Parse(word) ?? throw new FormatException($"\"{word}\" is no chord")));
            else if (words[0] == "tempo")
                tune.tempo = Sounds.Number(words[1]);
            else if (words[0] == "beats")
                tune.beats = Sounds.Number(words[1]);
            else if (words[0] == "swing")
                tune.swing = Sounds.Number(words[1]);
            else
                throw new FormatException($"\"{row}\" says nothing about a tune");
        }
        foreach (var voice in lines)
            tune.Play(voice);
        return tune.notes.Count > 0 ? tune : throw new FormatException("it has no notes");
    }

    private void Play(Line line)
    {
        for (var bar = 0; bar < chords.Count; bar++)
        {
            var signs = line.Bars[bar % line.Bars.Count];
            for (var i = 0; i < signs.Length; i++)
            {
                if (signs[i] is "." or "-")
                    continue;
                var end = i + 1;
                while (end < signs.Length && signs[end] == "-")
                    end++;
                var (from, to) = (Time(bar, i, signs.Length), Time(bar, end, signs.Length));
                var strong = signs[i].EndsWith('!') ? 1.35 : 1;
                var together = signs[i].TrimEnd('!').Split('+');
                for (var n = 0; n < together.Length; n++)
                    // Fingers don't strike together to the very moment.
                    notes.Add(new(line.Voice, Hz(together[n], chords[bar], line.Octave), from + n * 0.012, to - from, line.Gain * strong, line.Pan, line.Room));
            }
        }
    }

    private double Time(int bar, int sign, int signs)
    {
        var beat = (bar + (double)sign / signs) * beats;
        var (whole, part) = (Math.Floor(beat + 1e-9), Math.Max(0, beat - Math.Floor(beat + 1e-9)));
        var half = 0.5 + swing / 2;
        return (whole + (part < 0.5 ? part * 2 * half : half + (part - 0.5) * 2 * (1 - half))) * 60 / tempo;
    }

    private static double Hz(string sign, Chord chord, int octave) =>
        sign == "x" ? Pitch.Hz(octave * 12)
        : int.TryParse(sign, CultureInfo.InvariantCulture, out var degree) && degree > 0 ? Pitch.Hz(chord.HalfSteps(degree, octave))
        : Pitch.TryNote(sign, out var hz) ? hz
        : throw new FormatException($"\"{sign}\" is no note");

    /// <summary>What one voice plays.</summary>
    private sealed class Line
    {
        public readonly string Voice;
        public readonly int Octave = 4;
        public readonly double Gain = 0.5, Pan, Room = 0.4;
        public readonly List<string[]> Bars = [];

        public Line(string head)
        {
            var words = head.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            Voice = Instruments.Has(words[0]) ? words[0] : throw new FormatException($"there is no voice \"{words[0]}\"");
            for (var i = 1; i + 1 < words.Length; i += 2)
                switch (words[i])
                {
                    case "octave": Octave = (int)Sounds.Number(words[i + 1]); break;
                    case "gain": Gain = Sounds.Number(words[i + 1]); break;
                    case "pan": Pan = Sounds.Number(words[i + 1]); break;
                    case "room": Room = Sounds.Number(words[i + 1]); break;
                    default: throw new FormatException($"\"{words[i]}\" means nothing to a voice");
                }
        }

        public void AddBars(string row)
        {
            foreach (var bar in row.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                Bars.Add(bar == "%" ? Bars[^1] : bar.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        }
    }
}
