using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CrossingLasers;

/// <summary>
/// 1: one coordinate, on axes that count from 0 in ones. 2: both. 3: one, on an axis that starts elsewhere, so it has to be read
/// from two planets. 4: both in that way. 5: the axes count in steps of 2 to 5, each in its own.
/// </summary>
[QuestionsFor(LaserScene.Planet, "Star Lasers", "Coordinate plane", Emblem = "telescope")]
public sealed class LaserQuestions : QuestionMaker<StarMap>
{
    private const int HighestOrigin = 9;

    protected override StarMap Make(int level, Random random)
    {
        var (isXFixed, isYFixed) = level is 1 or 3 && random.Next(2) is var side ? (side == 0, side == 1) : (false, false);
        var (x, y) = level switch
        {
            1 or 2 => (new Axis(0, 1), new Axis(0, 1)),
            3 => (Shifted(!isXFixed), Shifted(!isYFixed)),
            4 => (Shifted(true), Shifted(true)),
            _ => random.Until(draw => (X: new Axis(0, draw.Between(2, 5)), Y: new Axis(0, draw.Between(2, 5))), axes => axes.X != axes.Y),
        };
        // With two equal coordinates it wouldn't matter which is which.
        var target = random.Until(Point, point => point.Column != point.Row && x.At(point.Column) != y.At(point.Row));
        var map = new StarMap(target, x, y, isXFixed, isYFixed, []);
        return level <= 2
            ? map
            : map with { Planets = [.. Landmarks(target, random).Select(place => new KnownPlanet(map.Write(place), place))] };

        Axis Shifted(bool isShifted) => new(isShifted ? random.Between(1, HighestOrigin) : 0, 1);
    }

    private static Cell Point(Random random) => new(random.Between(1, StarMap.Steps), random.Between(1, StarMap.Steps));

    /// <summary>
    /// Two places apart from each other and from the lines to the target, so that none gives a coordinate away. Their names, which
    /// stand beside them, don't touch the target either.
    /// </summary>
    private static Cell[] Landmarks(Cell target, Random random) => random.Until(
        draw => new[] { Point(draw), Point(draw) },
        places => AreApart(places[0], places[1], 2)
            && places.All(place => place.Column != target.Column && Math.Abs(place.Row - target.Row) >= 2 && place.Row < StarMap.Steps));

    private static bool AreApart(Cell one, Cell other, int steps) =>
        Math.Abs(one.Column - other.Column) >= steps && Math.Abs(one.Row - other.Row) >= steps;
}
