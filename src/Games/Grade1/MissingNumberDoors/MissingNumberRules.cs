using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>Number sentences in which "?" always stands for the same number.</summary>
/// <param name="First">Empty where the game shows a single sentence.</param>
public sealed record MissingNumberQuestion(string First, string Second, int Answer) : IQuestion<ResponseQuestion_P242>
{
    public IEnumerable<string> Sentences => First.Length == 0 ? [Second] : [First, Second];

    public ResponseQuestion_P242 ToRecord() => new() { question = string.Join(',', Sentences), answer = Answer.ToString() };
}

/// <summary>A child picks, out of five numbers, the one that "?" stands for. Two games ask so: a machine's door and a monster's.</summary>
public static class MissingNumberRules
{
    public const int ChoiceCount = 5;
    private const int Reach = 10;

    /// <summary>The plain machine game teaches with this one.</summary>
    public static MissingNumberQuestion MachineTutorial { get; } = new("2÷1=?", "?x1=2", 2);

    /// <summary>The newer machine games teach with this one.</summary>
    public static MissingNumberQuestion NewerMachineTutorial { get; } = new("2-1=?", "?+1=2", 1);

    public static MissingNumberQuestion MonsterTutorial { get; } = new("", "?+1=3", 2);

    /// <summary>What the adaptive machine asks when it is run without the service: a difference, and the sum that undoes it.</summary>
    public static MissingNumberQuestion MachineSample(Random random)
    {
        var (a, b) = SampleNumbers(random);
        return new($"{a}-{b}=?", $"?+{b}={a}", a - b);
    }

    /// <summary>The same for the adaptive monster: a sum whose first part is missing.</summary>
    public static MissingNumberQuestion MonsterSample(Random random)
    {
        var (a, b) = SampleNumbers(random);
        return new("", $"?+{b}={a + b}", a);
    }

    private static (int A, int B) SampleNumbers(Random random) => (random.Between(5, 10), random.Between(1, 9));

    /// <summary>Null when the record has another number of sentences, or when its answer makes one of them wrong.</summary>
    /// <param name="sentences">Two for the machine, one for the monster.</param>
    public static MissingNumberQuestion? Read(ResponseQuestion_P242 record, int sentences)
    {
        var parts = (record.question ?? "").Split(',');
        return parts.Length == sentences && int.TryParse(record.answer, out var answer) && parts.All(sentence => IsTrue(sentence, answer))
            ? new(sentences == 2 ? parts[0] : "", parts[^1], answer)
            : null;
    }

    /// <summary>The numbers to choose from, in the order shown: the answer and any four within 10 of it, all above 0.</summary>
    public static string[] Choices(MissingNumberQuestion question, Random random)
    {
        // An answer far below 0 has no neighbours above it.
        var (lowest, highest) = (Math.Max(1, question.Answer - Reach), Math.Max(ChoiceCount - 1, question.Answer + Reach));
        var others = random.Shuffled(Enumerable.Range(lowest, highest - lowest + 1).Where(number => number != question.Answer));
        return random.Shuffled(others.Take(ChoiceCount - 1).Append(question.Answer).Select(number => number.ToString()));
    }

    /// <param name="shown">What the answer display shows; "?" when nothing was chosen.</param>
    public static bool IsRight(MissingNumberQuestion question, string shown) => shown == question.Answer.ToString();

    /// <summary>True when the number in place of "?" makes the sentence true.</summary>
    public static bool IsTrue(string sentence, int number) =>
        sentence.Contains('?') && Arithmetic.IsTrue(sentence.Replace("?", number.ToString()));
}
