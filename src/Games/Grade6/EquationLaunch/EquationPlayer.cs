using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>Turns the knob all the way, stopping for a look after the first round.</summary>
sealed class EquationPlayer : GamePlayer<GameManager_P327_AL>
{
    protected override void Answer(GameManager_P327_AL game, IHand hand, bool rightly)
    {
        var way = Equation.Read(game.Question).IsEqual == rightly ? 1 : -1;
        var knob = game.gameUI.wheel;
        var turned = 360 * knob.totalCompleteRevs + knob.totalRotation;
        hand.Wind(knob, way * 490).Moment("turned").Wind(knob, way * (360 * P327_Knob.Revolutions - 490 + 20) - turned);
    }
}
