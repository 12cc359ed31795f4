using Tolvik.Engine;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// The project's own content folder, into which developer tools write: the next build packs what they made. A planet's id
/// becomes the name of a file there, so it holds digits only.
/// </summary>
static class ProjectContent
{
    public const string Formulas = "AdaptiveLearningFormulaSettings";
    public const string Questions = "AdaptiveLearningQuestions";

    public static bool IsPlanetId(string text) => text.Length is > 0 and < 10 && text.All(char.IsAsciiDigit);

    public static string? Read(string path) => File.Exists(FullPath(path)) ? File.ReadAllText(FullPath(path)) : null;

    /// <summary>Makes the folders that are missing and replaces the file; returns where it stands.</summary>
    public static string Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FullPath(path))!);
        File.WriteAllText(FullPath(path), text);
        return FullPath(path);
    }

    private static string FullPath(string path) => Path.Combine(Folder, path);

    private static string Folder => RunningGame.Current.Options.Settings.GetValueOrDefault("project_content") ?? Search();

    private static string Search()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "content", "Content.targets")))
                return Path.Combine(folder.FullName, "content");
        return Path.Combine(DataFiles.Folder, "content");
    }
}
