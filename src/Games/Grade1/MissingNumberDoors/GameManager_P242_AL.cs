using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>The adaptive machine game: the chosen button is marked, and a wrong answer is followed by both sentences with their number.</summary>
public sealed class GameManager_P242_AL : MachineDoorGame
{
    protected override Color? ChosenInk => 0x0097A5;

    protected override MissingNumberQuestion DummyQuestion() => MissingNumberRules.MachineSample(GameRandom.Dice);
}
