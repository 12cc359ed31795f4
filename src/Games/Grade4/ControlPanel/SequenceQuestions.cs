using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>
/// Level 1 counts on by up to 12, level 2 up or down by two-digit steps. At level 3 the steps grow by the same number each time, at
/// level 4 every term is 2, 3 or 4 times the one before. Level 5 hides two terms, of large steps up or down or of times again.
/// </summary>
[QuestionsFor(PanelScene.Planet, "Spy Control Panel", "Number sequences", Emblem = "knobs")]
public sealed class SequenceQuestions : QuestionMaker<NumberSequence>
{
    protected override NumberSequence Make(int level, Random random) => level switch
    {
        1 => Steps(random.Between(1, 40), random.Pick([6, 7, 8, 9, 11, 12])),
        2 => UpOrDown(random.Between(3, 80), random.Between(13, 49), random),
        3 => Growing(random),
        4 => Times(random),
        _ => random.Next(3) == 0 ? Times(random) : UpOrDown(random.Between(20, 900), random.Between(102, 489), random),
    };

    /// <summary>The game hides any term. To see how answers are spread, the last one is enough.</summary>
    protected override string Answer(NumberSequence question) => $"{question.Terms[^1]}";

    protected override IReadOnlyList<string> Choices(NumberSequence question, int level, Random random) =>
        [.. NumberSequence.Offer(question.Terms[^1], random).Select(value => $"{value}")];

    private static NumberSequence Steps(int start, int step, int growth = 0) =>
        new([.. Enumerable.Range(0, NumberSequence.Longest).Select(i => start + i * step + i * (i - 1) / 2 * growth)]);

    /// <summary>
    /// No other rule leads to a value that is offered. With a growth of 2, the steps of 10, 14, ?, 28, 38 could also be +4 and +10 in
    /// turn. In 20, 25, 35, 50, ? each step could be the sum of the two before it; so it is with steps of 2, 5 and 8.
    /// </summary>
    private static NumberSequence Growing(Random random)
    {
        var (step, growth) = random.Until(
            draw => (Step: draw.Between(2, 9), Growth: draw.Between(3, 7)),
            jumps => jumps.Growth != jumps.Step && 2 * jumps.Growth != 3 * jumps.Step);
        return Steps(random.Between(1, 30), step, growth);
    }

    /// <summary>No step of whole tens: the last digit would tell the answer.</summary>
    private static NumberSequence UpOrDown(int lowest, int step, Random random)
    {
        var up = Steps(lowest, step % 10 == 0 ? step + 1 : step);
        return random.Next(2) == 0 ? up : new([.. up.Terms.Reverse()]);
    }

    /// <summary>From 6 on, so that no other rule for three of its terms leads to a value that is offered.</summary>
    private static NumberSequence Times(Random random)
    {
        var (start, times) = (random.Between(6, 19), random.Between(2, 4));
        return new([.. Enumerable.Range(0, NumberSequence.Longest).Select(i => start * (int)Math.Pow(times, i))]);
    }
}
