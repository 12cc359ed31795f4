using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tolvik.Engine;

/// <summary>
/// Keys and codes that the game and its service share and nobody else may know. They are settings: whoever wants other
/// values writes them into the file. What the file does not set is made at random once and kept there.
/// </summary>
/// <param name="SigningKey">Signs every posted result.</param>
/// <param name="DevelopmentGameCode">Who plays while no player is stored: the demo player.</param>
/// <param name="Grade6GameCode">Who plays in the grade-6 build.</param>
/// <param name="ChildPasswordKey">Enciphers the children's passwords, which the game reads back.</param>
/// <param name="DemoPassword">Signs the demo player in by name.</param>
/// <param name="StorePassword">Opens the encrypted settings store, together with <paramref name="StoreSalt"/>.</param>
/// <param name="StoreSalt">See <paramref name="StorePassword"/>.</param>
public sealed record Secrets(
    string SigningKey, string DevelopmentGameCode, string Grade6GameCode, string ChildPasswordKey, string DemoPassword,
    string StorePassword, string StoreSalt)
{
    /// <summary>Letters and digits that nobody mistakes for one another.</summary>
    private const string Characters = "abcdefghjkmnpqrstuvwxyz23456789";

    /// <summary>Safe when game and service start at the same moment: both get the values of whoever was first.</summary>
    public static Secrets LoadOrCreate(string path)
    {
        using var making = new Mutex("tolvik-secrets", new NamedWaitHandleOptions { CurrentUserOnly = true, CurrentSessionOnly = false });
        try
        {
            making.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // Whoever made them was stopped half-way; the file itself is whole or missing.
        }
        try
        {
            var values = Read(path) ?? [];
            var before = values.ToString();
            var secrets = Completed(values);
            if (values.ToString() != before)
                Write(path, values.ToString());
            return secrets;
        }
        finally
        {
            making.ReleaseMutex();
        }
    }

    /// <summary>For a game that has no such file and can't make one: it plays on with values that end with it.</summary>
    public static Secrets LoadOrMakeUp(string path)
    {
        try
        {
            return LoadOrCreate(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException && !File.Exists(path))
        {
            GameLog.Error($"{Path.GetFileName(path)} can't be made: {exception.Message}");
            return Completed([]);
        }
    }

    /// <summary>What the values lack is made and added to them.</summary>
    private static Secrets Completed(JsonObject values)
    {
        return new(
            Value("signing_key", 20), Value("development_game_code", 8), Value("grade_6_game_code", 7),
            Value("child_password_key", 52), Value("demo_password", 8), Value("store_password", 32), Value("store_salt", 16));

        string Value(string name, int length)
        {
            if (values[name] is not JsonValue value || !value.TryGetValue<string>(out var text) || text == "")
                values[name] = text = RandomNumberGenerator.GetString(Characters, length);
            return text;
        }
    }

    /// <summary>Null without a file. One that nobody can read is put aside, not lost: it may hold the keys of stored data.</summary>
    private static JsonObject? Read(string path)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllText(path)) as JsonObject ?? throw new JsonException();
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
        catch (JsonException)
        {
            File.Move(path, path + ".unreadable", overwrite: true);
            return null;
        }
    }

    /// <summary>The file is there whole or not at all, whatever happens to the power.</summary>
    private static void Write(string path, string text)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        Directory.CreateDirectory(folder);
        var draft = Path.Combine(folder, Path.GetRandomFileName());
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(draft, options))
        {
            stream.Write(Encoding.UTF8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }
        File.Move(draft, path, overwrite: true);
    }
}
