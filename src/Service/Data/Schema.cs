namespace Tolvik.Service.Data;

/// <summary>The database has seen steps that this program doesn't know. Writing to it could spoil it, so it is left as it is.</summary>
public sealed class LaterDatabaseException() : Exception("The database was written by a later version of Tolvik and is left as it is.");

/// <summary>Brings a stored file up to date by the steps it has not seen: by all of them, or by none.</summary>
static class Schema
{
    /// <param name="fill">Puts in what a new database begins with.</param>
    public static void Prepare(Database data, IReadOnlyList<SchemaStep> steps, Action fill)
    {
        if (Due(data, steps).Count == 0)
            return;
        if (data.Version > 0)
            data.CopyTo($"{data.Path}.version-{data.Version}");

        // So that a step may drop a table that others refer to and put a new one in its place. It can't be set inside a transaction.
        data.RunScript("pragma foreign_keys = off");
        data.Do(() =>
        {
            var isNew = data.Version == 0;
            var due = Due(data, steps);
            foreach (var step in due)
                data.RunScript(step.Sql);
            data.RunScript($"create table if not exists schema_step(name text primary key); pragma user_version = {steps.Count}");
            foreach (var step in steps)
                data.Run($"insert into schema_step(name) values ({step.Name}) on conflict(name) do nothing");
            if (isNew)
                fill();
            if (data.First($"pragma foreign_key_check", row => $"{row.GetString(0)} would refer to a {row.GetString(2)} that is gone") is { } loss)
                throw new InvalidDataException($"The database stays as it was: after {string.Join(", ", due.Select(step => step.Name))}, {loss}.");
            return true;
        });
        data.RunScript("pragma foreign_keys = on");
    }

    private static List<SchemaStep> Due(Database data, IReadOnlyList<SchemaStep> steps)
    {
        // The very first version kept no names.
        var seen = data.Number($"select count(*) from sqlite_schema where name = 'schema_step'") > 0
            ? data.All($"select name from schema_step", row => row.GetString(0))
            : [.. steps.Take((int)data.Version).Select(step => step.Name)];
        return seen.TrueForAll(name => steps.Any(step => step.Name == name))
            ? [.. steps.Where(step => !seen.Contains(step.Name))]
            : throw new LaterDatabaseException();
    }
}
