using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Tolvik.Engine;

/// <summary>
/// Small values that outlive the program and that nobody shall read or change from outside. It is opened once, when the
/// game starts; until then it holds nothing and keeps nothing.
/// </summary>
public static class EncryptedStore
{
    public const string FileName = "store.bin";

    private const int NonceSize = 12;
    private const int TagSize = 16;
    private const int Rounds = 100_000;

    private static readonly Shared<Opened?> Store = new(() => null);

    /// <summary>Keys worked out so far. Each is a plain function of its password and salt, so all games may share them.</summary>
    [SameForAllGames]
    private static readonly ConcurrentDictionary<(string Password, string Salt), Lazy<Task<byte[]>>> Keys = new();

    public static bool IsOpen => Store.Value is not null;

    /// <summary>Returns at once: the key is worked out beside the game, and the file is read when the first value is needed.</summary>
    public static void Open(string password, string salt)
    {
        if (IsOpen)
            return;
        var key = Keys.GetOrAdd((password, salt), static secret => new(() => Task.Run(() => Rfc2898DeriveBytes.Pbkdf2(
            secret.Password, Encoding.UTF8.GetBytes(secret.Salt), Rounds, HashAlgorithmName.SHA256, outputLength: 32)))).Value;
        Store.Value = new(key, DataFiles.Named(FileName));
    }

    public static int GetInt(string key, int missing = 0) => Table?.Int(key, missing) ?? missing;

    public static string GetText(string key, string missing = "") => Table?.Text(key, missing) ?? missing;

    public static void SetInt(string key, int value) => Table?.Set(key, (double)value);

    public static void SetText(string key, string value) => Table?.Set(key, value);

    public static bool Has(string key) => Table?.Has(key) ?? false;

    public static void Delete(string key) => Table?.Delete(key);

    public static void DeleteAll() => Table?.DeleteAll();

    /// <inheritdoc cref="StoredSettings.ChangeKeys"/>
    public static void ChangeKeys(Func<string, string?> change) => Table?.ChangeKeys(change);

    public static void Commit() => Store.Value?.Commit();

    /// <summary>A text enciphered with the store's key, to be kept in another file.</summary>
    /// <exception cref="InvalidOperationException">The store is not open.</exception>
    public static string Seal(string text) => Convert.ToBase64String(OpenStore.Encipher(Encoding.UTF8.GetBytes(text)));

    /// <summary>Null for what was changed, or sealed with another key.</summary>
    public static string? Unseal(string sealedText)
    {
        try
        {
            return Encoding.UTF8.GetString(OpenStore.Decipher(Convert.FromBase64String(sealedText)));
        }
        catch (Exception failure) when (failure is CryptographicException or FormatException)
        {
            return null;
        }
    }

    private static Opened OpenStore => Store.Value ?? throw new InvalidOperationException("The encrypted store is not open yet");

    private static SettingsTable? Table
    {
        get
        {
            if (Store.Value is { } store)
                return store.Table;
            GameLog.Error("The encrypted store is not open yet");
            return null;
        }
    }

    private sealed class Opened(Task<byte[]> key, SafeFile file)
    {
        private SettingsTable? table;

        public SettingsTable Table => table ??= file.Load(content => SettingsTable.Parse(Decipher(content))) ?? new();

        public void Commit()
        {
            if (table is { Changed: true } && file.Write(Encipher(table.Write())))
                table.Changed = false;
        }

        /// <summary>A fresh nonce, the mark by which a change is noticed, then the text.</summary>
        public byte[] Encipher(byte[] text)
        {
            var content = new byte[NonceSize + TagSize + text.Length];
            RandomNumberGenerator.Fill(content.AsSpan(0, NonceSize));
            using var cipher = new AesGcm(key.GetAwaiter().GetResult(), TagSize);
            cipher.Encrypt(content.AsSpan(0, NonceSize), text, content.AsSpan(NonceSize + TagSize), content.AsSpan(NonceSize, TagSize));
            return content;
        }

        public byte[] Decipher(byte[] content)
        {
            if (content.Length < NonceSize + TagSize)
                throw new CryptographicException("It is too short.");
            var text = new byte[content.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(key.GetAwaiter().GetResult(), TagSize);
            cipher.Decrypt(content.AsSpan(0, NonceSize), content.AsSpan(NonceSize + TagSize), content.AsSpan(NonceSize, TagSize), text);
            return text;
        }
    }
}
