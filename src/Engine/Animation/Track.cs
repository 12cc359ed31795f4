namespace Tolvik.Engine;

/// <summary>What a clip does to one object over time. Times are seconds from the clip's start.</summary>
[CopiedWithOwner]
internal abstract class Track
{
    /// <summary>Null stands for the object that carries the animator.</summary>
    public required SceneObject? Thing { get; init; }

    public Func<float, float> Ease { get; set; } = Engine.Ease.InOut;

    public abstract float End { get; }

    /// <summary>Names the pictures that it will show, so that they are painted before.</summary>
    public virtual void Announce(SceneObject own) { }

    /// <summary>Remembers how things were.</summary>
    public virtual void Begin(SceneObject own) { }

    public abstract void Move(SceneObject own, float seconds);

    /// <summary>Puts things back as they were, unless somebody else has changed them since.</summary>
    public virtual void Rest(SceneObject own) { }
}

/// <summary>Values at points in time, in order. Between two of them the value runs along the curve.</summary>
[CopiedWithOwner]
internal class Track<T>(Trait<T> trait, (float At, T Value)[] keys) : Track
{
    private T rest = default!;
    private T last = default!;
    private bool begun;

    public override float End => keys.Length == 0 ? 0 : keys[^1].At;

    public override void Begin(SceneObject own)
    {
        if (Target(own) is not { } target)
            return;
        last = rest = trait.Read(target);
        begun = true;
    }

    public override void Move(SceneObject own, float seconds)
    {
        if (keys.Length == 0 || Target(own) is not { } target)
            return;
        trait.Write(target, ValueAt(seconds));
        last = trait.Read(target);
    }

    public override void Rest(SceneObject own)
    {
        if (begun && Target(own) is { } target && (trait.IsPose || EqualityComparer<T>.Default.Equals(trait.Read(target), last)))
            trait.Write(target, rest);
        begun = false;
    }

    protected virtual T ValueAt(float seconds)
    {
        var next = 0;
        while (next < keys.Length && keys[next].At <= seconds)
            next++;
        if (next == 0 || next == keys.Length)
            return keys[Math.Max(0, next - 1)].Value;
        var (from, to) = (keys[next - 1], keys[next]);
        return trait.Between(from.Value, to.Value, Ease((seconds - from.At) / (to.At - from.At)));
    }

    private SceneObject? Target(SceneObject own) => (Thing ?? own) is { Destroyed: false } target ? target : null;
}

/// <summary>Pictures one after the other, over and over.</summary>
[CopiedWithOwner]
internal sealed class FrameTrack(float perSecond, Picture[] pictures)
    : Track<Picture?>(Traits.Picture, pictures.Length == 0 ? [] : [(0, pictures[0])])
{
    public override float End => pictures.Length / perSecond;

    public override void Announce(SceneObject own)
    {
        if ((Thing ?? own).Widget is { } widget)
            widget.Ahead = [.. pictures.Union(widget.Ahead ?? [])];
    }

    protected override Picture? ValueAt(float seconds) => pictures[(int)(seconds * perSecond + 0.001f) % pictures.Length];
}

/// <summary>Hands each value to a call.</summary>
[CopiedWithOwner]
internal sealed class CallTrack(Action<float> changed, (float At, float Value)[] keys) : Track<float>(Traits.None, keys)
{
    public override void Move(SceneObject own, float seconds) => changed(ValueAt(seconds));
}
