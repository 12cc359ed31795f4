using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketEngine;

// The rocket's arrival, and what becomes of it. Both are seen from afar; the view closes in for the repair.
public abstract partial class RocketGame
{
    public const float Zoom = 0.25f, Bang = 0.1f, Blast = 1.2f, SolvedTime = 2;
    private const float Arrival = 0.8f, Fade = 0.15f, WarmUp = 1, FarRight = 3000;

    /// <summary>Texts are dimmed, not hidden, while the rocket is tried: the child sees which pairs fail.</summary>
    private const float Dimmed = 0.9f;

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
        yield return LightTexts(true);
        yield return Wait.For(RunFinishingCheck());
    }

    protected virtual IEnumerator<Wait> Anim_Submit(bool isRight)
    {
        yield return LightTexts(false);
        yield return ViewFromAfar(true);
        PlaySound(audio_PowerUp);
        PlaySound(audio_Snap);
        foreach (var thruster in Thrusters)
            if (thruster.Port is null)
                thruster.Object.FadeTo(0, Fade);
            else
                PushIn(thruster, thruster.Port);
        yield return RocketEnginNear_Thruster.Flight;
        if (Rules is RocketFactorRules)
            ShowProduct();
        yield return WarmUp / 2;
        // The praise comes with the blast-off and would hide his joy.
        if (isRight)
            hero.Answer(isRight: true);
        yield return WarmUp / 2;
        if (isRight)
        {
            BlastOff();
            yield break;
        }
        GameLog.Debug("Wrong Match Found!");
        hero.Answer(isRight: false);
        rocketAnimator.Play("Rocket_Failed");
        foreach (var port in Ports.Where(port => !Fits(port)))
        {
            port.Thruster!.figure.Play("Misfit");
            port.slash?.Show();
        }
        yield return Wait.For(RunExplosions());
        yield return 1;
    }

    /// <summary>Each wrong thruster gets the text that belongs there, and each pair a tick.</summary>
    protected void ShowSolved()
    {
        foreach (var port in Ports.Where(port => !Fits(port)))
        {
            port.Thruster!.Sum = Asked.Pairs.First(pair => pair.Port == port.Sum).Thruster;
            port.Thruster.label.Object.Pop();
            port.slash?.Hide();
        }
        foreach (var port in Ports)
            port.tick.Show();
        if (Rules is RocketFactorRules)
            ShowProduct();
    }

    /// <summary>16 × 4 = 64, or 10 × 4 = 40 ≠ 64.</summary>
    private void ShowProduct()
    {
        var port = Ports.FirstOrDefault(port => !Fits(port)) ?? list_Ports[0];
        var misses = Fits(port) ? "" : $"={int.Parse(port.Sum) * int.Parse(port.Thruster!.Sum)}!";
        task.FontSize = 106;
        task.ShowSum($"?x{port.Sum}{misses}={Asked.Product}", port.Thruster!.Sum);
        task.Object.Pop();
    }

    private static void PushIn(RocketEnginNear_Thruster thruster, RocketPort port)
    {
        thruster.Object.MoveTo(thruster.Object.X + RocketPort.PushIn, 0, RocketEnginNear_Thruster.Flight, Ease.BackIn);
        port.Tighten(true, RocketEnginNear_Thruster.Flight);
    }

    private void BlastOff()
    {
        PlaySound(audio_Boost);
        hero.Object.Hide();
        pilot.Show();
        pilot.Pop();
        rocketAnimator.Play("Rocket_Launched");
        foreach (var port in Ports)
            port.Thruster!.flame.Show();
        rocket.MoveTo(FarRight, 0, Blast * 1.5f, Ease.InQuart);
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

    private float LightTexts(bool isLit)
    {
        foreach (var label in Thrusters.Select(thruster => thruster.label).Concat(Ports.Select(port => port.label)))
            label.Object.FadeTo(isLit ? 1 : Dimmed, Fade);
        foreach (var port in Ports)
            port.socket.Object.FadeTo(isLit ? 1 : 0, Fade);
        return Fade;
    }
}
