using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Screens.Hub;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>
/// Whatever a family can read has its Chinese text in content/terms/zh-CN. A text that code puts in later is no term: leave
/// the label empty in the scene. Screens for developers stay English.
/// </summary>
public partial class TranslationTests
{
    private const string Asked = "Localization failure: ";

    internal static readonly string Project = FindProject();
    private static readonly Dictionary<string, string> Chinese = Table("zh-CN");

    [Fact]
    public void What_scenes_and_templates_show_is_translated()
    {
        var rooms = Rooms.OfTheGame.ToHashSet();
        var designs = Catalog.Scenes.Values.Select(scene => (scene.Attribute.Name, scene.Type, IsTemplate: false))
            .Concat(Catalog.Templates.Select(template => (Name: template.Key, Type: template.Value.Type, IsTemplate: true)));
        var found = new ConcurrentBag<(string Term, string Where)>();
        Parallel.ForEach(designs.Where(design => rooms.Contains(design.Type.Assembly) && !IsForDevelopers(design.Type.FullName + design.Name)), design =>
        {
            foreach (var term in TermsOf(design.Name, design.IsTemplate))
                found.Add((term, design.Name));
        });
        NothingMissing(found);
    }

    /// <summary>Messages that only play brings up: the texts that stand in the calls which translate.</summary>
    [Fact]
    public void What_code_translates_is_translated() => NothingMissing(
        from file in Directory.EnumerateFiles(Path.Combine(Project, "src"), "*.cs", SearchOption.AllDirectories)
        where !IsForDevelopers(Path.GetRelativePath(Project, file))
        from term in TermsIn(File.ReadAllText(file))
        select (term, Path.GetFileName(file)));

    [Fact]
    public void Titles_and_topics_of_the_planets_are_translated()
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        NothingMissing(
            from planet in PlanetCatalog.All
            where Rooms.OfTheGame.Contains(Catalog.Scenes[planet.SceneName].Type.Assembly)
            from term in new[] { planet.Term, planet.Skill, planet.Place.Topic }
            select (term, planet.SceneName));
    }

    [Fact]
    public void Texts_behind_keys_are_translated() => NothingMissing(Table(Localiser.TermLanguage).Keys.Select(key => (key, "terms/en-us")));

    [Fact]
    public void All_words_are_English()
    {
        const string strict = "ALL_WORDS_CHECKED";
        Assert.SkipUnless(Spelling.HasList || Environment.GetEnvironmentVariable(strict) is { Length: > 0 },
            "No word was checked, here and in played games: the list of English words comes with \"npm install\" in content");
        Assert.True(Spelling.HasList, "The list of English words is missing");
        using var stage = new PlayStage();
        stage.Game.Enter();
        HouseRulesTests.Nothing([.. Spelling.Unknown(Chinese.Keys.Select(Localiser.English))]);
        Assert.Equal(["zivorero"], from line in Spelling.Unknown(["[u]Isn't[/u] the zivorero's 4th x GO?"]) select line.Split('"')[1]);
    }

    [Fact]
    public void Terms_are_found_where_they_stand()
    {
        Assert.Equal(["GO!", "Nothing"], TermsOf("Test.Careless", isTemplate: false).Take(2));
        Assert.Equal(["Say \"hi\"\n", "Up", "Down", "Oops", "Too long", "Go"], TermsIn("""
            a = GetLocalizedString("Say \"hi\"\n") + "no term" + GetLocalizedString($"Level {level}") + GetLocalizedString("Level " + level);
            label.ShowTerm(kind == "up" ? "Up" : Name("no term") ?? "Down");
            ShowGameMessageBox("Oops", "Too " + "long", "Go", needToLocalize: true, 380);
            ShowGameMessageBox("no term", text, needToLocalize: false);
            """));
    }

    private static Dictionary<string, string> Table(string language) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(ContentFolder.OpenPacked(Assert.Fail).Text("terms/" + language)!)!;

    private static List<string> TermsOf(string design, bool isTemplate)
    {
        using var stage = new PlayStage();
        SceneCheck.Make(stage, design, isTemplate);
        return
        [
            .. Finder.All<Label>(hiddenToo: true).Select(label => label.Term).OfType<string>(),
            .. Finder.All<InputField>(hiddenToo: true).Select(field => field.Placeholder),
            .. Finder.All<Hub_GuidedTutorial>().SelectMany(guide => guide.list_TutorialSteps)
                .SelectMany(step => step.list_TutorialTexts, (_, line) => line.text),
            // The English table holds keys only, so each other term that is asked for is logged.
            .. stage.Game.LogEntries.Where(line => line.Text.StartsWith(Asked, StringComparison.Ordinal)).Select(line => line.Text[Asked.Length..]),
        ];
    }

    /// <summary>Whole arguments and the branches of choices; not what is compared, joined with a value or handed to another call.</summary>
    private static IEnumerable<string> TermsIn(string source)
    {
        source = Seam().Replace(source, "");
        return from call in TranslatingCall().Matches(source)
               let words = Arguments(source, call.Index + call.Length - 1)
               where !words.Index().Any(word => word.Item == "needToLocalize" && words[word.Index + 2] == "false")
               from i in Enumerable.Range(1, words.Count - 2)
               where words[i][0] == '"' && words[i - 1] is "(" or "," or "?" or ":" or ">" && words[i + 1] is ")" or "," or ":" or "}"
               select Regex.Unescape(words[i][1..^1]);
    }

    /// <summary>The words from a call's opening bracket to its closing one, without those inside further brackets.</summary>
    private static List<string> Arguments(string source, int bracket)
    {
        var (words, depth) = (new List<string>(), 0);
        for (var word = Word().Match(source, bracket); word.Success; word = word.NextMatch())
        {
            depth += word.Value == "(" ? 1 : 0;
            if (depth == 1)
                words.Add(word.Value);
            if (word.Value == ")" && --depth == 0)
                break;
        }
        return words;
    }

    private static void NothingMissing(IEnumerable<(string Term, string Where)> shown) => HouseRulesTests.Nothing(
    [
        .. from use in shown.Order()
        where HasWord().IsMatch(Markup().Replace(use.Term, "")) && !Chinese.ContainsKey(use.Term)
        group use.Where by use.Term into term
        select $"\"{term.Key.ReplaceLineEndings("\\n")}\" has no Chinese text ({term.First()})"
    ]);

    private static bool IsForDevelopers(string name) => Developers().IsMatch(name);

    private static string FindProject()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "content", "Content.targets")))
            folder = folder.Parent!;
        return folder.FullName;
    }

    [GeneratedRegex("DevTools|Gallery|Debug|AllScenes")]
    private static partial Regex Developers();

    /// <summary>Single letters are signs, such as the x of a sum.</summary>
    [GeneratedRegex("[A-Za-z]{2}")]
    private static partial Regex HasWord();

    [GeneratedRegex(@"\[[^\]]*\]")]
    private static partial Regex Markup();

    /// <summary>Between the pieces that a long text is written in.</summary>
    [GeneratedRegex("\"\\s*\\+\\s*\"")]
    private static partial Regex Seam();

    [GeneratedRegex(@"\b(GetLocalizedString|Translate|Localized|Term|ShowTerm|Warn|ShowGameMessageBox|Utility\.ShowAnnouncementBox)\(")]
    private static partial Regex TranslatingCall();

    /// <summary>A text in quotes, a name, or any other sign.</summary>
    [GeneratedRegex(""" "(?:[^"\\]|\\.)*" | \w+ | \S """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Word();
}
