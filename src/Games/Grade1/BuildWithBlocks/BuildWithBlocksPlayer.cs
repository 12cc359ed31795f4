using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>Drags a solid onto each place where one is seen. A wrong answer mistakes the last one.</summary>
sealed class BuildWithBlocksPlayer : GamePlayer<BuildWithBlocksGame>
{
    protected override void Answer(BuildWithBlocksGame game, IHand hand, bool rightly)
    {
        var slots = game.Layout.colliderScriptList;
        foreach (var slot in slots)
        {
            var solid = rightly || slot != slots[^1]
                ? slot.answerShapeType
                : BuildWithBlocksRules.Solids.First(other => other != slot.answerShapeType);
            hand.Drag(game.ButtonOf(solid), slot.displayObject.mainParent);
            if (slot.userShapeType != solid)
                throw new InvalidOperationException($"The {solid} didn't reach {slot.Name} of {game.Layout.Name}");
        }
        hand.Seconds(0.4f).Moment("built").Tap(game.submitButtonObject);
    }
}
