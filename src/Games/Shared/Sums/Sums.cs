using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

/// <summary>
/// The one way in which sums are shown. Rules, records and voices keep a sum plain, such as "5-2=?"; only a label gets it
/// as it is written here, and nobody reads it back from there.
/// <list type="bullet">
/// <item>4200 is 4,200.</item>
/// <item>Signs are spaced and never end a line. "*" is ×, "&lt;=" is ≤, "!=" is ≠; the sign of −3, |−3| or +10 stays close.</item>
/// <item>"x" is × before a number, a bracket or "?", as in "3x4", and else a variable, as in "3x+4".</item>
/// <item>A single letter is a variable, in italics, unless it follows a number and a space, as in "5 m". Words stay as they are.</item>
/// <item>"3/4", "?/4" and "1 3/4" are stacked; any other "/" is ÷. "^2" is raised. "?" is orange.</item>
/// </list>
/// </summary>
public static partial class Sums
{
    private const string Space = "\u00A0";

    /// <param name="answer">Takes the place of each "?", in its colour: the sum, solved.</param>
    public static string Write(string sum, string? answer = null)
    {
        var parts = Part().Matches(sum);
        return string.Concat(parts.Select((part, i) => (i == 0 ? "" : Gap(parts[i - 1], part)) + Written(part, answer)));
    }

    /// <summary>What stands behind a quotient: " R 3", or dots and the 3 where schoolbooks write it so.</summary>
    public static string Remainder(string rest) => Localiser.Translate(" R {0}", Write(rest));

    /// <inheritdoc cref="Write"/>
    public static void ShowSum(this Label label, string sum, string? answer = null) => label.Text = Write(sum, answer);

    /// <summary>Stacked, in its own terms. For 1 3/4, show <see cref="Fraction.ToMixed"/>.</summary>
    public static void ShowSum(this Label label, Fraction fraction) => label.ShowSum(fraction.ToString());

    private static string Gap(Match last, Match part)
    {
        if (last.Value.EndsWith(','))
            return part.Groups["gap"].Value is Space ? Space : " ";
        if (last.Has("sign") || part.Has("sign"))
            return part.Groups["gap"].Value.Contains('\n') ? "\n" : Space;
        // The whole and the fraction of a mixed number are one thing.
        if (last.Has("number") && part.Has("upper"))
            return "";
        return part.Has("unit") ? Space : part.Groups["gap"].Value;
    }

    private static string Written(Match part, string? answer)
    {
        var text = part.Value.Trim();
        string Inner(string name) => Write(part.Groups[name].Value, answer);
        if (part.Has("upper"))
            return $"[frac]{Inner("upper")}[over]{Inner("lower")}[/frac]";
        if (part.Has("power"))
            return $"[sup]{Inner("power")}[/sup]";
        if (part.Has("variable"))
            return $"[i]{text}[/i]";
        return text switch
        {
            "?" => $"[orange]{(answer is null ? text : Write(answer))}[-]",
            "-" when !part.Has("hyphen") => "−",
            "*" or "x" or "X" when part.Has("sign") => "×",
            "/" => "÷",
            "<=" => "≤",
            ">=" => "≥",
            "!=" => "≠",
            _ when part.Has("number") => Thousands.Write(text),
            _ => text,
        };
    }

    private static bool Has(this Match part, string kind) => part.Groups[kind].Success;

    // The first line that fits says what a part is.
    [GeneratedRegex("""
        (?<gap>\s*)
        ( (?<upper>[0-9]+|\?|(?<![A-Za-z])[a-z]) / (?<lower>[0-9]+|\?|[a-z](?![A-Za-z])) (?!\.?[0-9]|\^)
        | (?<number>[0-9]{1,3}(,[0-9]{3})+(?![0-9]) | [0-9]+(\.[0-9]+)?)
        | \^ (?<power>-?[0-9]+|\?|[a-z])
        | (?<=[A-Za-z]{2}) (?<hyphen>-) (?=[A-Za-z]{2})
        | (?<=(^|[-−+*×/÷=<>≤≥≠(\[,]|[0-9)]\s+[xX])\s*\|?) [-−] (?=\S) | (?<=^\s*) \+ (?=[0-9])
        | (?<sign>[<>!]= | [-−+*×/÷=<>≤≥≠] | [xX](?=\s*[0-9(\[?]) | (?<=[0-9)?]\s+)[xX](?![A-Za-z]))
        | [A-Za-z]{2,}('[a-z]+)? | [aAI](?=\s+[A-Za-z]{2})
        | (?<=[0-9][^\S\n]+) (?<unit>[A-Za-z])
        | (?<variable>[A-Za-z])
        | \S )
        """, RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture)]
    private static partial Regex Part();
}
