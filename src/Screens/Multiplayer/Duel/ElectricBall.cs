using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Flies from a pole beside the sum to the antenna of the mole that was hit.</summary>
public sealed class ElectricBall : Behaviour
{
    private Vector3 initialPosition;

    public void SetInitialPosition(Vector3 position)
    {
        initialPosition = position;
        ResetElectricBall();
    }

    public void ResetElectricBall()
    {
        StopAllRoutines();
        Object.FadeTo(0, 0);
        Object.MoveTo(initialPosition, 0);
    }

    public void SetTargetPositionAndMoveToIt(Vector3 position) => StartRoutine(RunFlight(position));

    private IEnumerator<Wait> RunFlight(Vector3 target)
    {
        yield return Object.FadeTo(1, 0.1f);
        Object.MoveTo(target, 0.3f, Ease.InOut);
        yield return 0.4f;
        Object.FadeTo(0, 0.3f, Ease.BounceOut);
    }
}
