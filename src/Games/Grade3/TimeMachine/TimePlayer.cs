using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>Takes the further ten by mistake.</summary>
sealed class TimePlayer : GamePlayer<TimeGame>
{
    protected override void Answer(TimeGame game, IHand hand, bool rightly)
    {
        var asked = game.Asked;
        switch (game)
        {
            case GameManager_P198_AL adaptive:
                hand.Choose(adaptive.rail.handle, asked.IsUp == rightly);
                break;
            case DialGame dial:
                hand.Turn(dial.wheels, rightly ? asked.Answer : asked.IsUp ? asked.Lower : asked.Upper).Moment("dialled");
                if (dial is GameManager_P198 plain)
                    hand.Pull(plain.lever);
                else
                    hand.Tap(((timemachineGameManager)dial).Submitbutton.Object);
                break;
        }
    }
}
