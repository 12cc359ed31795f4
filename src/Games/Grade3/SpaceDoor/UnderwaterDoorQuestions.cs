using Tolvik.Game.Framework;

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

    protected override IReadOnlyList<string> Choices(GateQuestion question, int level, Random random) =>
        question.Choices(FactTables.Tablets, random);
}
