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
/// <param name="JoinKey">Opens a shared service to the games of other machines.</param>
public sealed record Secrets(
    string SigningKey, string DevelopmentGameCode, string Grade6GameCode, string ChildPasswordKey, string DemoPassword,
    string StorePassword, string StoreSalt, string JoinKey)
{
    public const string FileName = "secrets.json";

    /// <summary>Letters and digits that nobody mistakes for one another.</summary>
    private const string Characters = "abcdefghjkmnpqrstuvwxyz23456789";

    /// <summary>
    /// How long to wait for another program that works on the file, and how often. After each wait, secrets that exist are read without
    /// it. New ones may take seconds on a slow disk.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(0.5);
    private const int Tries = 20;

    private static readonly string[] BindStoredData = ["signing_key", "development_game_code", "child_password_key", "store_password", "store_salt"];

    /// <summary>Safe when game and service start at the same moment: both get the values of whoever was first.</summary>
    /// <param name="beforeNewOnes">Called when a key that stored data may depend on stands neither in the file nor in its copy.</param>
    /// <exception cref="IOException">New values can't be kept, or another program hangs before it has written them.</exception>
    public static Secrets LoadOrCreate(string path, Action<StorageTrouble>? report = null, Action? beforeNewOnes = null)
    {
        return Alone(path, () =>
        {
            var file = new SafeFile(path, trouble =>
            {
                // If both files are lost, the caller decides how bad that is: it knows what the keys were for.
                if (trouble != StorageTrouble.FileLost)
                    report?.Invoke(trouble);
            }, isVital: true);
            var copy = file.ReadCopy();
            var values = file.Load(Parse) ?? [];
            var stored = values.Count;
            TakeMissing(values, copy);
            var areNew = BindStoredData.Any(name => values[name] is null);
            if (areNew)
                beforeNewOnes?.Invoke();
            var secrets = Completed(values);
            if (values.Count > stored && !file.Write(Encoding.UTF8.GetBytes(values.ToString())) && areNew)
                throw new IOException($"{Path.GetFileName(path)} can't be written.");
            return secrets;
        }, values => values.Count is var stored && Completed(values) is var secrets && values.Count == stored ? secrets : null);
    }

    /// <summary>
    /// Loads the secrets. If there are none and the file can't be made, the game gets made-up ones, which are lost when
    /// it ends.
    /// </summary>
    public static Secrets LoadOrMakeUp(string path)
    {
        try
        {
            return LoadOrCreate(path);
        }
        catch (Exception exception) when (SafeFile.IsRefusal(exception))
        {
            GameLog.Error($"{Path.GetFileName(path)} can't be made: {exception.Message}");
            return Completed([]);
        }
    }

    /// <summary>
    /// Values that only some builds need. Whoever asks first has them made from these characters, and they are kept in the same
    /// file; where that can't be written, each call makes others.
    /// </summary>
    public static string[] Further(string path, string characters, int length, params string[] names)
    {
        // This checks the file first, and mends it if needed.
        LoadOrMakeUp(path);
        return Alone(path, () =>
        {
            var file = new SafeFile(path, null, isVital: true);
            var values = file.Load(Parse) ?? [];
            var stored = values.Count;
            var found = Find(values);
            if (values.Count > stored)
                file.Write(Encoding.UTF8.GetBytes(values.ToString()));
            return found;
        }, Find);

        string[] Find(JsonObject values) =>
            [.. names.Select(name => (string)(values[name] ??= RandomNumberGenerator.GetString(characters, length))!)];
    }

    /// <summary>
    /// Works on the file while no other program does. If another one hangs there, this one reads the secrets that exist and changes
    /// nothing, so that it can start all the same.
    /// </summary>
    /// <param name="read">Gets the secrets that exist. Null if it needs more.</param>
    private static T Alone<T>(string path, Func<T> work, Func<JsonObject, T?> read) where T : class
    {
        // A lock's name is short and has no slashes.
        var place = Path.GetFullPath(path).Aggregate(0UL, static (sum, letter) => sum * 31 + char.ToLowerInvariant(letter));
        using var making = new Mutex($"tolvik-secrets-{place}", new NamedWaitHandleOptions { CurrentUserOnly = true, CurrentSessionOnly = false });
        for (var i = 0; i < Tries; i++)
        {
            if (IsFree())
                try
                {
                    return work();
                }
                catch (IOException refusal) when (SafeFile.IsHeld(refusal))
                {
                    // A virus scanner or a backup lets go some time.
                    SpinWait.SpinUntil(static () => false, Patience);
                }
                finally
                {
                    making.ReleaseMutex();
                }
            var (file, values) = (new SafeFile(path, null), new JsonObject());
            TakeMissing(values, file.ReadAsItIs());
            TakeMissing(values, file.ReadCopy());
            if (read(values) is { } found)
                return found;
        }
        throw new IOException($"Another program holds {Path.GetFileName(path)} and doesn't let go.");

        bool IsFree()
        {
            try
            {
                return making.WaitOne(Patience);
            }
            catch (AbandonedMutexException)
            {
                // Another program was stopped while it wrote the secrets. The file itself is whole or missing.
                return true;
            }
        }
    }

    /// <summary>Makes the secrets that are missing and adds them to the values.</summary>
    private static Secrets Completed(JsonObject values)
    {
        return new(
            Value("signing_key", 20), Value("development_game_code", 8), Value("grade_6_game_code", 7),
            Value("child_password_key", 52), Value("demo_password", 8), Value("store_password", 32), Value("store_salt", 16),
            Value("join_key", 32));

        string Value(string name, int length) => (string)(values[name] ??= RandomNumberGenerator.GetString(Characters, length))!;
    }

    /// <summary>The values that are set.</summary>
    private static JsonObject Parse(byte[] content)
    {
        var values = new JsonObject();
        using var document = JsonDocument.Parse(new MemoryStream(content));
        foreach (var entry in document.RootElement.EnumerateObject())
            if (entry.Value.GetString() is { Length: > 0 } text)
                values[entry.Name] = text;
        return values;
    }

    /// <summary>Takes values that the file lacks from its copy: a lost line must not change a key.</summary>
    private static void TakeMissing(JsonObject values, byte[]? copy)
    {
        try
        {
            foreach (var (name, value) in copy is null ? [] : Parse(copy))
                values[name] ??= value!.DeepClone();
        }
        catch (Exception broken) when (broken is JsonException or InvalidOperationException)
        {
            // Then the file is all there is.
        }
    }
}
