namespace Tolvik.Engine;

/// <summary>
/// A file that is whole at every moment: whoever reads it, also after a crash or a power cut, finds what stood there before
/// or what was written last, never a part of it. A copy lies beside it, and either is mended from the other.
/// </summary>
/// <param name="report">Hears what the player should be told.</param>
/// <param name="isVital">Loading throws while another program holds it or its copy, since all would be lost without it.</param>
public sealed class SafeFile(string path, Action<StorageTrouble>? report, bool isVital = false)
{
    /// <summary>How Linux, Mac and Windows say that another program holds a file.</summary>
    private const int HeldOnLinux = 11, HeldOnMac = 35, HeldOnWindows = unchecked((int)0x80070020);

    /// <summary>How often reading may still wait 10 ms for other programs. All files share it, since the game stands still meanwhile.</summary>
    [SameForAllGames]
    private static int waitsLeft = 200;

    private readonly string copy = path + ".copy";

    /// <summary>One of the running game, which hears of its troubles.</summary>
    internal SafeFile(string path) : this(path, RunningGame.Current.Report)
    {
    }

    public bool Exists => File.Exists(path) || File.Exists(copy);

    private string Name => Path.GetFileName(path);

    /// <summary>The system would not read or write something.</summary>
    public static bool IsRefusal(Exception exception) => exception is IOException or UnauthorizedAccessException;

    public static bool IsHeld(Exception refusal) => refusal.HResult is HeldOnLinux or HeldOnMac or HeldOnWindows;

    /// <summary>Deletes a file that is of no more use, as far as the system lets it.</summary>
    public static void Discard(string file)
    {
        try
        {
            File.Delete(file);
        }
        catch (Exception exception) when (IsRefusal(exception))
        {
            // The file stays. The next write to this folder will fail too, and reports it.
        }
    }

    /// <summary>False when the old file still stands; the reason is in the log.</summary>
    public bool Write(ReadOnlySpan<byte> content)
    {
        // The copy first: a file that is shorter than its copy then can't be the newer one.
        if (Replace(copy, content) is not null && IsCutOff(content, Read(copy, File.ReadAllBytes)))
            Discard(copy);
        if (Replace(path, content) is not { } refusal)
            return true;
        GameLog.Error($"{Name} can't be written: {refusal.Message}");
        report?.Invoke(StorageTrouble.CannotSave);
        return false;
    }

    /// <summary>What the file holds, or else its copy; null when neither is there and good. A broken one is kept aside.</summary>
    /// <param name="parse">Throws, whatever it likes, over content that it can't use.</param>
    public T? Load<T>(Func<byte[], T> parse) where T : class
    {
        if (!Exists)
            return null;
        OwnerOnly.CloseFile(path);
        var copied = ReadCopy();
        if (File.Exists(path))
            try
            {
                var content = ReadPatiently(path);
                if (IsCutOff(content, copied))
                    throw new InvalidDataException("It is cut off.");
                var value = parse(content);
                if (copied is null || !content.AsSpan().SequenceEqual(copied))
                    Replace(copy, content);
                return value;
            }
            catch (Exception broken) when (!isVital || !IsHeld(broken))
            {
                SetAside(path, broken.Message);
            }
        return Mend(copied, parse);
    }

    /// <summary>Null where there is none to be read.</summary>
    public byte[]? ReadCopy() => Read(copy, ReadPatiently);

    /// <summary>The file as it stands, good or not, for whoever must not mend it.</summary>
    public byte[]? ReadAsItIs() => Read(path, ReadPatiently);

    private byte[]? Read(string file, Func<string, byte[]> read)
    {
        try
        {
            OwnerOnly.CloseFile(file);
            return File.Exists(file) ? read(file) : null;
        }
        catch (Exception exception) when (IsRefusal(exception) && (!isVital || !IsHeld(exception)))
        {
            return null;
        }
    }

    /// <summary>On Windows, a virus scanner or a backup may hold the file for a moment.</summary>
    private static byte[] ReadPatiently(string file)
    {
        while (true)
            try
            {
                return File.ReadAllBytes(file);
            }
            catch (IOException refusal) when (IsHeld(refusal) && Interlocked.Decrement(ref waitsLeft) >= 0)
            {
                SpinWait.SpinUntil(static () => false, millisecondsTimeout: 10);
            }
    }

    /// <inheritdoc cref="Discard"/>
    public void Delete()
    {
        Discard(copy);
        Discard(path);
    }

    /// <summary>Keeps it aside with its copy: the next one who asks finds no file.</summary>
    public void Retire(string reason)
    {
        foreach (var file in (string[])[copy, path])
            if (File.Exists(file))
                SetAside(file, reason);
    }

    private T? Mend<T>(byte[]? copied, Func<byte[], T> parse) where T : class
    {
        T? value = null;
        try
        {
            value = copied is null ? null : parse(copied);
        }
        catch (Exception broken)
        {
            SetAside(copy, broken.Message);
        }
        if (value is not null)
            Replace(path, copied);
        report?.Invoke(value is null ? StorageTrouble.FileLost : StorageTrouble.Mended);
        return value;
    }

    /// <summary>Null, or why the old file still stands.</summary>
    private Exception? Replace(string file, ReadOnlySpan<byte> content)
    {
        var draft = file + ".draft";
        try
        {
            OwnerOnly.MakeFolder(Path.GetDirectoryName(Path.GetFullPath(file))!);
            Discard(draft);
            using (var stream = OwnerOnly.Open(draft, FileMode.Create))
            {
                stream.Write(content);
                // Nobody waits for the copy: one that a power cut spoilt is made again from the file.
                stream.Flush(flushToDisk: file == path);
            }
            OwnerOnly.CloseFile(file);
            Move(draft, file, TimeSpan.FromMilliseconds(100));
            return null;
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            Discard(draft);
            return refusal;
        }
    }

    /// <summary>Puts a file in another's place. On Windows a virus scanner may hold one of them for a moment.</summary>
    public static void Move(string draft, string file, TimeSpan patience)
    {
        if (!SpinWait.SpinUntil(() => TryMove(draft, file), patience))
            File.Move(draft, file, overwrite: true);
    }

    private static bool TryMove(string draft, string file)
    {
        try
        {
            File.Move(draft, file, overwrite: true);
            return true;
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            return false;
        }
    }

    private static bool IsCutOff(ReadOnlySpan<byte> content, ReadOnlySpan<byte> copied) =>
        copied.StartsWith(content) && copied[content.Length..].ContainsAnyExcept(" \r\n"u8);

    /// <summary>Keeps a file beside its place, for whoever wants to save what is in it, and never in place of an earlier one.</summary>
    private static void SetAside(string file, string reason)
    {
        GameLog.Error($"{Path.GetFileName(file)} can't be used and is kept aside: {reason}");
        var aside = file + ".broken";
        for (var number = 2; Path.Exists(aside); number++)
            aside = $"{file}.{number}.broken";
        try
        {
            File.Move(file, aside);
        }
        catch (Exception exception) when (IsRefusal(exception))
        {
            GameLog.Error($"{Path.GetFileName(file)} can't be moved: {exception.Message}");
        }
    }
}
