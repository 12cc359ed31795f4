using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using static Tolvik.Games.Tests.House.HouseRulesTests;

namespace Tolvik.Games.Tests.House;

/// <summary>Reads the sources, since what one game takes from another can't be seen in the program.</summary>
public partial class RoomsTests
{
    private static readonly string Root = Path.GetFullPath("../../..", Path.GetDirectoryName(ThisFile())!);

    [Fact]
    public void No_game_and_nothing_shared_uses_a_games_namespace()
    {
        var files = Directory.EnumerateFiles(Path.Join(Root, "src/Games"), "*.cs", SearchOption.AllDirectories)
            .Select(file => (Name: Path.GetRelativePath(Root, file), Text: File.ReadAllText(file)))
            .Select(file => (file.Name, file.Text, Game: Game().Match(file.Text).Groups["game"].Value)).ToList();
        var games = files.Select(file => file.Game).Where(game => game.Contains('.')).ToHashSet();
        Assert.NotEmpty(games);
        Nothing([.. from file in files
            // Within a grade, a neighbour's name is enough.
            let grade = file.Game.Split('.')[0]
            from used in Named().Matches(file.Text).Select(used => used.Value).Concat(First().Matches(file.Text).Select(used => $"{grade}.{used.Value}"))
            where used != file.Game && games.Contains(used)
            select $"{file.Name} uses {used}"]);
    }

    [Fact]
    public void A_room_refers_only_to_those_that_its_line_in_the_table_names()
    {
        var table = Row().Matches(File.ReadAllText(Path.Join(Root, "docs/engine.md"))).ToDictionary(row => row.Groups["room"].Value, row => row.Groups["uses"].Value);
        var rooms = Directory.GetDirectories(Path.Join(Root, "src")).Select(folder => Path.GetFileName(folder)!).ToList();
        Assert.Equal(rooms.Order(), table.Keys.Order());
        Nothing([.. from room in rooms
            from reference in XDocument.Load(Path.Join(Root, "src", room, room + ".csproj")).Descendants("ProjectReference")
            let used = Path.GetFileNameWithoutExtension(reference.Attribute("Include")!.Value)
            where rooms.Contains(used) && table[room] != "all" && !table[room].Split(", ").Contains(used)
            select $"{room} refers to {used}"]);
    }

    private static string ThisFile([CallerFilePath] string file = "") => file;

    [GeneratedRegex(@"^namespace Tolvik\.Games\.(?<game>\w+(\.\w+)?)", RegexOptions.Multiline)]
    private static partial Regex Game();

    [GeneratedRegex(@"\b(Kindergarten|Grade\d|Ungraded|TemplateGames)\.\w+")]
    private static partial Regex Named();

    [GeneratedRegex(@"(?<![\w.""])\w+(?=\.\w)")]
    private static partial Regex First();

    [GeneratedRegex(@"^\| `src/(?<room>\w+)` \|.*\| (?<uses>[\w, ]+) \|$", RegexOptions.Multiline)]
    private static partial Regex Row();
}
