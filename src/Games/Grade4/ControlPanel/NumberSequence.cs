using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>A row of whole numbers that follow a rule. The game hides some, and offers four values for each.</summary>
public sealed record NumberSequence(params int[] Terms) : IQuestion<ResponseQuestion_P268>
{
    public const int Longest = 5, Options = 4;

    /// <summary>No wrong value lies further from the right one.</summary>
    public const int Reach = 5;

    public const int LevelWithTwoHidden = 5;

    /// <summary>Below it, too few values that are not negative lie within reach.</summary>
    private const int Least = Options - 1 - Reach - 1;

    private static readonly (int, int)[] pairs = [(3, 4), (0, 4), (0, 1)];

    public string Text => string.Join(',', Terms);

    /// <summary>What leads from each term to the next: "x2" throughout, or "+7" and "-7", which may change on the way.</summary>
    public IReadOnlyList<string> Jumps
    {
        get
        {
            var steps = Terms.Zip(Terms.Skip(1)).ToArray();
            var times = steps.Length > 1 && Terms[0] > 0 ? Terms[1] / Terms[0] : 1;
            return times > 1 && steps.All(step => step.First * times == step.Second)
                ? [.. steps.Select(_ => $"x{times}")]
                : [.. steps.Select(step => $"{step.Second - step.First:+0;-0}")];
        }
    }

    /// <summary>The jumps of a child's answer: each as it should be, or what it came to instead.</summary>
    public IEnumerable<(string Jump, bool IsRight)> Check(NumberSequence answer) => Jumps.Select((jump, i) =>
    {
        var (from, to) = (answer.Terms[i], answer.Terms[i + 1]);
        var isRight = jump[0] == 'x' ? from * Terms[1] == to * Terms[0] : to - from == Terms[i + 1] - Terms[i];
        return (isRight ? jump : $"{to - from:+0;-0}", isRight);
    });

    /// <summary>Throws over a sequence that the panel can't ask; the host then says a kind word and leads back.</summary>
    public static NumberSequence Read(ResponseQuestion_P268 record, int level)
    {
        int[] terms = [.. (record.question ?? "").Split(',').Select(Number)];
        return terms.Length <= Longest && (level < LevelWithTwoHidden || terms.Length == Longest) && terms.Min() >= Least
            ? new(terms)
            : throw new FormatException($"The panel has no room for {record.question}");

        static int Number(string term) => int.Parse(term, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
    }

    public ResponseQuestion_P268 ToRecord() => new() { question = Text, answer = Text };

    /// <summary>The places of the hidden terms: any one, and two at level 5, where three neighbours are left to tell the rule.</summary>
    public IReadOnlyList<int> Hide(int level, Random random)
    {
        if (level < LevelWithTwoHidden)
            return [random.Next(Terms.Length)];
        var (first, second) = random.Pick(pairs);
        return [first, second];
    }

    /// <summary>
    /// The right value among three near ones, in any order. It is as often the smallest as the largest or one between, so the
    /// order of size doesn't tell it.
    /// </summary>
    public static IReadOnlyList<int> Offer(int right, Random random)
    {
        const int wrong = Options - 1;
        int[] below = Near(right - Reach), above = Near(right + 1);
        var smaller = random.Between(0, Math.Min(wrong, below.Length));
        return random.Shuffled([right, .. random.Shuffled(below).Take(smaller), .. random.Shuffled(above).Take(wrong - smaller)]);

        static int[] Near(int first) => [.. Enumerable.Range(first, Reach).Where(value => value >= 0)];
    }

    public bool Equals(NumberSequence? other) => other is not null && Terms.SequenceEqual(other.Terms);

    public override int GetHashCode() => Text.GetHashCode();
}
