using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CrossingLasers;

/// <summary>What an axis counts.</summary>
public readonly record struct Axis(int From, int Step)
{
    public int At(int mark) => From + mark * Step;
}

/// <summary>A planet whose coordinates are written beside it.</summary>
public sealed record KnownPlanet(string Name, Cell Place);

/// <summary>One question: a point on a map of ten by ten steps.</summary>
/// <param name="IsXFixed">The laser stands where it belongs already, and can't be moved.</param>
public sealed record StarMap(Cell Target, Axis X, Axis Y, bool IsXFixed, bool IsYFixed, IReadOnlyList<KnownPlanet> Planets)
    : IQuestion<ResponseQuestion_P225>
{
    public const int Steps = 10;

    public string Asked => Write(Target);

    /// <summary>The point that is asked for, with each number in the colour of its laser.</summary>
    public string Explained => $"([E23C44]{X.At(Target.Column)}[-], [2B6BE0]{Y.At(Target.Row)}[-])";

    /// <summary>Where the lasers wait: at the start of their axes, unless they are fixed.</summary>
    public Cell Start => new(IsXFixed ? Target.Column : 0, IsYFixed ? Target.Row : 0);

    public bool StartsAtZero => X.From == 0 && Y.From == 0;

    /// <summary>Whether both ends of the axes have their numbers.</summary>
    public static bool NamesEnds(int level) => level <= 2;

    private static bool MayFix(int level) => level is 1 or 3;

    /// <summary>Throws over a point that the lasers can't reach; the host then says a kind word and leads back.</summary>
    public static StarMap Read(ResponseQuestion_P225 record, int level)
    {
        // With both given, both stay free.
        var fixesX = MayFix(level) && record is { initial_x: not 0, initial_y: 0 };
        var fixesY = MayFix(level) && record is { initial_x: 0, initial_y: not 0 };
        var target = new Cell(record.answer_x, record.answer_y);
        if (!Has(target) || fixesX && record.initial_x != target.Column || fixesY && record.initial_y != target.Row)
            throw new FormatException($"Question {record.id} asks for a point that the lasers can't reach");
        (string? Name, Cell Place)[] planets =
            [(record.planet_1, new(record.planet_1_x, record.planet_1_y)), (record.planet_2, new(record.planet_2_x, record.planet_2_y))];
        return new(target, new(record.origin_x, record.diff_x), new(record.origin_y, record.diff_y), fixesX, fixesY,
            [.. planets.Where(planet => planet.Name is not null && planet.Place != default && Has(planet.Place))
                .Select(planet => new KnownPlanet(planet.Name!, planet.Place))]);
    }

    public string Write(Cell point) => $"({X.At(point.Column)}, {Y.At(point.Row)})";

    public ResponseQuestion_P225 ToRecord()
    {
        var (one, other) = (Planets.ElementAtOrDefault(0), Planets.ElementAtOrDefault(1));
        return new()
        {
            difficulty = "1", question = Asked, answer = $"{Target}",
            answer_x = Target.Column, answer_y = Target.Row,
            origin_x = X.From, origin_y = Y.From, diff_x = X.Step, diff_y = Y.Step,
            initial_x = IsXFixed ? Target.Column : 0, initial_y = IsYFixed ? Target.Row : 0,
            planet_1 = one?.Name, planet_1_x = one?.Place.Column ?? 0, planet_1_y = one?.Place.Row ?? 0,
            planet_2 = other?.Name, planet_2_x = other?.Place.Column ?? 0, planet_2_y = other?.Place.Row ?? 0,
        };
    }

    private static bool Has(Cell point) => point is { Column: >= 0 and <= Steps, Row: >= 0 and <= Steps };
}
