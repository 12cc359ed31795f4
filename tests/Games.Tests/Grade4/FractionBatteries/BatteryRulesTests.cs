using Tolvik.Game.Framework;
using Tolvik.Games.Grade4.FractionBatteries;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade4;

public class BatteryRulesTests
{
    private static readonly QuestionMaker<BatterySum>[] Makers = [new AddingQuestions(), new ChargingQuestions()];

    private static Fraction[] Choices(BatterySum sum, int seed) =>
        sum.Options.Count > 0 ? [.. sum.Options] : [.. Decoys.Draw(sum, new(seed)), sum.Answer];

    [Theory]
    [InlineData("1/3", 1, 3)]
    [InlineData("7/12", 7, 12)]
    [InlineData("17/21", 17, 21)]
    [InlineData("12/5", 12, 5)]
    [InlineData("4", 4, 4)]
    public void A_fraction_is_read_in_its_own_terms(string text, int numerator, int denominator) =>
        Assert.True(BatterySum.ReadFraction(text).HasTermsOf(new(numerator, denominator)));

    [Theory]
    [InlineData("+", 0, 3, 1, 0, "1/3+1/4=7/12", "4/12+3/12=7/12")]
    [InlineData("+", 1, 1, 0, 2, "2/5+1/10=3/6", "4/10+1/10=5/10=3/6")]
    [InlineData("-", 1, 0, 1, 1, "3/4-2/6=5/12", "9/12-4/12=5/12")]
    [InlineData(null, 2, 2, 0, 2, "1/4+1/4=2/4", "1/4+1/4=2/4")]
    [InlineData("+", 1, 1, 1, 2, "1/6+2/6=3/6", "1/6+2/6=3/6")]
    public void The_battery_without_a_counter_is_missing(
        string? op, int first, int second, int third, int missing, string sum, string inCommonParts)
    {
        var numbers = sum.Split('+', '-', '=');
        var read = BatterySum.Read(new()
        {
            op = op, answer = numbers[missing], number1 = missing == 0 ? "" : numbers[0], number2 = missing == 1 ? "" : numbers[1],
            number3 = missing == 2 ? "" : numbers[2], number1_multiplier = first, number2_multiplier = second, number3_multiplier = third,
        });
        Assert.Equal(missing, read.Missing);
        Assert.Equal(op == "-", read.IsMinus);
        Assert.Equal(numbers, read.Charges.Select(charge => $"{charge.Fraction}"));
        Assert.Equal(inCommonParts, read.InCommonParts);
    }

    [Fact]
    public void Every_sum_is_true_and_exactly_one_battery_completes_it()
    {
        foreach (var maker in Makers)
            for (var seed = 0; seed < 2000; seed++)
            {
                var sum = maker.Make(seed % 5 + 1, seed);
                var (first, second, third) = (sum.Charges[0].Fraction, sum.Charges[1].Fraction, sum.Charges[2].Fraction);
                Assert.Equal(third, sum.IsMinus ? first - second : first + second);
                var choices = Choices(sum, seed);
                Assert.Equal(BatterySum.Choices, choices.Distinct().Count());
                Assert.Single(choices, choice => choice.HasTermsOf(sum.Answer));
                Assert.All(choices, choice => Assert.True(choice > 0 && choice <= 1));
            }
    }

    [Fact]
    public void Dealt_batteries_have_2_to_15_parts_and_never_those_of_the_answer()
    {
        for (var seed = 0; seed < 1000; seed++)
        {
            var sum = new ChargingQuestions().Make(seed % 5 + 1, seed);
            Assert.All(Decoys.Draw(sum, new(seed)), decoy =>
                Assert.True(decoy.Denominator is >= 2 and <= 15 && decoy.Denominator != sum.Answer.Denominator && decoy < 1));
        }
    }

    /// <summary>Ways to choose without reckoning. Guessing is right once in four times.</summary>
    [Fact]
    public void No_look_at_the_digits_alone_wins()
    {
        var ways = new Dictionary<string, Func<BatterySum, Fraction[], Fraction, double>>
        {
            ["the parts of a given battery"] = (sum, _, choice) => IsInGivenParts(sum, choice) ? 1 : 0,
            ["other parts than the given ones"] = (sum, _, choice) => IsInGivenParts(sum, choice) ? 0 : 1,
            ["the most parts"] = (_, _, choice) => choice.Denominator,
            ["the fewest parts"] = (_, _, choice) => -choice.Denominator,
            ["the most full parts"] = (_, _, choice) => choice.Numerator,
            ["the fullest"] = (_, _, choice) => (float)choice,
            ["a full one, or the emptiest"] = (_, _, choice) => choice == 1 ? 2 : -(float)choice,
            // Only for different denominators: with equal ones, adding the numerators is right.
            ["numerators added"] = (sum, _, choice) => sum.Given.DistinctBy(given => given.Written.Denominator).Count() > 1
                && sum.Given.Sum(given => given.Written.Numerator) == choice.Numerator ? 1 : 0,
            ["denominators added"] = (sum, _, choice) => sum.Given.Sum(given => given.Written.Denominator) == choice.Denominator ? 1 : 0,
            ["reduced"] = (_, _, choice) => choice.IsReduced ? 1 : 0,
            ["not reduced"] = (_, _, choice) => choice.IsReduced ? 0 : 1,
            ["most like the others"] = (_, choices, choice) =>
                choices.Count(other => other.Numerator == choice.Numerator) + choices.Count(other => other.Denominator == choice.Denominator),
        };
        var wins = from maker in Makers
                   from level in Enumerable.Range(1, 5)
                   let asked = Enumerable.Range(0, 1000).Select(seed => maker.Make(level, seed))
                       .Select((sum, seed) => (sum, choices: Choices(sum, seed))).ToArray()
                   from way in ways
                   let share = asked.Average(question => Share(way.Value, question.sum, question.choices))
                   where share > 0.41
                   select $"{maker.GetType().Name}, level {level}: {way.Key} {share:P0}";
        Assert.Equal("", string.Join(", ", wins));

        static bool IsInGivenParts(BatterySum sum, Fraction choice) =>
            sum.Given.Any(given => given.Written.Denominator == choice.Denominator);

        static double Share(Func<BatterySum, Fraction[], Fraction, double> way, BatterySum sum, Fraction[] choices)
        {
            var picked = choices.GroupBy(choice => way(sum, choices, choice)).MaxBy(alike => alike.Key)!;
            return picked.Any(choice => choice.HasTermsOf(sum.Answer)) ? 1.0 / picked.Count() : 0;
        }
    }

    /// <summary>
    /// These planets only take the answer as it is written. So no other battery may have the same value in other terms,
    /// as 6/8 has for 3/4.
    /// </summary>
    [Fact]
    public void Every_packed_question_can_be_read_and_no_true_answer_is_refused()
    {
        foreach (var planet in new[] { "135", "136", "142", "171" })
            MakerCheck.AllCanBeRead<BatteryRecord>(planet, (record, _) =>
            {
                var sum = BatterySum.Read(record);
                Assert.All(sum.Options.Where(option => option == sum.Answer), option => Assert.True(option.HasTermsOf(sum.Answer)));
                return sum;
            });
    }
}
