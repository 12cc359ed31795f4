using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.RoundingLab;

/// <summary>
/// Three digits to tens, far from halfway; four digits to hundreds; five digits to thousands, nearer to halfway. Then any of the
/// three places in five digits; and at last those with a 9 at the place, which going up changes the digits before it.
/// </summary>
[QuestionsFor("205", "Rounding Lab", "Rounding whole numbers", Emblem = "teddy-bear")]
public sealed class LabQuestions : QuestionMaker<(int Number, int Place)>
{
    public override bool IsToldByMiss => true;

    protected override (int Number, int Place) Make(int level, Random random)
    {
        var place = level switch { 1 => 10, 2 => 100, 3 => 1000, _ => random.Pick([10, 100, 1000]) };
        var draw = level switch { 1 => new RoundingDraw(3, 4), 2 => new(2, 4), 3 => new(1, 3), _ => new(1, 2, HasNine: level == 5) };
        var heads = level switch { 1 or 2 => (10, 99), 3 => (10, 98), _ => (10000 / place, 89999 / place) };
        return (draw.Draw(random, place, heads), place);
    }

    protected override IEnumerable<ResponseQuestion> Write((int Number, int Place) question) =>
        [WholeRounding.Record(question.Number, question.Place)];

    /// <summary>The two ends of the rail.</summary>
    protected override IReadOnlyList<string> Choices((int Number, int Place) question, int level, Random random)
    {
        var lower = question.Number / question.Place * question.Place;
        return [$"{lower}", $"{lower + question.Place}"];
    }
}
