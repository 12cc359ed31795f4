using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Games.Ungraded.ChartRunner.Map_ZuvuDudozu;

namespace Tolvik.Games.Ungraded.ChartRunner;

/// <summary>Swipes towards a road. Its mistake is a wrong number.</summary>
sealed class LagoonPlayer : GamePlayer<GameManager_ZuvuDudozu>
{
    protected override void Answer(GameManager_ZuvuDudozu game, IHand hand, bool rightly)
    {
        var road = game.map.ActiveObjectTypes.First(road => game.map.Labels[(int)road].Text == game.Question.answer == rightly);
        hand.Swipe(game.inputCollider.Object, Way(road) * 200);
    }
}
