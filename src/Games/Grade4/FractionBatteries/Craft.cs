using Tolvik.Engine;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>A flying machine that waits for power.</summary>
static class Craft
{
    public const string Waiting = "Idle", Glad = "Fly", Sorry = "Fail";

    public static Animator Animate(Component craft, Component glow)
    {
        var motion = craft.Animated();
        motion.State(Waiting);
        motion.State(Glad, clip => clip.Offset((0, 0, 0), (0.2f, -10, -15), (0.8f, 70, 110), (1.6f, 60, 100), (2.4f, 0, 0))
            .On(glow).Shown((0, true), (2.3f, false))).Then(Waiting);
        motion.State(Sorry, clip => clip.ShakeNo(0, 0.7f, 14)).Then(Waiting);
        return motion;
    }
}
