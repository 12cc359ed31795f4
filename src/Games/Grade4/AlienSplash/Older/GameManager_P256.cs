using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>The plain build shows the right sign on its target, and clears the stage before each bout.</summary>
public sealed class GameManager_P256 : ExpressionDuel
{
    protected override float CardSeconds(bool isRight) => 2.5f;

    protected override Duel Read(TwoSidesQuestion question) => Duel.ReadProducts(question.ReadNested());

    protected override void Reveal() => monster.Reveal(Duel.Answer);
}
