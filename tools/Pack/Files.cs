namespace Tolvik.Pack;

/// <summary>What stands in the content folder's own folders is packed as it stands, but for tunes, which are played first.</summary>
public static class Files
{
    public static void Pack(string source, Output output)
    {
        foreach (var folder in Directory.EnumerateDirectories(source).Where(f => Path.GetFileName(f) != "node_modules"))
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                if (Path.GetExtension(file) != ".tune")
                    output.Copy(Path.GetRelativePath(source, file).Replace('\\', '/'), file);
    }
}
