using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketEngine;

// The rocket's arrival, and what becomes of it. Both are seen from afar; the view closes in for the repair.
public abstract partial class RocketGame
{
    public const float Zoom = 0.5f, Bang = 0.15f, Blast = 1.2f;
    private const float Arrival = 1.2f, Fade = 0.3f;

    /// <summary>Smoke between the explosions.</summary>
    public SceneObject? explosionParticles;

    protected virtual IEnumerator<Wait> Anim_Start()
    {
        GameLog.Debug("Anim Start");
        yield return 0.1f;
        yield return ViewFromAfar(true);
        rocket.MoveTo(Rules.RocketPlace, 0, Arrival, Ease.OutQuart);
        yield return Arrival / 2;
        yield return Wait.For(RunExplosions());
        foreach (var thruster in Thrusters)
            thruster.Object.FadeTo(0, Fade);
        PlaySound(audio_PowerDown);
        yield return Fade + 0.5f;
        if (!Rules.HasDispenser)
            yield return Wait.For(RunLayingOut());
        yield return ViewFromAfar(false);
        yield return ShowTexts(true);
        yield return Wait.For(RunFinishingCheck());
    }

    protected virtual IEnumerator<Wait> Anim_Submit(bool isRight)
    {
        yield return ShowTexts(false);
        yield return ViewFromAfar(true);
        PlaySound(audio_PowerUp);
        PlaySound(audio_Snap);
        foreach (var thruster in Thrusters)
            if (thruster.Port is null)
                thruster.Object.FadeTo(0, Fade);
            else
                thruster.Object.MoveTo(thruster.Object.LocalPosition.X + 95, 0, RocketEnginNear_Thruster.Flight, Ease.BackIn);
        yield return RocketEnginNear_Thruster.Flight + 1;
        if (isRight)
        {
            BlastOff();
            yield break;
        }
        GameLog.Debug("Wrong Match Found!");
        rocketAnimator.Play("Rocket_Failed");
        yield return Wait.For(RunExplosions());
        yield return 1;
    }

    private void BlastOff()
    {
        PlaySound(audio_Boost);
        foreach (var port in Ports)
            port.Thruster!.flame.Show();
        rocket.MoveTo(3000, 0, Blast * 1.5f, Ease.InQuart);
        rocket.ScaleTo(0.2f, Blast * 1.5f, Ease.InQuart);
        foreach (var pulse in list_Pulse)
            pulse.Replay();
    }

    private IEnumerator<Wait> RunExplosions()
    {
        explosionParticles?.Show();
        foreach (var explosion in list_Explosions)
        {
            explosion.Show();
            PlaySound(audio_Explosion);
            yield return Bang * 2;
            explosion.Hide();
        }
        explosionParticles?.Hide();
    }

    private float ViewFromAfar(bool isFar)
    {
        foreach (var tween in world.All<Tween>())
            tween.Play(backward: !isFar);
        return Zoom;
    }

    private float ShowTexts(bool shown)
    {
        foreach (var widget in Thrusters.Select<RocketEnginNear_Thruster, Widget>(thruster => thruster.label).Concat(Ports.SelectMany(port => new Widget[] { port.label, port.socket })))
            widget.Object.FadeTo(shown ? 1 : 0, Fade);
        return Fade;
    }
}
