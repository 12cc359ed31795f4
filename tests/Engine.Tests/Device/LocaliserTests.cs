namespace Tolvik.Engine.Tests.Device;

public sealed class LocaliserTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-terms-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Only_languages_with_a_table_are_offered_and_what_it_lacks_is_empty()
    {
        Directory.CreateDirectory(Path.Combine(folder, "content", "terms"));
        File.WriteAllText(Path.Combine(folder, "content", "terms", "zh-CN.json"), """{"Play":"玩"}""");
        File.WriteAllText(Path.Combine(folder, "content", "terms", "fr.json"), "{");
        using var game = new RunningGame(new() { DataFolder = folder, ContentFolders = [Path.Combine(folder, "content")] });
        var heard = new List<string>();
        Localiser.LanguageChanged.Add(() => heard.Add(Localiser.Language));

        Assert.Equal("", Localiser.Text("Play"));
        Localiser.Language = "zh-CN";
        Localiser.Language = "ru";
        Assert.Equal("玩", Localiser.Text("Play"));
        Assert.Equal("", Localiser.Text("Stop"));
        Localiser.Language = "en-us";
        Localiser.Language = "fr";
        Assert.Equal("", Localiser.Text("Play"));
        Assert.Equal(["zh-CN", "en-us", "fr"], heard);
    }
}
