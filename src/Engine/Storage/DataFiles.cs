using System.Text;

namespace Tolvik.Engine;

/// <summary>Texts that the game keeps in its data folder, by name. Each write replaces the whole file or leaves it as it was.</summary>
public static class DataFiles
{
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static string Folder => RunningGame.Current.Options.DataFolder;

    /// <summary>Null where there is no such file.</summary>
    /// <exception cref="IOException">There is one, but it can't be read now.</exception>
    public static string? Read(string name) => Exists(name) ? File.ReadAllText(PathOf(name), Utf8) : null;

    /// <summary>False when it could not be written, which then stands in the log.</summary>
    public static bool Write(string name, string text) => SafeFile.Write(PathOf(name), Utf8.GetBytes(text));

    /// <inheritdoc cref="Write"/>
    public static bool Append(string name, string text) => Write(name, Read(name) + text);

    public static bool Exists(string name) => File.Exists(PathOf(name));

    public static void Delete(string name) => File.Delete(PathOf(name));

    /// <exception cref="ArgumentException">The name leads out of the data folder.</exception>
    private static string PathOf(string name)
    {
        var folder = Path.GetFullPath(Folder);
        var path = Path.GetFullPath(Path.Join(folder, name));
        return path.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"{name} lies outside the data folder");
    }
}
