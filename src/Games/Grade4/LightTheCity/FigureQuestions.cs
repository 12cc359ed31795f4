using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>
/// 1: figures with one line, and the right angle. 2: narrow and wide angles too. 3: lines that cross too. 4: parallel lines too.
/// 5: all of them, on the large grid, where each is longer.
/// </summary>
[QuestionsFor(CircuitScene.Planet, "City Lights", "Lines, rays and angles", Emblem = "light-bulb")]
public sealed class FigureQuestions : QuestionMaker<FigureTask>
{
    protected override FigureTask Make(int level, Random random)
    {
        var hardest = level switch { 1 => Figure.RightAngle, 2 => Figure.ObtuseAngle, 3 => Figure.Perpendicular, _ => Figure.Parallel };
        var figure = (Figure)random.Between(0, (int)hardest);
        var size = level == 5 || figure == Figure.Parallel ? FigureTask.Large : random.Pick([FigureTask.Small, FigureTask.Large]);
        return new(figure, size, random.Pick(Definitions(figure)));
    }

    /// <summary>Each says it in another way: by its parts, by its measure, by a thing that looks like it.</summary>
    public static string[] Definitions(Figure figure) => figure switch
    {
        Figure.LineSegment =>
        [
            "A straight line which links two points without extending beyond them",
            "A piece of a line. It has two end points.",
            "Straight like a stick: it begins and it ends.",
        ],
        Figure.Line =>
        [
            "A straight path that goes on forever in both directions",
            "It is straight and has no end points.",
            "Straight like a road that never begins and never ends",
        ],
        Figure.Ray =>
        [
            "It starts at a point and goes on forever in one direction.",
            "It is straight and has one end point.",
            "Straight like the light that leaves a lamp",
        ],
        Figure.RightAngle =>
        [
            "An angle whose measure is exactly 90°",
            "A quarter of a full turn",
            "An angle like the corner of a square",
        ],
        Figure.AcuteAngle =>
        [
            "An angle whose measure is less than 90°",
            "An angle that is smaller than a right angle",
            "A narrow angle, like the tip of a slice of pizza",
        ],
        Figure.ObtuseAngle =>
        [
            "An angle whose measure is more than 90°",
            "An angle that is larger than a right angle",
            "A wide angle, like a book that lies almost flat",
        ],
        Figure.Perpendicular =>
        [
            "2 lines that cross at an angle of 90°",
            "2 lines that cross and make right angles",
            "2 lines that cross like a plus sign",
        ],
        _ =>
        [
            "2 lines that lie in the same plane, the same distance apart over their entire length and they extend infinitely",
            "2 lines that never meet, however far they go on",
            "2 lines like the rails of a straight railway that never ends",
        ],
    };
}
