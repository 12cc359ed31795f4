using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>
/// First two halves that lie the right way round; then one of them has to be turned; then four pieces, of which one at most is
/// turned; then two of the four are; at last three. The five shapes come equally often.
/// </summary>
[QuestionsFor("322", "Airship Yard", "Composing plane shapes", Emblem = "balloon")]
public class MechanicQuestions : QuestionMaker<ShipOrder>
{
    protected virtual string Words(ShipOrder order) => $"Make a {order.Shape}";

    protected override ShipOrder Make(int level, Random random)
    {
        var shape = random.Pick(ShapeRules.Shapes);
        var (count, askew) = level switch { 1 => (2, 0), 2 => (2, 1), 3 => (4, random.Next(2)), 4 => (4, 2), _ => (4, 3) };
        var cuts = ShapeRules.Cuts[shape].Where(cut => cut.Pieces.Count == count).ToArray();
        // Sticks make a rectangle in so many ways that one tap always does it.
        var fewestTaps = Math.Min(askew, shape == FlatShape.Rectangle ? 1 : 2);
        return random.Until(Draw, order => order.Taps >= fewestTaps);

        ShipOrder Draw(Random dice)
        {
            var pieces = dice.Pick(cuts).Turned(dice.Pick(ShapeRules.TurnsOf(shape))).Pieces.Select(laid => laid.Piece).ToArray();
            // The first stays: it tells which way a triangle's outline points.
            foreach (var i in dice.Shuffled(Enumerable.Range(1, count - 1)).Take(askew))
                pieces[i] = pieces[i].Tapped(-dice.Between(1, level == 5 ? 3 : 2));
            return new(shape, pieces);
        }
    }

    protected override IEnumerable<ResponseQuestion> Write(ShipOrder order)
    {
        var record = ResponseQuestion_P283.Of(Words(order), [.. order.Pieces.Select(piece => piece.Option)]);
        record.answer = $"{order.Shape}";
        return [record];
    }

    protected override string Identity(ShipOrder order) =>
        $"{order.Shape} {string.Join(' ', order.Pieces.Select(piece => piece.Appearance).Order())}";
}

/// <summary>For the plain build. It shows no outline, so each order says how many pieces it takes.</summary>
[QuestionsFor("283", "Shape Mechanic", "Composing plane shapes", Emblem = "wrench")]
public sealed class CountedMechanicQuestions : MechanicQuestions
{
    protected override string Words(ShipOrder order) => $"{base.Words(order)} with {order.Pieces.Count} parts";
}
