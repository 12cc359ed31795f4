using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// All that a game needs to use the service of another data folder, mostly of another machine. A service that runs alone writes
/// it, a grown-up copies the folder in which it lies, and the game finds it there.
/// </summary>
/// <param name="Addresses">Under the names of an installation's settings.</param>
/// <param name="Certificate">The public one, as PEM text; empty where the service has none.</param>
public sealed record JoinFile(IReadOnlyDictionary<string, string> Addresses, string SigningKey, string JoinKey, string Certificate)
{
    private const string FolderName = "join", FileName = "join.json";

    private static readonly JsonSerializerOptions Format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower, WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    [JsonIgnore]
    public JoinedService Service => new(new(Addresses["service_root"]), JoinKey, Certificate);

    /// <summary>Null if this game hasn't joined a service.</summary>
    /// <exception cref="InvalidDataException">The folder is there, but can't be used.</exception>
    public static JoinFile? Find(string dataFolder)
    {
        var folder = Path.Combine(dataFolder, FolderName);
        if (!Directory.Exists(folder))
            return null;
        try
        {
            var content = new SafeFile(Path.Combine(folder, FileName), null).ReadAsItIs() ?? throw new InvalidDataException("It can't be read.");
            var file = JsonSerializer.Deserialize<JoinFile>(content, Format);
            return file is { SigningKey: not (null or ""), JoinKey: not null, Certificate: not null } &&
                Uri.IsWellFormedUriString(file.Addresses?.GetValueOrDefault("service_root"), UriKind.Absolute) && IsCertificate(file.Certificate)
                ? file
                : throw new InvalidDataException("Something is missing in it.");
        }
        catch (Exception broken) when (broken is JsonException || SafeFile.IsRefusal(broken))
        {
            throw new InvalidDataException(broken.Message, broken);
        }
    }

    /// <summary>Puts it where the service's owner finds it, and returns the folder to be copied; null when it can't be written.</summary>
    public string? Share(string dataFolder)
    {
        var folder = Path.Combine(dataFolder, "share", FolderName);
        var (file, content) = (new SafeFile(Path.Combine(folder, FileName), null), JsonSerializer.SerializeToUtf8Bytes(this, Format));
        // Mostly nothing has changed since the last start.
        return content.AsSpan().SequenceEqual(file.ReadAsItIs()) || file.Write(content) ? folder : null;
    }

    /// <summary>Keeps the keys out of any log.</summary>
    public override string ToString() => nameof(JoinFile);

    private static bool IsCertificate(string text)
    {
        try
        {
            if (text != "")
                X509Certificate2.CreateFromPem(text).Dispose();
            return true;
        }
        catch (CryptographicException)
        {
            return false;
        }
    }
}
