using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>A building that is still to be built. A swipe turns it by a quarter, and it takes one net.</summary>
public sealed class ShapeManager_P318 : Behaviour
{
    private const float TurnTime = 0.25f, RestBetweenTurns = 0.5f;

    public NetsGame manager;
    public SnapSlot slot;

    /// <summary>What a swipe turns. The area that hears it stands still.</summary>
    public SceneObject building;
    public SwipeArea turner;
    public NetFigure ghost;

    public NetFigure? Net => slot.Piece?.Object.FindInChildren<NetFigure>();

    /// <summary>Shows itself from all sides as it comes in.</summary>
    public IEnumerator<Wait> RunTurning()
    {
        foreach (var angle in (int[])[-90, 0, 90, 0])
        {
            yield return building.SwingTo(angle, TurnTime);
            yield return RestBetweenTurns;
        }
    }

    /// <summary>First the net turns to the building, then the building stands up with its net.</summary>
    public IEnumerator<Wait> RunAligning()
    {
        if (slot.Piece is { } piece && piece.Object.Angle != 0)
            yield return piece.Object.SwingTo(0, TurnTime);
        if (building.Angle != 0)
            yield return building.SwingTo(0, TurnTime);
    }

    public bool Turn(Vector2 way)
    {
        if (way.X != 0)
            manager.Lock(RunTurn(way));
        return way.X != 0;
    }

    protected override void OnCreated() =>
        // The building was drawn to a net. The hand shows that it goes the other way round.
        turner.Released.Add(() =>
        {
            if (Pointer.Over?.Object.Has<SnapPiece>() == true)
                RandomTScaleScript.ShowHandNow();
        });

    private IEnumerator<Wait> RunTurn(Vector2 way)
    {
        yield return building.TurnTo(MathF.Round(building.Angle / 90) * 90 + way.X * 90, TurnTime);
    }
}
