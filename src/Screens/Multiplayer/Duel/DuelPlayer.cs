using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Multiplayer;

sealed class DuelPlayer : GamePlayer<WhackAMoleGameManager>
{
    protected override void Answer(WhackAMoleGameManager game, IHand hand, bool rightly)
    {
        var right = $"{game.question!.answerValue}";
        hand.Tap(game.optionScriptArray.First(mole => mole.optionValue == right == rightly).mainOptionParent);
    }

    protected override SceneObject? InTheWay(WhackAMoleGameManager game) => game.readyPanel.ActiveInHierarchy ? game.readyPanel.Find("ready") : null;
}
