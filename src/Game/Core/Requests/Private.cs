using System.Text.RegularExpressions;

namespace Tolvik.Game.Core;

/// <summary>Keeps passwords, tokens and keys out of the log and out of error reports, and game codes out of the log.</summary>
static partial class Private
{
    /// <summary>An account's id is its key: it opens the profiles of its children.</summary>
    private const string Secrets = "password|token|authorization|secret|user[-_]id";

    /// <summary>A login name serves as a game code too.</summary>
    private const string Names = Secrets + "|game[-_]?code|username|student_id";

    /// <summary>The value as it may be shown: empty under a name that holds a secret.</summary>
    public static string Shown(string name, string value) => PrivateName().IsMatch(name) ? "" : value;

    /// <summary>The value as a report may hold it, which goes to the service under the player's code anyway.</summary>
    public static string Reported(string name, string value) => SecretName().IsMatch(name) ? "" : value;

    /// <summary>A JSON text with the values of such names taken out.</summary>
    public static string Shown(string json) => SecretValue().Replace(json, "$1\"\"");

    [GeneratedRegex(Names, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex PrivateName();

    [GeneratedRegex(Secrets, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex SecretName();

    // A text may itself stand inside a JSON text, where its quotes are escaped.
    [GeneratedRegex("""(\\*"[^"\\]*(?:""" + Names + """)[^"\\]*\\*"\s*:\s*)(?:\\*"(?:[^"\\]|\\.)*"|[^\s,}\]"]+)""", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex SecretValue();
}
