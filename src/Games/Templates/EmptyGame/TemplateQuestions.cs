using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>Sums whose answer is one digit: small ones first, then differences from ever larger numbers.</summary>
[QuestionsFor(TemplateScene.Planet, "The Game", "Adding and taking away")]
public sealed class TemplateQuestions : QuestionMaker<(string Sum, int Answer)>
{
    protected override (string Sum, int Answer) Make(int level, Random random)
    {
        var answer = random.Between(2, level == 1 ? 6 : 9);
        var other = level <= 2 ? random.Between(1, answer - 1) : random.Between(level - 2, level * 3 - 5);
        return (level <= 2 ? $"{answer - other} + {other}" : $"{answer + other} - {other}", answer);
    }

    protected override IEnumerable<ResponseQuestion> Write((string Sum, int Answer) question) =>
        [new ResponseQuestion_Example { question = question.Sum, answer = $"{question.Answer}" }];
}
