using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>
/// Beats for a while, rests, and begins again, a few times whenever it is shown. Then it lies still, and so does the screen, which
/// costs nothing while nobody touches it.
/// </summary>
public abstract class Pulse : Behaviour
{
    private const int Times = 4;

    /// <summary>Seconds of beating, and of rest.</summary>
    public float duration = 1, delay = 2;

    /// <summary>It rests at the first.</summary>
    public Vector3 from = Vector3.One, to = new(1.08f);

    public VectorTween ts;

    /// <summary>Seconds from one end to the other.</summary>
    protected virtual float Beat => 0.25f;

    public void PlayTween()
    {
        var (beat, all) = (Beat, duration + delay);
        var beating = MathF.Floor(duration / beat / 2) * beat * 2;
        (ts.From, ts.To, ts.Duration, ts.Style) = (from, to, all, TweenStyle.Loop);
        ts.Method = part => part * all is var passed && passed < beating ? 1 - Math.Abs(1 - passed / beat % 2) : 0;
        ts.Restart();
        Cancel(LieStill);
        After(all * Times, LieStill);
    }

    protected override void OnEnabled() => PlayTween();

    private void LieStill() => ts.Reset();
}

public sealed class TweenUserAvatarDiffAnimation : Pulse;

public sealed class PlayButtonTweenMM2 : Pulse;

/// <summary>Wobbles the offer to sign up.</summary>
public sealed class SignUpTweener : Pulse
{
    protected override float Beat => 0.07f;

    protected override void OnCreated() => (from, to) = (Vector3.Zero, new(0, 0, 5));
}
