using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// What moves and what is called in a stretch of time, written as a short list:
/// <c>new AnimationClip("Greet", clip => clip.Jump(60).On(hat).Turn((0, 0), (0.3f, 20), (0.6f, 0)).At(0.3f, game.SayHello))</c>.
/// <para>
/// A clip moves the object that carries the animator until <see cref="On(SceneObject)"/> names another. Keys are seconds
/// and values, in order of time; before the first and after the last the value stands. Offsets, turns and scales are
/// added to the object's own place, so a piece can be carried elsewhere while it dances. When another clip takes over,
/// what this one changed goes back to how it was.
/// </para>
/// </summary>
[CopiedWithOwner]
public sealed partial class AnimationClip
{
    private readonly List<Track> tracks = [];
    private readonly List<ClipEvent> events = [];
    private SceneObject? thing;

    /// <summary>With a length of 0 the clip is as long as what moves in it.</summary>
    public AnimationClip(string name, float length = 0, Action<AnimationClip>? moves = null)
    {
        Name = name;
        moves?.Invoke(this);
        Length = length;
        if (length > 0)
            return;
        foreach (var track in tracks)
            Length = Math.Max(Length, track.End);
        foreach (var call in events)
            Length = Math.Max(Length, call.At);
    }

    public AnimationClip(string name, Action<AnimationClip> moves) : this(name, 0, moves) { }

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length { get; }

    /// <summary>Nothing moves and nothing is called in it.</summary>
    public bool IsEmpty => tracks.Count == 0 && events.Count == 0;

    internal IReadOnlyList<ClipEvent> Events => events;

    /// <summary>What follows moves this object.</summary>
    public AnimationClip On(SceneObject thing)
    {
        this.thing = thing;
        return this;
    }

    public AnimationClip On(Component part) => On(part.Object);

    /// <summary>Lets the movement before this run along another curve than <see cref="Ease.InOut"/> from key to key.</summary>
    public AnimationClip Eased(Func<float, float> ease)
    {
        if (tracks.Count > 0)
            tracks[^1].Ease = ease;
        return this;
    }

    /// <summary>Away from the object's own place, in its parent's units.</summary>
    public AnimationClip Offset(params ReadOnlySpan<(float At, float X, float Y)> keys) => Add(Traits.Offset, Pairs(keys));

    /// <summary>A place in the parent's units. Whatever else moves the object meanwhile has no effect.</summary>
    public AnimationClip Position(params ReadOnlySpan<(float At, float X, float Y)> keys) => Add(Traits.Position, Pairs(keys));

    /// <summary>1 is the object's own size.</summary>
    public AnimationClip Scale(params ReadOnlySpan<(float At, float Scale)> keys)
    {
        var pairs = new (float, Vector2)[keys.Length];
        for (var i = 0; i < keys.Length; i++)
            pairs[i] = (keys[i].At, new(keys[i].Scale));
        return Add(Traits.Scale, pairs);
    }

    /// <summary>Width and height apart; 1 is the object's own size.</summary>
    public AnimationClip Stretch(params ReadOnlySpan<(float At, float X, float Y)> keys) => Add(Traits.Scale, Pairs(keys));

    /// <summary>Like <see cref="Stretch"/>, but the object's feet stay on the ground: it crouches and stretches.</summary>
    public AnimationClip Squash(params ReadOnlySpan<(float At, float X, float Y)> keys) => Add(Traits.Stance, Pairs(keys));

    /// <summary>Degrees away from how the object stands, anticlockwise.</summary>
    public AnimationClip Turn(params ReadOnlySpan<(float At, float Angle)> keys) => Add(Traits.Turn, keys);

    public AnimationClip Alpha(params ReadOnlySpan<(float At, float Alpha)> keys) => Add(Traits.Alpha, keys);

    public AnimationClip Color(params ReadOnlySpan<(float At, Color Color)> keys) => Add(Traits.Color, keys);

    public AnimationClip Width(params ReadOnlySpan<(float At, float Width)> keys) => Add(Traits.Width, keys);

    public AnimationClip Height(params ReadOnlySpan<(float At, float Height)> keys) => Add(Traits.Height, keys);

    /// <summary>How much of a filled sprite is seen.</summary>
    public AnimationClip Fill(params ReadOnlySpan<(float At, float Amount)> keys) => Add(Traits.Fill, keys);

    public AnimationClip Shown(params ReadOnlySpan<(float At, bool Shown)> keys) => Add(Traits.Shown, keys);

    /// <summary>Shows a sprite's pictures one after the other, over and over while the clip runs.</summary>
    public AnimationClip Pictures(float perSecond, params ReadOnlySpan<Picture> pictures) =>
        Add(new FrameTrack(perSecond, [.. pictures]) { Thing = thing });

    /// <summary>Hands a number to a call in every frame: for fields that nothing else here moves.</summary>
    public AnimationClip Value(Action<float> changed, params ReadOnlySpan<(float At, float Value)> keys) =>
        Add(new CallTrack(changed, [.. keys]) { Thing = thing });

    /// <summary>
    /// Calls each time the clip passes this moment forwards, also when a frame jumps over it. A clip that is played from a
    /// later moment, or backwards, doesn't pass it.
    /// </summary>
    public AnimationClip At(float seconds, Action call) => Add(new ClipEvent(seconds, call, null, null));

    /// <summary>Calls a method by name on the behaviours of the animator's object.</summary>
    public AnimationClip At(float seconds, string method, object? argument = null) => Add(new ClipEvent(seconds, null, method, argument));

    internal void Announce(SceneObject own)
    {
        foreach (var track in tracks)
            track.Announce(own);
    }

    internal void Begin(SceneObject own)
    {
        foreach (var track in tracks)
            track.Begin(own);
    }

    internal void Move(SceneObject own, float seconds)
    {
        foreach (var track in tracks)
            track.Move(own, seconds);
    }

    internal void Rest(SceneObject own)
    {
        foreach (var track in tracks)
            track.Rest(own);
    }

    private AnimationClip Add<T>(Trait<T> trait, ReadOnlySpan<(float At, T Value)> keys) => Add(new Track<T>(trait, [.. keys]) { Thing = thing });

    private AnimationClip Add(Track track)
    {
        tracks.Add(track);
        return this;
    }

    private AnimationClip Add(ClipEvent call)
    {
        // In order of time; those of one moment in the order they were written.
        var place = events.Count;
        while (place > 0 && events[place - 1].At > call.At)
            place--;
        events.Insert(place, call);
        return this;
    }

    private static (float, Vector2)[] Pairs(ReadOnlySpan<(float At, float X, float Y)> keys)
    {
        var pairs = new (float, Vector2)[keys.Length];
        for (var i = 0; i < keys.Length; i++)
            pairs[i] = (keys[i].At, new(keys[i].X, keys[i].Y));
        return pairs;
    }
}

/// <summary>A call at a moment of a clip: a plain one, or a method by name with at most one argument.</summary>
[CopiedWithOwner]
internal sealed class ClipEvent(float at, Action? call, string? method, object? argument)
{
    public float At => at;

    public void Call(SceneObject own)
    {
        if (call is not null)
            Lifecycle.Safely(call);
        else if (method is not null && !own.Send(method, argument))
            GameLog.Warning($"{own.Name} has nothing that hears {method}");
    }
}
