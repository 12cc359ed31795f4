using Microsoft.Data.Sqlite;
using Microsoft.Win32.SafeHandles;
using Tolvik.Engine;

namespace Tolvik.Service.Data;

/// <summary>
/// One file, one connection, one call at a time: each takes well under a millisecond. Only copies are read over another. A value
/// inside an interpolated statement always travels as a parameter, never as text of the statement.
/// </summary>
sealed class Database : IDisposable
{
    /// <summary>Error codes of SQLite.</summary>
    private const int ReadOnly = 8, Interrupted = 9, DiskError = 10, Damaged = 11, Full = 13, CannotOpen = 14, NoDatabase = 26;

    /// <summary>A file of so many kilobytes, some 1.3 million results, stays in memory whole. Of a larger one only a part does.</summary>
    private const int Remembered = 256_000, Part = 16_000;

    private readonly Lock gate = new();
    private readonly SqliteConnection connection = new();
    private readonly Dictionary<string, SqliteCommand> prepared = [];
    private Action? afterCommit;
    private FileStream? use;

    /// <exception cref="SqliteException">It is damaged, or can't be read; then it is closed again.</exception>
    public void Open(string path, int latestVersion)
    {
        Path = path;
        connection.ConnectionString = ToFile(path, SqliteOpenMode.ReadWrite);
        try
        {
            use = LockFile.Hold(path, LockFile.OfUse, alone: false);
            connection.Open();
            // SQLite would open it for reading, and a child would meet an error at every step in place of practice mode.
            if (SQLitePCL.raw.sqlite3_db_readonly(connection.Handle, "main") != 0)
                throw new SqliteException("The players are write-protected.", CannotOpen);
            // Before anything else: what a later program wrote may even look damaged to this one.
            if (Version > latestVersion)
                throw new LaterDatabaseException();
            // A confirmed result is taken off the child's device, so it must be on disk first, whatever happens to the power.
            Run($"pragma journal_mode = wal");
            Run($"pragma synchronous = full");
            Run($"pragma foreign_keys = on");
            // What a parent deletes must not linger in the free room of the file.
            Run($"pragma secure_delete = on");
            // What is in memory can be copied even if the file is spoilt meanwhile.
            RunScript($"pragma cache_size = -{(IsRemembered ? Remembered : Part)}");
            if (First($"pragma quick_check(1)", row => row.GetString(0)) is var finding and not "ok")
                throw new SqliteException(finding, Damaged);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public string Path { get; private set; } = "";

    /// <summary>How many steps of the schema the file has seen.</summary>
    public long Version => Number($"pragma user_version");

    /// <summary>
    /// Tells whether something was written since the last look: <c>Own</c> grows with what this program writes, <c>OfOthers</c> with what another
    /// one does, such as a reset of a password.
    /// </summary>
    public (long Own, long OfOthers) Changes
    {
        get
        {
            lock (gate)
                return (Number($"select total_changes()"), Number($"pragma data_version"));
        }
    }

    public static bool IsDamage(SqliteException failure) => failure.SqliteErrorCode is Damaged or NoDatabase;

    public static bool IsDiskTrouble(Exception failure) => failure is SqliteException { SqliteErrorCode: ReadOnly or DiskError or Full or CannotOpen };

    /// <summary>All that <paramref name="work"/> changes is kept or none: it is undone on an exception and on a refusal.</summary>
    public T Do<T>(Func<T> work)
    {
        lock (gate)
        {
            // Takes the right to write at once; another process at the same file waits instead of failing half-way.
            Run($"begin immediate");
            afterCommit = null;
            try
            {
                var result = work();
                if (result is Http.Reply { Succeeded: false })
                    Run($"rollback");
                else
                {
                    Run($"commit");
                    afterCommit?.Invoke();
                }
                return result;
            }
            catch
            {
                // After some failures, a full disk among them, SQLite has undone it all by itself.
                if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0)
                    Run($"rollback");
                throw;
            }
        }
    }

    /// <summary>All that <paramref name="work"/> changes is kept, unless it throws.</summary>
    public void Do(Action work) => Do(() =>
    {
        work();
        return true;
    });

    /// <summary>From inside <see cref="Do{T}"/>: runs once the work is kept, before the answer and before any other call.</summary>
    public void AfterCommit(Action then) => afterCommit += then;

    /// <summary>How many rows it changed.</summary>
    public int Run(FormattableString sql) => Command(sql).ExecuteNonQuery();

    /// <summary>Statements as they stand: nothing that came from outside belongs in them.</summary>
    public void RunScript(string sql)
    {
        using var command = new SqliteCommand(sql, connection);
        using var results = command.ExecuteReader();
        // A failure after a statement that returns rows is heard only here.
        while (results.NextResult())
        {
        }
    }

    /// <summary>A whole copy takes the place of the old one, or the old one stays. Nobody waits for it while the file is good.</summary>
    /// <param name="ending">Of the draft's name: another program may be copying too.</param>
    public void CopyTo(string file, string ending = ".draft")
    {
        var draft = file + ending;
        try
        {
            try
            {
                CopyBeside(draft);
            }
            catch (SqliteException failure) when (failure.SqliteErrorCode is not (Full or Interrupted))
            {
                // Whoever waits for this copy may have the database.
                if (!gate.TryEnter(TimeSpan.FromSeconds(1)))
                    throw;
                try
                {
                    // It still knows what stood in a file that was spoilt or deleted.
                    CopyWhole(connection, draft);
                }
                finally
                {
                    gate.Exit();
                }
            }
            SafeFile.Move(draft, file, TimeSpan.FromSeconds(1));
        }
        finally
        {
            File.Delete(draft);
        }
    }

    private bool IsRemembered => new FileInfo(Path) is { Exists: true, Length: < Remembered * 1000L };

    /// <summary>Reads the file into memory again. SQLite forgets what it had there when another program writes.</summary>
    public void Remember()
    {
        if (IsRemembered)
            lock (gate)
                Run($"pragma quick_check(1)");
    }

    /// <summary>Reads the file by a connection of its own.</summary>
    private void CopyBeside(string draft)
    {
        using var reader = new SqliteConnection(connection.ConnectionString);
        reader.Open();
        // Writes the journal into the file first. If the journal were damaged later, the file would be older than this copy.
        // In one command with the copying, it would hide that one's failure.
        Ask(reader, "pragma wal_checkpoint(passive)");
        CopyWhole(reader, draft);
    }

    /// <exception cref="SqliteException">Also where the copy isn't whole.</exception>
    private static void CopyWhole(SqliteConnection from, string draft)
    {
        File.Delete(draft);
        OwnerOnly.MakeFile(draft);
        using (var written = File.OpenHandle(draft, access: FileAccess.ReadWrite, share: FileShare.ReadWrite))
        using (var copying = new SqliteCommand("vacuum into $draft", from) { Parameters = { new("$draft", draft) } })
            try
            {
                // The disk gets a large copy bit by bit. All at once, it would hold up every result that is saved meanwhile.
                SQLitePCL.raw.sqlite3_progress_handler(from.Handle, 100_000, _ => TryFlush(written) ? 0 : 1, null);
                copying.ExecuteNonQuery();
            }
            finally
            {
                SQLitePCL.raw.sqlite3_progress_handler(from.Handle, 0, null, null);
            }
        using var copy = new SqliteConnection(ToFile(draft, SqliteOpenMode.ReadOnly));
        copy.Open();
        // The copy of an emptied file has no flaw, and no version either.
        if (Ask(copy, "pragma quick_check(1)") is not "ok" || Ask(copy, "pragma user_version") is 0L)
            throw new SqliteException("The copy isn't whole.", Damaged);
    }

    private static object? Ask(SqliteConnection file, string question)
    {
        using var command = new SqliteCommand(question, file);
        return command.ExecuteScalar();
    }

    private static string ToFile(string path, SqliteOpenMode mode) =>
        new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false }.ToString();

