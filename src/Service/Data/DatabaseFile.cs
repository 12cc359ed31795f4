using System.Text;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;

namespace Tolvik.Service.Data;

/// <summary>
/// Looks after the file of the database. A copy is taken soon after the start, every minute in which something changed, and
/// at the end. A damaged file is kept aside under the date, for whoever wants to save what is in it, and the copy takes its place.
/// </summary>
sealed class DatabaseFile : IAsyncDisposable
{
    public const string Name = "service.db", CopyName = Name + ".copy";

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
        copy = Path.Combine(options.DataFolder, CopyName);
        foreach (var file in Files(""))
            OwnerOnly.CloseFile(file);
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

    /// <summary>
    /// The rows with these ids were deleted, and must neither linger nor come back with a mending. File, journal and copy are
    /// written anew. What was kept aside goes where it holds one of them: the database in use has come from it.
    /// </summary>
    public void Forget(IReadOnlyList<string> ids)
    {
        Try("What was kept aside can't be cleared", () =>
        {
            foreach (var aside in Files(".version-").Concat(Files(".*.broken")).Where(file => Holds(file, ids)))
                File.Delete(aside);
        });
        Try("The database can't be cleared", () => Data.RunScript("vacuum; pragma wal_checkpoint(truncate)"));
        if (!Copy())
            SafeFile.Discard(copy);
    }

    private static bool Holds(string file, IReadOnlyList<string> ids) =>
        File.ReadAllBytes(file) is var content && ids.Any(id => content.AsSpan().IndexOf(Encoding.ASCII.GetBytes(id)) >= 0);

    private string[] Files(string ending) => Directory.GetFiles(options.DataFolder, $"{Name}{ending}*");

    /// <summary>Null when the file is missing, damaged or some other database.</summary>
    private Database? OpenStored()
    {
        // SQLite would take a file without a header for a new one.
        if (new FileInfo(path) is not { Exists: true, Length: >= HeaderSize } || !NamesKnownFormats())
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

    /// <summary>Over other numbers in these two places SQLite reports no damage: it only refuses to write, or to read.</summary>
    private bool NamesKnownFormats()
    {
        const int WriteFormat = 18, SchemaFormat = 47;
        var header = new byte[HeaderSize];
        using var file = File.OpenHandle(path, share: FileShare.ReadWrite);
        RandomAccess.Read(file, header, 0);
        return header[WriteFormat] <= 2 && header[SchemaFormat] <= 4;
    }

    /// <summary>Null when there is no good copy either.</summary>
    private Database? Mend()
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

    private bool Copy() => Try("The database can't be copied", () =>
    {
        var changes = Data.Changes;
        if (changes != copiedChanges)
            Data.CopyTo(copy);
        copiedChanges = changes;
    });

    private bool Try(string otherwise, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception failure) when (failure is SqliteException || SafeFile.IsRefusal(failure))
        {
            options.Log($"{otherwise}: {failure.Message}");
            return false;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await copying.DisposeAsync();
        Copy();
        Data.Dispose();
    }
}
