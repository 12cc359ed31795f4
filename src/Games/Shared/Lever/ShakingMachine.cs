using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Shakes its object with all that stands on it. Only the picture moves: places stay what the game has set.</summary>
public sealed class ShakingMachine : Behaviour
{
    public AudioSource sound;
    public SceneObject smoke;

    public bool IsShaking => IsPending(Rest);

    /// <summary>It bumps now and then, as one that waits for work.</summary>
    public bool IsIdling
    {
        get;
        set
        {
            field = value;
            if (!IsShaking)
                Rest();
        }
    }

    /// <summary>Hops for so long, and then idles or stands as before. The last hop ends in time.</summary>
    public Wait Shake(float seconds = 0.6f)
    {
        const float hop = 0.4f;
        Cancel(Rest);
        After(seconds, Rest);
        Object.Animated().Play("Shake").Speed = MathF.Ceiling(seconds / hop) * hop / seconds;
        sound.PlayOneShot(Resources.Sound("machine-shake"));
        return seconds;
    }

    /// <summary>A cough and a puff of smoke: it couldn't work with that.</summary>
    public void Splutter()
    {
        smoke.Replay();
        sound.PlayOneShot(Resources.Sound("machine-splutter"));
    }

    protected override void OnEnabled() => Rest();

    private void Rest() => Object.Animated().Play(IsIdling ? "Bump" : "Null").Speed = 1;
}
