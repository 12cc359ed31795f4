using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ShapeMagician;

/// <summary>Where a shape lies: in one of the sets alone, where they overlap, or outside.</summary>
[Flags]
public enum Region { Neither, Left, Right, Both }

/// <summary>One question: the names of two sets, and three shapes with the place of each.</summary>
public sealed record ShapeSets(string Left, string Right, IReadOnlyList<(ShapeCard Card, Region Region)> Shapes)
    : IQuestion<ResponseQuestion_P271>
{
    public const int ShapeCount = 3;

    private const string None = "0", No = "FALSE", Yes = "TRUE";

    /// <summary>By the real definitions: a square is a rectangle and a rhombus.</summary>
    public static Region RegionOf(ShapeCard card, string left, string right) =>
        (card.Shape.Is(ShapeCard.Family(left)) ? Region.Left : 0) | (card.Shape.Is(ShapeCard.Family(right)) ? Region.Right : 0);

    /// <summary>Throws over a question that can't be answered; the host then says a kind word and leads back.</summary>
    public static ShapeSets Read(ResponseQuestion_P271 record)
    {
        (ShapeCard Card, Region Region)[] shapes =
        [
            .. In(Region.Left, record.answer_1), .. In(Region.Right, record.answer_2),
            .. In(record.question_3 == No ? Region.Neither : Region.Both, record.answer_3),
        ];
        var areThree = shapes.Length == ShapeCount && shapes.DistinctBy(shape => shape.Card).Count() == ShapeCount;
        return areThree && record is { question_1: { Length: > 0 } left, question_2: { Length: > 0 } right }
            ? new(left, right, shapes)
            : throw new FormatException($"Question {record.id} has no two sets with three different shapes");
    }

    public ResponseQuestion_P271 ToRecord() => new()
    {
        question = $"{Left}, {Right}", question_1 = Left, question_2 = Right, question_3 = Names(Region.Both) == None ? No : Yes,
        answer_1 = Names(Region.Left), answer_2 = Names(Region.Right),
        answer_3 = Names(Region.Both) == None ? Names(Region.Neither) : Names(Region.Both),
    };

    private static IEnumerable<(ShapeCard, Region)> In(Region region, string? names) =>
        names is null or None ? [] : names.Split(',').Select(name => (ShapeCard.Find(name), region));

    private string Names(Region region) =>
        Shapes.Where(shape => shape.Region == region).Select(shape => shape.Card.Name).ToArray() is { Length: > 0 } names
            ? string.Join(", ", names)
            : None;
}
