using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>
/// Holds the cells, shown and spare. A few are large; as the tank fills they shrink, down to what a finger can still hit, and
/// then it takes no more. So every cell stays within reach.
/// </summary>
public sealed class CellTank : Behaviour
{
    /// <summary>The water, around the tank's own middle.</summary>
    public const int Width = 950, Height = 620;

    /// <summary>More than the smallest cells that ever fit, with those that are popping.</summary>
    public const int PoolSize = 76;

    private const float LargestZoom = 2, Comfortable = 0.6f * Width * Height, Full = 0.74f * Width * Height;
    private const float SpawnRadius = 12;

    public P10_CellController_New[] pool = [];
    public SceneObject splitParticle, tapParticle;

    [NotCopied] public Action<CellType>? onPointCollected;

    private float slowScale, slowUntil;

    [NotCopied] public float Zoom { get; private set; } = LargestZoom;

    public IEnumerable<P10_CellController_New> Cells => pool.Where(cell => cell.IsInTank);

    private float Filled => Cells.Sum(cell => Area(cell.cellType));

    /// <summary>The nearest place at which a cell of this size is in the water. A little slack leaves the bouncing to the walls.</summary>
    public static Vector3 Within(Vector3 place, float radius)
    {
        const float slack = 8;
        var room = new Vector3(Width / 2 - radius + slack, Height / 2 - radius + slack, 0);
        return Vector3.Clamp(place, -room, room);
    }

    public bool HasRoomFor(CellType kind, int count, CellType? instead = null) =>
        Filled + count * Area(kind) - (instead is { } leaving ? Area(leaving) : 0) <= Full;

    /// <summary>It has parts, and there is room for them.</summary>
    public bool MaySplit(CellType kind) => kind.Parts() is { } parts && HasRoomFor(parts, 10, instead: kind);

    public void Spawn(IEnumerable<CellType> kinds, Vector3 around = default, float radius = SpawnRadius)
    {
        var coming = kinds.ToArray();
        Zoom = Math.Clamp(MathF.Sqrt(Comfortable / (Filled + coming.Sum(Area))), 1, Zoom);
        foreach (var (kind, cell) in coming.Zip(pool.Where(spare => !spare.Object.Active)))
            cell.Spawn(kind, MathHelper.GetPointAtRandomAngleInCircle(Within(around, radius * 2), radius));
    }

    public void Clear()
    {
        foreach (var cell in pool)
            cell.ReturnToPool();
        Zoom = LargestZoom;
    }

    public void Burst(SceneObject particle, SceneObject at)
    {
        particle.Position = at.Position;
        particle.Replay();
    }

    /// <summary>Slows the whole game. Of several calls the first ends it.</summary>
    public void SlowDown(float scale, float seconds)
    {
        if (GameClock.Scale == 1)
            (GameClock.Scale, slowScale, slowUntil) = (scale, scale, GameClock.Time + seconds);
    }

    protected override void Update()
    {
        if (GameClock.Time >= slowUntil)
            EndSlowMotion();
    }

    protected override void OnDisabled() => EndSlowMotion();

    /// <summary>Returns to normal speed, but doesn't end a pause.</summary>
    private void EndSlowMotion()
    {
        if (slowScale > 0 && GameClock.Scale == slowScale)
            GameClock.Scale = 1;
    }

    private static float Area(CellType kind) => MathF.PI / 4 * MathF.Pow(CellArt.Diameter(kind), 2);
}
