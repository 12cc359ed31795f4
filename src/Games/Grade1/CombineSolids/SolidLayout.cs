namespace Tolvik.Games.Grade1.CombineSolids;

/// <summary>Where one solid stands in a layout: its centre and its width and height, in units of the smallest solid, y up.</summary>
public readonly record struct SolidSlot(float X, float Y, float Size = 1)
{
    /// <summary>True when the other solid rests on this one.</summary>
    public bool Carries(SolidSlot other) => other.Y > Y && Math.Abs(other.X - X) < (Size + other.Size) / 2 - 0.01f;
}

/// <summary>
/// A fixed arrangement of solids. Its slots take the words of a question in order, from the top down; a solid that
/// carries two others is twice as large.
/// </summary>
/// <param name="Name">As the scene calls it.</param>
public sealed record SolidLayout(string Name, params SolidSlot[] Slots)
{
    public static SolidLayout Single { get; } = new("diff1ShapeParent", new SolidSlot(0, 0));

    public static SolidLayout TwoStraight { get; } = new("diff2ShapeTopDownStraightParent", Tower(2));
    public static SolidLayout TwoRect { get; } = new("diff2ShapeTopDownRectParent", TowerOnBase(2));

    public static SolidLayout ThreeStraight { get; } = new("diff3ShapeTopDownStraightParent", Tower(3));
    public static SolidLayout ThreeRect { get; } = new("diff3ShapeTopDownRectParent", TowerOnBase(3));
    public static SolidLayout TwoOnOne { get; } = new("diff3Shape2Top1RectParent", new(-0.5f, 1), new(0.5f, 1), new(0, -0.5f, 2));

    public static SolidLayout FourStraight { get; } = new("diff4ShapeTopDownStraightParent", Tower(4));
    public static SolidLayout FourRect { get; } = new("diff4ShapeTopDownRectParent", TowerOnBase(4));
    public static SolidLayout TwoOnOneOnOne { get; } = new("diff4Shape2Top1Middle1DownParent", new(-0.5f, 2), new(0.5f, 2), new(0, 0.5f, 2), new(0, -1.5f, 2));
    public static SolidLayout TwoOnTwo { get; } = new("diff4Shape2Top2DownParent", new(-0.5f, 0.5f), new(0.5f, 0.5f), new(-0.5f, -0.5f), new(0.5f, -0.5f));

    public static SolidLayout TwoOnOneOnTwo { get; } = new("diff5Shape2Top1Middle2DownParent", new(-0.5f, 1.5f), new(0.5f, 1.5f), new(0, 0, 2), new(-0.5f, -1.5f), new(0.5f, -1.5f));
    public static SolidLayout TwoOnTwoOnOne { get; } = new("diff5Shape2Top2Middle1DownParent", new(-0.5f, 1.5f), new(0.5f, 1.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f), new(0, -1, 2));
    public static SolidLayout TwoBesideThree { get; } = new("diff5Shape2Left3RightParent", new(-0.5f, 0), new(-0.5f, -1), new(0.5f, 1), new(0.5f, 0), new(0.5f, -1));
    public static SolidLayout TwoOneTwo { get; } = new("diff5Shape2Left1Middle2RightParent", new(-1, 0.5f), new(-1, -0.5f), new(0, -0.5f), new(1, 0.5f), new(1, -0.5f));

    public static IReadOnlyList<SolidLayout> All { get; } =
    [
        Single, TwoStraight, TwoRect, ThreeStraight, ThreeRect, TwoOnOne, FourStraight, FourRect, TwoOnOneOnOne, TwoOnTwo,
        TwoOnOneOnTwo, TwoOnTwoOnOne, TwoBesideThree, TwoOneTwo,
    ];

    /// <summary>True when nothing rests on this slot, so that a cone can stand there.</summary>
    public bool IsOnTop(int slot) => !Slots.Any(Slots[slot].Carries);

    private static SolidSlot[] Tower(int height) => [.. Enumerable.Range(0, height).Select(i => new SolidSlot(0, (height - 1) / 2f - i))];

    /// <summary>A tower whose lowest solid is twice as large.</summary>
    private static SolidSlot[] TowerOnBase(int height) =>
        [.. Enumerable.Range(0, height - 1).Select(i => new SolidSlot(0, height / 2f - i)), new SolidSlot(0, 0.5f - height / 2f, 2)];
}
