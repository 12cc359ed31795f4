using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>
/// One pair that makes 4 to 7, then 7 to 9; two pairs up to 7, then up to 9; at last three pairs up to 10. No number stands
/// in two pairs of a bridge, so no gap can be copied from its neighbour.
/// </summary>
[QuestionsFor("285", "Rail Fixer", "Number bonds to 10", Emblem = "locomotive")]
public sealed class RailQuestions : QuestionMaker<Crossing>
{
    private static readonly (int Lowest, int Highest)[] Totals = [(4, 7), (7, 9), (5, 7), (7, 9), (8, 10)];

    protected override Crossing Make(int level, Random random)
    {
        var total = random.Between(Totals[level - 1].Lowest, Totals[level - 1].Highest);
        var smallerParts = random.Shuffled(Enumerable.Range(1, total / 2)).Take(Crossing.PairsAt(level));
        var tops = smallerParts.Select(part => random.Next(2) == 0 ? part : total - part);
        return Crossing.Read($"{total},{string.Join(',', tops.Select(top => $"{top}+{total - top}"))}", level, random);
    }

    protected override IEnumerable<ResponseQuestion> Write(Crossing crossing) =>
        [new ResponseQuestion_P285 { question = $"{crossing.Total},{crossing.WritePairs("+", ",")}" }];

    protected override string Answer(Crossing crossing) => $"{crossing.Pairs[0].Missing}";

    protected override IReadOnlyList<string> Choices(Crossing crossing, int level, Random random) =>
        [.. crossing.DealTray(random).Select(number => $"{number}")];
}
