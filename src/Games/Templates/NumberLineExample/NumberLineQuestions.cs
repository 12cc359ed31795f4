using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

/// <summary>Find a number on the line. With the levels its numbers fade away, and at last it goes to 20.</summary>
[QuestionsFor(NumberLineScene.Planet, "Number Line Rescue", "The number line")]
public sealed class NumberLineQuestions : QuestionMaker<ResponseQuestion_Example>
{
    protected override ResponseQuestion_Example Make(int level, Random random) =>
        level < 5 ? NumberLineRules.Record(random.Between(1, 10), 10, level) : NumberLineRules.Record(random.Between(1, 20), 20, 3);

    protected override IEnumerable<ResponseQuestion> Write(ResponseQuestion_Example question) => [question];
}
