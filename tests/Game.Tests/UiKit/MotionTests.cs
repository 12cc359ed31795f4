/*
 * Runs small moving parts (pulses, tweens, picture sequences, spawners, particles, triggers) for a
 * set number of frames and checks where they end up. xUnit makes a new MotionTests for each test
 * case, so each has its own stage with the Test.Workshop scene, and Dispose ends it. Tests build
 * their objects in that scene by hand, then alternate between changing them and letting time pass.
 * Time is counted at 60 frames a second, which the limits in the tests rest on.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

/// <summary>
/// The spawner test names this template as its resourceName and looks up the label by its name, so
/// both names must match.
/// </summary>
[Template("Test/Points")]
sealed class PointsTemplate : TemplateDesign
{
    protected override void Build() => Label("Label", "");
}

[Scene("Test.Workshop")]
sealed class WorkshopScene : GameDesign
{
    /// <summary>
    /// The spawner test expects the spawned copies as children of this tagged group.
    /// </summary>
    protected override void Build() => Group("GameManager").Tag = "GameManager";
}

public sealed class MotionTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Workshop");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_pulse_that_is_cut_short_leaves_the_size_alone()
    {
        var thing = new SceneObject("thing") { LocalScale = new(2) };
        thing.Add<ScaleUpDownOnEnable>();
        stage.Seconds(0.1f);
        Assert.NotEqual(new(2), thing.LocalScale);
        // Hidden in mid-pulse, when the size differs from 2. Were that passing size taken for the
        // resting one, the size would drift with each showing.
        thing.Hide();
        stage.Seconds(0.5f);
        Assert.Equal(new(2), thing.LocalScale);
        thing.Show();
        stage.Seconds(0.5f);
        Assert.Equal(new(2), thing.LocalScale);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 0.5f)]
    public void Tweens_replay_when_their_object_is_shown(bool needToCache, float place)
    {
        var thing = new SceneObject("thing");
        thing.Add<ReplayTweenOnEnable>().needToCache = needToCache;
        // This first round of hiding and showing comes before the tween exists. With needToCache
        // the remembered tweens can't include it, so it isn't replayed and the thing stays at 0;
        // without, it is found anew and is halfway after half a second.
        thing.Hide();
        thing.Show();
        var tween = thing.Add<PositionTween>();
        tween.To = new(1, 0, 0);
        thing.Hide();
        thing.Show();
        stage.Seconds(0.5f);
        Assert.Equal(place, thing.X, 0.02f);
    }

    [Theory]
    [InlineData(2, "aabbb")]
    [InlineData(0, "b")]
    public void Pictures_follow_one_another(uint framesPerSprite, string shown)
    {
        var (a, b) = (Look.Circle(10), Look.Circle(20));
        var thing = new SceneObject("thing");
        // Hidden while it is put together, so that the animation first runs with its pictures and
        // frame count in place.
        thing.Hide();
        var sprite = thing.Add<Sprite>();
        var animation = thing.Add<AnimatingUI2DSprite>();
        (animation.spriteList, animation.framesPerSprite) = ([a, b], framesPerSprite);
        thing.Show();
        var seen = "";
        // Goes through the pattern twice to show that it repeats. With 2 frames per sprite a round
        // takes five frames, two of a and three of b; with 0 just b is seen.
        for (var i = 0; i < shown.Length * 2; i++)
        {
            stage.Frames(1);
            seen += sprite.Picture == a ? 'a' : 'b';
        }
        Assert.Equal(shown + shown, seen);
    }

    [Fact]
    public void An_eye_closes_and_opens_again()
    {
        var lid = new SceneObject("lid").Add<Sprite>();
        // The lid closes by its FillAmount, which the loop below reads, hence the filled kind.
        lid.Kind = SpriteKind.Filled;
        var eye = lid.Object.Add<EyeBlinkScript>();
        (eye.secPerBlink, eye.blinkSpeed, eye.isActivated) = (1, 10, true);
        var closed = new List<int>();
        // Runs 150 frames, 2.5 seconds. Frames stands first in the condition, so a frame passes on
        // each round whatever the rest gives. A closed lid is noted again only after more than 10
        // frames, so one blink isn't counted twice.
        for (var frame = 0; frame < 150; frame++)
            if (stage.Frames(1) is not null && lid.FillAmount > 0.8f && (closed.Count == 0 || frame > closed[^1] + 10))
                closed.Add(frame);
        Assert.Equal(2, closed.Count);
        // A second is 60 frames, so the gap expected between blinks is somewhat longer than
        // secPerBlink.
        Assert.InRange(closed[1] - closed[0], 65, 80);
    }

    [Fact]
    public void A_spawner_that_begins_anew_doesnt_work_twice_as_fast()
    {
        var spawner = new SceneObject("spawner") { LocalPosition = new(3, 4, 0) }.Add<SpawnerScript>();
        // Switched off until its fields are set, so that it doesn't begin with its defaults.
        spawner.Enabled = false;
        (spawner.resourceName, spawner.time, spawner.repeatRate) = ("Test/Points", 0.5f, 1);
        spawner.Enabled = true;
        stage.Seconds(0.4f);
        // The count starts again at 0.4 s, giving copies at about 0.9, 1.9 and 2.9 before the end
        // at 3.1. Had the first count gone on beside it, 0.5, 1.5 and 2.5 would make six.
        spawner.RefreshSpawnTime();
        stage.Seconds(2.7f);
        var made = stage.Find("GameManager").Children;
        Assert.Equal(3, made.Count);
        // A copy whose label has three characters must have a scale of 2.5. For other lengths the
        // scale is compared with itself, so just the place counts.
        Assert.All(made, points => Assert.Equal((points.Find("Label")!.Get<Label>().Text.Length == 3 ? 2.5f : points.LocalScale.X, new Vector3(3, 4, 0)), (points.LocalScale.X, points.LocalPosition)));
    }

    [Fact]
    public void Particles_are_drawn_to_a_place_late_in_their_lives()
    {
        var system = new SceneObject("system") { LocalPosition = new(5, 0, 0) }.Add<ParticleSystem>();
        (system.Lifetime, system.Speed) = ((1, 1), (0, 0));
        var magnet = new SceneObject("magnet") { LocalPosition = new(5, 8, 0) }.Add<ParticleAttractor>();
        (magnet.AffectedParticles, magnet.ActivationTreshold) = (system, 0.5f);
        system.Emit(1);
        // 29 frames are just short of half the one-second life, the threshold, so nothing may have
        // moved yet.
        stage.Frames(29);
        Assert.Equal(Vector2.Zero, system.Particles[0].Position);
        stage.Frames(29);
        // Near the end of its life the particle is at the magnet. Places are relative to the
        // system, so the target is 8 up and the shared x of 5 doesn't appear.
        Assert.Equal(8, system.Particles[0].Position.Y, 0.01f);
    }

    [Fact]
    public void What_comes_into_the_trigger_disappears_and_is_gone_a_second_later()
    {
        new SceneObject("pit").Add<DestroyOnContact>().Object.Add<BoxCollider>().Size = new(1, 1);
        var ball = new SceneObject("ball") { LocalPosition = new(3, 0, 0) };
        ball.Add<BoxCollider>().Size = new(1, 1);
        // The boxes are 1 wide and 3 apart, so they don't touch during these frames; the contact
        // comes from the move after them.
        stage.Frames(3);
        ball.LocalPosition = default;
        stage.Frames(4);
        // Two stages are told apart: first the ball is merely switched off and still exists, and a
        // second later it is destroyed.
        Assert.Equal((true, false), (ball.Exists(), ball.Active));
        stage.Seconds(1);
        Assert.False(ball.Exists());
    }
}
