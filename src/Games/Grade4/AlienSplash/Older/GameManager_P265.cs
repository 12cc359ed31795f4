using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

public sealed class GameManager_P265 : AlienDuel
{
    protected override float CardSeconds(bool isRight) => isRight ? 2 : 1.5f;

    protected override Duel Read(TwoSidesQuestion question) => Duel.ReadNumbers(question.ReadNested(), CurrentLevel);
}
