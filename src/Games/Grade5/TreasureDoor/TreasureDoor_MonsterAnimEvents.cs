using Tolvik.Engine;

namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>The monster stamps its foot, and the hero starts.</summary>
public sealed class TreasureDoor_MonsterAnimEvents : Behaviour
{
    public GameManager_P211 gameManager;

    public void Char_Failed()
    {
        gameManager.PlaySound("land");
        gameManager.mainChar.Answer(false);
    }
}
