namespace Tolvik.Service.Http;

/// <summary>
/// The game knows three addresses for the same calls and falls over from one to the next. All three end up at the same
/// answers here, with or without a version between root and call.
/// </summary>
static class Roots
{
    /// <summary>The game shows daily login rewards only where its main address contains "develop.".</summary>
    public const string Main = "/develop.local/developers/api/";
    public const string Processing = "/processing/developers/api/";
    public const string Backup = "/backup/developers/api/";

    private static readonly string[] All = [Main, Processing, Backup];

    /// <summary>The call's own path, beginning with a slash. Some older screens double one.</summary>
    public static PathString Strip(PathString path)
    {
        var rest = path.Value ?? "";
        while (rest.Contains("//"))
            rest = rest.Replace("//", "/");
        foreach (var root in All)
            if (rest.StartsWith(root, StringComparison.OrdinalIgnoreCase))
            {
                rest = rest[(root.Length - 1)..];
                return rest is ['/', >= '0' and <= '9', '.', >= '0' and <= '9', '/', ..] ? rest[4..] : rest;
            }
        return rest;
    }
}
