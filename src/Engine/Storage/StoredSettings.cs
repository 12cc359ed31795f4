namespace Tolvik.Engine;

/// <summary>
/// Small values that outlive the program: whole numbers, fractions and texts by key. A value of another kind than the one
/// asked for reads as missing. Changes reach the disk with <see cref="Commit"/> and when the game ends.
/// </summary>
public static class StoredSettings
{
    public const string FileName = "settings.json";

    private static readonly Shared<SettingsTable> Table = new(() => DataFiles.Named(FileName).Load(SettingsTable.Parse) ?? new());

    public static int GetInt(string key, int missing = 0) => Table.Value.Int(key, missing);

    public static float GetFloat(string key, float missing = 0) => Table.Value.Float(key, missing);

    public static string GetText(string key, string missing = "") => Table.Value.Text(key, missing);

    public static void SetInt(string key, int value) => Table.Value.Set(key, (double)value);

    public static void SetFloat(string key, float value) => Table.Value.Set(key, (double)value);

    public static void SetText(string key, string value) => Table.Value.Set(key, value);

    public static string[] Keys => Table.Value.Keys;

    public static bool Has(string key) => Table.Value.Has(key);

    public static void Delete(string key) => Table.Value.Delete(key);

    /// <summary>Moves each value to the key that is returned for its own; null deletes it.</summary>
    public static void ChangeKeys(Func<string, string?> change) => Table.Value.ChangeKeys(change);

    public static void DeleteAll() => Table.Value.DeleteAll();

    public static void Commit()
    {
        var table = Table.Value;
        if (table.Changed && DataFiles.Named(FileName).Write(table.Write()))
            table.Changed = false;
    }
}
