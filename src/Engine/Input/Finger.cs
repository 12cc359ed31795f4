using System.Numerics;

namespace Tolvik.Engine;

/// <summary>One finger, or the mouse with its left button held, from its press to its release.</summary>
internal sealed class Finger(int id, bool isMouse, Vector2 start)
{
    /// <summary>A finger that trembles no further than this for so many seconds lies still. Who has drawn may pause for longer.</summary>
    private const float Tremble = 20, StillTime = 0.5f, PauseTime = 2;

    /// <summary>Who has taken something too early waits so long for it. After that a still finger is a hand that only lies there.</summary>
    private const float Patience = 1;

    public readonly int Id = id;
    public readonly bool IsMouse = isMouse;
    public readonly Vector2 Start = start;
    public Vector2 Position = start;
    public Vector2 Moved;
    public TouchPhase Phase = TouchPhase.Began;

    /// <summary>What hears of this finger until it is lifted.</summary>
    public SceneObject? Held;

    /// <summary>What is dragged: the held object, or the list that it lies in.</summary>
    public SceneObject? Dragged;

    public Collider? Over;

    /// <summary>What it will hold if this quick tap, which was meant for another thing, becomes a stroke.</summary>
    public Collider? MayDraw;

    /// <summary>What it holds was locked when it came down, and hasn't heard of it yet.</summary>
    public bool IsEarly;

    /// <summary>It does nothing: nothing that hears it lay there, it came too early, or it has left the button that waits for a click.</summary>
    public bool IsUnheard = true;

    /// <summary>Its press came so soon after the last tap on the same thing that it belongs to that one.</summary>
    public bool TapsAgain;

    private Vector2 place = start;
    private float cameThere = GameClock.RealTime;

    public bool IsDown => Phase != TouchPhase.Ended;

    /// <summary>Too far from where it came down for a tap.</summary>
    public bool Draws => Vector2.Distance(Start, Position) > PointerDispatch.DragDistance;

    public bool LiesStill => GameClock.RealTime - cameThere >= (Draws ? PauseTime : StillTime);

    /// <summary>It came or moved a moment ago.</summary>
    public bool IsAwake => !Rests && GameClock.RealTime - cameThere <= Patience;

    /// <summary>It lay still when another finger came to play, like the thumb of a child who holds a tablet. It plays again once it moves.</summary>
    public bool Rests { get; private set; }

    /// <summary>It taps nothing when it is lifted: another finger took hold of something while this one rested, or it came too early.</summary>
    public bool IsOutplayed;

    public void Follow(Vector2 at, bool isDown)
    {
        Moved = at - Position;
        Position = at;
        Phase = !isDown ? TouchPhase.Ended : Moved == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved;
        // A thumb rolls a little when it is lifted, so one that rests has to go further.
        if (Vector2.Distance(at, place) > (Rests ? PointerDispatch.DragDistance : Tremble))
            (place, cameThere, Rests, IsOutplayed) = (at, GameClock.RealTime, false, false);
    }

    public void MakeRoom() => Rests |= IsDown && LiesStill;
}
