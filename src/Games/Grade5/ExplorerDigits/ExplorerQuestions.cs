using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ExplorerDigits;

/// <summary>
/// One digit that makes both of 33, then two, then two below a number of four digits. The last two levels hide a third digit, and
/// cover all three in the partial products too.
/// </summary>
[QuestionsFor(ExplorerScene.Symbols, "Secret Symbols", "Long multiplication", Emblem = "scroll")]
[Meant("different questions", "the game draws the upper factor itself, so there are thousands")]
public sealed class HiddenDigitsQuestions : QuestionMaker<HiddenDigits>
{
    protected override HiddenDigits Make(int level, Random random) =>
        random.Until(dice => Draw(level, dice), hidden => hidden.HidesAll && hidden.Digits.Distinct().Count() == hidden.Digits.Count);

    private static HiddenDigits Draw(int level, Random random)
    {
        // Nobody has to work out 1 times a number, and each dial begins at 0.
        int Digit() => random.Between(2, 9);
        var (ones, tens) = (Digit(), Digit());
        var upper = HiddenDigits.DrawUpper(random, level is 3 or 5 ? 4 : 3);
        return level == 1 ? new(new(upper, $"{ones}{ones}"), [ones])
            : new(new(upper, $"{tens}{ones}"), level < 4 ? [ones, tens] : [ones, tens, random.Between(1, 9)]);
    }
}

/// <summary>
/// Two digits times two with small products, then with carrying; three digits times two; and at last a lower factor of three
/// digits, which has a third partial product.
/// </summary>
[QuestionsFor(ExplorerScene.Jumble, "Jumbled Tablets", "Long multiplication", Emblem = "compass")]
public sealed class JumbleQuestions : QuestionMaker<LongProduct>
{
    protected override LongProduct Make(int level, Random random) =>
        random.Until(dice => Draw(level, dice), sum => Fits(sum, level) && WrittenSum.HasOneWay(sum.Rows));

    private static LongProduct Draw(int level, Random random) => new(
        level is 3 or 5 ? random.Between(102, 999) : random.Between(12, 99),
        $"{(level < 4 ? random.Between(12, 99) : random.Between(112, 999))}");

    /// <summary>So many digits are to be checked. No digit of the lower factor is 0 or 1: such a row needs no working out.</summary>
    private static bool Fits(LongProduct sum, int level) =>
        sum.Upper % 10 > 0 && !sum.Lower.Contains('0') && (level == 1 || !sum.Lower.Contains('1')) && level switch
        {
            1 => Worked(sum) <= 8,
            2 => Worked(sum) == 10,
            3 => Worked(sum) is 12 or 13,
            4 => Worked(sum) == 14,
            _ => Worked(sum) >= 17,
        };

    private static int Worked(LongProduct sum) => sum.Rows.Skip(LongProduct.FirstPartial).Sum(static row => row.Digits.Length);
}
