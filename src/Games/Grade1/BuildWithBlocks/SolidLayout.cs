using System.Numerics;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>Where one solid stands in a layout. Those of one storey and one place are stacked in their order.</summary>
/// <param name="X">In units of a small cube.</param>
/// <param name="IsBase">Its solid is broad enough to carry two others.</param>
public readonly record struct SolidSlot(int Storey, float X = 0, bool IsBase = false);

/// <summary>The room that a solid takes in a composite, in units of a small cube, y up from the ground.</summary>
public readonly record struct SolidBox(Vector2 Middle, Vector3 Size)
{
    private const float Hair = 0.01f;

    public float Left => Middle.X - Size.X / 2;
    public float Right => Middle.X + Size.X / 2;
    public float Bottom => Middle.Y - Size.Y / 2;
    public float Top => Middle.Y + Size.Y / 2;

    public bool Carries(SolidBox other) => other.Middle.Y > Middle.Y && other.Left < Right - Hair && other.Right > Left + Hair;

    public bool TouchesLeftSideOf(SolidBox other) =>
        Math.Abs(other.Left - Right) < Hair && other.Bottom < Top - Hair && other.Top > Bottom + Hair;
}

/// <summary>A fixed arrangement of solids. Its slots take the words of a question in order, mostly from the ground up.</summary>
/// <param name="Name">As the scene calls it.</param>
public sealed record SolidLayout(string Name, params SolidSlot[] Slots)
{
    public static SolidLayout Single { get; } = new("diff1ShapeParent", Tower(1));

    public static SolidLayout TwoStraight { get; } = new("diff2ShapeTopDownStraightParent", Tower(2));
    public static SolidLayout TwoRect { get; } = new("diff2ShapeTopDownRectParent", [Base(0), .. Tower(1)]);

    public static SolidLayout ThreeStraight { get; } = new("diff3ShapeTopDownStraightParent", Tower(3));
    public static SolidLayout ThreeRect { get; } = new("diff3ShapeTopDownRectParent", [Base(0), .. Tower(2)]);
    public static SolidLayout TwoOnOne { get; } = new("diff3Shape2Top1RectParent", Base(0), Left(1), Right(1));

    public static SolidLayout FourStraight { get; } = new("diff4ShapeTopDownStraightParent", Tower(4));
    public static SolidLayout FourRect { get; } = new("diff4ShapeTopDownRectParent", [Base(0), .. Tower(3)]);
    public static SolidLayout TwoOnOneOnOne { get; } = new("diff4Shape2Top1Middle1DownParent", Base(0), Base(1), Left(2), Right(2));
    public static SolidLayout TwoOnTwo { get; } = new("diff4Shape2Top2DownParent", Left(0), Right(0), Left(0), Right(0));

    public static SolidLayout TwoOnOneOnTwo { get; } = new("diff5Shape2Top1Middle2DownParent", Left(0), Right(0), Base(1), Left(2), Right(2));
    public static SolidLayout TwoOnTwoOnOne { get; } = new("diff5Shape2Top2Middle1DownParent", Left(1), Right(1), Left(1), Right(1), Base(0));
    public static SolidLayout TwoBesideThree { get; } = new("diff5Shape2Left3RightParent", Left(0), Left(0), Right(0), Right(0), Right(0));
    public static SolidLayout TwoOneTwo { get; } =
        new("diff5Shape2Left1Middle2RightParent", new(0, -1), new(0, 1), new(0), new(0, -1), new(0, 1));

    public static IReadOnlyList<SolidLayout> All { get; } =
    [
        Single, TwoStraight, TwoRect, ThreeStraight, ThreeRect, TwoOnOne, FourStraight, FourRect, TwoOnOneOnOne, TwoOnTwo,
        TwoOnOneOnTwo, TwoOnTwoOnOne, TwoBesideThree, TwoOneTwo,
    ];

    /// <summary>
    /// The slots from the ground up and from left to right. Each comes after what it rests on, and for whoever looks from
    /// above and from the right, after all that it hides.
    /// </summary>
    public IEnumerable<int> BuildingOrder => Enumerable.Range(0, Slots.Length).OrderBy(slot => (Slots[slot].Storey, Slots[slot].X));

    /// <summary>True when nothing rests on this slot, so that a cone can stand there.</summary>
    public bool IsOnTop(int slot) => !Slots.Where((other, i) => other.Storey > Slots[slot].Storey || other == Slots[slot] && i > slot).Any();

    /// <summary>Width, height and depth. A cuboid never looks like a cube: it lies, or stands on end where it has neighbours.</summary>
    public Vector3 SizeOf(ShapeType solid, int slot) => (solid, Slots[slot].IsBase) switch
    {
        (ShapeType.CUBE, true) => new(2),
        (ShapeType.CUBOID, true) => new(2.6f, 0.9f, 1.3f),
        (_, true) => new(2.2f, 1.2f, 2.2f),
        (ShapeType.CUBOID, _) when Slots.Any(other => other.Storey == Slots[slot].Storey && other.X != Slots[slot].X) => new(1, 1.9f, 1),
        (ShapeType.CUBOID, _) => new(2, 0.8f, 1),
        _ => new(1),
    };

    /// <summary>Sets each solid down on what is below it. The boxes come in the order of the slots.</summary>
    public SolidBox[] Stack(IReadOnlyList<ShapeType> solids)
    {
        var boxes = new SolidBox[Slots.Length];
        var standing = new List<SolidBox>();
        foreach (var slot in BuildingOrder)
        {
            var falling = new SolidBox(new(Slots[slot].X, float.MaxValue), SizeOf(solids[slot], slot));
            var ground = standing.Where(below => below.Carries(falling)).Select(below => below.Top).DefaultIfEmpty().Max();
            standing.Add(boxes[slot] = falling with { Middle = new(falling.Middle.X, ground + falling.Size.Y / 2) });
        }
        return boxes;
    }

    private static SolidSlot Base(int storey) => new(storey, IsBase: true);

    private static SolidSlot Left(int storey) => new(storey, -0.5f);

    private static SolidSlot Right(int storey) => new(storey, 0.5f);

    private static SolidSlot[] Tower(int height) => [.. Enumerable.Repeat(new SolidSlot(1), height)];
}
