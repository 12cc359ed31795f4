using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>
/// 1: the right source gives a single hundred, or one litre or kilogram. 2: fifties, and it takes both sources. 3: whole litres or
/// kilograms, packed partly in the smaller unit. 4 and 5 hide what the sources give: hundreds and whole units, then as in 2 and 3
/// with more to pack.
/// </summary>
public abstract class OrderQuestions(string smallUnit, string largeUnit) : QuestionMaker<(int Level, PackingOrder Order)>
{
    private const int Thousand = 1000, Hundred = 100, Fifty = 50;

    protected override (int Level, PackingOrder Order) Make(int level, Random random)
    {
        var isLarge = level == 3 || level != 2 && random.Next(2) == 0;
        var (fewest, most) = level switch { 1 => (2, 3), 2 => (2, 4), 3 => (2, 4), 4 => (3, 4), _ => (4, 5) };
        var isMixed = isLarge && level is 3 or 5;
        var step = (isLarge ? 10 : 1) * (level is 1 or 4 ? Hundred : Fifty);
        return (level, random.Until(Draw, Fits));

        // The left source always gives more: its oranges are the large ones.
        PackingOrder Draw(Random dice)
        {
            var right = level == 1 ? step : step * dice.Between(1, 8);
            var left = right + step * dice.Between(1, 8);
            var amount = left * dice.Between(1, 3) + right * dice.Between(1, 3);
            return new(Write(amount, isLarge), Write(left, isLarge), Write(right, isLarge));
        }

        bool Fits(PackingOrder order) =>
            order.Amount < order.Capacity
            && order.Amount % order.LeftGives != 0 && (level is 1 or 3 or 4 || order.Amount % order.RightGives != 0)
            && order.Recipe is (> 0 and var left, > 0 and var right) && left + right >= fewest && left + right <= most
            && (!isLarge || order.Amount % Thousand == 0)
            && isMixed == (isLarge && (order.LeftGives % Thousand != 0 || order.RightGives % Thousand != 0));
    }

    protected override IEnumerable<ResponseQuestion> Write((int Level, PackingOrder Order) question) =>
        [question.Order.ToRecord(question.Level)];

    private string Write(int amount, bool isLarge) =>
        isLarge && amount % Thousand == 0 ? $"{amount / Thousand}{largeUnit}" : $"{amount}{smallUnit}";
}

[QuestionsFor(PackingScene.JuicePlanet, "Juice Packing", "Capacity in ml and l", Emblem = "juice")]
public sealed class JuiceQuestions() : OrderQuestions("mℓ", "ℓ");

[QuestionsFor(PackingScene.OrangePlanet, "Orange Packing", "Mass in g and kg", Emblem = "orange")]
public sealed class OrangeQuestions() : OrderQuestions("g", "kg");
