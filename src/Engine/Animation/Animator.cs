namespace Tolvik.Engine;

/// <summary>
/// Plays named states, each a short clip. A scene lists them, and the first one plays whenever the object is shown:
/// <code>
/// robot.Animated()
///     .State("Idle", clip => clip.Breathe()).Loop()
///     .State("Correct", clip => clip.Joy().At(0.4f, game.OnLanded)).Then("Idle")
///     .State("Wrong", clip => clip.ShakeNo()).Then("Idle");
/// </code>
/// Disabling it freezes the picture. It can be waited for: until the state that it was told to play has run its length.
/// </summary>
public sealed class Animator : Component, IAwaited
{
    private readonly List<AnimatorState> states = [];
    private readonly Dictionary<string, float> numbers = [];
    private readonly List<string> triggers = [];

    [NotCopied]
    private readonly List<AnimatorLayer> layers = [];

    [NotCopied]
    private bool wasHidden = true;

    /// <summary>1 is normal, 0 holds everything, below 0 states run backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Plays on while the game is paused.</summary>
    public bool FollowsRealTime { get; set; }

    public IReadOnlyList<AnimatorState> States => states;

    /// <summary>The state that plays now on the first layer. One that was just asked for comes with the next update.</summary>
    public AnimatorState Current => Layer(0).State;

    /// <inheritdoc cref="AnimatorLayer.NormalizedTime"/>
    public float NormalizedTime => Layer(0).NormalizedTime;

    /// <summary>A state by its name; where there is none, a loose one that is never played.</summary>
    public AnimatorState this[string name]
    {
        get
        {
            if (Find(name) is { } found)
                return found;
            GameLog.Warning($"{Name} has no animation {name}");
            return new(this, new(name));
        }
    }

    internal List<Transition> Anywhere { get; } = [];

    bool IAwaited.IsOver
    {
        get
        {
            if (!IsLive)
                return true;
            foreach (var layer in layers)
                if (!layer.IsOver)
                    return false;
            return true;
        }
    }

    /// <summary>Adds a state. With a length of 0 it is as long as what moves in it.</summary>
    public AnimatorState State(string name, float length = 0, Action<AnimationClip>? moves = null)
    {
        var state = new AnimatorState(this, new(name, length, moves));
        states.Add(state);
        state.Clip.Announce(Object);
        Layer(0);
        return state;
    }

    /// <inheritdoc cref="State(string, float, Action{AnimationClip})"/>
    public AnimatorState State(string name, Action<AnimationClip> moves) => State(name, 0, moves);

    /// <summary>From whatever other state plays, goes on to this one as soon as the test holds.</summary>
    public Animator When(Func<Animator, bool> test, string next)
    {
        Anywhere.Add(new(next, test, null));
        return this;
    }

    /// <summary>States that others go on to and that nobody has listed.</summary>
    public IEnumerable<string> MissingStates => states
        .SelectMany(static state => state.AtEnd.Concat(state.AnyTime)).Concat(Anywhere)
        .Select(static way => way.Next).Where(next => !Has(next)).Distinct();

    public bool Has(string state) => Find(state) is not null;

    /// <summary>
    /// Plays a state from the next update on. While it runs, asking again lets it run on; after its end, or with a time
    /// given, it starts anew. Where no state has this name, a line is logged and nothing changes.
    /// </summary>
    public Animator Play(string state, float? normalizedTime = null)
    {
        var found = false;
        foreach (var each in states)
            if (each.Name == state)
            {
                Layer(each.Layer).Ask(each, normalizedTime);
                found = true;
            }
        if (found)
            return this;
        GameLog.Warning($"{Name} has no animation {state}");
        foreach (var layer in layers)
            layer.Forget();
        return this;
    }

    /// <summary>Whether this state plays now, on any layer.</summary>
    public bool IsIn(string state)
    {
        foreach (var layer in layers)
            if (layer.State.Name == state)
                return true;
        return false;
    }

    public AnimatorLayer Layer(int index)
    {
        while (layers.Count <= index)
            layers.Add(new(this, layers.Count));
        return layers[index];
    }

    /// <summary>Back to the first state of each layer, at once.</summary>
    public void Reset()
    {
        triggers.Clear();
        foreach (var layer in layers)
        {
            layer.Forget();
            layer.Restart();
        }
    }

    public void Set(string name, float number) => numbers[name] = number;

    public void Set(string name, bool on) => numbers[name] = on ? 1 : 0;

    /// <summary>Stays set until a state is left through it.</summary>
    public void Trigger(string name)
    {
        if (!triggers.Contains(name))
            triggers.Add(name);
    }

    public float Number(string name) => Number(name, 0);

    public bool IsSet(string name) => Number(name, 0) != 0 || triggers.Contains(name);

    internal float Number(string name, float unset) => numbers.TryGetValue(name, out var number) ? number : unset;

    internal bool TakeTrigger(string name) => triggers.Remove(name);

    /// <summary>Null finds the layer's first state.</summary>
    internal AnimatorState? Find(string? name, int layer = -1)
    {
        foreach (var state in states)
            if ((name is null || state.Name == name) && (layer < 0 || state.Layer == layer))
                return state;
        return null;
    }

    internal void Step(float scale)
    {
        for (var i = 0; i < layers.Count && IsLive; i++)
            layers[i].Step(FollowsRealTime ? 1 : scale);
    }

    protected internal override void OnCreated()
    {
        // A copy of something that was moving starts at rest.
        foreach (var state in states)
            state.Clip.Rest(Object);
    }

    protected internal override void OnEnabled()
    {
        if (!wasHidden)
            return;
        wasHidden = false;
        foreach (var state in states)
            Layer(state.Layer);
        foreach (var layer in layers)
            layer.Restart();
    }

    protected internal override void OnDisabled()
    {
        if (Object.ActiveInHierarchy)
            return;
        wasHidden = true;
        foreach (var layer in layers)
            layer.Forget();
    }
}

public static class Animating
{
    /// <summary>The object's animator, added if there is none.</summary>
    public static Animator Animated(this SceneObject thing) => thing.Need<Animator>();

    /// <inheritdoc cref="Animated(SceneObject)"/>
    public static Animator Animated(this Component part) => part.Object.Need<Animator>();
}
