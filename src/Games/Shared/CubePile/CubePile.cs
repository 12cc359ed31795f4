using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// A solid of unit cubes that a finger turns to see all its sides. Left alone for a while, it turns by itself, unless it is told not
/// to. It always fits into its room.
/// </summary>
public sealed class CubePile : HandControl
{
    private const float DegreesPerUnit = 0.5f, SecondsAtRest = 4, IdleDegrees = 6;

    public SceneObject pivot;
    public SolidView template;

    /// <summary>The width of its room, in which it can be turned freely.</summary>
    public float room;

    /// <summary>What a cube leaves free on its way to the next, as a share of its place. Read by <see cref="Show"/>.</summary>
    public float gap = 0.03f;

    /// <summary>
    /// Cubes that are walled in get a picture too, for a solid that is built or taken apart in play. Read by <see cref="Show"/>.
    /// </summary>
    public bool hasInside;

    public bool turnsByItself = true;

    private readonly Dictionary<Vector3, SolidView> cubes = [];
    private float atRest = SecondsAtRest;

    /// <summary>By place. What is walled in has no picture, unless the pile <see cref="hasInside"/>.</summary>
    public IReadOnlyDictionary<Vector3, SolidView> Cubes => cubes;

    /// <summary>From the middle of a cube to that of the next.</summary>
    [NotCopied] public float Unit { get; private set; }

    /// <summary>All cells of a box.</summary>
    public static IEnumerable<Vector3> Box(int width, int height, int length) =>
        from x in Enumerable.Range(0, width) from y in Enumerable.Range(0, height) from z in Enumerable.Range(0, length) select new Vector3(x, y, z);

    /// <param name="cells">Whole numbers; x to the right, y up, z away from the viewer.</param>
    public void Show(IEnumerable<Vector3> cells, Tint? tint = null)
    {
        var all = cells.ToHashSet();
        foreach (var old in cubes.Values)
            old.Object.Hidden().Destroy();
        cubes.Clear();
        var (low, high) = (all.Aggregate(Vector3.Min), all.Aggregate(Vector3.Max));
        // However it is turned, its corners stay inside the room.
        Unit = room / (high - low + Vector3.One).Length();
        var shape = SolidShape.Cube(Unit * (1 - gap));
        foreach (var cell in all.Where(cell => hasInside || Neighbours(cell).Any(next => !all.Contains(next))))
        {
            var cube = template.Object.Copy().Get<SolidView>();
            (cube.Shape, cube.Color) = (shape, (tint ?? Tint.Orange).Lower);
            cube.Object.LocalPosition = (cell - (low + high) / 2) * Unit;
            cube.Object.Show();
            cubes[cell] = cube;
        }
    }

    /// <summary>Seen from above and from the right, so that three sides show.</summary>
    public void FaceFront()
    {
        pivot.LocalAngles = new(0, 32, 0);
        pivot.TurnBy(Vector3.UnitX, -24);
    }

    /// <summary>Any way up, each as likely as the others.</summary>
    public void Tumble()
    {
        pivot.LocalAngles = new(0, GameRandom.Range(0f, 360f), 0);
        pivot.TurnBy(Vector3.UnitX, float.RadiansToDegrees(MathF.Acos(GameRandom.Range(-1f, 1f))));
        pivot.TurnBy(Vector3.UnitY, GameRandom.Range(0f, 360f));
    }

    protected override bool OnlyDrags => true;

    protected override void OnCreated() => FaceFront();

    protected override void OnGrab(Vector2 at) { }

    protected override void OnMove(Vector2 from, Vector2 to)
    {
        pivot.TurnBy(Vector3.UnitY, (from.X - to.X) * DegreesPerUnit);
        pivot.TurnBy(Vector3.UnitX, (to.Y - from.Y) * DegreesPerUnit);
        Changed.Call();
    }

    protected override void Advance(float seconds)
    {
        atRest = IsHeld ? 0 : atRest + seconds;
        if (turnsByItself && atRest > SecondsAtRest)
            pivot.TurnBy(Vector3.UnitY, IdleDegrees * seconds);
    }

    private static IEnumerable<Vector3> Neighbours(Vector3 cell) =>
        [cell + Vector3.UnitX, cell - Vector3.UnitX, cell + Vector3.UnitY, cell - Vector3.UnitY, cell + Vector3.UnitZ, cell - Vector3.UnitZ];
}
