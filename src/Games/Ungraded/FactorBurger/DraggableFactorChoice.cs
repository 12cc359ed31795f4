using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.FactorBurger;

/// <summary>A coin with a factor pair. Let go on a box, it drops inside, and only the box gives it back.</summary>
public sealed class DraggableFactorChoice : Behaviour
{
    private const float SettlingTime = 0.3f, DropTime = 0.5f;

    public SnapPiece piece;

    /// <summary>How deep a coin drops through the slot until it can't be seen any more.</summary>
    public float depth;

    public void DropDown(Action onArrived)
    {
        piece.IsLocked = true;
        StartRoutine(RunDrop(onArrived));
    }

    public void PushOut()
    {
        StopAllRoutines();
        StartRoutine(RunPush());
    }

    /// <summary>Back on the tray, wherever it is now.</summary>
    public void ReturnToGrid(bool atOnce = false)
    {
        StopAllRoutines();
        piece.IsLocked = false;
        piece.GoHome(atOnce);
    }

    private IEnumerator<Wait> RunDrop(Action onArrived)
    {
        yield return SettlingTime;
        yield return Wait.Frame;
        yield return Object.MoveTo(0, -depth, DropTime, Ease.In);
        onArrived();
    }

    private IEnumerator<Wait> RunPush()
    {
        yield return Object.MoveTo(0, 0, DropTime, Ease.Out);
        ReturnToGrid();
    }
}
