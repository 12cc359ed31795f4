using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>
/// 1: the right source gives a single hundred, or one litre or kilogram. 2: fifties, and it takes both sources. 3: whole litres or
/// kilograms, packed partly in the smaller unit. 4: as in 2 and 3, but what the sources give is hidden. 5: the same with more to pack.
/// </summary>
/// <param name="endsInQuarters">
/// At level 5 quarters and three quarters of the large unit make whole ones: 2 × 1250 g and 2 × 750 g are 4 kg.
/// </param>
/// <param name="room">So many of the smaller loads fit into the container, for a child who packs nothing else.</param>
public abstract class OrderQuestions(string smallUnit, string largeUnit, bool endsInQuarters = false, int room = int.MaxValue)
    : QuestionMaker<(int Level, PackingOrder Order)>
{
    private const int Thousand = 1000, Hundred = 100, Fifty = 50, FewestAlike = 4;

    /// <summary>By level, and then by how often each source gives.</summary>
    private readonly Dictionary<int, PackingOrder[][]> orders = Enumerable.Range(1, 5).ToDictionary(
        level => level, level => OrdersOf(level, smallUnit, largeUnit, endsInQuarters && level == 5, room));

    /// <summary>How often each source gives is drawn first, so that no fixed number of taps is right much more often than others.</summary>
    protected override (int Level, PackingOrder Order) Make(int level, Random random) => (level, random.Pick(random.Pick(orders[level])));

    protected override IEnumerable<ResponseQuestion> Write((int Level, PackingOrder Order) question) =>
        [question.Order.ToRecord(question.Level)];

    /// <summary>The left source always gives more: its oranges are the large ones.</summary>
    private static PackingOrder[][] OrdersOf(int level, string smallUnit, string largeUnit, bool inQuarters, int room)
    {
        var (fewest, most) = level switch { <= 3 => (2, 4), 4 => (2, 3), _ => (4, 5) };
        // Just below what the scale can tell.
        var mostSteps = inQuarters ? 39 : 19;
        var found =
            from isLarge in level switch { 2 => [false], 3 => [true], _ => inQuarters ? [true] : (bool[])[false, true] }
            let step = inQuarters ? Thousand / 4 : (level == 1 ? Hundred : Fifty) * (isLarge ? 10 : 1)
            from right in Enumerable.Range(1, level == 1 ? 1 : mostSteps)
            from left in Enumerable.Range(right + 1, mostSteps)
            from rights in Enumerable.Range(1, most - 1)
            from lefts in Enumerable.Range(1, most - 1)
            where lefts + rights >= fewest && lefts + rights <= most && lefts * left + rights * right <= mostSteps
            let order = new PackingOrder(
                Amount((lefts * left + rights * right) * step, isLarge), Amount(left * step, isLarge), Amount(right * step, isLarge))
            where order.Amount < order.Capacity && order.Recipe == (lefts, rights)
            where !isLarge || order.Amount % Thousand == 0
            where level is 1 or 3 ? order.Amount / order.RightGives <= room : order.Amount % order.RightGives != 0
            where !inQuarters || order.LeftGives % (Thousand / 2) != 0 || order.RightGives % (Thousand / 2) != 0
            where level != 3 || order.LeftGives % Thousand != 0 || order.RightGives % Thousand != 0
            group order by (lefts, rights) into alike
            where alike.Count() >= FewestAlike
            select alike.ToArray();
        return [.. found];

        string Amount(int amount, bool isLarge) =>
            isLarge && amount % Thousand == 0 ? $"{amount / Thousand}{largeUnit}" : $"{amount}{smallUnit}";
    }
}

[QuestionsFor(PackingScene.JuicePlanet, "Juice Packing", "Capacity in ml and l", Emblem = "juice")]
public sealed class JuiceQuestions() : OrderQuestions("mℓ", "ℓ");

[QuestionsFor(PackingScene.OrangePlanet, "Orange Packing", "Mass in g and kg", Emblem = "orange")]
public sealed class OrangeQuestions() : OrderQuestions("g", "kg", endsInQuarters: true, room: 10);
