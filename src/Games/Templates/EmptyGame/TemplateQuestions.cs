using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>Sums whose answer is one digit: small ones first, then differences from ever larger numbers.</summary>
[QuestionsFor(TemplateScene.Planet, "The Game", "Adding and taking away")]
public sealed class TemplateQuestions : QuestionMaker<ResponseQuestion_Example>
{
    protected override ResponseQuestion_Example Make(int level, Random random)
    {
        var answer = random.Between(2, level == 1 ? 6 : 9);
        var other = level <= 2 ? random.Between(1, answer - 1) : random.Between(level - 2, level * 3 - 5);
        return new() { question = level <= 2 ? $"{answer - other} + {other}" : $"{answer + other} - {other}", answer = $"{answer}" };
    }
}
