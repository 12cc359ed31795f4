using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// Runs sideways without end: a picture that repeats, and things that ride along. Speeds are units a second, positive to the
/// right. It follows game time.
/// </summary>
public class ScrollingLayer : Behaviour
{
    public Strip? strip;

    /// <summary>What rides on it. A thing waits while it is held, and is off once it is destroyed or gets another parent.</summary>
    public List<SceneObject> cargo = [];

    /// <summary>Layers that move with this one, each by its <see cref="share"/>: far ones by less.</summary>
    public List<ScrollingLayer> followers = [];
    public float share = 1;

    /// <summary>Between the two places at which cargo leaves. Make it so long that they are off the stage.</summary>
    public float length = 1500;

    /// <summary>Cargo that leaves at one end comes back at the other. Without this it is put off there.</summary>
    public bool wraps = true;

    [Copied] private float wanted, gain;
    private float? wayLeft;

    /// <summary>A thing passed an end, and has wrapped round or is off.</summary>
    public Handlers<SceneObject> Left { get; } = new();

    [Copied]
    public float Speed { get; private set; }

    public bool IsMoving => Speed != 0 || wanted != 0;

    /// <summary>Takes a thing along from where it is seen now.</summary>
    public void Carry(SceneObject thing)
    {
        if (thing.Parent != Object)
            thing.SetParent(Object, Keep.World);
        if (!cargo.Contains(thing))
            cargo.Add(thing);
    }

    /// <summary>Gets to a speed in so many seconds, and keeps it.</summary>
    public void Run(float speed, float seconds = 0)
    {
        (wanted, wayLeft) = (speed, null);
        if (seconds > 0)
            gain = MathF.Abs(speed - Speed) / seconds;
        else
            Speed = speed;
    }

    /// <summary>The wait is over when it stands.</summary>
    public Wait Stop(float seconds = 0)
    {
        Run(0, seconds);
        return Standing();
    }

    /// <summary>Runs exactly so far and stops.</summary>
    public Wait MoveBy(float way, float speed)
    {
        Run(MathF.Sign(way) * MathF.Abs(speed));
        wayLeft = MathF.Abs(way);
        return Standing();
    }

    /// <summary>Runs until a thing that it carries stands at this x of the layer.</summary>
    public Wait Bring(SceneObject thing, float x, float speed) => MoveBy(x - thing.X, speed);

    protected override void Update()
    {
        Speed = Kit.MoveTowards(Speed, wanted, gain * GameClock.FrameTime);
        var way = Speed * GameClock.FrameTime;
        if (wayLeft is { } left && MathF.Abs(way) >= left)
        {
            way = MathF.CopySign(left, way);
            Run(0);
        }
        wayLeft -= MathF.Abs(way);
        if (way != 0)
            Shift(way);
    }

    protected virtual void Shift(float way)
    {
        strip?.Shift(way);
        foreach (var follower in followers)
            follower.Shift(way * follower.share);
        // From the back, and with care: a handler may take things off or put new ones on.
        for (var i = cargo.Count - 1; i >= 0; i = Math.Min(i, cargo.Count) - 1)
            if (!cargo[i].Exists() || cargo[i].Parent != Object)
                cargo.RemoveAt(i);
            else if (cargo[i].Find<DragPiece>() is not { IsHeld: true })
                Shift(cargo[i], way);
    }

    private void Shift(SceneObject thing, float way)
    {
        var x = thing.X + way;
        var leaves = x * MathF.Sign(way) > length / 2;
        thing.X = leaves && wraps ? x - MathF.Sign(way) * length : x;
        if (!leaves)
            return;
        if (!wraps)
            cargo.Remove(thing);
        Left.Call(thing);
    }

    private Wait Standing() => Wait.Until(() => !IsMoving || !ActiveAndEnabled);
}
