using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>
/// Every level asks for the same four shapes, and the shelves make it harder. 1: among other shapes. 2: among broken ones too.
/// 3: among more that only look right. 4: by name instead of by picture. 5: with swirls as well.
/// </summary>
[QuestionsFor(GiftScene.Planet, "Gift Shop", "Recognising plane shapes", Emblem = "gift")]
[Meant("different questions", "there are four shapes to ask for, and the game deals new gifts each time")]
public sealed class GiftQuestions : QuestionMaker<FlatShape>
{
    protected override FlatShape Make(int level, Random random) => random.Pick(GiftRules.Shapes);

    protected override IEnumerable<ResponseQuestion> Write(FlatShape question) =>
        [new ResponseQuestion_P194 { question = GiftRules.Code(question), answer = question.Name() }];
}
