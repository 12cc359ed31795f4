using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>The owl whose sleigh loses the stars.</summary>
public sealed class Santa : Behaviour
{
    public const string Enter = "TolvyClaus_Enter", Failed = "TolvyClaus_Failed";
    public const float FlightTime = 1.1f, FlightY = 300, Outside = 1500;

    public Animator motion;
    public SceneObject star_Spawner;

    /// <param name="direction">1 flies to the right, −1 to the left.</param>
    public void Fly(int direction)
    {
        (Object.LocalPosition, Object.LocalScale) = (new(-direction * Outside, FlightY, 0), new(direction, 1, 1));
        Object.Show();
        motion.Play(Enter);
        Object.MoveTo(direction * Outside, FlightY, FlightTime, Lingering);
    }

    /// <summary>He tumbles into the jar, and sits there small and astonished.</summary>
    public Tween FallInto(Vector3 place)
    {
        const float small = 0.42f;
        motion.Play(Failed);
        Object.ScaleTo(Object.LocalScale * small, FlightTime, Ease.InOut);
        return Object.MoveToWorld(place, FlightTime, Ease.BackIn);
    }

    /// <summary>Quick at both ends, so that he is seen for most of his flight.</summary>
    private static float Lingering(float part) => 0.5f + 0.1f * (2 * part - 1) + 0.4f * MathF.Pow(2 * part - 1, 5);
}
