using Tolvik.Engine;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>A flying machine that waits for power.</summary>
static class Craft
{
    public const string Waiting = "Idle", Glad = "Fly", Sorry = "Fail";

    public static Animator Animate(Component craft, Component flame)
    {
        var motion = craft.Animated();
        motion.State(Waiting);
        motion.State(Glad, clip => clip.Offset((0, 0, 0), (0.5f, 0, 50), (1.5f, 0, 60), (2.4f, 0, 0))
            .On(flame).Shown((0, true), (2.3f, false))).Then(Waiting);
        motion.State(Sorry, clip => clip.ShakeNo(0, 0.7f, 14)).Then(Waiting);
        return motion;
    }
}
