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

    public static SushiOrder Read(ResponseQuestion_P112 record) =>
        Of(Counts(record.questions?.angles ?? record.question_angles), Counts(record.answers?.angles ?? record.answer_angles));

    public static ResponseQuestion_P112 Write(SushiOrder order)
    {
        var (laid, wanted, text) = (Texts(order.Laid), Texts(order.Wanted), string.Join(' ', Words(order)));
        return new()
        {
            question = text, answer = text, questions = new() { angles = laid }, answers = new() { angles = wanted },
            question_angles = laid, answer_angles = wanted,
        };
    }

    public static string[] Words(SushiOrder order) =>
        [.. order.Wanted.SelectMany(portion => new[] { "and", $"{portion.Count}", portion.Shape.Name(portion.Count) }).Skip(1)];

    private static Portion[] Portions(int[] counts) =>
        [.. Shapes.Zip(counts, (shape, count) => new Portion(shape, count)).Where(portion => portion.Count > 0)];

    private static int[] Counts(string?[] texts) => Array.ConvertAll(texts, count => int.Parse(count ?? ""));

    private static string[] Texts(IReadOnlyList<Portion> portions) =>
        [.. Shapes.Select(shape => $"{portions.FirstOrDefault(portion => portion.Shape == shape).Count}")];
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
