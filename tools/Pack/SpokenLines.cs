using System.Globalization;
using System.Text.RegularExpressions;

namespace Tolvik.Pack;

/// <summary>What the game says. Packing checks the lists; tools/Voice speaks them.</summary>
public static partial class SpokenLines
{
    public const string Folder = "voice";

    public static IReadOnlyCollection<Entry> Read(Lists lists) => lists.Lines(Folder + "/en-us", SpellOut);

    /// <summary>A name with "0..20" in it stands for each of these numbers, and "#" in its words is the number.</summary>
    private static IEnumerable<Entry> SpellOut(Entry line)
    {
        if (!line.Name.Contains("..", StringComparison.Ordinal) || Numbers().Match(line.Name) is not { Success: true } range)
            return [line];
        var (first, last) = (int.Parse(range.Groups[1].Value, CultureInfo.InvariantCulture), int.Parse(range.Groups[2].Value, CultureInfo.InvariantCulture));
        return from count in Enumerable.Range(first, Math.Max(0, last - first + 1))
               let number = count.ToString(CultureInfo.InvariantCulture)
               select line with { Name = line.Name.Replace(range.Value, number), Value = line.Value.Replace("#", number) };
    }

    [GeneratedRegex(@"(\d{1,6})\.\.(\d{1,6})")]
    private static partial Regex Numbers();
}
