namespace Tolvik.Pack;

/// <summary>What stands in the content folder's own folders is packed as it stands, but for lists, and tunes, which are played first.</summary>
public static class Files
{
    private static readonly string[] NotAsTheyStand = ["node_modules", Pictures.Folder, Sounds.Folder, Terms.Folder, SpokenLines.Folder];

    public static void Pack(string source, Output output)
    {
        foreach (var folder in Directory.EnumerateDirectories(source).Where(f => !NotAsTheyStand.Contains(Path.GetFileName(f))))
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                if (Path.GetExtension(file) != ".tune")
                    output.Copy(Path.GetRelativePath(source, file).Replace('\\', '/'), file);
    }
}
