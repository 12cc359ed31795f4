using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>
/// 11 to 19 with ever less help. 1: digits, and the ten is given. 2: digits, and only a few cells are given. 3 and 4: the same with
/// the number as a word. 5: digits or words, and both frames are empty.
/// </summary>
[QuestionsFor(TenFramesScene.Planet, "Dazi Vedezed", "Teen numbers as ten and ones", Emblem = "microbe")]
[Meant("different questions", "there are nine numbers from 11 to 19")]
public sealed class TenFramesQuestions : QuestionMaker<CellOrder>
{
    protected override CellOrder Make(int level, Random random) =>
        new(random.Between(11, 19), IsWord: level is 3 or 4 || level == 5 && random.Next(2) == 0);

    protected override IEnumerable<ResponseQuestion> Write(CellOrder question) => [question.ToRecord()];
}
