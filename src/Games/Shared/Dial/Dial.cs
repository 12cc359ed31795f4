using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// What a wheel and a knob share: a range of values, each a detent. It turns freely under the finger and glides into a detent
/// when it is let go. <see cref="Value"/> is where it will rest, so it can be judged at any moment; each change calls
/// <see cref="GameControl.Changed"/>, and each detent that passes clicks.
/// </summary>
public abstract class Dial : HandControl, IScrolled
{
    /// <summary>Of what is left of a glide, this many times as much is done in a second.</summary>
    private const float Gliding = 14;

    /// <summary>Past the highest value comes the lowest. Else the ends are stops.</summary>
    public bool wraps;

    /// <summary>The plain sum that is shown for a value, such as tenths; null shows the number. In play, set it before the range.</summary>
    public Func<int, string>? write;

    [Copied] private int target;
    private int passed;

    /// <summary>What is turned of a notch, and until when it counts.</summary>
    private float notch, notchEnds;

    [Copied] public int Lowest { get; private set; }

    [Copied] public int Step { get; private set; } = 1;

    [Copied] public int Count { get; private set; } = 10;

    public int Highest => ValueAt(Count - 1);

    /// <summary>Setting it turns the dial there at once, or to the nearest value that it has.</summary>
    [NotCopied]
    public int Value
    {
        get => ValueAt(target);
        set
        {
            LetGo();
            Position = passed = DetentOf(value);
            Aim(passed);
            Show();
        }
    }

    public bool IsAtRest => !IsHeld && Position == target;

    /// <summary>Detents from the lowest value, whole turns counted.</summary>
    protected float Position { get; private set; }

    /// <summary>It then stands on the lowest value.</summary>
    public void SetRange(int lowest, int highest, int step = 1)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(step);
        ArgumentOutOfRangeException.ThrowIfLessThan(highest, lowest);
        LetGo();
        var before = Value;
        (Lowest, Step, Count) = (lowest, step, (highest - lowest) / step + 1);
        Position = passed = target = 0;
        LayOut();
        Show();
        if (Value != before)
            Changed.Call();
    }

    /// <summary>Turns there by itself, for the child to watch.</summary>
    public Wait RollTo(int value)
    {
        LetGo();
        Aim(target + StepsTo(value));
        return Wait.Until(() => IsAtRest || !ActiveAndEnabled);
    }

    /// <summary>Detents to a value, the short way round; upwards is positive.</summary>
    public int StepsTo(int value)
    {
        var steps = DetentOf(value) - DetentOf(Value);
        return wraps ? (int)Math.IEEERemainder(steps, Count) : steps;
    }

    /// <summary>The way of a finger that turns it by so many detents, in strokes that stay on the piece.</summary>
    public abstract IEnumerable<Vector2[]> StrokesFor(int steps);

    /// <summary>Draws it as it stands.</summary>
    protected abstract void Show();

    /// <summary>The range is new.</summary>
    protected virtual void LayOut() { }

    /// <summary>What it stood on when the finger took it.</summary>
    [NotCopied] protected int GrabbedAt { get; private set; }

    /// <summary>Some taps send it on.</summary>
    protected override bool OnlyDrags => Value == GrabbedAt;

    /// <summary>It was drawn against a stop, or across its way.</summary>
    protected override bool IsUnmoved => OnlyDrags;

    protected abstract string Click { get; }

    /// <summary>What swells under the finger.</summary>
    protected abstract SceneObject Grip { get; }

    protected bool Has(int detent) => wraps || detent >= 0 && detent < Count;

    /// <summary>Letters alone are a word or a unit, such as "m", and no variable.</summary>
    protected string TextAt(int detent)
    {
        var text = write?.Invoke(ValueAt(detent)) ?? $"{ValueAt(detent)}";
        return text.All(char.IsLetter) ? text : Sums.Write(text);
    }

    protected void TurnBy(float detents)
    {
        Position = wraps ? Position + detents : Math.Clamp(Position + detents, 0, Count - 1);
        Aim(Nearest(Position));
        Turned();
    }

    /// <summary>Sends it so many detents further than it was going.</summary>
    protected void Send(int detents) => Aim(target + detents);

    protected static int Nearest(float position) => (int)MathF.Round(position);

    protected override void OnGrab(Vector2 at)
    {
        GrabbedAt = Value;
        // A quick second tap catches it on its way to the value.
        TurnBy(target - Position);
        Play("press");
        Grip.SwellTo(new(Feel.SlightlySwollen));
    }

    protected override void OnLetGo() => Grip.SwellTo(Vector3.One);

    protected override void OnCreated()
    {
        Position = passed = target;
        LayOut();
        Show();
    }

    protected override void Advance(float seconds)
    {
        if (IsHeld || Position == target)
            return;
        Position = Kit.MoveTowards(Position, target, (MathF.Abs(target - Position) * Gliding + 0.6f) * seconds);
        Turned();
    }

    /// <summary>One value for each notch. A touchpad sends it in small parts, which add up if they follow each other.</summary>
    void IScrolled.OnScroll(float notches)
    {
        if (!Listens || IsHeld)
            return;
        notch = (GameClock.Time < notchEnds ? notch : 0) + Math.Clamp(notches, -1, 1);
        notchEnds = GameClock.Time + 0.5f;
        // Parts that add up to 1 may be a little less.
        if (MathF.Abs(notch) < 0.999f)
            return;
        Send(Math.Sign(notch));
        notch -= Math.Sign(notch);
    }

    protected int ValueAt(int detent) => Lowest + (detent % Count + Count) % Count * Step;

    private int DetentOf(int value) => Math.Clamp(Nearest((value - Lowest) / (float)Step), 0, Count - 1);

    private void Aim(int detent)
    {
        var before = Value;
        target = wraps ? detent : Math.Clamp(detent, 0, Count - 1);
        if (Value != before)
            Changed.Call();
    }

    private void Turned()
    {
        if (Nearest(Position) != passed)
            Play(Click);
        passed = Nearest(Position);
        Show();
    }
}
