using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>
/// 1: like terms. 2: like terms with a number between them. 3: a number times a bracket. 4: the same with more letters and
/// minus. 5: a bracket, and like terms after it.
/// <para>An unequal side is mostly a slip in working out the other one, and looks like the right one.</para>
/// </summary>
[QuestionsFor(EquationScene.Planet, "Equation Launch", "Equivalent expressions", Emblem = "rocket")]
public sealed class EquationQuestions : QuestionMaker<Equation>
{
    /// <summary>None that reads like a digit, a sign or a unit.</summary>
    private const string Letters = "abcnpty";

    /// <summary>One unequal side in so many is a usual mistake that a glance can tell, as it copies a number or lacks the letter.</summary>
    private const int PlainMistakes = 8;

    public override bool IsToldByMiss => true;

    protected override Equation Make(int level, Random random)
    {
        var letter = $"{random.Pick([.. Letters])}";
        var (expression, slips, plainMistakes) = Draw(level, letter, random);
        var right = Simplest.Of(expression)!.Value;
        var isEqual = random.Pick([true, false]);
        var mistakes = random.Between(1, PlainMistakes) == 1 ? plainMistakes : slips;
        var (times, plus) = random.Pick([.. mistakes.Where(each => each != (right.Times, right.Plus))]);
        var other = $"{(isEqual ? right : new(times, plus, letter))}";
        return random.Pick([true, false]) ? new(expression, other, isEqual) : new(other, expression, isEqual);
    }

    /// <returns>An expression, and what it is taken for: how many times the letter, and which number.</returns>
    private static (string Expression, (int Times, int Plus)[] Slips, (int Times, int Plus)[] PlainMistakes) Draw(
        int level, string n, Random random)
    {
        var (a, b, k) = (random.Between(2, 9), random.Between(2, 9), random.Between(2, 6));
        switch (level)
        {
            case 1:
                return random.Pick([true, false])
                    ? ($"{a}{n}+{b}{n}", [(a + b + 1, 0), (a + b - 1, 0)], [(a * b, 0), (a, b)])
                    : ($"{a + b}{n}-{a}{n}", [(b + 1, 0), (b - 1, 0)], [(a + b + a, 0), (0, b)]);
            case 2:
                return random.Pick([true, false])
                    ? ($"{a}{n}+{b}+{k}{n}", [(a + k + 1, b), (a + k - 1, b), (a + b, k)], [(a + b + k, 0), (a * k, b)])
                    : ($"{a + k}{n}+{b}-{k}{n}", [(a + 1, b), (a - 1, b)], [(a + b, 0), (a + 2 * k, b)]);
            case 3:
                return ($"{k}({n}+{b})", [(k, k * b + k), (k, k * b - k)], [(k, b), (k, k + b), (1, k * b)]);
            case 4:
                (a, b) = (random.Between(3, 6), random.Between(3, 9));
                return ($"{k}({a}{n}-{b})",
                    [(k * a + k, -k * b), (k * a - k, -k * b), (k * a, -k * b - k), (k * a, k - k * b)],
                    [(k * a, -b), (a, -k * b), (k + a, -k - b)]);
            default:
                (b, k) = (random.Between(3, 9), random.Between(4, 7));
                a = random.Between(2, k - 2);
                var (sign, all) = random.Pick([('+', k + a), ('-', k - a)]);
                return ($"{k}({n}+{b}){sign}{a}{n}",
                    [(all + 1, k * b), (all - 1, k * b), (all, k * b + k), (all, k * b - k)], [(all, b), (k, k * b)]);
        }
    }
}
