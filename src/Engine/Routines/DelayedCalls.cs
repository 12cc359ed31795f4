/*
 * Counts stored actions down by the time scale at each Step, so scale 0 holds them still. Add
 * turns seconds into frames, and Cancel only marks calls. Step alone removes entries, after its
 * loop, so an action may add or cancel calls while the list is being walked. A due call whose
 * owner is destroyed is dropped instead of run.
 */
namespace Tolvik.Engine;

/// <summary>Calls that fire after game time. They go on while their object is hidden and end with its destruction.</summary>
internal sealed class DelayedCalls
{
    private sealed class Call(object owner, Action action, double framesLeft, float interval)
    {
        public readonly object Owner = owner;
        public readonly Action Action = action;
        public readonly float Interval = interval;
        public double FramesLeft = framesLeft;
        public bool Gone;

        public bool OwnerExists => Owner switch
        {
            Component component => !component.Destroyed,
            SceneObject thing => !thing.Destroyed,
            _ => true,
        };
    }

    private readonly List<Call> calls = [];

    public void Add(object owner, Action action, float seconds, float interval) =>
        calls.Add(new(owner, action, GameClock.Frames(seconds), interval));

    /// <summary>Null takes back all calls of the owner.</summary>
    public void Cancel(object owner, Action? action)
    {
        // Delegates are equal when method and target are, so a new delegate for the same method
        // and object finds the call.
        foreach (var call in calls)
            if (call.Owner == owner && (action is null || call.Action == action))
                call.Gone = true;
    }

    public bool IsPending(object owner, Action action) =>
        calls.Exists(call => !call.Gone && call.Owner == owner && call.Action == action);

    public void Step(float scale)
    {
        // Calls added by a call wait for the next frame.
        var count = calls.Count;
        for (var i = 0; i < count; i++)
        {
            var call = calls[i];
            // 0.5 seconds are 30 frames: 30 steps at scale 1, 60 at scale 0.5.
            if (call.Gone || (call.FramesLeft -= scale) > 0.001)
                continue;
            if (!call.OwnerExists)
            {
                call.Gone = true;
                continue;
            }
            // Settled before the action runs, so that the action can cancel its own repetition.
            if (call.Interval > 0)
                call.FramesLeft = GameClock.Frames(call.Interval);
            else
                call.Gone = true;
            Lifecycle.Safely(call.Action);
        }
        for (var i = calls.Count - 1; i >= 0; i--)
            if (calls[i].Gone)
                calls.RemoveAt(i);
    }
}
