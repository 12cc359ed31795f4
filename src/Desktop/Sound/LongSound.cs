using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>A sound that is read from its file while it plays, some seconds ahead of what is heard.</summary>
internal sealed unsafe class LongSound : IDisposable
{
    /// <summary>How many pieces wait at the device. Each lasts a second.</summary>
    private const int Pieces = 4;

    private readonly SoundReader reader;
    private readonly uint source;
    private readonly bool loops;
    private readonly uint[] buffers = new uint[Pieces];
    private readonly short[] piece;

    public LongSound(SoundReader reader, uint source, bool loops)
    {
        (this.reader, this.source, this.loops) = (reader, source, loops);
        piece = new short[reader.Rate * reader.Channels];
        fixed (uint* first = buffers)
            OpenAl.GenBuffers(Pieces, first);
        foreach (var buffer in buffers)
            Queue(buffer);
    }

    /// <summary>The whole file has gone to the device.</summary>
    public bool IsRead { get; private set; }

    /// <summary>Puts what comes next in place of what was heard.</summary>
    public void Refill()
    {
        OpenAl.GetSource(source, OpenAl.BuffersProcessed, out var heard);
        for (; heard > 0; heard--)
        {
            uint buffer;
            OpenAl.Unqueue(source, 1, &buffer);
            Queue(buffer);
        }
    }

    private void Queue(uint buffer)
    {
        var count = IsRead ? 0 : reader.Read(piece, loops);
        IsRead = count < piece.Length;
        if (count == 0)
            return;
        fixed (short* data = piece)
            OpenAl.BufferData(buffer, reader.Channels == 2 ? OpenAl.Stereo16 : OpenAl.Mono16, data, count * sizeof(short), reader.Rate);
        OpenAl.Queue(source, 1, &buffer);
    }

    /// <summary>Delete the source first: it still uses the buffers.</summary>
    public void Dispose()
    {
        fixed (uint* first = buffers)
            OpenAl.DeleteBuffers(Pieces, first);
        reader.Dispose();
    }
}
