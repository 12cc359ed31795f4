using System.Security.Cryptography;
using System.Text;

namespace Tolvik.Service.Data;

/// <summary>
/// A parent's password is only ever compared, so a slow salted hash is all that is kept. A child's is shown on cards and
/// in the parents' list, so it is enciphered with a key that does not lie in the database.
/// </summary>
static class Passwords
{
    private const int Rounds = 600_000;
    private const int NonceSize = 12;
    private const int TagSize = 16;

    public static string Hash(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return $"{Rounds}.{Convert.ToBase64String(salt)}.{Convert.ToBase64String(Derive(password, salt, Rounds))}";
    }

    public static bool Matches(string password, string hash)
    {
        var parts = hash.Split('.');
        return CryptographicOperations.FixedTimeEquals(
            Derive(password, Convert.FromBase64String(parts[1]), int.Parse(parts[0])), Convert.FromBase64String(parts[2]));
    }

    /// <summary>For keys, which are too long to be guessed, and for names that must be known again without being kept.</summary>
    public static string Fingerprint(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    private static byte[] Derive(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA256, 32);

    /// <summary>Bound to its owner: copied to another player's row it does not open.</summary>
    public static byte[] Encipher(string password, string owner, string key)
    {
        var clear = Encoding.UTF8.GetBytes(password);
        var sealedBytes = new byte[NonceSize + TagSize + clear.Length];
        var nonce = sealedBytes.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = Cipher(key);
        cipher.Encrypt(nonce, clear, sealedBytes.AsSpan(NonceSize + TagSize), sealedBytes.AsSpan(NonceSize, TagSize), Encoding.UTF8.GetBytes(owner));
        return sealedBytes;
    }

    /// <summary>Null when the key in the settings is not the one it was enciphered with.</summary>
    public static string? Decipher(byte[] sealedBytes, string owner, string key)
    {
        var clear = new byte[sealedBytes.Length - NonceSize - TagSize];
        using var cipher = Cipher(key);
        try
        {
            cipher.Decrypt(sealedBytes.AsSpan(0, NonceSize), sealedBytes.AsSpan(NonceSize + TagSize), sealedBytes.AsSpan(NonceSize, TagSize), clear, Encoding.UTF8.GetBytes(owner));
            return Encoding.UTF8.GetString(clear);
        }
        catch (AuthenticationTagMismatchException)
        {
            return null;
        }
    }

    private static AesGcm Cipher(string key) => new(SHA256.HashData(Encoding.UTF8.GetBytes(key)), TagSize);
}
