using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>What becomes of the child's solids when the plan has gone: a toy that stands, or a heap. Its origin is on the ground.</summary>
public sealed class BuiltToy : Behaviour
{
    public const int MostSolids = 5;

    /// <summary>No toy is larger than this, and no small cube in it.</summary>
    private const float Width = 420, Height = 620, LargestUnit = 290;
    private const float HeapUnit = 125, Fall = 160, FallTime = 0.35f, NextFallsAfter = 0.06f;

    /// <summary>Where the solids of a heap come to lie, and how far they have tipped.</summary>
    private static readonly IReadOnlyList<(Vector3 Place, float Tilt)> Heap =
        [(new(0, 70, 40), 14), (new(-140, 65, 0), -24), (new(140, 65, 0), 70), (new(-60, 175, 0), 32), (new(80, 185, 0), -20)];

    /// <summary>In the order in which they are drawn.</summary>
    public List<SolidView> solids = [];

    /// <summary>Makes a friend of a toy that stands. It is turned about the middle of the solid that wears it.</summary>
    public SceneObject head;
    public Sprite face;
    public Animator dance;

    public void Stand(SolidLayout layout, IReadOnlyList<ShapeType> placed)
    {
        Clear();
        var boxes = layout.Stack(placed);
        var unit = Math.Min(LargestUnit, Math.Min(Width / 2 / boxes.Max(box => box.Right), Height / boxes.Max(box => box.Top)));
        foreach (var (i, slot) in layout.BuildingOrder.Index())
            Drop(i, placed[slot], boxes[slot].Size * unit, new(boxes[slot].Middle * unit, 0), tilt: 0);
        // A cone on top is its hat.
        var top = Enumerable.Range(0, boxes.Length).MaxBy(slot => (placed[slot] != ShapeType.CONE, boxes[slot].Top));
        After(FallTime + boxes.Length * NextFallsAfter, () => Wake(placed[top], boxes[top].Size * unit, boxes[top].Middle * unit));
    }

    public void Tumble(IEnumerable<ShapeType> placed)
    {
        Clear();
        foreach (var (i, solid) in placed.Where(solid => solid != ShapeType.NONE).Index())
            Drop(i, solid, SolidLayout.Single.SizeOf(solid, 0) * HeapUnit, Heap[i].Place, Heap[i].Tilt);
    }

    private void Clear()
    {
        solids.ForEach(solid => solid.Object.Hide());
        head.Hide();
        dance.Play("Still");
        Object.Show();
    }

    private void Wake(ShapeType type, Vector3 size, Vector2 middle)
    {
        var isRound = type is ShapeType.CONE or ShapeType.CYLINDER;
        var (side, depth) = (Math.Min(size.X, size.Y * 1.6f), size.Z / 2);
        if (type == ShapeType.CONE)
            (side, depth, middle.Y) = (side / 2, depth * 0.65f, middle.Y - size.Y * 0.15f);
        (head.LocalPosition, head.LocalAngles) = (new(middle, 0), new(0, isRound ? -BuildWithBlocksScene.FromTheRight : 0, 0));
        face.Object.LocalPosition = new(0, 0, -depth);
        face.Width = face.Height = (int)side;
        head.Show();
        face.Object.Pop(0.2f);
        dance.Play("Dance", 0);
    }

    private void Drop(int index, ShapeType type, Vector3 size, Vector3 place, float tilt)
    {
        var solid = solids[index];
        (solid.Shape, solid.Color) = (BuildWithBlocksArt.Shape(type, size), BuildWithBlocksArt.ColorOf(type));
        (solid.Object.LocalPosition, solid.Object.Angle) = (place with { Y = place.Y + Fall }, tilt);
        solid.Object.Show();
        solid.Object.MoveTo(place, FallTime + index * NextFallsAfter, Ease.BounceIn);
    }
}
