using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>Taps a friend. Its mistake is another one.</summary>
sealed class LinePlayer : GamePlayer<GameManager_ZodavevideZ>
{
    protected override void Answer(GameManager_ZodavevideZ game, IHand hand, bool rightly)
    {
        var values = Lineup.Read(game.Question).Values.ToList();
        hand.Tap(game.buttons[values.FindIndex(value => value == game.Question.answer == rightly)].Object);
    }
}
