/*
 * Runs an iterator as a timed sequence: Start enters it in the lists of its owner and the game and
 * runs it to its first wait, Step tests that wait, and Advance resumes the iterator once it is
 * over. Nested iterators lie on a stack, of which only the top one is resumed. Running out, Stop
 * and a thrown exception all end in IsOver, after which Step returns at once.
 */
namespace Tolvik.Engine;

/// <summary>A running sequence of timed steps. Keep it to stop it or to wait for its end.</summary>
public sealed class Routine : IAwaited
{
    private readonly Behaviour owner;
    private readonly Stack<IEnumerator<Wait>> steps = new(1);
    private Wait wait;
    private double framesLeft;
    private int waitingSince;

    private Routine(Behaviour owner, IEnumerator<Wait> first)
    {
        this.owner = owner;
        steps.Push(first);
        // The compiler names an iterator's class "<Method>d__5".
        var type = first.GetType().Name;
        // "<Blink>d__5" has its '>' at 6 and gives "Blink"; with '>' at 1 there is no method name,
        // and the type's name stays whole.
        Name = type.StartsWith('<') && type.IndexOf('>') is > 1 and var end ? type[1..end] : type;
    }

    /// <summary>The iterator method that made it.</summary>
    public string Name { get; }

    public bool IsOver { get; private set; }

    public bool Running => !IsOver;

    /// <summary>One of its steps threw, which ended it. The log says what.</summary>
    public bool Failed { get; private set; }

    internal static Routine Start(Behaviour owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.HasObject || !owner.Object.ActiveInHierarchy)
        {
            GameLog.Error($"{routine.Name} can't run: {owner.Object.Name} is hidden");
            routine.IsOver = true;
            return routine;
        }
        (owner.Routines ??= []).Add(routine);
        owner.Object.Game.Routines.Add(routine);
        // Runs up to the first wait before Start returns, so a sequence without waits comes back
        // already over.
        routine.Advance();
        return routine;
    }

    /// <summary>Starts steps on the behaviour whose method made them.</summary>
    internal static void Start(IEnumerator<Wait> steps)
    {
        // The compiler keeps an iterator's "this" in a field of this name.
        if (steps.GetType().GetField("<>4__this")?.GetValue(steps) is Behaviour owner)
            Start(owner, steps);
        else
            GameLog.Error($"{steps.GetType().Name} belongs to no behaviour that could run it");
    }

    public void Stop()
    {
        if (IsOver)
            return;
        // A step that stops its own routine still runs on to its next yield; only then does the
        // loop in Advance end.
        IsOver = true;
        owner.Routines?.Remove(this);
    }

    /// <summary>Goes on if what it waits for is over. One step of the sequence at most.</summary>
    internal void Step(Wait.Kind now, float scale, int frame)
    {
        if (IsOver)
            return;
        switch (wait.What)
        {
            case Wait.Kind.EndOfFrame or Wait.Kind.PhysicsStep:
                if (wait.What != now)
                    return;
                break;
            // The waits below are tested in the Frame pass only, so the other passes don't count
            // them down as well.
            case var _ when now != Wait.Kind.Frame:
                return;
            case Wait.Kind.Frame:
                if (frame == waitingSince)
                    return;
                break;
            case Wait.Kind.Seconds or Wait.Kind.RealSeconds:
                // A wait of one frame must not end in the frame it began. Longer ones count that
                // frame if a Step still follows in it: at scale 1, 3 frames begun in frame 10 end
                // in 12, or in 13 when begun by that frame's Step.
                if (framesLeft == 1 && frame == waitingSince)
                    return;
                framesLeft -= wait.What == Wait.Kind.Seconds ? scale : 1;
                if (framesLeft > 0.001)
                    return;
                break;
            default:
                if (!Over())
                    return;
                break;
        }
        Advance();
    }

    private bool Over()
    {
        try
        {
            return wait.IsOver;
        }
        catch (Exception exception)
        {
            Fail(exception);
            return false;
        }
    }

    private void Advance()
    {
        try
        {
            while (!IsOver)
            {
                var current = steps.Peek();
                if (!current.MoveNext())
                {
                    steps.Pop();
                    // The outer steps go on at once, without losing a frame.
                    if (steps.Count > 0)
                        continue;
                    Stop();
                    return;
                }
                wait = current.Current;
                // Inner steps also start in this same call. With null for steps the pattern fails,
                // and the wait counts as over at the next Frame pass.
                if (wait is { What: Wait.Kind.Inside, On: IEnumerator<Wait> inner })
                {
                    steps.Push(inner);
                    continue;
                }
                waitingSince = owner.Object.Game.Ticks.Frame;
                framesLeft = GameClock.Frames(wait.Time);
                return;
            }
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
    }

    private void Fail(Exception exception)
    {
        GameLog.Error($"{Name} on {owner.Object.Name} ended: {exception}");
        Failed = true;
        Stop();
    }
}
