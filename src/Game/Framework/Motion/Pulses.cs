using Tolvik.Engine;

namespace Tolvik.Game.Framework;

public static class Pulses
{
    /// <summary>Swells and sinks back: the score has risen, a mark was earned. Over at its height. It stands still in a pause, also in the bar.</summary>
    public static IEnumerator<Wait> Pulse(this SceneObject thing, float scale, float seconds)
    {
        thing.ScaleTo(scale, seconds).FollowsGameTime = true;
        yield return seconds;
        thing.ScaleTo(1, seconds).FollowsGameTime = true;
    }
}
