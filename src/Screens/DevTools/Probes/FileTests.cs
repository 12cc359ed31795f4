using System.Security.Cryptography;
using System.Text;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Probes;

[Tool("Tool.Files", "Profile file", "Save, load, and look who is in the file")]
sealed class FileScene : ToolScene
{
    protected override void BuildTrial()
    {
        var test = Part<filetest>("test");
        Card("card", 0, 240, 900, 460);
        Image("folder", "books", -250, 240, 260);
        test.names = Text("names", "", 160, 240, Letters.Heading with { Markup = false }, 460, 300);
        test.samplePassword = Field("Sample password", RandomNumberGenerator.GetString("0123456789", 6), InputKind.Digits);
        (test.samplePassword.IsPassword, test.samplePassword.Limit) = (true, 6);
        Control("Save", test.SaveFile, Look.Go);
        Control("Load", test.LoadFile);
    }
}

#pragma warning disable CS8981 // Named like its older scene.
/// <summary>Keeps a list of profiles in a file. The first start writes a sample; every later one finds it.</summary>
public sealed class filetest : Behaviour
#pragma warning restore CS8981
{
    public Label names;
    public InputField samplePassword;

    [NotCopied]
    public List<userprofile> profile = [];

    private static SafeFile File => new(Path.Join(DataFiles.Folder, ProfileFile.Name), null);

    protected override void Start()
    {
        if (File.Exists)
        {
            LoadFile();
            if (profile.Count > 0)
                GameLog.Debug(profile[0].userName);
            return;
        }
        profile.Add(new("abcdefg", samplePassword.Value, remember: false));
        SaveFile();
    }

    public void SaveFile()
    {
        if (File.Write(ProfileFile.Write(new() { profiles = profile })))
            GameLog.Debug(DataFiles.Folder);
        Show();
    }

    /// <summary>A file that can't be read is kept aside, and the profiles in memory stay.</summary>
    public void LoadFile()
    {
        if (File.Load(ProfileFile.Read) is { } save)
            profile = save.profiles;
        Show();
    }

    private void Show() => names.Text = string.Join('\n', profile.Select(static each => each.userName));
}

/// <summary>
/// The profile file: a mark, the number of profiles, and for each its name, whether it is remembered, and a salted slow hash in
/// its password's place. In memory a profile that was read holds that hash, which is written again as it is.
/// </summary>
public static class ProfileFile
{
    public const string Name = "saveScores.list";

    private const int SaltSize = 16, HashSize = 32, Rounds = 200_000, Most = 1000, LongestName = 400;
    private const string Hashed = "hashed:";
    private static readonly byte[] Mark = "TLVP1"u8.ToArray();

    public static byte[] Write(Save save)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Mark);
        writer.Write(save.profiles.Count);
        foreach (var profile in save.profiles)
        {
            var name = Encoding.UTF8.GetBytes(profile.userName);
            writer.Write(name.Length);
            writer.Write(name);
            writer.Write(profile.remember);
            writer.Write(Sealed(profile.password));
        }
        return stream.ToArray();
    }

    /// <exception cref="InvalidDataException">It is no such file, or not all of one.</exception>
    public static Save Read(byte[] content)
    {
        var rest = content.AsSpan();
        if (!Take(ref rest, Mark.Length).SequenceEqual(Mark))
            throw new InvalidDataException("It holds no profiles.");
        var save = new Save();
        for (var left = Count(ref rest, Most); left > 0; left--)
        {
            var name = Encoding.UTF8.GetString(Take(ref rest, Count(ref rest, LongestName)));
            var isRemembered = Take(ref rest, 1)[0] != 0;
            save.profiles.Add(new(name, Hashed + Convert.ToHexString(Take(ref rest, SaltSize + HashSize)), isRemembered));
        }
        return rest.IsEmpty ? save : throw new InvalidDataException("It goes on after its end.");
    }

    private static byte[] Sealed(string password)
    {
        if (password.StartsWith(Hashed, StringComparison.Ordinal))
            return Convert.FromHexString(password.AsSpan(Hashed.Length));
        var salt = RandomNumberGenerator.GetBytes(SaltSize);
        return [.. salt, .. Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, HashSize)];
    }

    private static int Count(ref Span<byte> rest, int most) =>
        BitConverter.ToInt32(Take(ref rest, sizeof(int))) is var count && count >= 0 && count <= most
            ? count
            : throw new InvalidDataException("A length in it can't be right.");

    private static Span<byte> Take(ref Span<byte> rest, int size)
    {
        if (size > rest.Length)
            throw new InvalidDataException("It is cut off.");
        var taken = rest[..size];
        rest = rest[size..];
        return taken;
    }
}
