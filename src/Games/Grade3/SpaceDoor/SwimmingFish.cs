using Tolvik.Engine;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>Swims in slow rounds while the child thinks, and hurries home when the answer is given.</summary>
public sealed class SwimmingFish : Behaviour
{
    private const float RunOutTime = 0.5f;

    public Animator path;

    /// <param name="seconds">For one round.</param>
    public static void Animate(Animator path, float seconds, float width, float height)
    {
        const float turns = 0.2f;
        var (there, half, back) = (seconds / 4, seconds / 2, seconds * 3 / 4);
        path.State("Rest").State("Swim", seconds, clip => clip
            .Offset((0, 0, 0), (there, width, height), (half, 0, 2 * height), (back, -width, height), (seconds, 0, 0))
            .Stretch((there - turns, 1, 1), (there + turns, -1, 1), (back - turns, -1, 1), (back + turns, 1, 1))).Loop();
    }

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
