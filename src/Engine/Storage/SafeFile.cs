using System.Diagnostics;

namespace Tolvik.Engine;

/// <summary>
/// A file that is whole at every moment: whoever reads it, also after a crash or a power cut, finds what stood there before
/// or what was written last, never a part of it. A copy lies beside it, and either is mended from the other. On Windows a virus
/// scanner or a backup may hold them for a moment: that is no damage.
/// </summary>
/// <param name="report">Hears what the player should be told.</param>
public sealed class SafeFile(string path, Action<StorageTrouble>? report)
{
    /// <summary>How Linux, Mac and Windows say that another program holds a file. Windows has another word for a part of one.</summary>
    private const int HeldOnLinux = 11, HeldOnMac = 35, HeldOnWindows = unchecked((int)0x80070020), PartHeldOnWindows = unchecked((int)0x80070021);

    /// <summary>What all held files together may cost. The longer one is for a file whose copy is held, too.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1), LastPatience = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan BetweenTries = TimeSpan.FromSeconds(0.01);

    [SameForAllGames]
    private static readonly Stopwatch Waited = new();

    private readonly string copy = path + ".copy";
    private readonly bool isOfGame;

    /// <summary>What was last read or written here. With it, nobody waits in play.</summary>
    private byte[]? known;

    /// <summary>One of the running game, which hears of its troubles.</summary>
    internal SafeFile(string path) : this(path, RunningGame.Current.Report) => isOfGame = true;

    public bool Exists => File.Exists(path) || File.Exists(copy);

    /// <summary>Another program didn't let go of it.</summary>
    public bool IsUnread { get; private set; }

    /// <summary>What can't be read isn't written over either.</summary>
    private bool IsLeftAsItIs => IsUnread && Exists || isOfGame && Secrets.AreUnread;

    private string Name => Path.GetFileName(path);

    /// <summary>The system would not read or write something.</summary>
    public static bool IsRefusal(Exception exception) => exception is IOException or UnauthorizedAccessException;

    /// <summary>Another program holds the file: that is no damage, and it will let go.</summary>
    public static bool IsHeld(Exception? refusal) =>
        refusal?.HResult is HeldOnLinux or HeldOnMac or HeldOnWindows or PartHeldOnWindows;

    /// <summary>Puts a file in another's place. On Windows a virus scanner may hold the old one for a moment.</summary>
    public static void Move(string draft, string file, TimeSpan patience)
    {
        if (!SpinWait.SpinUntil(() => TryMove(draft, file), patience))
            File.Move(draft, file, overwrite: true);
    }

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
        Exception? refusal = IsLeftAsItIs ? new IOException("Another program held it or its keys, so nobody knows what is in it.") : null;
        if (refusal is null)
        {
            // The copy first: a file that is shorter than its copy then can't be the newer one.
            if (Replace(copy, content) is not null && IsCutOff(content, Read(copy, TimeSpan.Zero, out _)))
                Discard(copy);
            refusal = Replace(path, content);
        }
        if (refusal is null)
        {
            known = content.ToArray();
            return true;
        }
        GameLog.Error($"{Name} can't be written: {refusal.Message}");
        report?.Invoke(StorageTrouble.CannotSave);
        return false;
    }

    /// <summary>What the file holds, or else its copy; null when neither is there and good. A broken one is kept aside.</summary>
    /// <param name="parse">Throws, whatever it likes, over content that it can't use.</param>
    public T? Load<T>(Func<byte[], T> parse) where T : class
    {
        IsUnread = false;
        if (!Exists)
            return null;
        var content = Read(path, File.Exists(copy) ? Patience : LastPatience, out var refusal);
        var copied = Read(copy, IsHeld(refusal) ? LastPatience : Patience, out var refusalOfCopy);
        if (IsHeld(refusal) || IsHeld(refusalOfCopy) || IsLeftAsItIs)
            return LoadHeld(known ?? content ?? copied, parse);
        if (content is not null || refusal is not null)
            try
            {
                // Where the copy was held, what was written last may well be shorter.
                if (content is null || known?.SequenceEqual(content) != true && IsCutOff(content, copied))
                    throw refusal ?? new InvalidDataException("It is cut off.");
                var value = parse(content);
                if (copied is null || !content.AsSpan().SequenceEqual(copied))
                    Replace(copy, content);
                known = content;
                return value;
            }
            catch (Exception broken)
            {
                SetAside(path, broken.Message);
            }
        return Mend(copied, parse);
    }

    /// <summary>Null where there is none to be read.</summary>
    public byte[]? ReadCopy() => Read(copy, Patience, out _);

    /// <summary>The file as it stands, good or not, for whoever must not mend it.</summary>
    public byte[]? ReadAsItIs() => Read(path, Patience, out _);

    /// <param name="refusal">Why there is nothing, unless the file is missing.</param>
    private byte[]? Read(string file, TimeSpan patience, out Exception? refusal)
    {
        OwnerOnly.CloseFile(file);
        while (true)
            try
            {
                refusal = null;
                return File.Exists(file) ? File.ReadAllBytes(file) : null;
            }
            catch (Exception exception) when (IsRefusal(exception))
            {
                refusal = exception;
                if (!IsHeld(refusal) || known is not null || Waited.Elapsed >= patience)
                    return null;
                Waited.Start();
                SpinWait.SpinUntil(static () => false, BetweenTries);
                Waited.Stop();
            }
    }

    /// <summary>Goes on with what is known of the file, and leaves it and its copy as they are.</summary>
    private T? LoadHeld<T>(byte[]? content, Func<byte[], T> parse) where T : class
    {
        var reason = "Another program holds it or its keys.";
        if (content is not null)
            try
            {
                var value = parse(content);
                known = content;
                return value;
            }
            catch (Exception broken)
            {
                reason += $" The rest can't be used: {broken.Message}";
            }
        IsUnread = true;
        GameLog.Error($"{Name} can't be read: {reason}");
        // What the program reads before the game starts is its settings, and without them it behaves otherwise.
        report?.Invoke(isOfGame ? StorageTrouble.CannotSave : StorageTrouble.FileLost);
        return null;
    }

    public void Delete()
    {
        File.Delete(copy);
        File.Delete(path);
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
            Replace(path, known = copied);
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
            // The game stands still meanwhile.
            Move(draft, file, patience: TimeSpan.FromMilliseconds(100));
            return null;
        }
        catch (Exception refusal) when (IsRefusal(refusal))
        {
            Discard(draft);
            return refusal;
        }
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
