using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>
/// First mostly finding the same numeral, with more and less only up to 5; then all three signs up to 10; then a fourth fish;
/// then fewer equal numbers; at last a fifth fish. A number always leaves enough wrong ones for every fish.
/// </summary>
[QuestionsFor("279", "Gone Fishing", "Comparing numbers to 10", Emblem = "tropical-fish")]
public sealed class FishingQuestions : QuestionMaker<Shoal>
{
    protected override Shoal Make(int level, Random random)
    {
        var fish = Depths.Of(level).Fish;
        var highest = level == 1 ? 5 : Comparison.Highest;
        // With fewer equal numbers the top fish or the bottom one would be right too often.
        var equalShare = level switch { 1 or 3 => 0.5, 5 => 0.45, _ => 0.35 };
        Comparison asked = random.NextDouble() < equalShare ? new(random.Between(1, Comparison.Highest), Relation.Equal)
            : random.Next(2) == 0 ? new(random.Between(2, Math.Min(highest, Comparison.Highest + 2 - fish)), Relation.More)
            : new(random.Between(fish - 1, Math.Min(highest, Comparison.Highest - 1)), Relation.Less);
        return asked.Deal(fish, random);
    }

    protected override IEnumerable<ResponseQuestion> Write(Shoal shoal) =>
        [new ResponseQuestion_P279 { question = $"{shoal.Asked.Number}", answer = shoal.Asked.Relation.Sign() }];

    protected override string Answer(Shoal shoal) => $"{shoal.Right}";

    protected override IReadOnlyList<string> Choices(Shoal shoal, int level, Random random) => [.. shoal.Numbers.Select(n => $"{n}")];
}
