using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VolumeCube;

/// <summary>Its mistake is a child's: it counts a cube twice, or forgets one.</summary>
sealed class VolumePlayer : GamePlayer<GameManager_VolumeCube>
{
    protected override void Answer(GameManager_VolumeCube game, IHand hand, bool rightly)
    {
        var volume = CubeSolid.Read(game.Question).Volume;
        hand.Swipe(game.pile.Object, new(160, 40)).Step(game.answer, rightly ? volume : volume > 1 ? volume - 1 : 2)
            .Moment("counted").Tap(Finder.First<GoButton>()!.Object);
    }
}
