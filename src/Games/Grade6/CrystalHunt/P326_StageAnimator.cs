using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>The ship: it flies on to the next asteroids, its turret shoots, and its reactor takes the crystal that was found.</summary>
public sealed class P326_StageAnimator : Behaviour
{
    public const string Intro = "Intro", ChargeShot = "ChargeShot", Shoot = "Shoot";

    private const float CrystalFlight = 0.8f;

    public Animator anim;
    public Hero hero;

    /// <summary>The explosion, the stars that rush by, and the reactor's light.</summary>
    public SceneObject explosion, fakeMove, power;

    /// <summary>The crystal from the right asteroid, and the reactor into which it flies.</summary>
    public SceneObject crystal, reactor;

    public Handlers onIntroShowAsteroid { get; } = new();

    public Handlers onIntroSequenceEnd { get; } = new();

    public void PlayIntro()
    {
        crystal.Hide();
        power.Hide();
        anim.Play(Intro, 0);
    }

    public void PlayChargeShot() => anim.Play(ChargeShot, 0);

    public void PlayShoot() => anim.Play(Shoot, 0);

    public void ShowFakeMove()
    {
        Feel.Hear("whoosh");
        fakeMove.Show();
    }

    public void HideFakeMove() => fakeMove.Hide();

    public void ShowAsteroid() => onIntroShowAsteroid.Call();

    public void EndIntro() => onIntroSequenceEnd.Call();

    public void PlayExplosionAt(Vector3 place)
    {
        Feel.Hear("explode");
        explosion.Position = place;
        explosion.Replay();
    }

    /// <summary>The crystal flies from there into the reactor, which lights up.</summary>
    public IEnumerator<Wait> RunCrystal(Vector3 place)
    {
        crystal.Position = place;
        crystal.Show();
        crystal.Pop();
        Feel.Hear("magic");
        yield return crystal.MoveToWorld(reactor.Position, CrystalFlight, Ease.InOut);
        Feel.Hear("power-up");
        power.Replay();
    }
}
