using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// Letters to write with: a chain of typefaces, each in one or more weights. A character that the first one lacks is
/// taken from the next. Safe to use from every thread.
/// </summary>
public sealed class Font(string name)
{
    /// <summary>From 400 in steps of 100.</summary>
    private static readonly string[] Weights = ["Regular", "Medium", "SemiBold", "Bold"];

    private static readonly Lazy<Font> Own = new(MakeOwn), Slanted = new(MakeItalic);
    private static readonly Lazy<Font> Standard = new(static () => new(Own.Value.Name) { chain = Own.Value.chain });

    // Never changed in place: a reader keeps the chain it began with.
    private volatile FontFace[][] chain = [];

    /// <summary>The game's own round letters, with a plain typeface behind them for signs and languages they lack.</summary>
    public static Font Default => Standard.Value;

    public string Name { get; } = name;

    /// <summary>Whether a letter can be written without those that were added to <see cref="Default"/> later.</summary>
    public static bool IsOwn(char letter) => Own.Value.Search(letter, 400) is not null;

    /// <summary>
    /// Adds a typeface at the end of the chain: its files of that folder, named after weight as in "Fredoka-SemiBold.ttf".
    /// They are opened when their first letter is needed; a missing one is passed over.
    /// </summary>
    public void Add(string folder, string typeface)
    {
        var faces = new List<FontFace>();
        for (var i = 0; i < Weights.Length; i++)
        {
            var path = Path.Combine(folder, $"{typeface}-{Weights[i]}.ttf");
            if (File.Exists(path))
                faces.Add(new(400 + i * 100, () => Read(path)));
        }
        Add([.. faces]);
    }

    private static SKTypeface? Read(string path)
    {
        var face = SKTypeface.FromFile(path);
        if (face is null)
            GameLog.Warning($"The letters in {Path.GetFileName(path)} can't be read; others stand in.");
        return face;
    }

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
        return this == Default ? throw new InvalidOperationException("The program's own letters can't be read.") : Default.Main(weight);
    }

    internal Letter Find(int character, int weight) => character switch
    {
        // The round letters lack these, and another typeface's look thin beside < and >: each is made of their own signs.
        '≤' => Join(weight, ('<', 0.1f), ('−', -0.3f)),
        '≥' => Join(weight, ('>', 0.1f), ('−', -0.3f)),
        // The lines of their "=" lie so close that a stroke would close the gap.
        '≠' => Join(weight, ('−', 0.14f), ('−', -0.14f), ('/', -0.04f)),
        _ => Search(character, weight) ?? Main(weight).Find(character, always: true)!,
    };

    /// <summary>With a curled x that nobody takes for a times sign; upright where the italic letters lack it.</summary>
    internal Letter FindItalic(int character, int weight) => Slanted.Value.Search(character, weight) ?? Find(character, weight);

    private Letter? Search(int character, int weight)
    {
        foreach (var faces in chain)
            if (Nearest(faces, weight).Find(character) is { } letter)
                return letter;
        return null;
    }

    private Letter Join(int weight, params ReadOnlySpan<(char Sign, float Rise)> signs) =>
        Find(signs[0].Sign, weight) with { Rise = signs[0].Rise, Next = signs.Length > 1 ? Join(weight, signs[1..]) : null };

    private static FontFace Nearest(FontFace[] faces, int weight)
    {
        var best = faces[0];
        foreach (var face in faces)
            if (Math.Abs(face.Weight - weight) < Math.Abs(best.Weight - weight))
                best = face;
        return best;
    }

    private static Font MakeOwn()
    {
        var font = new Font("Fredoka");
        if (ContentFolder.FindPacked() is { } content)
            font.Add(Path.Combine(content, "fonts"), "Fredoka");
        // Beside the round letters these look thin, so each serves a lighter weight than its own.
        font.Add([Embedded(400, "Regular"), Embedded(500, "SemiBold"), Embedded(600, "Bold")]);
        return font;
    }

    private static Font MakeItalic()
    {
        var font = new Font("Lora");
        if (ContentFolder.FindPacked() is { } content)
            font.Add(Path.Combine(content, "fonts"), "LoraItalic");
        return font;
    }

    /// <summary>A typeface that lies inside the program, so that there are always letters.</summary>
    private static FontFace Embedded(int weight, string style) => new(weight, () =>
    {
        var stream = (UnmanagedMemoryStream)typeof(Font).Assembly.GetManifestResourceStream($"OpenSans-{style}.ttf")!;
        unsafe
        {
            return SKTypeface.FromData(SKData.Create((nint)stream.PositionPointer, (int)stream.Length));
        }
    });
}
