using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>The adaptive machine game: the number on the chosen button changes its colour.</summary>
public sealed class GameManager_P242_AL : MachineDoorGame
{
    public GameManager_P242_AL() => totalGameTime = 290;

    protected override Color? ChosenInk => 0x0097A5;

    protected override MissingNumberQuestion DummyQuestion() => MissingNumberRules.MachineSample(GameRandom.Dice);
}
