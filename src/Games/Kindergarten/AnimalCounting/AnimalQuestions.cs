using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>Ever more to count, in an ever larger crowd: up to 3 among 7 at first, up to 10 among 12 in the end.</summary>
[QuestionsFor(AnimalScene.Planet, "Counting in the Wild", "Counting to 10", Emblem = "paw-prints")]
public sealed class AnimalQuestions : QuestionMaker<Herd>
{
    protected override Herd Make(int level, Random random)
    {
        var (fewest, most, fewestOthers, mostOthers) = level switch
        {
            1 => (1, 3, 2, 4), 2 => (2, 5, 3, 5), 3 => (3, 7, 4, 6), 4 => (4, 8, 5, 8), _ => (5, 10, 6, 7),
        };
        var asked = random.Between(fewest, most);
        var room = Herd.Spots - asked;
        var others = random.Between(Math.Min(fewestOthers, room), Math.Min(mostOthers, room));
        var second = random.Between(1, others - 1);
        return new(asked, second, others - second);
    }

    protected override IEnumerable<ResponseQuestion> Write(Herd question) =>
        [(question with { Asked = Math.Min(question.Asked, GameManager_P299.LastMark) }).ToRecord()];

    protected override ResponseQuestion WriteAdaptive(Herd question) => question.ToRecord();
}
