using System.Text.RegularExpressions;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Numbers as people read them, with commas: 1,250.5. Records and requests keep them plain.</summary>
public static partial class Thousands
{
    /// <summary>Any text with its numbers written so.</summary>
    public static string Write(string text) => Gaps().Replace(text, ",");

    public static string Write(long number) => Write($"{number}").Replace('-', '−');

    public static void ShowNumber(this Label label, long number) => label.Text = Write(number);

    /// <summary>After a digit, but not of decimals, where three digits follow, or six and so on.</summary>
    [GeneratedRegex(@"(?<=(?<![.\d])\d+)(?=(\d{3})+(?!\d))")]
    private static partial Regex Gaps();
}
