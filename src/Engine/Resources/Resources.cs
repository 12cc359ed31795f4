namespace Tolvik.Engine;

/// <summary>
/// Packed content by name, without extension. What is missing is logged once and comes back as null; nothing waits for it.
/// </summary>
public static class Resources
{
    private static ContentFolder Content => RunningGame.Current.Content;

    public static Picture? Picture(string name) => Content.Picture(name);

    public static AudioClip? Sound(string name) => Content.Sound(name);

    public static string? Text(string name) => Content.Text(name);

    /// <summary>Names of everything in a folder.</summary>
    public static IReadOnlyList<string> Names(string folder) => Content.Names(folder);
}
