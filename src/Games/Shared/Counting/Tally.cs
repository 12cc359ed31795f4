using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

/// <summary>Counts things one by one: each gets a badge with its number, and the number is said.</summary>
public sealed class Tally : GameControl
{
    /// <summary>Null counts in silence.</summary>
    public Narrator? narrator;

    public AudioClip? countSound, takeBackSound;

    /// <summary>A tap on a counted thing takes it out again, and the later ones move up. Else such a tap does nothing.</summary>
    public bool takesBack = true;

    private readonly List<CountBadge> counted = [];

    public int Count => counted.Count;

    /// <summary>Gives it the next number, unless it has one. For a game that judges the tap itself.</summary>
    public void Add(CountBadge badge)
    {
        if (counted.Contains(badge))
            return;
        counted.Add(badge);
        Tell(countSound);
    }

    public void Remove(CountBadge badge)
    {
        if (!counted.Remove(badge))
            return;
        badge.Number = 0;
        Tell(takeBackSound);
    }

    /// <summary>Back to 0, without a sound.</summary>
    public void Clear()
    {
        foreach (var badge in counted.Where(badge => badge.Exists()))
            badge.Number = 0;
        counted.Clear();
        Changed.Call();
    }

    internal void Tap(Countable thing)
    {
        if (!Listens)
            return;
        var tapsAgain = Pointer.TapsAgain();
        if (!thing.IsCounted)
            Add(thing.badge);
        else if (takesBack && !tapsAgain)
            Remove(thing.badge);
    }

    private void Tell(AudioClip? sound)
    {
        foreach (var (place, badge) in counted.Index())
            badge.Number = place + 1;
        Feel.Hear(sound);
        if (Count > 0)
            narrator?.Say($"{Count}");
        Changed.Call();
    }
}
