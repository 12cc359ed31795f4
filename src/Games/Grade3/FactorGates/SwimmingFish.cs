using Tolvik.Engine;

namespace Tolvik.Games.Grade3.FactorGates;

/// <summary>Swims in slow rounds while the child thinks, and hurries home when the answer is given.</summary>
public sealed class SwimmingFish : Behaviour
{
    private const float RunOutTime = 0.5f;

    public Animator path;

    /// <param name="seconds">For one round.</param>
    public static void Animate(Animator path, float seconds, float width, float height) => path
        .State("Rest")
        .State("Swim", seconds, clip => clip
            .Offset((0, 0, 0), (seconds / 4, width, height), (seconds / 2, 0, 2 * height), (seconds * 3 / 4, -width, height), (seconds, 0, 0))
            .Stretch((0, 1, 1), (seconds / 4 - 0.2f, 1, 1), (seconds / 4 + 0.2f, -1, 1), (seconds * 3 / 4 - 0.2f, -1, 1), (seconds * 3 / 4 + 0.2f, 1, 1), (seconds, 1, 1)))
        .Loop();

    public void Swim()
    {
        path.Speed = 1;
        path.Play("Swim", 0);
    }

    public void RunOut()
    {
        if (!path.IsIn("Swim"))
            return;
        var left = 1 - path.NormalizedTime % 1;
        path.Speed = left * path.Current.Length / RunOutTime;
        After(RunOutTime, () => path.Play("Rest"));
    }
}
