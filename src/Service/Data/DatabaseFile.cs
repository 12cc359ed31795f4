using System.Buffers;
using System.Text;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;

namespace Tolvik.Service.Data;

/// <summary>
/// Looks after the file of the database. A copy is taken soon after the start, every minute in which something changed, and
/// at the end; one that takes long comes less often. A damaged file is kept aside under the date, for whoever wants to save what is
/// in it, and the copy takes its place.
/// </summary>
sealed class DatabaseFile : IAsyncDisposable
{
    public const string Name = "service.db", CopyName = Name + ".copy";

    private const int HeaderSize = 100;

    private static readonly TimeSpan FirstCopy = TimeSpan.FromSeconds(3), BetweenCopies = TimeSpan.FromMinutes(1), Quiet = TimeSpan.FromHours(1);

    private readonly LocalServiceOptions options;
    private readonly string path, copy, useLock;
    private ITimer? timer;

    private readonly Lock copying = new();

    private (long Own, long OfOthers) copiedChanges;
    private int copiesLeftOut;

    /// <summary>The last copy could not be made, and the log has said so.</summary>
    private volatile bool couldNotCopy;

    /// <summary>The copy has rows that were deleted since.</summary>
    private volatile bool hasDeleted;

    private DateTimeOffset changedAt;

    public DatabaseFile(LocalServiceOptions options)
    {
        this.options = options;
        path = Path.Combine(options.DataFolder, Name);
        copy = Path.Combine(options.DataFolder, CopyName);
        useLock = Path.Combine(options.DataFolder, LockFile.OfUse);
    }

    /// <summary>Nobody may ask it for anything before <see cref="Open"/> is done.</summary>
    public Database Data { get; } = new();

