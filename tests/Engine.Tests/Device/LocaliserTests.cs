/*
 * Checks what Localiser gives for a term in each language, using term tables that every test
 * writes to a temporary folder of its own. The tables are written first, then a RunningGame is
 * started on that folder, and only then is Localiser asked. The game is disposed when the test
 * method ends, before Dispose deletes the folder.
 */
namespace Tolvik.Engine.Tests.Device;

public sealed class LocaliserTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-terms-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// What follows ## tells apart terms that look the same and is cut off when shown. Add##friend
    /// has no Chinese entry and gives Add, not the translation of plain Add. 326_REST falls back to
    /// its English text, and ### has nothing before the marks and stays whole.
    /// </summary>
    [Theory]
    [InlineData("Add", "Add", "相加")]
    [InlineData("Add##recipe", "Add", "加入")]
    [InlineData("Add##friend", "Add", "Add")]
    [InlineData("326_SUM", "Sum", "和")]
    [InlineData("326_REST", "Rest", "Rest")]
    [InlineData("###", "###", "###")]
    public void Neither_a_key_nor_a_context_is_ever_shown(string term, string english, string chinese)
    {
        var terms = Directory.CreateDirectory(Path.Combine(folder, "content", "terms")).FullName;
        File.WriteAllText(Path.Combine(terms, "zh-CN.json"), """{"Add":"相加","Add##recipe":"加入","326_SUM":"和"}""");
        File.WriteAllText(Path.Combine(terms, "en-us.json"), """{"326_SUM":"Sum","326_REST":"Rest"}""");
        using var game = new RunningGame(new() { DataFolder = folder, ContentFolders = [Path.Combine(folder, "content")] });

        Assert.Equal(english, Localiser.Translate(term));
        Localiser.Language = "en-us";
        Assert.Equal(english, Localiser.Translate(term));
        Localiser.Language = "zh-CN";
        Assert.Equal(chinese, Localiser.Translate(term));
    }

    [Fact]
    public void Only_languages_with_a_table_are_offered_and_what_it_lacks_is_empty()
    {
        Directory.CreateDirectory(Path.Combine(folder, "content", "terms"));
        File.WriteAllText(Path.Combine(folder, "content", "terms", "zh-CN.json"), """{"Play":"玩"}""");
        // A broken table still counts as a table: fr can be chosen and is announced, but its texts
        // are empty.
        File.WriteAllText(Path.Combine(folder, "content", "terms", "fr.json"), "{");
        using var game = new RunningGame(new() { DataFolder = folder, ContentFolders = [Path.Combine(folder, "content")] });
        var heard = new List<string>();
        Localiser.LanguageChanged.Add(() => heard.Add(Localiser.Language));

        Assert.Equal("", Localiser.Text("Play"));
        Localiser.Language = "zh-CN";
        // No table exists for ru, so the choice is ignored: zh-CN stays and nothing is announced.
        Localiser.Language = "ru";
        Assert.Equal("玩", Localiser.Text("Play"));
        Assert.Equal("", Localiser.Text("Stop"));
        Localiser.Language = "en-us";
        Localiser.Language = "fr";
        Assert.Equal("", Localiser.Text("Play"));
        Assert.Equal(["zh-CN", "en-us", "fr"], heard);
    }
}
