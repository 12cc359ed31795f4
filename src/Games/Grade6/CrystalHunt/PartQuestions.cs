using System.Globalization;
using Tolvik.Game.Framework;
using static Tolvik.Games.Grade6.CrystalHunt.PartQuestion;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>
/// 1: the name of one operation. 2: two operations, one of them in brackets. 3: coefficient or constant among three terms. 4: the same
/// where one letter stands with and without an exponent. 5: three operations or more: which one holds all together, or how many terms
/// there are.
/// </summary>
[QuestionsFor(AsteroidScene.Planet, "Crystal Hunt", "Parts of an expression", Emblem = "comet")]
public sealed class PartQuestions : QuestionMaker<PartQuestion>
{
    /// <summary>Letters for the unknown numbers, without those that look like a digit or a sign.</summary>
    private const string Letters = "abcdhkmnprtwy";

    /// <summary>In the order of <see cref="Operations"/>. # is a number, n and k are letters.</summary>
    private static readonly string[][] One = [["n+#", "#+n", "n+k"], ["n-#", "#-n", "n-k"], ["#n", "n*k"], ["n / #", "# / n", "n / k"]];

    /// <summary>The same with a part in brackets, for which _ stands.</summary>
    private static readonly string[][] Outer = [["#+_", "_+#"], ["#-_", "_-#"], ["#_"], ["_ / #", "# / _"]];

    private static readonly string[][] Long =
    [
        ["#(n-#)+k", "#+k(n-#)", "(n-#) / #+k", "#+(n-k) / #"],
        ["#(n+#)-k", "#-k(n+#)", "(n+#) / #-k", "#-(n+k) / #"],
        ["(n+#)(k-#)", "(n-#)(k+#)", "#(n+#-k)", "#(n-#+k)"],
        ["(#n+#) / k", "(#n-#) / k", "# / (#n+k)", "# / (#n-k)"],
    ];

    /// <summary>
    /// Expressions of two to five terms. Neither their length nor the number of signs tells how many. A product alone, such as
    /// 9(x+4), isn't asked about: a child may well mean the terms in its brackets.
    /// </summary>
    private static readonly string[][] Termed =
    [
        ["#(x+#y-#)+#y", "#x-#(x-#y+#)", "#(x^2-y+#x-#)+#"],
        ["#x-y+#", "x+#(y-#)-#y", "#(x+#y-#)-x^2+#"],
        ["x+#y-#+x^2", "#x-y+#-y^2", "x+#y-#(x+#)+#"],
        ["x+#y-#+x^2-y^2", "x^2-y+#x-y^2+#", "#-x+y^2+#y-x^2"],
    ];

    protected override PartQuestion Make(int level, Random random)
    {
        const int fewest = 2;
        switch (level)
        {
            case 1:
                return Named(Whole, One, random.Next(Operations.Count));
            case 2:
                var (outer, inner) = random.Shuffled(Enumerable.Range(0, Operations.Count)) is var drawn ? (drawn[0], drawn[1]) : default;
                var form = random.Pick(Outer[outer]).Replace("_", $"({random.Pick(One[inner])})");
                return random.Next(2) == 0 ? new(Whole, Fill(form), Operations[outer], Operations)
                    : new(Brackets, Fill(form), Operations[inner], Operations);
            case 3:
                return Numbered(["#x", "#y", "#"], [CoefficientOfX, CoefficientOfY, Constant], highest: 12);
            case 4:
                // In 5x^3+2x+4 the coefficient of x is 2. That of x^3 is a wrong choice and never asked for.
                return random.Next(2) == 0
                    ? Numbered(["#x^#", "#x", "#"], [null, Exponent, CoefficientOfX, Constant], highest: 6)
                    : Numbered(["#y^#", "#y", "#"], [null, Exponent, CoefficientOfY, Constant], highest: 6);
            default:
                if (random.Next(2) == 0)
                    return Named(Whole, Long, random.Next(Operations.Count));
                var count = random.Between(fewest, fewest + Termed.Length - 1);
                return new(Terms, Fill(random.Pick(Termed[count - fewest])), Text(count), [.. Enumerable.Range(fewest, Termed.Length).Select(Text)]);
        }

        PartQuestion Named(string asks, string[][] forms, int operation) =>
            new(asks, Fill(random.Pick(forms[operation])), Operations[operation], Operations);

        // For each number in the terms, asks holds the question that it answers. All numbers are drawn alike and stand among the choices,
        // so neither size nor place tells which one is asked for.
        PartQuestion Numbered(string[] terms, string?[] asks, int highest)
        {
            var numbers = random.Shuffled(Enumerable.Range(2, highest - 1)).Take(asks.Length).Select(Text).ToArray();
            var next = 0;
            var written = Array.ConvertAll(terms, term => string.Concat(term.Select(sign => sign == '#' ? numbers[next++] : $"{sign}")));
            var (asked, text) = random.Pick([.. asks.Index().Where(ask => ask.Item != null)]);
            return new(text!, string.Join('+', random.Shuffled(written)), numbers[asked], [.. random.Shuffled(numbers)]);
        }

        string Fill(string form)
        {
            var letters = random.Shuffled(Letters);
            var numbers = new Queue<int>(random.Shuffled(Enumerable.Range(2, 8)));
            return string.Concat(form.Select(sign => sign switch
            {
                '#' => Text(numbers.Dequeue()),
                'n' => $"{letters[0]}",
                'k' => $"{letters[1]}",
                _ => $"{sign}",
            }));
        }
    }

    protected override IReadOnlyList<string> Choices(PartQuestion question, int level, Random random) => random.Shuffled(question.Choices);

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
