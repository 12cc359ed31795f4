namespace Tolvik.Engine;

public enum TweenStyle { Once, Loop, PingPong }

/// <summary>
/// Moves one value from a start to an end. It follows game time in a <see cref="GameTimeZone"/> and real time elsewhere,
/// so a pause menu opens while the game stands still. It ends on exactly its end value.
/// <see cref="Component.Enabled"/> tells whether it is running; a scene that leaves it enabled has it play when its object is first shown.
/// </summary>
public abstract class Tween : Component, IAwaited
{
    private int delayLeft;
    private bool? followsGameTime;

    /// <summary>Switched on since the tweens' last turn.</summary>
    private bool isNew;

    /// <summary>
    /// A double, because rounding errors add up: with a float, a tween of three minutes would miss its end by a frame.
    /// </summary>
    private double factor;

    protected Tween() => Enabled = false;

    public float Duration { get; set; } = 1;

    /// <summary>Seconds before the first movement of a play.</summary>
    public float Delay { get; set; }

    /// <summary>One of <see cref="Ease"/>, or any curve.</summary>
    public Func<float, float> Method { get; set; } = Ease.Linear;

    public TweenStyle Style { get; set; }

    /// <summary>A number by which several tweens of an object are played together.</summary>
    public int Group { get; set; }

    /// <summary>Whether it stands still in a pause. Until it is set, the object's place decides.</summary>
    public bool FollowsGameTime
    {
        get => followsGameTime ?? GameTimeZone.Holds(Object);
        set => followsGameTime = value;
    }

    /// <summary>How far it is, 0 at the start value and 1 at the end value.</summary>
    public float Factor
    {
        get => (float)factor;
        set => factor = value;
    }

    public bool Backward { get; private set; }

    /// <summary>Called at the end of each play, forward or in reverse. Handlers may remove themselves.</summary>
    public Handlers Finished { get; } = new();

    /// <summary>Playing now. False as soon as it has finished.</summary>
    public bool Running => Enabled && !Destroyed;

    bool IAwaited.IsOver => !Running || !Object.ActiveInHierarchy;

    /// <summary>Plays towards the end value from where it stands.</summary>
    public Tween Forward() => Play(backward: false);

    /// <summary>Plays back towards the start value from where it stands.</summary>
    public Tween Reverse() => Play(backward: true);

    public Tween Play(bool backward)
    {
        Backward = backward;
        delayLeft = Delay > 0 ? GameClock.Frames(Delay) : 0;
        Enabled = true;
        if (Duration <= 0 && delayLeft == 0)
            End();
        return this;
    }

    /// <summary>Back to the start value, standing still.</summary>
    public Tween Reset()
    {
        Enabled = false;
        Factor = 0;
        Apply(Method(0));
        return this;
    }

    public Tween Restart() => Reset().Forward();

    /// <summary>Jumps to the end of the present play and calls the finish handlers.</summary>
    public void Finish()
    {
        if (Running)
            End();
    }

    public void Stop() => Enabled = false;

    protected abstract void Apply(float amount);

    /// <summary>Nobody else has written the value since this was switched on.</summary>
    private protected abstract bool IsUntouched { get; }

    internal override bool ListedWhenDisabled => true;

    protected internal override void OnEnabled() => isNew = true;

    /// <summary>
    /// What a routine or a delayed call has switched on takes its first step in the next frame. It is drawn at its start until
    /// then, not as it stood before.
    /// </summary>
    internal void WaitAtStart()
    {
        if (isNew && Enabled && delayLeft == 0 && GameClock.Frames(Duration) > 1 && IsUntouched)
            Apply(Method(Math.Clamp(Factor, 0, 1)));
        isNew = false;
    }

    internal void Step(float scale)
    {
        isNew = false;
        if (!Enabled)
            return;
        var pace = scale != 1 && FollowsGameTime ? scale : 1;
        if (delayLeft > 0)
        {
            if (pace > 0)
                delayLeft--;
            return;
        }
        var step = pace / (double)GameClock.Frames(Duration);
        factor += Backward ? -step : step;
        // Because of rounding the sum never reaches the end exactly, so the last frame is set to it.
        var left = Backward ? factor : 1 - factor;
        if (left > step * 0.01 || step == 0)
        {
            Apply(Method(Math.Clamp(Factor, 0, 1)));
            return;
        }
        switch (Style)
        {
            case TweenStyle.Once:
                End();
                break;
            case TweenStyle.Loop:
                Apply(Method(Backward ? 0 : 1));
                Factor = Backward ? 1 : 0;
                break;
            case TweenStyle.PingPong:
                Factor = Backward ? 0 : 1;
                Apply(Method(Factor));
                Backward = !Backward;
                break;
        }
    }

    private void End()
    {
        Factor = Backward ? 0 : 1;
        Enabled = false;
        Apply(Method(Factor));
        Finished.Call();
    }
}

/// <summary>A tween between two values of one kind.</summary>
public abstract class Tween<T> : Tween
{
    private T before = default!;

    public T From { get; set; } = default!;

    public T To { get; set; } = default!;

    /// <summary>The value as it is now on the object.</summary>
    public abstract T Value { get; set; }

    private protected sealed override bool IsUntouched => EqualityComparer<T>.Default.Equals(Value, before);

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        before = Value;
    }

    protected abstract T Between(T from, T to, float amount);

    protected sealed override void Apply(float amount) =>
        Value = amount switch { 0 => From, 1 => To, _ => Between(From, To, amount) };

    /// <summary>Starts anew from the present value, once, without delay.</summary>
    internal Tween Begin(T to, float seconds, Func<float, float>? method)
    {
        (From, To, Duration, Delay, Factor) = (Value, to, seconds, 0, 0);
        (Style, Method) = (TweenStyle.Once, method ?? Ease.Linear);
        return Forward();
    }
}
