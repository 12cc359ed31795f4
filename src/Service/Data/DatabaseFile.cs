using Microsoft.Data.Sqlite;
using Tolvik.Engine;

namespace Tolvik.Service.Data;

/// <summary>
/// Looks after the file of the database. A copy is taken soon after the start, every minute in which something changed, and
/// at the end. A damaged file is kept aside under the date, for whoever wants to save what is in it, and the copy takes its place.
/// </summary>
sealed class DatabaseFile : IAsyncDisposable
{
    public const string Name = "service.db";

    private const int HeaderSize = 100;

    private static readonly TimeSpan FirstCopy = TimeSpan.FromSeconds(3), BetweenCopies = TimeSpan.FromMinutes(1);

    private readonly LocalServiceOptions options;
    private readonly string path, copy;
    private readonly ITimer copying;
    private long? copiedChanges;

    /// <param name="fill">Puts in what a new database begins with.</param>
    public DatabaseFile(LocalServiceOptions options, Action<Database> fill)
    {
        this.options = options;
        path = Path.Combine(options.DataFolder, Name);
        copy = path + ".copy";
        Data = (File.Exists(path) || File.Exists(copy) ? OpenStored() ?? Mend() : null) ?? Create();
        try
        {
            Schema.Prepare(Data, options.SchemaSteps, () => fill(Data));
        }
        catch
        {
            Data.Dispose();
            throw;
        }
        copying = options.Clock.CreateTimer(_ => Copy(), null, FirstCopy, BetweenCopies);
    }

    public Database Data { get; }

    /// <summary>Null when the file is missing, damaged or some other database.</summary>
    private Database? OpenStored()
    {
        // SQLite would take a file without a header for a new one.
        if (new FileInfo(path) is not { Exists: true, Length: >= HeaderSize })
            return null;
        try
        {
            var data = new Database(path, options.SchemaSteps.Count);
            var tables = data.All($"select name from sqlite_schema", row => row.GetString(0));
            // A first start that was stopped half-way leaves neither tables nor a copy.
            if (data.Version > 0 ? tables.Contains("player") : tables.Count == 0 && !File.Exists(copy))
                return data;
            data.Dispose();
        }
        catch (SqliteException failure) when (Database.IsDamage(failure))
        {
            options.Log($"The database is damaged: {failure.Message}");
        }
        return null;
    }

    /// <summary>Null when there is no good copy either.</summary>
    private Database? Mend()
    {
        SetAside(path);
        if (File.Exists(copy))
        {
            File.Copy(copy, path + ".draft", overwrite: true);
            File.Move(path + ".draft", path);
            if (OpenStored() is { } mended)
            {
                options.Troubled(StorageTrouble.Mended);
                return mended;
            }
            File.Delete(path);
            SetAside(copy);
        }
        options.Troubled(StorageTrouble.PlayersLost);
        return null;
    }

    private Database Create()
    {
        OwnerOnly.MakeFile(path);
        try
        {
            return new(path, options.SchemaSteps.Count);
        }
        catch (SqliteException) when (new FileInfo(path).Length == 0)
        {
            // The next start would take it for a damaged one.
            File.Delete(path);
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

    private void Copy()
    {
        try
        {
            var changes = Data.Changes;
            if (changes != copiedChanges)
                Data.CopyTo(copy);
            copiedChanges = changes;
        }
        catch (Exception failure) when (failure is SqliteException || SafeFile.IsRefusal(failure))
        {
            options.Log($"The database can't be copied: {failure.Message}");
        }
    }

    public async ValueTask DisposeAsync()
    {
        await copying.DisposeAsync();
        Copy();
        Data.Dispose();
    }
}
