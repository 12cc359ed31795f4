using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>
/// Level 1 adds up to 5 and level 2 up to 10. From level 3 on some are taken away again: one or two of at most 7, then two or
/// three of at most 9, at last up to five of 10. No number of a recipe is above 5, and no pie is empty.
/// </summary>
[QuestionsFor(PieScene.Planet, "Tolvple Pie", "Adding and taking away", Emblem = "apple")]
public sealed class PieQuestions : QuestionMaker<Recipe>
{
    private const int Handful = 5;

    protected override Recipe Make(int level, Random random)
    {
        var (fewest, most) = level switch { 1 => (2, 5), 2 => (6, 10), 3 => (4, 7), 4 => (6, 9), _ => (7, 10) };
        var removed = level switch { < 3 => 0, 3 => random.Between(1, 2), 4 => random.Between(2, 3), _ => random.Between(3, Handful) };
        var fullest = random.Between(fewest, most);
        var start = random.Between(Math.Max(1, fullest - Handful), Math.Min(Handful, fullest - 1));
        return Recipe.Of(start, fullest - start, removed);
    }
}
