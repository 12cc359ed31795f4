using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>A hand that plays the gestures which the game's own hints chain.</summary>
    protected PremotionFeedbackController GestureHand(float idleSeconds)
    {
        var controller = Part<PremotionFeedbackController>("gesture hand");
        controller.durationToTriggerFeedback = idleSeconds;
        using (Inside(controller))
        {
            var hand = Sprite("hand", Look.Hand(190)).Deep(500);
            hand.Pivot = new(0.25f, 0.9f);
            controller.tweenObject = hand.Object;
            controller.handAnimator = hand.Animated();
            controller.handAnimator.State("Idle");
            controller.handAnimator.State("Tap", clip => clip.Scale((0, 1.15f), (0.3f, 0.9f), (0.583f, 0.9f)));
            controller.handAnimator.State("Drag", clip => clip.Scale((0, 0.9f), (0.1f, 0.9f)));
            controller.handAnimator.State("Release", clip => clip.Scale((0, 0.9f), (0.167f, 1.15f)));
        }
        controller.Initialize();
        return controller;
    }
}
