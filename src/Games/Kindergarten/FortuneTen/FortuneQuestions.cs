using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>A pair more with each level, from two to six. A record only shows an example: the game deals its own cards.</summary>
[QuestionsFor(FortuneScene.Planet, "Fortune 10", "Making 10", Emblem = "crystal-ball")]
public sealed class FortuneQuestions : QuestionMaker<Deal>
{
    protected override Deal Make(int level, Random random) => new(level, random);

    protected override IEnumerable<ResponseQuestion> Write(Deal deal) =>
    [
        new ResponseQuestion_P284 { question = string.Join(' ', deal.Cards.Select(card => card.Number)), answer = Deal.Write(deal.Pairs) },
    ];
}
