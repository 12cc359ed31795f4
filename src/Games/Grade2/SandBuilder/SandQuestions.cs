using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>
/// Two of four cards make a round number, first without carrying, then with; two of five make one that is less round. Then the
/// amount itself has to be worked out first, and at last it takes three of six cards. One choice alone is right. The other cards
/// begin or end like right ones, so that several choices fit a child who adds one digit only.
/// </summary>
/// <param name="unit">1 for numbers below 1000, 10 for numbers below 10000.</param>
/// <param name="isRound">
/// The cards make a full or half hundred, for partners that a child learns to see at a glance. Otherwise they never do.
/// </param>
public abstract class SandQuestions(int unit, bool isRound) : QuestionMaker<SandOrder>
{
    private const int Ten = 10, HalfHundred = 50, Hundred = 100, Smallest = 20, Largest = 990;

    protected override SandOrder Make(int level, Random random)
    {
        var (dealt, needed) = level switch { 1 or 2 => (4, 2), 3 or 4 => (5, 2), _ => (6, 3) };
        var (step, beginning) = level == 3 ? (1, Ten) : (Ten, Hundred); // The last digit's worth, and that of the one before.
        var order = random.Until(_ => Draw(), IsFair);
        return level < 4 ? order : order with { Text = InOtherWords(order) };

        SandOrder Draw()
        {
            // Of few cards, which are right is drawn before their values, or some places by size would be right more often.
            var ranks = random.Shuffled(Enumerable.Range(0, dealt))[..needed].Order().ToArray();
            var (right, others) = random.Until(_ => DrawCards(), drawn => dealt > 4 || RanksOfRight(drawn).SequenceEqual(ranks));
            return SandOrder.Of($"{right.Sum() * unit}", [.. random.Shuffled(right.Concat(others)).Select(card => card * unit)]);
        }

        (int[] Right, int[] Others) DrawCards()
        {
            var right = random.Until(
                _ => Enumerable.Range(0, needed).Select(_ => random.Between(Smallest / step, Largest / step) * step).ToArray(),
                cards => cards.Sum() <= Largest && cards.Sum() % HalfHundred == 0 == isRound);
            var (first, second) = (right[0], right[1]);
            var mixed = second - second % beginning + first % beginning;
            var endsLikeSecond = second + random.Pick([-1, 1]) * random.Pick([beginning, Hundred]);
            var beginsLikeFirst = first - first % beginning + random.Next(Ten) * step;
            return (right, [mixed, .. random.Shuffled<int>([endsLikeSecond, beginsLikeFirst])[..(dealt - needed - 1)]]);
        }

        IEnumerable<int> RanksOfRight((int[] Right, int[] Others) cards) =>
            cards.Right.Select(card => cards.Right.Concat(cards.Others).Count(other => other < card)).Order();

        bool IsFair(SandOrder order) =>
            order.Cards.Distinct().Count() == dealt && order.Cards.All(card => card >= Smallest * unit && card < 1000 * unit)
            && order.Ways().Take(2).Count() == 1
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

    /// <summary>The cards are dealt anew on the stage, so their order makes no other question.</summary>
    protected override string Identity(SandOrder order) => $"{order.Text}: {string.Join(' ', order.Cards.Order())}";

    protected override IReadOnlyList<string> Choices(SandOrder order, int level, Random random) =>
        random.Shuffled(order.Cards.Select(card => $"{card}"));
}

[QuestionsFor("107", "Vizu Zerudov", "Adding and subtracting to 1,000", Emblem = "bucket")]
public sealed class HundredsOfSand() : SandQuestions(unit: 1, isRound: false);

[QuestionsFor("108", "Rare Vivud Ozudezu", "Adding and subtracting to 1,000", Emblem = "hourglass")]
public sealed class HurriedHundreds() : SandQuestions(unit: 1, isRound: true);

[QuestionsFor("156", "Ziziz Odarude", "Hundreds and thousands", Emblem = "desert-island")]
public sealed class ThousandsOfSand() : SandQuestions(unit: 10, isRound: false);

[QuestionsFor("130", "Vadir Ivizu Vozuriv", "Hundreds and thousands, against the clock", Emblem = "hourglass-running")]
public sealed class HurriedThousands() : SandQuestions(unit: 10, isRound: true);
