using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>A wrong answer takes one measure for the next.</summary>
sealed class SphinxPlayer : GamePlayer<GameManager_P325_AL>
{
    protected override void Answer(GameManager_P325_AL game, IHand hand, bool rightly)
    {
        var ui = game.gameUI;
        var tile = ui.answerButtons[((int)game.Asked + (rightly ? 0 : 1)) % ui.answerButtons.Length];
        hand.Press(tile.Object).MoveTo(ui.sphinx.mouth).Moment("carried").Release();
    }
}