    /// <param name="fill">Puts in what a new database begins with.</param>
    public void Open(Action<Database> fill)
    {
        foreach (var file in Files(""))
            OwnerOnly.CloseFile(file);
        using var start = HoldStart();
        if (!TryOpen())
        {
            // Where the game has always used another service there is none of these files, and nobody was lost.
            var hadPlayers = File.Exists(useLock) && !IsFirstGame
                || Array.Exists([path, copy], static file => new FileInfo(file) is { Exists: true, Length: > 0 });
            // Who has the old file open would write on into it. The last one to close it makes a copy first.
            if (File.Exists(useLock))
                LockFile.Hold(path, LockFile.OfUse, alone: true)?.Dispose();
            if (!hadPlayers || !TryMend())
            {
                Create(isFirst: !hadPlayers);
                if (hadPlayers)
                    options.Troubled(StorageTrouble.PlayersLost);
            }
        }
        Schema.Prepare(Data, options.SchemaSteps, () => fill(Data));
        EmptyJournal();
        copiedChanges = (-1, Data.Changes.OfOthers);
        changedAt = options.Clock.GetUtcNow();
        timer = options.Clock.CreateTimer(_ => LookAfter(), null, FirstCopy, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Another start ends by itself, though it takes its time with a large database. The game says so and tries again anyway.</summary>
    private FileStream? HoldStart()
    {
        for (var tries = 1; ; tries++)
            try
            {
                return LockFile.Hold(path, LockFile.OfStart, alone: true);
            }
            catch (IOException) when (!options.IsOwnersAlone && tries < 12)
            {
                options.Log("Another program is just opening the players. This one waits for it.");
            }
    }

    /// <summary>
    /// Rows were deleted, and must neither come back with a mending nor linger. This is done before anybody else is answered; only a
    /// shared service, where many would wait, does it later. The old copy stays until there is a new one: if the file is spoilt, all
    /// others are safe in it alone.
    /// </summary>
    public void Forget()
    {
        hasDeleted = true;
        if (options.SharedAs is not null)
            return;
        lock (copying)
            Clear();
        Copy();
    }

    /// <summary>
    /// Writes file and journal anew, without what was deleted. What was kept aside goes where it holds some of it: the database in use
    /// has come from it.
    /// </summary>
    private void Clear() => Try("What was deleted can't be cleared away", () =>
    {
        var ids = Data.Do(() => Data.All($"select id from deleted_id", row => row.GetString(0)));
        if (ids.Count == 0)
            return;
        bool isRewritten;
        try
        {
            // Also the drafts of who was killed.
            foreach (var aside in Files(".version-").Concat(Files(".*.broken")).Concat(Files(".*.draft")).Where(file => Holds(file, ids)))
                File.Delete(aside);
        }
        finally
        {
            isRewritten = Data.Rewrite();
        }
        if (isRewritten)
            Data.Do(() => ids.ForEach(id => Data.Run($"delete from deleted_id where id = {id}")));
    });

    private static bool Holds(string file, List<string> ids)
    {
        var sought = SearchValues.Create([.. ids], StringComparison.Ordinal);
        using var content = new StreamReader(file, Encoding.Latin1, detectEncodingFromByteOrderMarks: false);
        var part = new char[1 << 20];
        // An id may begin at the end of one part and go on in the next.
        for (int kept = 0, read; (read = content.ReadBlock(part, kept, part.Length - kept)) > 0;)
        {
            var known = part.AsSpan(0, kept + read);
            if (known.ContainsAny(sought))
                return true;
            kept = Math.Min(known.Length, 100);
            known[^kept..].CopyTo(part);
        }
        return false;
    }

    /// <summary>No game has ever saved its settings here. If there is a lock, it is of a first start that was cut off.</summary>
    private bool IsFirstGame => !options.RunsAlone && Directory.GetFiles(options.DataFolder, StoredSettings.FileName + "*").Length == 0;

    private string[] Files(string ending) => Directory.GetFiles(options.DataFolder, $"{Name}{ending}*");

    /// <summary>False when the file is missing, damaged or some other database.</summary>
    private bool TryOpen()
    {
        // SQLite would take a file without a header for a new one.
        if (new FileInfo(path) is not { Exists: true, Length: >= HeaderSize } || !NamesKnownFormats())
            return false;
        try
        {
            Data.Open(path, options.SchemaSteps.Count);
            var tables = Data.All($"select name from sqlite_schema", row => row.GetString(0));
            // A first start that was stopped half-way leaves neither tables nor a copy.
            if (Data.Version > 0 ? tables.Contains("player") : tables.Count == 0 && !File.Exists(copy))
                return true;
        }
        catch (SqliteException failure) when (Database.IsDamage(failure))
        {
            options.Log($"The database is damaged: {failure.Message}");
        }
        Data.Dispose();
        return false;
    }

    /// <summary>Over other numbers in these two places SQLite reports no damage: it only refuses to write, or to read.</summary>
    private bool NamesKnownFormats()
    {
        const int WriteFormat = 18, SchemaFormat = 47;
        var header = new byte[HeaderSize];
        using var file = File.OpenHandle(path, share: FileShare.ReadWrite);
        RandomAccess.Read(file, header, 0);
        return header[WriteFormat] <= 2 && header[SchemaFormat] <= 4;
    }

    /// <summary>False when there is no good copy either.</summary>
    private bool TryMend()
    {
        SetAside(path);
        if (File.Exists(copy))
        {
            var draft = path + ".draft";
            try
            {
                File.Copy(copy, draft, overwrite: true);
                File.Move(draft, path);
            }
            finally
            {
                SafeFile.Discard(draft);
            }
            if (TryOpen())
            {
                options.Troubled(StorageTrouble.Mended);
                return true;
            }
            File.Delete(path);
            SetAside(copy);
        }
        return false;
    }

    private void Create(bool isFirst)
    {
        OwnerOnly.MakeFile(path);
        try
        {
            Data.Open(path, options.SchemaSteps.Count);
        }
        catch (SqliteException) when (new FileInfo(path).Length == 0)
        {
            // The next start would take it for a damaged one.
            File.Delete(path);
            if (isFirst)
                File.Delete(useLock);
            throw;
        }
    }

    private void SetAside(string file)
    {
        var aside = $"{file}.{options.Clock.GetUtcNow():yyyyMMdd-HHmmss}.broken";
        foreach (var journal in (string[])["-wal", "-shm", ""])
            if (File.Exists(file + journal))
                File.Move(file + journal, aside + journal, overwrite: true);
    }

    private void LookAfter()
    {
        // The disk has other work, too.
        if (--copiesLeftOut < 0 || hasDeleted)
        {
            var start = options.Clock.GetTimestamp();
            Copy();
            if (options.Clock.GetUtcNow() - changedAt >= Quiet)
            {
                Clear();
                changedAt = options.Clock.GetUtcNow();
            }
            copiesLeftOut = (int)(options.Clock.GetElapsedTime(start) * 20 / BetweenCopies);
        }
        timer!.Change(BetweenCopies, Timeout.InfiniteTimeSpan);
    }

    private void Copy()
    {
        couldNotCopy = !Try(couldNotCopy ? null : "The database can't be copied, so the last good copy stays", () =>
        {
            // Asked first, since a call that waits for the copy may hold the database.
            var changes = Data.Changes;
            bool isForgotten;
            lock (copying)
            {
                if (changes == copiedChanges && File.Exists(copy))
                    return;
                changedAt = options.Clock.GetUtcNow();
                hasDeleted = false;
                // The game's own service and one that runs alone may copy at the same moment.
                Data.CopyTo(copy, options.IsOwnersAlone ? ".draft" : $".{options.Port}.draft");
                isForgotten = changes.OfOthers != copiedChanges.OfOthers;
                copiedChanges = changes;
            }
            // Not before the lock is free: a call that waits for it may hold the database.
            if (isForgotten)
                Data.Remember();
        });
    }

    /// <param name="otherwise">What the log says of a failure.</param>
    /// <returns>False after one.</returns>
    private bool Try(string? otherwise, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception failure) when (failure is SqliteException || SafeFile.IsRefusal(failure))
        {
            if (otherwise is not null)
                options.Log($"{otherwise}: {failure.Message}{(failure is SqliteException damage && Database.IsDamage(damage) ? " Please start it anew now." : "")}");
            return false;
        }
    }

    public async ValueTask DisposeAsync()
    {
        // Null after a start that failed.
        if (timer is not null)
        {
            await timer.DisposeAsync();
            Clear();
            Copy();
            EmptyJournal();
        }
        Data.Dispose();
    }

    /// <summary>Where the disk is full, the journal keeps what is in it.</summary>
    private void EmptyJournal() => Try(null, () => Data.EmptyJournal());
}
