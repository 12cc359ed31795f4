using System.Runtime.InteropServices;

namespace Tolvik.Engine;

/// <summary>
/// Knows which colliders overlap, by their places alone, so it doesn't matter who moves them. Only pairs that somebody
/// hears of are kept. What ended is told before what began, each in scene order.
/// </summary>
internal sealed class Contacts(RunningGame game)
{
    private readonly record struct Pair(Collider One, Collider Other);

    private struct Entry
    {
        public Collider Collider;
        public Outline Outline;
        public bool IsHeard;
        public bool IsAsked;
    }

    private static readonly Comparison<Pair> InSceneOrder = static (a, b) =>
        a.One.Place.Sequence.CompareTo(b.One.Place.Sequence) is var order and not 0 ? order
        : a.Other.Place.Sequence.CompareTo(b.Other.Place.Sequence) is var second and not 0 ? second
        : a.One.Number.CompareTo(b.One.Number) is var third and not 0 ? third
        : a.Other.Number.CompareTo(b.Other.Number);

    private readonly Dictionary<Pair, int> touching = [];
    private readonly List<Pair> solid = [];
    private readonly List<Pair> begun = [];
    private readonly List<Pair> ended = [];
    private Entry[] entries = new Entry[64];
    private float[] lefts = new float[64];
    private int[] fromLeft = new int[64];
    private int round;

    /// <summary>Rigid bodies meet without overlapping; the solver says who touched in its last step.</summary>
    public void SetSolid(Collider one, Collider other) => solid.Add(Ordered(one, other));

    public void ClearSolid() => solid.Clear();

    /// <param name="only">Looks at nothing but this object and what is below it.</param>
    public void Update(SceneObject? only = null)
    {
        game.Tree.Refresh();
        round++;
        var count = Gather(only, out var anyHeard);
        if (!anyHeard && touching.Count == 0)
            return;
        begun.Clear();
        ended.Clear();
        FindOverlaps(count);
        foreach (var pair in solid)
            if (pair.One.ActiveAndEnabled && pair.Other.ActiveAndEnabled && (Hears(pair.One) || Hears(pair.Other)))
                Touch(pair);
        foreach (var (pair, seen) in touching)
            if (seen != round && (only is null || IsBelow(pair.One, only) || IsBelow(pair.Other, only)))
                ended.Add(pair);
        if (begun.Count + ended.Count > 0)
            Tell();
    }

    private int Gather(SceneObject? only, out bool anyHeard)
    {
        var (colliders, count) = (game.Tree.Tangibles, 0);
        anyHeard = false;
        if (entries.Length < colliders.Count)
            (entries, lefts, fromLeft) = (new Entry[colliders.Count * 2], new float[colliders.Count * 2], new int[colliders.Count * 2]);
        foreach (var collider in colliders)
            anyHeard |= collider.Enabled && Hears(collider);
        if (!anyHeard)
            return 0;
        foreach (var collider in colliders)
        {
            if (!collider.ActiveAndEnabled || collider.Outline is not { IsEmpty: false } outline)
                continue;
            entries[count] = new() { Collider = collider, Outline = outline, IsHeard = Hears(collider), IsAsked = only is null || IsBelow(collider, only) };
            (lefts[count], fromLeft[count]) = (outline.Bounds.Left, count);
            count++;
        }
        Array.Sort(lefts, fromLeft, 0, count);
        return count;
    }

    private void FindOverlaps(int count)
    {
        for (var i = 0; i < count; i++)
        {
            ref var one = ref entries[fromLeft[i]];
            var bounds = one.Outline.Bounds;
            for (var j = i + 1; j < count && lefts[j] < bounds.Right; j++)
            {
                ref var other = ref entries[fromLeft[j]];
                if ((one.IsHeard || other.IsHeard) && (one.IsAsked || other.IsAsked)
                    && other.Outline.Bounds.Bottom < bounds.Top && other.Outline.Bounds.Top > bounds.Bottom
                    && one.Collider.Object != other.Collider.Object
                    && Outline.Overlap(one.Outline, other.Outline))
                    Touch(Ordered(one.Collider, other.Collider));
            }
        }
    }

    private void Touch(Pair pair)
    {
        ref var seen = ref CollectionsMarshal.GetValueRefOrAddDefault(touching, pair, out var known);
        seen = round;
        if (!known)
            begun.Add(pair);
    }

    private void Tell()
    {
        foreach (var pair in ended)
            touching.Remove(pair);
        begun.Sort(InSceneOrder);
        ended.Sort(InSceneOrder);
        // A handler may bring contacts up to date itself, and these lists then hold others.
        var (ends, begins) = (ended.ToArray(), begun.ToArray());
        foreach (var pair in ends)
        {
            Tell(pair.One, pair.Other, begins: false);
            Tell(pair.Other, pair.One, begins: false);
        }
        foreach (var pair in begins)
        {
            // An earlier handler may have locked or hidden one of them: then they never met.
            if (!pair.One.ActiveAndEnabled || !pair.Other.ActiveAndEnabled)
            {
                touching.Remove(pair);
                continue;
            }
            Tell(pair.One, pair.Other, begins: true);
            Tell(pair.Other, pair.One, begins: true);
        }
    }

    private static void Tell(Collider own, Collider other, bool begins)
    {
        var components = own.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not IContacted listener || !components[i].ActiveAndEnabled)
                continue;
            if (listener is Behaviour behaviour)
                Lifecycle.EnsureStarted(behaviour);
            try
            {
                if (begins)
                    listener.OnContactBegin(own, other);
                else
                    listener.OnContactEnd(own, other);
            }
            catch (Exception exception)
            {
                GameLog.Error(exception);
            }
        }
    }

    private static bool Hears(Collider collider)
    {
        var components = collider.Object.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IContacted)
                return true;
        return false;
    }

    private static bool IsBelow(Collider collider, SceneObject top)
    {
        for (var here = collider.Object; here is not null; here = here.Parent)
            if (here == top)
                return true;
        return false;
    }

    private static Pair Ordered(Collider one, Collider other) => one.Number < other.Number ? new(one, other) : new(other, one);
}
