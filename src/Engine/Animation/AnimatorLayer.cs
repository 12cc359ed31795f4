namespace Tolvik.Engine;

/// <summary>One of the states that an animator plays at the same time, and how far it is.</summary>
public sealed class AnimatorLayer
{
    private readonly Animator animator;
    private readonly int index;
    private AnimationClip? clip;
    private AnimatorState? asked;
    private AnimatorState? awaited;
    private float? askedTime;
    private double time;
    private double shownTime;
    private bool fresh;
    private int entries;

    internal AnimatorLayer(Animator animator, int index)
    {
        (this.animator, this.index) = (animator, index);
        State = new(animator, new(""));
    }

    /// <summary>The state that plays. Before the first update it is one without a name.</summary>
    public AnimatorState State { get; private set; }

    /// <summary>
    /// 0 at the state's start, exactly so in the update that enters it, and 1 at its end. It grows on past 1, and below 0
    /// when the state runs backwards.
    /// </summary>
    public float NormalizedTime => (float)time;

    internal bool IsOver => awaited is null;

    private SceneObject Own => animator.Object;

    private bool IsRunning => clip is not null && (State.IsLoop || time is >= 0 and < 1);

    internal void Ask(AnimatorState state, float? normalizedTime) => (asked, askedTime, awaited) = (state, normalizedTime, state);

    /// <summary>Drops the state that was asked for. Nobody waits for it any longer.</summary>
    internal void Forget() => asked = awaited = null;

    /// <summary>Into the layer's first state, at once.</summary>
    internal void Restart()
    {
        if (animator.Find(null, index) is not { } first)
            return;
        Enter(first, 0);
        fresh = true;
    }

    /// <param name="pace">Frames that have passed: 1, or less where time runs slowly.</param>
    internal void Step(float pace)
    {
        if (asked is { } wish)
        {
            asked = null;
            if (wish != State || askedTime is not null || !IsRunning)
            {
                Enter(wish, askedTime ?? 0);
                return;
            }
        }
        if (clip is null)
            Restart();
        if (clip is null)
            return;
        if (fresh)
        {
            fresh = false;
            return;
        }
        if (pace == 0 || Follow(animator.Anywhere) || Follow(State.AnyTime))
            return;
        if (clip != State.Clip)
            Enter(State, time);
        Advance(pace * animator.Speed * State.Pace / GameClock.Frames(State.Length));
    }

    private void Advance(double step)
    {
        var from = time;
        if (step != 0)
        {
            // A clip that ran on past its end, or back past its start, turns round there.
            if (!State.IsLoop)
                time = step > 0 ? Math.Max(time, 0) : Math.Min(time, 1);
            time += step;
            // Sums of fractions miss whole numbers by a hair.
            if (Math.Abs(time - Math.Round(time)) < 1e-9)
                time = Math.Round(time);
            Move();
            // An event may have asked for another state, which comes next whatever should have followed.
            if (step > 0 && !CallPassed(from) || asked is not null)
                return;
        }
        var ended = step > 0 && (State.IsLoop ? Math.Floor(time) > Math.Floor(from) : time >= 1);
        if (ended || step < 0 && time <= 0)
            awaited = null;
        if (ended)
            Follow(State.AtEnd, atEnd: true);
    }

    private void Enter(AnimatorState state, double at)
    {
        clip?.Rest(Own);
        if (state != awaited && asked is null)
            awaited = null;
        (State, clip, time, shownTime) = (state, state.Clip, at, double.NaN);
        fresh = false;
        entries++;
        clip.Begin(Own);
        Move();
    }

    private void Move()
    {
        // If the clip's time hasn't changed, nothing is written: code may move the things in the meantime.
        var place = State.IsLoop ? time - Math.Floor(time) : Math.Clamp(time, 0, 1);
        if (place == shownTime)
            return;
        shownTime = place;
        clip!.Move(Own, (float)(place * State.Length));
    }

    /// <summary>Calls the events between the last time and now, pass by pass. False when one of them took the animator elsewhere.</summary>
    private bool CallPassed(double from)
    {
        var (events, length, entry) = (clip!.Events, Math.Max(State.Length, 1e-6), entries);
        if (events.Count == 0)
            return true;
        var (first, last) = State.IsLoop ? (Math.Floor(from), Math.Floor(time)) : (0, 0);
        for (var pass = first; pass <= last; pass++)
            for (var i = 0; i < events.Count; i++)
            {
                var moment = pass + Math.Min(events[i].At / length, 1);
                var leavesStart = from == 0 && moment == 0;
                if (moment <= from + 1e-9 && !leavesStart || moment > time + 1e-9)
                    continue;
                events[i].Call(Own);
                if (entry != entries || !animator.IsLive)
                    return false;
            }
        return true;
    }

    private bool Follow(List<Transition> ways, bool atEnd = false)
    {
        foreach (var way in ways)
        {
            if (animator.Find(way.Next, index) is { } next)
            {
                if (!way.IsDue(animator, again: next == State && !atEnd))
                    continue;
                Enter(next, 0);
                return true;
            }
            if (animator.Has(way.Next))
                continue;
            GameLog.Warning($"{animator.Name} has no animation {way.Next} to go on with");
            ways.Remove(way);
            return false;
        }
        return false;
    }
}
