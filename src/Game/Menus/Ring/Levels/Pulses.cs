/*
 * Runs an endless routine that drives one ScaleTween back and forth for a while, sends it back,
 * waits and starts over. Enabling the component starts the routine, and the sealed classes add
 * nothing but a type of their own.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Menus.Ring;

/// <summary>Beats for a while, rests, and begins again.</summary>
public abstract class Pulse : Behaviour
{
    private const float Beat = 0.25f;

    /// <summary>Seconds of beating, and of rest.</summary>
    public float duration = 1, delay = 2;

    public Vector3 from = Vector3.One, to = new(1.08f);
    public ScaleTween ts;

    public IEnumerator<Wait> PlayTween()
    {
        while (true)
        {
            (ts.From, ts.To, ts.Duration, ts.Style) = (from, to, Beat, TweenStyle.PingPong);
            // The style is set anew each round, because the rest below leaves it at Once.
            ts.Restart();
            yield return duration;
            ts.Style = TweenStyle.Once;
            ts.Reverse();
            yield return delay;
        }
    }

    protected override void OnEnabled() => StartRoutine(PlayTween());
}

public sealed class TweenUserAvatarDiffAnimation : Pulse;

public sealed class PlayButtonTweenMM2 : Pulse;
