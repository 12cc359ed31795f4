namespace Tolvik.Engine;

/// <summary>
/// Ready motions that a child can read: joy, failure, arrival, a call for attention. All are added to how the object
/// stands, so they fit any piece. Lengths are seconds.
/// </summary>
public sealed partial class AnimationClip
{
    /// <summary>Grows out of nothing, a little too far and back.</summary>
    public AnimationClip PopIn(float at = 0, float seconds = 0.4f) => Scale((at, 0), (at + seconds, 1)).Eased(Ease.BackOut);

    /// <summary>Shrinks to nothing.</summary>
    public AnimationClip PopOut(float at = 0, float seconds = 0.3f) => Scale((at, 1), (at + seconds, 0)).Eased(Ease.BackIn);

    /// <summary>Two hops, crouching before each: it was right.</summary>
    public AnimationClip Joy(float at = 0, float seconds = 0.9f, float height = 90)
    {
        var s = seconds / 9;
        return Track(Traits.OffsetY, at, (s, 0), (5 * s, height), (5 * s, 0), (9 * s, height * 0.55f), (9 * s, 0)).Eased(Hop)
            .Squash((at, 1, 1), (at + s, 1.12f, 0.84f), (at + 2.5f * s, 0.93f, 1.1f), (at + 5 * s, 1.1f, 0.88f), (at + 6.5f * s, 0.96f, 1.06f), (at + 8.5f * s, 1.05f, 0.95f), (at + 9 * s, 1, 1))
            .Turn((at + s, 0), (at + 3 * s, -6), (at + 5 * s, 0), (at + 7 * s, 6), (at + 9 * s, 0));
    }

    /// <summary>One hop.</summary>
    public AnimationClip Jump(float height = 60, float at = 0, float seconds = 0.5f) =>
        Track(Traits.OffsetY, at, (0, 0), (seconds, height), (seconds, 0)).Eased(Hop);

    /// <summary>The head says no: it was wrong.</summary>
    public AnimationClip ShakeNo(float at = 0, float seconds = 0.5f, float width = 28)
    {
        var s = seconds / 6;
        return Track(Traits.OffsetX, at, (0, 0), (s, -width), (2 * s, width), (3 * s, -width * 0.7f), (4 * s, width * 0.5f), (5 * s, -width * 0.25f), (6 * s, 0));
    }

    /// <summary>Sinks down, tilts and stays so: it failed.</summary>
    public AnimationClip Droop(float at = 0, float seconds = 0.6f) =>
        Squash((at, 1, 1), (at + seconds * 0.7f, 1.08f, 0.8f), (at + seconds, 1.05f, 0.85f))
            .Turn((at, 0), (at + seconds, -7))
            .Track(Traits.OffsetY, at, (0, 0), (seconds, -14));

    /// <summary>Swings to and fro like jelly.</summary>
    public AnimationClip Wobble(float at = 0, float seconds = 0.7f, float angle = 10)
    {
        var s = seconds / 6;
        return Turn((at, 0), (at + s, angle), (at + 2 * s, -angle * 0.8f), (at + 3 * s, angle * 0.55f), (at + 4 * s, -angle * 0.35f), (at + 5 * s, angle * 0.15f), (at + 6 * s, 0));
    }

    /// <summary>Swells and sinks back once: look here.</summary>
    public AnimationClip Pulse(float at = 0, float seconds = 0.6f, float scale = 1.12f) => Scale((at, 1), (at + seconds / 2, scale), (at + seconds, 1));

    /// <summary>Breathes quietly while it waits. Meant for a state that loops.</summary>
    public AnimationClip Breathe(float seconds = 2.6f, float amount = 0.025f) =>
        Squash((0, 1, 1), (seconds / 2, 1 - amount * 0.6f, 1 + amount), (seconds, 1, 1));

    /// <summary>Floats up and down while it waits. Meant for a state that loops.</summary>
    public AnimationClip Hover(float seconds = 3, float height = 12) => Track(Traits.OffsetY, 0, (0, 0), (seconds / 2, height), (seconds, 0));

    /// <summary>Comes from so far away to its place: (-1200, 0) from the left.</summary>
    public AnimationClip SlideIn(float fromX, float fromY = 0, float at = 0, float seconds = 0.5f) =>
        Offset((at, fromX, fromY), (at + seconds, 0, 0)).Eased(Ease.BackOut);

    public AnimationClip SlideOut(float toX, float toY = 0, float at = 0, float seconds = 0.4f) =>
        Offset((at, 0, 0), (at + seconds, toX, toY)).Eased(Ease.BackIn);

    /// <summary>Takes a little run-up and flies off the top of the stage.</summary>
    public AnimationClip FlyAway(float at = 0, float seconds = 0.9f, float height = 2000) =>
        Squash((at, 1, 1), (at + seconds * 0.25f, 1.12f, 0.85f), (at + seconds * 0.5f, 0.9f, 1.15f))
            .Track(Traits.OffsetY, at, (0, 0), (seconds * 0.25f, -30), (seconds, height)).Eased(Ease.In);

    public AnimationClip Spin(float at = 0, float seconds = 0.6f, int turns = 1) => Turn((at, 0), (at + seconds, -360 * turns));

    /// <summary>Fades and comes back so many times.</summary>
    public AnimationClip Blink(int times = 2, float at = 0, float seconds = 0.6f)
    {
        var keys = new (float, float)[times * 2 + 1];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = (at + seconds * i / (times * 2), i % 2 == 0 ? 1 : 0.2f);
        return Alpha(keys);
    }

    public AnimationClip FadeIn(float at = 0, float seconds = 0.3f) => Alpha((at, 0), (at + seconds, 1));

    public AnimationClip FadeOut(float at = 0, float seconds = 0.3f) => Alpha((at, 1), (at + seconds, 0));

    /// <summary>The height of something thrown up: there and back in one stretch.</summary>
    private static float Hop(float t) => 4 * t * (1 - t);

    /// <summary>Keys that count from a moment of the clip.</summary>
    private AnimationClip Track(Trait<float> trait, float at, params ReadOnlySpan<(float At, float Value)> keys)
    {
        var moved = keys.ToArray();
        for (var i = 0; i < moved.Length; i++)
            moved[i].At += at;
        return Add(trait, moved);
    }
}
