using System.Globalization;
using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// Letters to write with: a chain of typefaces, each in one or more weights. A character that the first one lacks is
/// taken from the next. Safe to use from every thread.
/// </summary>
public sealed class Font(string name)
{
    private static readonly Lazy<Font> Standard = new(MakeStandard);

    // Never changed in place: a reader keeps the chain it began with.
    private volatile FontFace[][] chain = [];

    /// <summary>The game's own round letters, with a plain typeface behind them for signs and languages they lack.</summary>
    public static Font Default => Standard.Value;

    public string Name { get; } = name;

    /// <summary>Adds a typeface at the end of the chain. Its files are opened when their first letter is needed.</summary>
    /// <param name="files">Weight (400 is regular, 700 bold) and path of each file.</param>
    public void Add(params IEnumerable<(int Weight, string Path)> files) =>
        Add([.. files.Select(file => new FontFace(file.Weight, () => SKTypeface.FromFile(file.Path)))]);

    /// <summary>Adds a typeface in a single weight from the bytes of its file.</summary>
    public void Add(byte[] file, int weight = 400) =>
        Add([new FontFace(weight, () => SKTypeface.FromData(SKData.CreateCopy(file)))]);

    private void Add(FontFace[] faces)
    {
        if (faces.Length == 0)
            return;
        lock (this)
            chain = [.. chain, faces];
    }

    /// <summary>The face that gives lines of this weight their height.</summary>
    internal FontFace Main(int weight)
    {
        foreach (var faces in chain)
        {
            var face = Nearest(faces, weight);
            if (face.IsReadable)
                return face;
        }
        throw new InvalidOperationException($"The font {Name} has no readable typeface.");
    }

    internal Letter Find(int character, int weight)
    {
        foreach (var faces in chain)
        {
            var letter = Nearest(faces, weight).Find(character);
            if (letter.Glyph != 0)
                return letter;
        }
        return Main(weight).Find(character);
    }

    private static FontFace Nearest(FontFace[] faces, int weight)
    {
        var best = faces[0];
        foreach (var face in faces)
            if (Math.Abs(face.Weight - weight) < Math.Abs(best.Weight - weight))
                best = face;
        return best;
    }

    private static Font MakeStandard()
    {
        var font = new Font("Fredoka");
        font.Add(PackedFiles("Fredoka"));
        font.Add([Packed(400, "Regular"), Packed(600, "SemiBold"), Packed(700, "Bold")]);
        return font;
    }

    private static FontFace Packed(int weight, string style) => new(weight, () =>
    {
        using var stream = typeof(Font).Assembly.GetManifestResourceStream($"OpenSans-{style}.ttf")!;
        return SKTypeface.FromData(SKData.Create(stream));
    });

    /// <summary>Files such as "fonts/Fredoka_600SemiBold.ttf" in the packed content; none when it was not packed.</summary>
    private static IEnumerable<(int Weight, string Path)> PackedFiles(string family)
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "content", "fonts");
        if (!Directory.Exists(folder))
            yield break;
        foreach (var path in Directory.EnumerateFiles(folder, family + "_*.ttf"))
        {
            var digits = Path.GetFileName(path).AsSpan(family.Length + 1);
            if (digits.Length > 3 && int.TryParse(digits[..3], NumberStyles.None, CultureInfo.InvariantCulture, out var weight))
                yield return (weight, path);
        }
    }
}
