using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>The adaptive monster game: the scientist moves by his states alone, and the chosen tile is marked.</summary>
public sealed class GameManager_P245_AL : PanelDoorGame
{
    public override int HandDrop => 300;

    protected override Color? ChosenInk => 0x009BDA;

    protected override MissingNumberQuestion DummyQuestion() => MissingNumberRules.MonsterSample(GameRandom.Dice);

    protected override float RunIn()
    {
        spy.Play(Cast.Run);
        return 1;
    }

    protected override float RunOn(bool isRight) => isRight ? 2.5f : 2;

    protected override IEnumerator<Wait> Button_Anim(AnswerKey key)
    {
        yield return Reach(key);
        Enter(key);
        yield return 0.05f;
        yield return Hand.Reverse().Duration;
    }
}
