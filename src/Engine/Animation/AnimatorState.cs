namespace Tolvik.Engine;

/// <summary>
/// A named state of an animator: its clip, how fast that runs, and what comes next. A chain of its calls can go on with
/// the animator's next state, so that all states stand in one list.
/// </summary>
[CopiedWithOwner]
public sealed class AnimatorState
{
    private readonly Animator animator;
    private readonly List<Transition> atEnd = [];
    private readonly List<Transition> anyTime = [];
    private string? speedParameter;

    internal AnimatorState(Animator animator, AnimationClip clip) => (this.animator, Name, Clip) = (animator, clip.Name, clip);

    public string Name { get; }

    /// <summary>What the state plays. Another one takes over at the animator's next update. No two animators may share one.</summary>
    public AnimationClip Clip { get; set; }

    /// <summary>Seconds of one pass at normal speed.</summary>
    public float Length => Clip.Length;

    public bool IsLoop { get; private set; }

    public int Layer { get; private set; }

    internal float Pace => speedParameter is null ? 1 : animator.Number(speedParameter, 1);

    internal List<Transition> AtEnd => atEnd;

    internal List<Transition> AnyTime => anyTime;

    /// <summary>Starts again at its end.</summary>
    public AnimatorState Loop()
    {
        IsLoop = true;
        return this;
    }

    /// <summary>Another state follows at the end. Of several, the first whose test holds.</summary>
    public AnimatorState Then(string next, Func<Animator, bool>? when = null)
    {
        atEnd.Add(new(next, when, null));
        return this;
    }

    /// <summary>Goes on to another state as soon as the trigger, or the switch, of this name is set. A trigger is used up.</summary>
    public AnimatorState When(string trigger, string next)
    {
        anyTime.Add(new(next, null, trigger));
        return this;
    }

    /// <summary>Goes on to another state as soon as the test holds.</summary>
    public AnimatorState When(Func<Animator, bool> test, string next)
    {
        anyTime.Add(new(next, test, null));
        return this;
    }

    /// <summary>A number of the animator says how fast this runs: 1 when it was never set, 0 holds it, below 0 it runs back.</summary>
    public AnimatorState SpeedFrom(string number)
    {
        speedParameter = number;
        return this;
    }

    /// <summary>States of different layers play at the same time. Layer 0 is the one that everybody asks about.</summary>
    public AnimatorState OnLayer(int layer)
    {
        Layer = Math.Max(0, layer);
        animator.Layer(Layer);
        return this;
    }

    /// <inheritdoc cref="Animator.State(string, float, Action{AnimationClip})"/>
    public AnimatorState State(string name, float length = 0, Action<AnimationClip>? moves = null) => animator.State(name, length, moves);

    /// <inheritdoc cref="Animator.State(string, float, Action{AnimationClip})"/>
    public AnimatorState State(string name, Action<AnimationClip> moves) => animator.State(name, moves);

    /// <summary>Lets a chain of states be assigned where an animator is wanted.</summary>
    public static implicit operator Animator(AnimatorState last) => last.animator;
}

/// <summary>The way from one state to the next.</summary>
[CopiedWithOwner]
internal sealed class Transition(string next, Func<Animator, bool>? test, string? trigger)
{
    public string Next => next;

    /// <param name="again">It leads to the state that plays: only a trigger, which is used up, starts that anew.</param>
    public bool IsDue(Animator animator, bool again) => trigger is null
        ? !again && test?.Invoke(animator) != false
        : animator.TakeTrigger(trigger) || !again && animator.IsSet(trigger);
}
