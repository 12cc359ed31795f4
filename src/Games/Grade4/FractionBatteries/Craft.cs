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
        // Off to the right, round the world and back from the left.
        motion.State(Glad, clip => clip
            .Offset((0, 0, 0), (0.3f, -20, -15), (1, 620, 200), (1.01f, -1000, 200), (1.9f, -100, 90), (2.4f, 0, 0))
            .On(glow).Shown((0, true), (2.3f, false))).Then(Waiting);
        motion.State(Sorry, clip => clip.ShakeNo(0, 0.7f, 14)).Then(Waiting);
        return motion;
    }
}
