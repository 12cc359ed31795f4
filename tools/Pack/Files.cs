namespace Tolvik.Pack;

/// <summary>
/// Copies what needs no work from the folders of the content folder. Lists, tunes and lessons are left to other classes.
/// </summary>
public static class Files
{
    private static readonly string[] NotAsTheyStand =
        ["node_modules", Pictures.Folder, Sounds.Folder, Terms.Folder, SpokenLines.Folder, LessonScripts.Folder];

    public static void Pack(string source, Output output)
    {
        var sentences = Path.Combine(source, SpokenLines.Clips, LessonScripts.Clips) + Path.DirectorySeparatorChar;
        foreach (var folder in Directory.EnumerateDirectories(source).Where(f => !NotAsTheyStand.Contains(Path.GetFileName(f))))
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                if (Path.GetExtension(file) != ".tune" && !file.StartsWith(sentences, StringComparison.Ordinal))
                    output.Copy(Path.GetRelativePath(source, file).Replace('\\', '/'), file);
    }
}
