using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>Longer distances from level to level, while the case helps less and less.</summary>
[QuestionsFor("215", "Zoriroze Vidiraz", "Measuring length", Emblem = "detective")]
[Meant("different questions", "a question is a length, and the hall is ten cases high")]
public sealed class SpyDropQuestions : QuestionMaker<DropQuestion>
{
    protected override DropQuestion Make(int level, Random random) => new(SpyDropRules.Prompt, level switch
    {
        1 => random.Between(1, 7),
        2 => random.Between(2, 8),
        3 => random.Between(3, 9),
        4 => random.Between(3, 10),
        _ => random.Between(4, 10),
    });

    protected override IEnumerable<ResponseQuestion> Write(DropQuestion question) =>
        [new ResponseQuestion_P215 { question = question.Prompt, answer = question.Cases.ToString() }];
}
