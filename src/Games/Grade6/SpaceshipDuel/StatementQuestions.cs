using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.SpaceshipDuel;

/// <summary>
/// 1: numbers alone, and what comes first. 2: a letter with a value. 3: the same with powers. 4: two sides with a letter, and which is
/// more. 5: two sides that shall be the same for every number.
/// <para>
/// A false statement has either the result of a common mistake or one that is a little off, so no number gives it away.
/// </para>
/// </summary>
[QuestionsFor(DuelScene.Planet, "Starship Duel", "True or false statements", Emblem = "shooting-star")]
public sealed class StatementQuestions : QuestionMaker<Statement>
{
    /// <summary>An expression, and how it is misread. The letters from a to d are numbers, n is the letter.</summary>
    private static readonly (string Side, string Misread)[][] Sides =
    [
        [("a+bxc", "(a+b)xc"), ("(a+b)xc", "a+bxc"), ("ax(b+c)", "axb+c"), ("axb+c", "ax(b+c)"), ("axb-c", "ax(b-c)"), ("ax(b-c)", "axb-c")],
        [("an+b", "a+n+b"), ("an-b", "a+n-b"), ("a+bn", "(a+b)n"), ("a(n+b)", "an+b"), ("an+bn", "an+b")],
        [("an^2+b", "2an+b"), ("an^2-b", "(an)^2-b"), ("n^3+an", "3n+an"), ("an+b^2", "an+2b"), ("(n+a)^2-b", "n+a^2-b")],
        [],
        [
            ("a(n+b)+cn", "an+b+cn"), ("a(n+b)+c(n+d)", "an+b+cn+d"), ("a(n+b)+cn-d", "an+b+cn-d"), ("cn+a(n+b)-n", "cn+an+b-n"),
            ("a(n+b)+cn", "(a+c)(n+b)"), ("a(n+b)+c(n+d)", "(a+c)(n+b+d)"), ("a(n+b)+cn-d", "(a+c)(n+b)-d"), ("cn+a(n+b)-n", "(c+a)(n+b)-n"),
        ],
    ];

    /// <summary>Only like forms are compared, or the one with brackets would mostly be more.</summary>
    private static readonly string[][] Compared = [["a(n+b)"], ["an+b", "b+an"]];

    public override bool IsToldByMiss => true;

    protected override Statement Make(int level, Random random)
    {
        var isTrue = random.Next(2) == 0;
        return random.Until(dice => level == 4 ? Compare(dice) : Equate(level, isTrue, dice), statement => statement.CanBeJudged && statement.IsTrue == isTrue);
    }

    protected override IEnumerable<ResponseQuestion> Write(Statement question) =>
        [new ResponseQuestion { question = question.Text, answer = question.Answer }];

    protected override IReadOnlyList<string> Choices(Statement question, int level, Random random) => [Statement.True, Statement.False];

    private static Statement Equate(int level, bool isTrue, Random dice)
    {
        var highest = level == 3 ? 5 : 9;
        var (side, misread) = dice.Pick(Sides[level - 1]);
        var numbers = Numbers(dice, highest);
        var given = level is 2 or 3 ? dice.Between(2, highest) : (int?)null;
        side = Fill(side, numbers);
        var off = dice.Pick<string>(level == 5 ? ["+n", "-n", "+2", "-10"] : ["+1", "-1", "+2", "-2", "+10", "-10"]);
        var claimed = isTrue ? side : dice.Next(2) == 0 ? Fill(misread, numbers) : side + off;
        // One that can't be worked out, or with a side below zero, is left empty, and another one is drawn.
        return Result(side) is not null && Result(claimed) is { } result ? new(Given(given) + $"{side}={result}") : new("");

        Simplest? Result(string side) => Simplest.Of(With(given, side)) is { Times: >= 0, Plus: > 0 } worth ? worth : null;
    }

    /// <summary>
    /// Two sides that are at most a few apart. One has more of the letter, the other the larger number, and each is worth more as often:
    /// so only working them out tells.
    /// </summary>
    private static Statement Compare(Random dice)
    {
        const int mostApart = 6, highest = 9;
        var given = dice.Between(2, 5);
        var forms = dice.Pick(Compared);
        var (left, right) = (dice.Pick(forms), dice.Pick(forms));
        var (letters, worth) = (dice.Pick([1, -1]), dice.Pick([1, -1]));
        var (ours, theirs) = dice.Until(draw => (Ours: Numbers(draw, highest), Theirs: Numbers(draw, highest)), drawn =>
            (drawn.Ours[0] - drawn.Theirs[0]) * letters > 0
            && (drawn.Ours[1] - drawn.Theirs[1]) * letters < 0
            && (Value(left, drawn.Ours) - Value(right, drawn.Theirs)) * worth is > 0 and <= mostApart);
        return new(Given(given) + Fill(left, ours) + dice.Pick(["<", ">"]) + Fill(right, theirs));

        int Value(string side, int[] numbers) => Simplest.Of(With(given, Fill(side, numbers)))!.Value.Plus;
    }

    private static int[] Numbers(Random dice, int highest) => dice.Shuffled(Enumerable.Range(2, highest - 1))[..4];

    private static string Fill(string side, int[] numbers) =>
        string.Concat(side.Select(sign => sign is >= 'a' and <= 'd' ? $"{numbers[sign - 'a']}" : $"{sign}"));

    private static string Given(int? value) => value is null ? "" : $"n={value}\n";

    private static string With(int? value, string side) => value is null ? side : side.Replace("n", $"({value})");
}