    private static bool TryFlush(SafeFileHandle file)
    {
        try
        {
            RandomAccess.FlushToDisk(file);
            return true;
        }
        catch (Exception refusal) when (SafeFile.IsRefusal(refusal))
        {
            return false;
        }
    }

    /// <summary>Leaves nothing of deleted rows in the free room of the file or in the journal. Everybody waits for it.</summary>
    /// <returns>False while somebody else reads the journal.</returns>
    public bool Rewrite()
    {
        lock (gate)
        {
            Run($"vacuum");
            return EmptyJournal();
        }
    }

    /// <summary>
    /// Brings all into the file. The journal is left there when the file is closed, mostly empty: it goes along when somebody copies
    /// the folder over another one, whose journal SQLite would else write into the players who have just come.
    /// </summary>
    /// <returns>False while somebody else reads the journal.</returns>
    public bool EmptyJournal()
    {
        lock (gate)
        {
            SQLitePCL.raw.sqlite3_db_config(connection.Handle, SQLitePCL.raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, out _);
            return Number($"pragma wal_checkpoint(truncate)") == 0;
        }
    }

    public List<T> All<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        var rows = new List<T>();
        using var reader = Command(sql).ExecuteReader();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    public T? First<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var reader = Command(sql).ExecuteReader();
        return reader.Read() ? read(reader) : default;
    }

    public long Number(FormattableString sql) => First(sql, row => row.IsDBNull(0) ? 0 : row.GetInt64(0));

    private SqliteCommand Command(FormattableString sql)
    {
        if (!prepared.TryGetValue(sql.Format, out var command))
        {
            command = connection.CreateCommand();
            var names = Enumerable.Range(0, sql.ArgumentCount).Select(i => "@" + i).ToArray();
            command.CommandText = string.Format(sql.Format, names);
            foreach (var name in names)
                command.Parameters.Add(new SqliteParameter { ParameterName = name });
            prepared[sql.Format] = command;
        }
        for (var i = 0; i < sql.ArgumentCount; i++)
            command.Parameters[i].Value = sql.GetArgument(i) ?? DBNull.Value;
        return command;
    }

    /// <summary>Closes it; it can be opened again.</summary>
    public void Dispose()
    {
        lock (gate)
        {
            foreach (var command in prepared.Values)
                command.Dispose();
            prepared.Clear();
            connection.Dispose();
            use?.Dispose();
        }
    }
}
