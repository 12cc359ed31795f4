using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>Orders by number and name: "3 Triangles and 1 Quadrilateral".</summary>
public static class AngleOrders
{
    public static IReadOnlyList<FlatShape> Shapes { get; } =
        [FlatShape.Triangle, FlatShape.Quadrilateral, FlatShape.Pentagon, FlatShape.Hexagon];

    /// <summary>Both lists count triangles, quadrilaterals, pentagons and hexagons.</summary>
    public static SushiOrder Of(int[] laid, int[] wanted) =>
        laid.Zip(wanted).All(pair => pair.Second >= 0 && pair.Second <= pair.First && pair.First <= SushiOrder.MostPieces)
        && wanted.Count(count => count > 0) <= 2
            ? new(Portions(laid), Portions(wanted))
            : throw new FormatException($"{string.Join(' ', wanted)} can't be served from {string.Join(' ', laid)}");

    public static SushiOrder Read(ResponseQuestion_P112 record) => Of(
        Counts(record.questions ?? new(record.question_angle3, record.question_angle4, record.question_angle5, record.question_angle6)),
        Counts(record.answers ?? new(record.answer_angle3, record.answer_angle4, record.answer_angle5, record.answer_angle6)));

    public static ResponseQuestion_P112 Write(SushiOrder order)
    {
        var (laid, wanted, text) = (Group(order.Laid), Group(order.Wanted), string.Join(' ', Words(order)));
        return new()
        {
            question = text, answer = text, questions = laid, answers = wanted,
            question_angle3 = laid.angle3, question_angle4 = laid.angle4, question_angle5 = laid.angle5, question_angle6 = laid.angle6,
            answer_angle3 = wanted.angle3, answer_angle4 = wanted.angle4, answer_angle5 = wanted.angle5, answer_angle6 = wanted.angle6,
        };
    }

    public static string[] Words(SushiOrder order) =>
        [.. order.Wanted.SelectMany(portion => new[] { "and", $"{portion.Count}", portion.Shape.Name(portion.Count) }).Skip(1)];

    private static Portion[] Portions(int[] counts) =>
        [.. Shapes.Zip(counts, (shape, count) => new Portion(shape, count)).Where(portion => portion.Count > 0)];

    private static int[] Counts(P112questions group) =>
        Array.ConvertAll([group.angle3, group.angle4, group.angle5, group.angle6], count => int.Parse(count ?? ""));

    private static P112questions Group(IReadOnlyList<Portion> portions)
    {
        var counts = Shapes.Select(shape => $"{portions.FirstOrDefault(portion => portion.Shape == shape).Count}").ToArray();
        return new(counts[0], counts[1], counts[2], counts[3]);
    }
}

/// <summary>Orders for every piece of one shape: five among ten, at the last level three of every shape.</summary>
public static class CollectOrders
{
    private const int LastLevel = 5, PiecesAtLastLevel = 3;

    public static IReadOnlyList<FlatShape> Shapes { get; } = [FlatShape.Circle, FlatShape.Rectangle, FlatShape.Square, FlatShape.Triangle];

    public static string Code(FlatShape shape) => shape.Name()[..1];

    /// <param name="question">The shape's first letter, or its name for one or several.</param>
    public static SushiOrder Read(string? question, int level, Random random)
    {
        var asked = Shapes.Single(shape =>
            shape == FlatShapes.Find(question) || Code(shape).Equals(question, StringComparison.OrdinalIgnoreCase));
        // A square is a rectangle too, so none lies out where rectangles are asked for.
        var shapes = asked == FlatShape.Rectangle ? Shapes.Except([FlatShape.Square]) : Shapes;
        if (level == LastLevel)
            return new([.. shapes.Select(shape => new Portion(shape, PiecesAtLastLevel))], [new(asked, PiecesAtLastLevel)]);
        var wanted = new Portion(asked, SushiOrder.MostPieces);
        return new([wanted, wanted with { Shape = random.Pick([.. shapes.Except([asked])]) }], [wanted]);
    }
}
