using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.PirateGrid;

/// <summary>
/// Where a treasure lies, and what is told of it: its own point up to level 3, a point to be reflected at level 4, a point and a
/// distance at level 5.
/// </summary>
/// <param name="How">The reflection or the distance, as the record has it.</param>
public sealed record Voyage(Cell Given, string How, Cell Answer, IReadOnlyList<Cell> Fakes) : IQuestion<ResponseQuestion_P72_New>
{
    public const int Reflecting = 4, Measuring = 5;

    private const string Measured = "The treasure is {1} units away from {0}";

    private static readonly Dictionary<string, string> Reflections = new()
    {
        ["x"] = "Reflect {0} across the x-axis",
        ["y"] = "Reflect {0} across the y-axis",
        ["x then y"] = "Reflect {0} across the x-axis, then the y-axis",
        ["y then x"] = "Reflect {0} across the y-axis, then the x-axis",
    };

    public static IReadOnlyCollection<string> Ways => Reflections.Keys;

    public IEnumerable<Cell> Bubbles => Fakes.Prepend(Answer);

    /// <summary>The task's text: the point alone, or what is known of the treasure.</summary>
    public string Asked
    {
        get
        {
            var point = $"({Given.Column}, {Given.Row})".Replace('-', '−');
            return How.Length == 0 ? point : Localiser.Translate(Reflections.GetValueOrDefault(How, Measured), point, How);
        }
    }

    /// <summary>From the given point to the treasure; from 0, across and then up, where it is the same.</summary>
    public IReadOnlyList<Cell> Trail => How.Length == 0
        ? [default, new(Answer.Column, 0), Answer]
        : [Given, .. How.Contains("then") ? [Reflected(Given, How[..1])] : Array.Empty<Cell>(), Answer];

    /// <summary>The side of each axis on which the trail doesn't run.</summary>
    public Vector2 FreeSide => new(Trail.Sum(point => point.Column) < 0 ? 1 : -1, Trail.Sum(point => point.Row) < 0 ? 1 : -1);

    /// <summary>
    /// The trail's points on the axes that get a number: neither those where a reflection or a distance crosses the axis, nor one beside 0,
    /// which would run together with it.
    /// </summary>
    public Cell[] Numbered =>
    [
        .. Trail.SelectMany(point => new Cell[] { point with { Row = 0 }, point with { Column = 0 } }).Distinct()
            .Where(mark => mark.Column != FreeSide.X && mark.Row != FreeSide.Y)
            .Where(mark => How.Length == 0 || !Trail.Zip(Trail.Skip(1)).Any(leg => leg.First.BlockTo(leg.Second).Contains(mark))),
    ];

    /// <summary>Over the x axis, the y axis, or both.</summary>
    public static Cell Reflected(Cell point, string how) =>
        new(how.Contains('y') ? -point.Column : point.Column, how.Contains('x') ? -point.Row : point.Row);

    /// <summary>Throws over points that aren't on the plane; the host then leads back with a kind word.</summary>
    public static Voyage Read(ResponseQuestion_P72_New record, int level)
    {
        var given = OnPlane(record.questionparameter_1);
        if (level < Reflecting)
            return new(given, "", given, []);
        var how = record.questionparameter_2?.Trim() ?? "";
        if (level == Reflecting ? !Reflections.ContainsKey(how) : !int.TryParse(how, CultureInfo.InvariantCulture, out _))
            throw new FormatException($"\"{how}\" leads to no treasure");
        var fakes = level == Measuring ? record.answeroptions : [];
        return new(given, how, OnPlane(record.answer), [.. fakes.Where(fake => !string.IsNullOrWhiteSpace(fake)).Select(OnPlane)]);

        static Cell OnPlane(string? text) =>
            Cell.Read(text) is var point && SeaMap.Plane.Has(point) ? point : throw new FormatException($"({text}) lies beyond the sea");
    }

    public ResponseQuestion_P72_New ToRecord() => new()
    {
        questionparameter_1 = Given.Write(), questionparameter_2 = How, answer = Answer.Write(),
        answeroptions = [.. Fakes.Select(fake => fake.Write())],
    };
}
