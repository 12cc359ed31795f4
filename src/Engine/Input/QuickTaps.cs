using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// Children tap twice, or again and again. Quick taps on one spot belong together: they are all meant for what the first of
/// them touched, not for what comes to lie there meanwhile.
/// </summary>
internal sealed class QuickTaps(Tree tree)
{
    /// <summary>Seconds from a tap to the next one, and stage units from the first.</summary>
    private const float Pause = 0.5f, Spot = 60;

    /// <summary>Who goes on tapping for so long after her first tap went nowhere has seen what lies there now.</summary>
    private const float Patience = 2;

    private Finger? last;
    private Vector2 place;
    private Collider? meant;
    private float end = float.NegativeInfinity, firstLost;

    /// <summary>When a control last did what one of these taps asks for.</summary>
    private float lastDone;

    /// <summary>What the first tap touched was hidden or closed since. It may be back, and ask something else.</summary>
    private bool hasGone;

    /// <summary>Once a frame.</summary>
    public void Watch() => hasGone |= meant is { ActiveAndEnabled: false };

    /// <summary>A finger comes down over a thing, or over nothing.</summary>
    /// <returns>What the press is meant for; null if that has gone.</returns>
    public Collider? Press(Finger finger, Collider? over)
    {
        last = finger;
        finger.TapsAgain = IsQuick(finger.Position) && over == meant && GameClock.RealTime <= lastDone + Patience;
        if (IsMeantForAnother(finger.Position, over))
        {
            if (!hasGone && meant is not null)
                return meant;
            firstLost = Math.Min(firstLost, GameClock.RealTime);
            return null;
        }
        if (!IsQuick(finger.Position) || over is not null && over != meant)
            (place, meant, hasGone, firstLost, lastDone) = (finger.Position, over, false, float.PositiveInfinity, float.NegativeInfinity);
        return over;
    }

    /// <summary>A control does what this tap asks for, unless it has just done so. A locked one does nothing, and doesn't ask.</summary>
    public bool IsDoneAgain(Finger finger)
    {
        if (finger == last)
            lastDone = GameClock.RealTime;
        return finger.TapsAgain;
    }

    /// <summary>In a game things come and go, and a quick child catches them.</summary>
    public bool IsMeantForAnother(Vector2 at, Collider? over) =>
        IsQuick(at) && over is not null && !GameTimeZone.Holds(over.Object) && (hasGone || tree.TouchedAt(place) != meant);

    /// <summary>After a stroke the next press begins anew.</summary>
    public void Lift(Finger finger)
    {
        if (finger == last)
            end = finger.Draws ? float.NegativeInfinity : GameClock.RealTime + Pause;
    }

    private bool IsQuick(Vector2 at) => GameClock.RealTime <= Math.Min(end, firstLost + Patience) && Vector2.Distance(place, at) <= Spot;
}
