using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Races one against one, unless somebody has chosen another mode.</summary>
sealed class GhostRacePlayer : GamePlayer<GameManagerP00_Vertical>
{
    protected override void Answer(GameManagerP00_Vertical game, IHand hand, bool rightly)
    {
        Label[] labels = [game.lblButtonA, game.lblButtonB, game.lblButtonC, game.lblButtonD];
        hand.Tap(labels.First(label => (label.Text == game.Question.answer) == rightly).Object.Parent!);
    }

    protected override SceneObject? InTheWay(GameManagerP00_Vertical game) =>
        game.selection is not { choice: var choice, panelSelection.ActiveInHierarchy: true } selection ? null
        : choice == "" ? selection.btnVersusArr[0].Find("1 vs 1")
        : selection.lblReady.Active && !selection.IsStarted ? selection.lblReady.Find("start") : null;
}
