using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>
/// Two of four cards make a round number, first without carrying, then with; two of five make one that is less round. Then the
/// amount itself has to be worked out first, and at last it takes three of six cards. One choice alone is right, and the other
/// cards are right ones with one digit changed, each another digit, so that neither their size nor one digit tells them apart.
/// </summary>
/// <param name="unit">1 for numbers below 1000, 10 for numbers below 10000.</param>
public abstract class SandQuestions(int unit) : QuestionMaker<SandOrder>
{
    private const int Ten = 10, Hundred = 100, Smallest = 20, Largest = 990;

    protected override SandOrder Make(int level, Random random)
    {
        var (dealt, needed) = level switch { 1 or 2 => (4, 2), 3 or 4 => (5, 2), _ => (6, 3) };
        var step = level == 3 ? 1 : Ten;
        var order = random.Until(_ => Draw(), IsFair);
        return level < 4 ? order : order with { Text = InOtherWords(order) };

        SandOrder Draw()
        {
            // Which cards are right is drawn before their values, or some places by size would be right more often than others.
            var ranks = random.Shuffled(Enumerable.Range(0, dealt))[..needed].Order().ToArray();
            var (right, others) = random.Until(_ => DrawCards(), drawn => RanksOfRight(drawn).SequenceEqual(ranks));
            return SandOrder.Of($"{right.Sum() * unit}", [.. random.Shuffled(right.Concat(others)).Select(card => card * unit)]);
        }

        (int[] Right, int[] Others) DrawCards()
        {
            var right = random.Until(
                _ => Enumerable.Range(0, needed).Select(_ => random.Between(Smallest / step, Largest / step) * step).ToArray(),
                cards => cards.Sum() <= Largest);
            var slips = step == 1
                ? random.Shuffled<int>([1, Ten, Hundred])
                : random.Pick<int[]>([[Ten, Hundred, Hundred], [Hundred, Ten, Ten]]);
            return (right, [.. slips[..(dealt - needed)].Select((slip, i) => right[i % needed] + random.Pick([-1, 1]) * slip)]);
        }

        IEnumerable<int> RanksOfRight((int[] Right, int[] Others) cards) =>
            cards.Right.Select(card => cards.Right.Concat(cards.Others).Count(other => other < card)).Order();

        bool IsFair(SandOrder order) =>
            order.Cards.Distinct().Count() == dealt && order.Cards.All(card => card >= Smallest * unit) && order.Ways().Take(2).Count() == 1
            && (level > 1 || order.Amount <= Largest / 2 * unit && !Carries(order)) && (level != 2 || Carries(order));

        bool Carries(SandOrder order) => order.Ways().First().Sum(card => card / unit % Hundred) >= Hundred;

        string InOtherWords(SandOrder order)
        {
            var amount = order.Amount / unit;
            var isLess = amount < Largest - Hundred && random.Next(2) == 0;
            var (from, to) = isLess ? (amount + Smallest, Largest) : (Smallest, amount - Smallest);
            var first = random.Until(_ => random.Between(from / Ten, to / Ten) * Ten, first =>
                !order.Cards.Contains(first * unit) && !order.Cards.Contains(Math.Abs(first - amount) * unit));
            return $"{first * unit}{(isLess ? '-' : '+')}{Math.Abs(first - amount) * unit}";
        }
    }

    protected override IEnumerable<ResponseQuestion> Write(SandOrder order) => [order.ToRecord()];

    /// <summary>The cards are dealt anew on the stage, so their order makes no other question.</summary>
    protected override string Identity(SandOrder order) => $"{order.Text}: {string.Join(' ', order.Cards.Order())}";

    protected override IReadOnlyList<string> Choices(SandOrder order, int level, Random random) =>
        random.Shuffled(order.Cards.Select(card => $"{card}"));
}

[QuestionsFor("107", "Vizu Zerudov", "Adding and subtracting to 1000", Emblem = "bucket")]
[QuestionsFor("108", "Rare Vivud Ozudezu", "Adding and subtracting to 1000, against the clock", Emblem = "hourglass")]
public sealed class HundredsOfSand() : SandQuestions(unit: 1);

[QuestionsFor("156", "Ziziz Odarude", "Hundreds and thousands", Emblem = "desert-island")]
[QuestionsFor("130", "Vadir Ivizu Vozuriv", "Hundreds and thousands, against the clock", Emblem = "hourglass-running")]
public sealed class ThousandsOfSand() : SandQuestions(unit: 10);
