using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>A drop of water on its way from who shoots to where it lands.</summary>
public sealed class Drop : Behaviour
{
    public const float FlightTime = 0.12f;

    public void Fly(Vector3 from, Vector3 to)
    {
        Object.Show();
        StartRoutine(RunFlight(from, to));
    }

    private IEnumerator<Wait> RunFlight(Vector3 from, Vector3 to)
    {
        Object.MoveToWorld(from, 0);
        yield return Object.MoveToWorld(to, FlightTime);
        Object.Hide();
    }
}
