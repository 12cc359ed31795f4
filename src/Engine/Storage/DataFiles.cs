using System.Text;

namespace Tolvik.Engine;

/// <summary>Texts that the game keeps in its data folder, by name. Each write replaces the whole file or leaves it as it was.</summary>
public static class DataFiles
{
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false), StrictUtf8 = new(false, throwOnInvalidBytes: true);

    public static string Folder => RunningGame.Current.Options.DataFolder;

    /// <summary>Null where there is no such file.</summary>
    public static string? Read(string name) => Load(name, static text => text);

    /// <summary>Reads a file with <paramref name="parse"/>. If that throws, the file's last good copy is read.</summary>
    public static T? Load<T>(string name, Func<string, T> parse) where T : class =>
        Named(name).Load(content => parse(StrictUtf8.GetString(content)));

    /// <summary>False when it could not be written, which then stands in the log.</summary>
    public static bool Write(string name, string text) => Named(name).Write(Utf8.GetBytes(text));

    /// <inheritdoc cref="Write"/>
    public static bool Append(string name, string text) => Write(name, Read(name) + text);

    public static bool Exists(string name) => Named(name).Exists;

    public static void Delete(string name) => Named(name).Delete();

    /// <inheritdoc cref="SafeFile.Retire"/>
    public static void Retire(string name, string reason) => Named(name).Retire(reason);

    /// <exception cref="ArgumentException">The name leads out of the data folder.</exception>
    internal static SafeFile Named(string name)
    {
        var folder = Path.GetFullPath(Folder);
        var path = Path.GetFullPath(Path.Join(folder, name));
        return path.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? new(path)
            : throw new ArgumentException($"{name} lies outside the data folder");
    }
}
