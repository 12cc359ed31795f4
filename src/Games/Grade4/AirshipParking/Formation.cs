using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>Airships that fly and park together.</summary>
/// <param name="Cells">Their shape, in reading order; the first column and row are 0.</param>
/// <param name="Digits">One for each.</param>
/// <param name="Berth">Where its upper left corner belongs. None for a group that is too many.</param>
public sealed record AirshipGroup(IReadOnlyList<Cell> Cells, IReadOnlyList<int> Digits, Cell? Berth)
{
    public int Columns => Cells.Max(static cell => cell.Column) + 1;

    public int Rows => Cells.Max(static cell => cell.Row) + 1;

    /// <summary>The cells that it takes when its corner lies on this one.</summary>
    public IEnumerable<Cell> At(Cell corner) => Cells.Select(cell => new Cell(corner.Column + cell.Column, corner.Row + cell.Row));
}

/// <summary>How an equation is cut into groups.</summary>
/// <param name="Map">The field row by row, a letter for each group.</param>
/// <param name="Guests">Shapes of groups that don't belong to it.</param>
/// <param name="LastGuest">One more comes, of either shape.</param>
public sealed record Formation(string Map, string Guests, string LastGuest)
{
    private static readonly Dictionary<char, string> Shapes = new()
    {
        ['A'] = "#", ['B'] = "##", ['D'] = "####", ['E'] = "#/#", ['G'] = "##/##", ['H'] = ".#/##", ['I'] = "#./##", ['M'] = "##/.#",
    };

    /// <summary>For the levels that give the result: the groups fill the two upper rows.</summary>
    private static readonly Formation[] UpperRows =
    [
        new("CCCE/BBAE", "A", "MG"),
        new("GGIA/GGII", "H", "ME"),
        new("BBTT/ATTa", "E", "MH"),
        new("IRRA/IIRR", "G", "BH"),
        new("JAMM/JJJM", "I", "EB"),
    ];

    private static readonly Formation[] WholeField =
    [
        new("GGNN/GGEN/BBEN", "I", "MB"),
        new("ATTH/TTHH/BBbb", "", "ME"),
        new("CCCY/JAYY/JJJY", "G", "BE"),
        new("WRRA/WWRR/WCCC", "A", "BG"),
        new("XXXH/EXHH/ECCC", "M", "IG"),
    ];

    private static readonly Formation Lines = new("1111/2222/3333", "D", "");

    /// <summary>Up to this level the result is given.</summary>
    public const int LastWithResult = 2;

    /// <summary>The groups of a question, in any order.</summary>
    public static AirshipGroup[] Draw(Equation equation, int level, Random random)
    {
        var formation = level <= LastWithResult ? random.Pick(UpperRows) : level == 3 ? Lines : random.Pick(WholeField);
        return random.Shuffled(formation.Cut(equation).Concat(formation.Invite(random)));
    }

    private IEnumerable<AirshipGroup> Cut(Equation equation)
    {
        foreach (var group in CellsOf(Map).GroupBy(static cell => cell.Mark, static cell => cell.Cell))
        {
            var corner = new Cell(group.Min(static cell => cell.Column), group.Min(static cell => cell.Row));
            yield return new(
                [.. group.Select(cell => new Cell(cell.Column - corner.Column, cell.Row - corner.Row))],
                [.. group.Select(cell => equation.Digits[cell.Row * Equation.Columns + cell.Column] - '0')], corner);
        }
    }

    /// <summary>Groups that are too many, with any digits. Only one that looks like a whole row may have a 0, and not in front.</summary>
    private IEnumerable<AirshipGroup> Invite(Random random)
    {
        foreach (var shape in LastGuest is "" ? Guests : Guests + random.Pick(LastGuest.ToCharArray()))
        {
            var cells = CellsOf(Shapes[shape]).Where(static cell => cell.Mark == '#').Select(static cell => cell.Cell).ToArray();
            yield return new(cells, [.. cells.Select((_, i) => random.Between(shape == 'D' && i > 0 ? 0 : 1, 9))], null);
        }
    }

    private static IEnumerable<(char Mark, Cell Cell)> CellsOf(string map) =>
        map.Split('/').SelectMany(static (row, y) => row.Select((mark, x) => (mark, new Cell(x, y))));
}
