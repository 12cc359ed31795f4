using System.Text.RegularExpressions;

namespace Tolvik.Game.Core;

/// <summary>Keeps passwords, tokens and keys out of the log and out of error reports, and game codes, e-mail addresses and people's names out of the log.</summary>
static partial class Private
{
    /// <summary>An account's id is its key: it opens the profiles of its children. "MoreA" is a header with a fixed key.</summary>
    private const string Secrets = "password|token|authorization|secret|user[-_]id|MoreA";

    /// <summary>
    /// A login name may serve as a game code, so "username" is private too. A plain "name" is left out even where it
    /// isn't a person's.
    /// </summary>
    private const string Names = Secrets + """|game[-_]?code|username|student_id|profile_id|email|(?:first|last|display)_name|\b(?:name|initial)\b""";

    /// <summary>
    /// A profile's id is a game code, and a parent's id is a key. Both are only called "id", as much else is, so they
    /// are found by their shape.
    /// </summary>
    private const string ProfileId = """\b[0-9a-f]{32,}\b""";

    /// <summary>Some calls take a code in their address, and some answer with a bare one.</summary>
    private const string BareCode = """(check-user-type/|"(?:data|code)"\s*:\s*")[^\s"\\]+""";

    /// <summary>The value as it may be shown: empty under a name that holds a secret. It may be a whole error report.</summary>
    public static string Shown(string name, string value) => PrivateName().IsMatch(name) ? "" : Shown(value);

    /// <summary>The value as a report may hold it, which goes to the service under the player's code anyway.</summary>
    public static string Reported(string name, string value) => SecretName().IsMatch(name) ? "" : value;

    /// <summary>An address or a JSON text without private values, and without codes that stand there under no name.</summary>
    public static string Shown(string text) => NamelessCode().Replace(SecretValue().Replace(text, "$1\"\""), "$1");

    [GeneratedRegex(ProfileId + "|" + BareCode, RegexOptions.CultureInvariant)]
    private static partial Regex NamelessCode();

    [GeneratedRegex(Names, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex PrivateName();

    [GeneratedRegex(Secrets, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex SecretName();

    // A text may itself stand inside a JSON text, where its quotes are escaped.
    [GeneratedRegex("""(\\*"[^"\\]*(?:""" + Names + """)[^"\\]*\\*"\s*:\s*)(?:\\*"(?:[^"\\]|\\.)*"|[^\s,}\]"]+)""", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex SecretValue();
}
