using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>Makes the rocket's noises when its animations call for them.</summary>
public sealed class RocketLaunch_AnimEvents : Behaviour
{
    public AudioSource source;

    public void Audio_Charge() => source.PlayOneShot(Resources.Sound("power-up"));

    public void Audio_Fly() => source.PlayOneShot(Resources.Sound("rocket"));

    public void Audio_Explode() => source.PlayOneShot(Resources.Sound("explode"));
}
