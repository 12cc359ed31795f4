using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Tolvik.Engine;

/// <summary>A WAV file that is read piece by piece while it plays: a whole tune takes five megabytes.</summary>
public sealed class SoundReader : IDisposable
{
    private readonly Stream file;
    private readonly long first, end;

    /// <summary>
    /// Disposing the reader closes the file. Throws <see cref="InvalidDataException"/> unless it is a 16-bit WAV file.
    /// </summary>
    public SoundReader(Stream file)
    {
        const int longestHead = 4096;
        this.file = file;
        var head = new byte[Math.Min(longestHead, file.Length)];
        file.ReadExactly(head);
        (Rate, Channels, var data) = SoundFile.FindWave(head);
        first = data.Start.Value;
        var length = Math.Min(BinaryPrimitives.ReadInt32LittleEndian(head.AsSpan((int)first - sizeof(int))), file.Length - first);
        end = first + length - length % FrameBytes;
        file.Position = first;
    }

    public int Rate { get; }
    public int Channels { get; }

    private int FrameBytes => Channels * sizeof(short);

    public void GoTo(float second) => file.Position = first + (end > first ? (long)(second * Rate) * FrameBytes % (end - first) : 0);

    /// <summary>Fills in as many samples as there are; a sound that loops has no end.</summary>
    public int Read(Span<short> samples, bool loops)
    {
        var bytes = MemoryMarshal.AsBytes(samples);
        var filled = 0;
        try
        {
            for (var read = 1; filled < bytes.Length && read > 0; filled += read)
            {
                if (loops && file.Position >= end)
                    file.Position = first;
                read = file.Read(bytes.Slice(filled, (int)Math.Min(bytes.Length - filled, end - file.Position)));
            }
        }
        catch (IOException)
        {
            // Its disk was taken away: it ends here.
        }
        return filled / sizeof(short);
    }

    public void Dispose() => file.Dispose();
}
