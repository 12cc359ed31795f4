using System.Data;
using Microsoft.Data.Sqlite;

namespace Tolvik.Stage;

/// <summary>What the service has written down, asked of its file and not of the service.</summary>
public static class ServiceFile
{
    /// <returns>The first value of each row.</returns>
    public static List<string> Ask(string folder, string question)
    {
        using var data = new SqliteConnection($"Data Source={Path.Join(folder, "service.db")};Pooling=False");
        data.Open();
        using var rows = new SqliteCommand(question, data).ExecuteReader();
        return [.. rows.Cast<IDataRecord>().Select(row => row.GetString(0))];
    }
}
