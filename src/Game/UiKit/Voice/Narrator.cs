using System.Text.RegularExpressions;

namespace Tolvik.Game.UiKit;

public static partial class Narrator
{
    /// <summary>What the clip of an English text is called: "Let's count to 10!" is LetsCountTo10.</summary>
    public static string ClipOf(string text) =>
        string.Concat(Words().Matches(Silent().Replace(text, "")).Select(word => char.ToUpperInvariant(word.Value[0]) + word.Value[1..]));

    [GeneratedRegex("[A-Za-z0-9]+")]
    private static partial Regex Words();

    /// <summary>Apostrophes and markup.</summary>
    [GeneratedRegex(@"['’]|\[[^\]]*\]")]
    private static partial Regex Silent();
}
