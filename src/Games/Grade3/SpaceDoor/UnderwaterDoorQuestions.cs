using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>A division, and the multiplication that undoes it. <see cref="FactTables"/> tells the levels.</summary>
[QuestionsFor(UnderwaterDoorScene.Planet, "Underwater Door", "Division and multiplication facts", Emblem = "shell")]
public sealed class UnderwaterDoorQuestions : QuestionMaker<GateQuestion>
{
    protected override GateQuestion Make(int level, Random random)
    {
        var (known, missing) = FactTables.Draw(level, random);
        return new($"{known * missing}÷{known}=?,?x{known}={known * missing}", missing);
    }

    protected override IEnumerable<ResponseQuestion> Write(GateQuestion question) => [question.ToRecord()];

    protected override IReadOnlyList<string> Choices(GateQuestion question, int level, Random random) =>
        question.Choices(FactTables.Tablets, random);
}
