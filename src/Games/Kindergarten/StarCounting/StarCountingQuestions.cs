using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>Ever more stars: up to 5, 10, 12, 15 and 20.</summary>
[QuestionsFor(StarCountingScene.Planet, "Reredido Zezov", "Counting to 20", Emblem = "glowing-star")]
[Meant("different questions", "a question is a number up to 20; the stars fall in other places each time")]
public sealed class StarCountingQuestions : QuestionMaker<Starfall>
{
    protected override Starfall Make(int level, Random random)
    {
        var (fewest, most) = level switch { 1 => (1, 5), 2 => (4, 10), 3 => (6, 12), 4 => (9, 15), _ => (12, Starfall.MostStars) };
        return new(random.Between(fewest, most));
    }

    protected override IEnumerable<ResponseQuestion> Write(Starfall question) => [question.ToRecord()];
}
