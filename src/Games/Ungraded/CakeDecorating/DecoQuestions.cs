using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.CakeDecorating;

/// <summary>
/// The game draws its pictures itself, and they grow with the number of the question, not with the level. A record only lends an id to
/// what the child gets to see.
/// </summary>
[QuestionsFor(DecoScene.Planet, "Vodovev", "Composing shapes", Emblem = "candy")]
public sealed class DecoQuestions : QuestionMaker<CakePuzzle>
{
    protected override CakePuzzle Make(int level, Random random) => CakePuzzle.Draw(random.Between(1, CakePictures.Rows.Count), random);

    protected override IEnumerable<ResponseQuestion> Write(CakePuzzle question) => [new() { question = DecoScene.Asked, answer = "" }];

    protected override string Identity(CakePuzzle question) => $"{Answer(question)}, cell {question.Anchor}";

    protected override string Answer(CakePuzzle question) => $"{question.Picture.Name}: {string.Join(", ", question.Pieces)}";
}
