/*
 * Turns a sound file's bytes into 16-bit samples, or only into their number, and writes samples
 * back as WAV. The first four bytes choose the way: RIFF goes to FindWave, which walks the chunks
 * and returns where the samples lie, and everything else goes to ReadVorbis, which lends a decoder
 * to the function it is given. SoundReader calls FindWave too, with just the head of a file, and
 * streams the samples itself. Nothing is kept between calls.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using NVorbis;

namespace Tolvik.Engine;

/// <summary>Sound files: 16-bit WAV, and Ogg Vorbis for reading. A damaged file throws <see cref="InvalidDataException"/>.</summary>
public static class SoundFile
{
    /// <summary>No recording has more samples a second. Room is made for a whole second, so a damaged number would take all memory.</summary>
    private const int HighestRate = 192_000;

    public static AudioSamples Read(byte[] file)
    {
        if (!IsWave(file))
            return ReadVorbis(file, ReadSamples);
        var (rate, channels, data) = FindWave(file);
        return new(MemoryMarshal.Cast<byte, short>(file.AsSpan()[data]).ToArray(), rate, channels);
    }

    /// <summary>How long it is, in samples of one channel, and how many make a second.</summary>
    public static (int Frames, int Rate) Measure(byte[] file)
    {
        if (!IsWave(file))
            return ReadVorbis(file, static reader => ((int)reader.TotalSamples, reader.SampleRate));
        var (rate, channels, data) = FindWave(file);
        // A frame is one sample for each channel: 8 bytes of stereo make 4 samples and so 2
        // frames.
        return (file.AsSpan()[data].Length / 2 / channels, rate);
    }

    public static byte[] WriteWave(AudioSamples sound)
    {
        // The head takes 44 bytes: 12 for RIFF and WAVE, 8 + 16 for the format chunk and 8 to open
        // the data chunk.
        var file = new byte[44 + sound.Data.Length * 2];
        var head = file.AsSpan();
        "RIFF"u8.CopyTo(head);
        BinaryPrimitives.WriteInt32LittleEndian(head[4..], file.Length - 8);
        "WAVEfmt "u8.CopyTo(head[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(head[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(head[22..], (short)sound.Channels);
        BinaryPrimitives.WriteInt32LittleEndian(head[24..], sound.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(head[28..], sound.Rate * sound.Channels * 2);
        BinaryPrimitives.WriteInt16LittleEndian(head[32..], (short)(sound.Channels * 2));
        BinaryPrimitives.WriteInt16LittleEndian(head[34..], 16);
        "data"u8.CopyTo(head[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[40..], sound.Data.Length * 2);
        MemoryMarshal.AsBytes(sound.Data.AsSpan()).CopyTo(head[44..]);
        return file;
    }

    private static bool IsWave(ReadOnlySpan<byte> file) => file.StartsWith("RIFF"u8);

    /// <summary>
    /// The format chunk has to come before the data: until it is read, rate and channels are 0 and
    /// a data chunk is passed over like an unknown one. The range never reaches beyond the bytes
    /// given, so SoundReader, which gives only a head, reads the full length again from the four
    /// bytes before the range.
    /// </summary>
    internal static (int Rate, int Channels, Range Data) FindWave(ReadOnlySpan<byte> file)
    {
        var (rate, channels) = (0, 0);
        for (var at = 12; IsWave(file) && at + 8 <= file.Length;)
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(file[(at + 4)..]);
            if (length < 0)
                break;
            var start = at + 8;
            if (file[at..].StartsWith("fmt "u8) && length >= 16 && start + 16 <= file.Length)
            {
                channels = BinaryPrimitives.ReadInt16LittleEndian(file[(start + 2)..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(file[(start + 4)..]);
                if (BinaryPrimitives.ReadInt16LittleEndian(file[(start + 14)..]) != 16)
                    throw new InvalidDataException("Only WAV files of 16 bits are read.");
            }
            else if (file[at..].StartsWith("data"u8) && rate is > 0 and <= HighestRate && channels is 1 or 2)
            {
                // A file that was cut off plays as far as it goes.
                var bytes = Math.Min(length, file.Length - start);
                // Only whole frames count: of 10 bytes in stereo, 10 % 4 = 2 are left off and 8
                // remain.
                return (rate, channels, start..(start + bytes - bytes % (2 * channels)));
            }
            // Chunks start at even places, so one of 5 bytes that starts at 20 is followed by one
            // at 26. The sum is made in a long and capped, so that neither it nor the loop's at +
            // 8 can overflow.
            at = (int)Math.Min(int.MaxValue - 8, start + (long)length + (length & 1));
        }
        throw new InvalidDataException("This is no WAV file with sound in it.");
    }

    private static AudioSamples ReadSamples(VorbisReader reader)
    {
        var data = new short[reader.TotalSamples * reader.Channels];
        var part = new float[4096 * reader.Channels];
        var filled = 0;
        // Room was made for the announced length: samples beyond it are dropped, and if fewer come
        // the rest stays silent. Clamping keeps a loud peak from wrapping round in the cast.
        while (reader.ReadSamples(part) is > 0 and var count)
            for (var i = 0; i < count && filled < data.Length; i++)
                data[filled++] = (short)(Math.Clamp(part[i], -1, 1) * short.MaxValue);
        return new(data, reader.SampleRate, reader.Channels);
    }

    /// <summary>
    /// The decoder is disposed on return, so what read returns must not depend on it any more.
    /// </summary>
    private static T ReadVorbis<T>(byte[] file, Func<VorbisReader, T> read)
    {
        try
        {
            using var reader = new VorbisReader(new MemoryStream(file));
            return reader.Channels is 1 or 2 ? read(reader) : throw new InvalidDataException("Only sounds of one or two channels are read.");
        }
        catch (Exception e) when (e is not InvalidDataException)
        {
            // The decoder trusts its file: over a damaged one it may throw anything.
            throw new InvalidDataException("This is no sound file that can be read.", e);
        }
    }
}
