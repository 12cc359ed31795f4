using System.Text.RegularExpressions;

namespace Tolvik.Game.Core;

/// <summary>Keeps passwords, keys and e-mail addresses out of the log and out of error reports, and game codes out of the log.</summary>
static partial class Private
{
    /// <summary>An account's id is its key: it opens the profiles of its children.</summary>
    private const string Secrets = "password|token|authorization|secret|user[-_]id|email";

    /// <summary>A login name serves as a game code too.</summary>
    private const string Names = Secrets + "|game[-_]?code|username|student_id";

    /// <summary>The value as it may be shown: empty under a name that holds a secret.</summary>
    public static string Shown(string name, string value) => PrivateName().IsMatch(name) ? "" : value;

    /// <summary>The value as a report may hold it, which goes to the service under the player's code anyway.</summary>
    public static string Reported(string name, string value) => SecretName().IsMatch(name) ? "" : value;

    /// <summary>A JSON text with the values of such names taken out.</summary>
    public static string Shown(string json) => Key().Replace(SecretValue().Replace(json, "$1\"\""), "");

    /// <summary>An address without the code or the profile's id in its path.</summary>
    public static string ShownAddress(string url) => Key().Replace(url, "");

    /// <summary>A parent's key and a profile's id go by the plain name "id".</summary>
    [GeneratedRegex("[0-9a-f]{32,}|(?<=/check-user-type/).*")]
    private static partial Regex Key();

    [GeneratedRegex(Names, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex PrivateName();

    [GeneratedRegex(Secrets, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex SecretName();

    // A text may itself stand inside a JSON text, where its quotes are escaped.
    [GeneratedRegex("""(\\*"[^"\\]*(?:""" + Names + """)[^"\\]*\\*"\s*:\s*)(?:\\*"(?:[^"\\]|\\.)*"|[^\s,}\]"]+)""", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex SecretValue();
}
