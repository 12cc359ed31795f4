using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>The hook on its line: it goes down and up step by step, and keeps the first fish that it meets.</summary>
public sealed class FishingHook : Behaviour
{
    /// <summary>The barb hangs so far below the hook's object.</summary>
    public const float Barb = 240;

    /// <summary>Where the line begins.</summary>
    public const float RodTip = 140;
    private const float Rise = 13, Snap = 20, Eye = 130;

    /// <summary>A fish that it meets so soon after it was let go is the one that the child wants.</summary>
    private const float Near = 330;

    public Sprite line;
    public AudioSource reelinloop, reeloutloop;

    private float letGoAt;

    [NotCopied] public Vector2 hookoriginalpos;
    [NotCopied] public Fish? hooked;

    public float Y => Object.Y;

    public Vector2 Tip => new(Object.X, Y - Barb);

    /// <summary>Whether the hook is all the way up. The last step up puts it exactly there.</summary>
    public bool IsAtRest => Y == hookoriginalpos.Y;

    public bool IsSinking => reelinloop.Enabled;

    public void Rest(Vector2 place)
    {
        (hookoriginalpos, hooked) = (place, null);
        MoveTo(place.Y);
        stopreelsound();
    }

    public void Lower(float step, float lowest)
    {
        var arrives = Y - Snap <= lowest;
        MoveTo(letGoAt = arrives ? lowest : Y - step);
        (reelinloop.Enabled, reeloutloop.Enabled) = (!arrives, false);
    }

    public void Raise()
    {
        MoveTo(Math.Min(Y + Rise, hookoriginalpos.Y));
        (reelinloop.Enabled, reeloutloop.Enabled) = (false, !IsAtRest);
    }

    /// <returns>Whether one of them has just bitten.</returns>
    public bool Catch(IReadOnlyList<Fish> shoal)
    {
        var isMeant = reeloutloop.Enabled && Y - letGoAt < Near;
        for (var i = 0; i < shoal.Count && hooked is null; i++)
        {
            if (!shoal[i].Touches(Tip, isMeant))
                continue;
            (hooked = shoal[i]).HangOn(Object);
            return true;
        }
        return false;
    }

    public void stopreelsound() => reelinloop.Enabled = reeloutloop.Enabled = false;

    private void MoveTo(float y)
    {
        this.At(hookoriginalpos.X, y);
        line.At(0, -Eye).Height = (int)(RodTip - y + Eye);
    }
}
