using Tolvik.Engine;
using Tolvik.Pack.Sound;

namespace Tolvik.Pack;

/// <summary>Plays the tunes of the folder music and packs each as a sound that loops without a seam.</summary>
public static class Tunes
{
    private const int Rate = 32000;

    /// <summary>Music lies under everything else.</summary>
    private const double Level = 0.075;

    public static void Pack(string source, Output output) =>
        Parallel.ForEach(Directory.EnumerateFiles(Path.Combine(source, "music"), "*.tune"), file =>
        {
            var name = Path.GetFileNameWithoutExtension(file);
            var text = File.ReadAllText(file);
            try
            {
                output.Make($"music/{name}.wav", text, () => SoundFile.WriteWave(Play(Tune.Parse(text))));
            }
            catch (FormatException e)
            {
                output.Complain($"music/{name}.tune", $"it can't be played: {e.Message}.");
            }
        });

    public static AudioSamples Play(Tune tune)
    {
        var length = (int)Math.Round(tune.Seconds * Rate);
        var (left, right, room) = (new float[length], new float[length], new float[length]);
        var played = new Dictionary<(string, double, double), float[]>();
        foreach (var note in tune.Notes)
        {
            if (!played.TryGetValue((note.Voice, note.Hz, note.Seconds), out var sound))
                played[(note.Voice, note.Hz, note.Seconds)] = sound = Instruments.Play(note.Voice, note.Hz, note.Seconds, Rate);
            var start = (int)(note.Start * Rate);
            var (toLeft, toRight) = ((float)(note.Gain * Math.Sqrt(0.5 - note.Pan / 2)), (float)(note.Gain * Math.Sqrt(0.5 + note.Pan / 2)));
            var toRoom = (float)(note.Gain * note.Room);
            // A note that rings on past the end is added at the beginning, since the tune is played in a loop.
            for (var (i, at) = (0, start % length); i < sound.Length; i++, at = at + 1 == length ? 0 : at + 1)
            {
                left[at] += sound[i] * toLeft;
                right[at] += sound[i] * toRight;
                room[at] += sound[i] * toRoom;
            }
        }
        Room.Add(room, left, right, Rate);
        var both = new float[length * 2];
        for (var i = 0; i < length; i++)
            (both[2 * i], both[2 * i + 1]) = (left[i], right[i]);
        return Loudness.Level(both, Rate, 2, Level, moment: 3);
    }
}
