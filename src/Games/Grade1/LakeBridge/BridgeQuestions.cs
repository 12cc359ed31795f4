using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>
/// Three steps by ones to 30; three by ones across a ten up to 101, now and then by twos, fives or tens; five by ones or twos to 50;
/// five by twos, fives or tens to 100; at last by threes and fours too, from any number, up to 120.
/// </summary>
/// <remarks>
/// Wrong boards lie between a pattern's ends unless it is three steps by ones, so elsewhere the smallest and the biggest board are
/// its ends. That is why most short bridges go by ones, and every second long one runs backwards.
/// </remarks>
[QuestionsFor("203", "Riravozora", "Number patterns", Emblem = "frog")]
public sealed class BridgePatternQuestions : QuestionMaker<ResponseQuestion_P203>
{
    protected override ResponseQuestion_P203 Make(int level, Random random)
    {
        var (stride, lowest, highest) = level switch
        {
            1 => (1, 2, 30),
            2 => random.Next(4) == 0 ? (random.Pick([2, 5, 10]), 2, 50) : (1, 18, 101),
            3 => (random.Pick([1, 2]), 10, 50),
            4 => (random.Pick([2, 5, 10]), 20, 100),
            _ => (random.Pick([2, 3, 4, 5, 10]), 41, 120),
        };
        var span = stride * (Bridge.StepsAt(level) - 1);
        bool Fits(int start) => level == 2 && stride == 1 ? start % 10 >= 8 : level == 5 || start % stride == 0;
        var first = random.Until(draw => draw.Between(lowest, highest - span), Fits);
        var record = level > 2 && random.Next(2) == 0
            ? ResponseQuestion_P203.Pattern(first + span, -stride)
            : ResponseQuestion_P203.Pattern(first, stride);
        var bridge = Bridge.Pattern(record, level);
        (record.question, record.answer) = (bridge.Statement, string.Join(',', bridge.Steps));
        return record;
    }
}

/// <summary>
/// Levels 1 to 5: whole tens added within 100; two digits each with a carry; three digits each without one; with one carry;
/// with two.
/// </summary>
[QuestionsFor("206", "Riravozora 2", "Addition", Emblem = "penguin")]
public sealed class BridgeSumQuestions : QuestionMaker<(int First, int Second)>
{
    protected override (int First, int Second) Make(int level, Random random)
    {
        var (lowest, highest) = level < 3 ? (11, 99) : (101, 999);
        var carries = level switch { 1 or 3 => 0, 2 or 4 => 1, _ => 2 };
        return random.Until<(int First, int Second)>(
            draw => (draw.Between(lowest, highest), level == 1 ? 10 * draw.Between(1, 5) : draw.Between(lowest, highest)),
            sum => sum.First + sum.Second <= highest && Carries(sum.First, sum.Second) == carries);
    }

    protected override IEnumerable<ResponseQuestion> Write((int First, int Second) sum) =>
        [ResponseQuestion_P203.Addition(sum.First, sum.Second)];

    protected override IReadOnlyList<string> Choices((int First, int Second) sum, int level, Random random) =>
        [.. Bridge.Addition(ResponseQuestion_P203.Addition(sum.First, sum.Second)).Deal(random).Select(number => $"{number}")];

    private static int Carries(int first, int second) => (first % 10 + second % 10) / 10 + (first % 100 + second % 100) / 100;
}
