using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>
/// Level 1: the net of one solid among nets of others. Level 2: nets for two solids. Level 3: the wrong nets are the right one with a
/// face or two in the wrong place. Level 4: they belong to solids of the same family. Level 5: faces are in the wrong place, and each
/// net is cut in another way.
/// </summary>
[QuestionsFor(NetsScene.Planet, "Fold-Up Town", "Nets of solids", Emblem = "scissors")]
public sealed class NetsQuestions : QuestionMaker<NetQuestion>
{
    public const int LevelOfPairs = 2;

    protected override NetQuestion Make(int level, Random random)
    {
        var solids = random.Shuffled(Buildings.All);
        return new([.. solids.Take(level == LevelOfPairs ? NetQuestion.MostBuildings : 1).Select(nets => random.Pick(nets))]);
    }

    protected override IEnumerable<ResponseQuestion> Write(NetQuestion question) =>
        [new ResponseQuestion_P318 { question = question.Text, answer = question.Text }];
}
