using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests;

[Scene("Test.Particles")]
public sealed class ParticleScene : SceneDesign
{
    protected override void Build() => Part<ParticleSystem>("effect").Hidden();
}

public sealed class ParticleTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Particles");
    private readonly SceneObject effect;
    private readonly ParticleSystem system;

    public ParticleTests()
    {
        effect = Finder.Named("effect", hiddenToo: true)!;
        system = effect.Get<ParticleSystem>();
        (system.Burst, system.Rate, system.Duration, system.Lifetime) = (10, 60, 0.5f, (0.25f, 0.25f));
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void It_plays_when_shown_and_again_when_shown_anew()
    {
        effect.Show();
        Assert.Equal((10, true), (system.Particles.Length, system.IsPlaying));
        // Many screens show an effect and then play it: that is one effect.
        system.Play();
        stage.Frames(10);
        Assert.Equal(20, system.Particles.Length);
        stage.Frames(10);
        Assert.Equal(14, system.Particles.Length, 1.0);
        stage.Frames(30);
        Assert.Equal((0, false), (system.Particles.Length, system.IsPlaying));
        effect.Hide();
        effect.Show();
        Assert.Equal(10, system.Particles.Length);
    }

    [Fact]
    public void A_pause_holds_it_and_stopping_lets_the_last_ones_fly()
    {
        system.PlaysOnEnabled = false;
        system.Loops = true;
        effect.Show();
        stage.Frames(5);
        Assert.Equal(0, system.Particles.Length);
        system.Play();
        stage.Frames(5);
        GameClock.Scale = 0;
        var place = system.Particles[0].Position;
        stage.Frames(60);
        Assert.Equal((15, place), (system.Particles.Length, system.Particles[0].Position));
        GameClock.Scale = 1;
        stage.Frames(120);
        Assert.True(system.IsPlaying);
        system.Stop();
        Assert.NotEqual(0, system.Particles.Length);
        stage.Frames(20);
        Assert.Equal(0, system.Particles.Length);
    }

    [Fact]
    public void Single_particles_can_be_moved_and_a_trail_stays_behind()
    {
        (system.Rate, system.Speed, system.StaysInWorld) = (0, (0, 0), true);
        effect.Show();
        stage.Frames(1);
        foreach (ref var particle in system.Particles)
            particle.Position = new(30, 0);
        effect.LocalPosition = new(100, 0, 0);
        effect.Angle = 90;
        stage.Frames(1);
        var place = effect.ToWorld(new(system.Particles[3].Position, 0)) * Camera.UnitsPerWorld;
        Assert.Equal(0, Vector3.Distance(new(30, 0, 0), place), 0.01f);
    }

    [Fact]
    public void A_copy_plays_the_same_effect_for_itself()
    {
        system.StarBurst().Rate = 0;
        effect.Show();
        stage.Frames(5);
        var copy = effect.Copy().Get<ParticleSystem>();
        Assert.Equal((18, 0f), (copy.Particles.Length, copy.Particles[0].Age));
        Assert.Same(system.Pictures[0], copy.Pictures[0]);
        Assert.Equal(system.Colors, copy.Colors);
        copy.Clear();
        Assert.Equal(18, system.Particles.Length);
    }

    [Fact]
    public void Ready_effects_all_show_something_and_streams_go_on()
    {
        foreach (var (ready, streams) in new (Action<ParticleSystem>, bool)[]
        {
            (it => it.Confetti(), false), (it => it.StarBurst(), false), (it => it.Smoke(), false), (it => it.Coins(), false),
            (it => it.Splash(), false),
            (it => it.Sparkle(), true), (it => it.Bubbles(), true), (it => it.Flame(), true), (it => it.Hearts(), true),
        })
        {
            var each = new SceneObject("ready", effect.Parent).Add(new ParticleSystem { Enabled = false });
            ready(each);
            each.Enabled = true;
            stage.Frames(30);
            Assert.NotEqual(0, each.Particles.Length);
            stage.Frames(300);
            Assert.Equal(streams, each.Particles.Length > 0);
        }
    }
}
