using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>Either factor may be missing. <see cref="FactTables"/> tells the levels.</summary>
[QuestionsFor(SpaceDoorScene.Planet, "Space Door", "Missing factors", Emblem = "milky-way")]
public sealed class SpaceDoorQuestions : QuestionMaker<GateQuestion>
{
    protected override GateQuestion Make(int level, Random random)
    {
        var (known, missing) = FactTables.Draw(level, random);
        return new(random.Next(2) == 0 ? $"{known}x?={known * missing}" : $"?x{known}={known * missing}", missing);
    }

    protected override IReadOnlyList<string> Choices(GateQuestion question, int level, Random random) =>
        question.Choices(FactTables.Tablets, random);
}
