using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>
/// Level 1: how many sides a shape has. Level 2: kinds of triangles and quadrilaterals; two of three questions have a second shape that
/// belongs, as a square is a rectangle too. Level 3: all have one, and there are parallelograms and kites. Level 4: more of the wrong
/// shapes look like the right ones. Level 5: none is called like its family.
/// </summary>
[QuestionsFor("297", "Claw Machine", "Classifying shapes", Emblem = "robot")]
public sealed class ShapeQuestions : QuestionMaker<ShapeOrder>
{
    private static readonly string[]
        polygons = ["Triangle", "Quadrilateral"],
        single = ["Righttriangle", "Equilateraltriangle", "Trapezoid"],
        kinds = ["Rectangle", "Rhombus", "Isocelestriangle", "Scalenetriangle"],
        families = ["Parallelogram", "Rectangle", "Kite", "Isocelestriangle", "Scalenetriangle"];

    protected override ShapeOrder Make(int level, Random random)
    {
        var name = random.Pick(level switch { 1 => polygons, 2 => random.Next(3) == 0 ? single : kinds, _ => families });
        return random.Until(dice => Draw(name, level, dice), order => Fits(order, level));
    }

    /// <summary>The order of the shapes doesn't matter.</summary>
    protected override string Identity(ShapeOrder question) => $"{question.Family}: {Names(question.Cards)}";

    protected override string Answer(ShapeOrder question) => Names(question.Right);

    /// <summary>None: an answer is several shapes.</summary>
    protected override IReadOnlyList<string> Choices(ShapeOrder question, int level, Random random) => [];

    private static string Names(IEnumerable<ShapeCard> cards) => string.Join(", ", cards.Select(card => card.Key).Order());

    private static ShapeOrder Draw(string name, int level, Random random)
    {
        var family = ShapeCard.Family(name);
        var cards = random.Shuffled(ShapeCard.All.Where(card => card.IsClearIn(family)
            && (level < 4 || card.Shape.Sides < 5)
            && (level < 5 || !IsCalled(card, name))))[..ShapeOrder.CardCount];
        return new(name, cards, [.. cards.Where(card => card.Shape.Is(family))]);
    }

    /// <summary>
    /// Counting sides is enough at the first level only. Then it takes more than the one shape that everybody calls so, wherever the
    /// family has more, and at the last level that one is missing.
    /// </summary>
    private static bool Fits(ShapeOrder order, int level)
    {
        if (order.Right.Count is 0 or ShapeOrder.CardCount)
            return false;
        var others = order.Cards.Count(card => card.Shape.Sides == order.Right[0].Shape.Sides) - order.Right.Count;
        var isNamed = order.Right.Any(card => IsCalled(card, order.Family));
        return level switch
        {
            1 => true,
            2 or 3 => others > 0 && isNamed && (order.Right.Count > 1 || single.Contains(order.Family)),
            4 => others > 1 && order.Right.Count > 1,
            // Of these two families one shape alone is called otherwise.
            _ => others > 1 && (order.Right.Count > 1 || order.Family is "Rectangle" or "Isocelestriangle"),
        };
    }

    private static bool IsCalled(ShapeCard card, string family) => card.Key.Equals(family, StringComparison.OrdinalIgnoreCase);
}
