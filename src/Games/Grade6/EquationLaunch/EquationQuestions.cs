using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>
/// 1: like terms. 2: like terms with a number between them. 3: a number times a bracket. 4: the same with more letters and
/// minus. 5: a bracket, and like terms after it.
/// <para>An unequal side is a usual mistake or a slip in working out the other one. Few only copy a number, which a glance would tell.</para>
/// </summary>
[QuestionsFor(EquationScene.Planet, "Equation Launch", "Equivalent expressions", Emblem = "rocket")]
public sealed class EquationQuestions : QuestionMaker<Equation>
{
    /// <summary>None that reads like a digit, a sign or a unit.</summary>
    private const string Letters = "abcnpty";

    protected override Equation Make(int level, Random random)
    {
        var letter = $"{random.Pick([.. Letters])}";
        var (expression, mistakes) = Draw(level, letter, random);
        var right = Simplest.Of(expression)!.Value;
        var isEqual = random.Pick([true, false]);
        var (times, plus) = random.Pick([.. mistakes.Where(each => each != (right.Times, right.Plus))]);
        var other = $"{(isEqual ? right : new(times, plus, letter))}";
        return random.Pick([true, false]) ? new(expression, other, isEqual) : new(other, expression, isEqual);
    }

    protected override IEnumerable<ResponseQuestion> Write(Equation question) => [question.ToRecord()];

    /// <returns>An expression, and what it is taken for: how many times the letter, and which number.</returns>
    private static (string Expression, (int Times, int Plus)[] Mistakes) Draw(int level, string n, Random random)
    {
        var (a, b, k) = (random.Between(2, 9), random.Between(2, 9), random.Between(2, 6));
        switch (level)
        {
            case 1:
                return random.Pick([true, false])
                    ? ($"{a}{n}+{b}{n}", [(a * b, 0), (a + b + 1, 0), (a + b - 1, 0), (a, b)])
                    : ($"{a + b}{n}-{a}{n}", [(b + 1, 0), (b - 1, 0), (a + b + a, 0), (0, b)]);
            case 2:
                return random.Pick([true, false])
                    ? ($"{a}{n}+{b}+{k}{n}", [(a + b + k, 0), (a * k, b), (a + k + 1, b), (a + k - 1, b)])
                    : ($"{a + k}{n}+{b}-{k}{n}", [(a + b, 0), (a + 2 * k, b), (a + 1, b), (a - 1, b)]);
            case 3:
                return ($"{k}({n}+{b})", [(k, b), (1, k * b), (k, k + b), (k, k * b + k), (k, k * b - k), (k, k * b + 1)]);
            case 4:
                a = random.Between(2, 5);
                return ($"{k}({a}{n}-{b})",
                    [(k * a, -b), (a, -k * b), (k + a, -k * b), (k * a, -k - b), (k * a, k - k * b), (k * a + k, -k * b)]);
            default:
                a = random.Between(1, k - 1);
                var (sign, all) = random.Pick([('+', k + a), ('-', k - a)]);
                return ($"{k}({n}+{b}){sign}{(a == 1 ? n : $"{a}{n}")}",
                    [(all, b), (k, k * b), (all, k + b), (all, k * b + k), (all + 1, k * b), (all - 1, k * b)]);
        }
    }
}
