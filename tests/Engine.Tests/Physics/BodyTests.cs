using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests;

[Scene("Test.Bodies")]
public sealed class BodyScene : SceneDesign
{
    protected override void Build()
    {
        var floor = Part<BoxCollider>("floor", 0, -500);
        floor.Size = new(1000, 100);
        floor.IsTrigger = false;
    }
}

public sealed class BodyTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Bodies");
    private readonly SceneObject floor;

    public BodyTests() => floor = stage.Find("floor");

    public void Dispose() => stage.Dispose();

    private Body Ball(float x, float y, float radius = 50) => Solid(x, y, new CircleCollider { Radius = radius });

    private Body Box(float x, float y) => Solid(x, y, new BoxCollider());

    private Body Solid(float x, float y, Collider collider)
    {
        var thing = new SceneObject("piece", floor.Parent) { LocalPosition = new(x, y, 0) };
        thing.Add(collider).IsTrigger = false;
        thing.Add<ContactProbe>();
        return thing.Add<Body>();
    }

    [Fact]
    public void A_ball_falls_as_gravity_says_and_lies_still_on_the_floor()
    {
        var ball = Ball(0, 400);
        ball.GravityScale = 0.2f;
        stage.Frames(30);
        // Half of 0.2 × 9.81 × 0.5², in world units of 960; the solver's steps make it a little more.
        Assert.InRange(400 - ball.Object.Y, 235, 250);
        stage.Frames(240);
        Assert.Equal(-400, ball.Object.Y, 1f);
        Assert.Equal("piece +floor", ContactProbe.Take());
        var place = ball.Object.LocalPosition;
        Garbage.IsNotLeftBy(() => stage.Frames(60));
        Assert.Equal((place, Vector2.Zero), (ball.Object.LocalPosition, ball.Velocity));
    }

    [Fact]
    public void A_bounce_is_reported_though_the_ball_is_away_when_the_step_ends()
    {
        var ball = Ball(0, 0);
        ball.Bounce = 1;
        ball.Velocity = new(0, -8);
        ball.GravityScale = 0;
        stage.Frames(30);
        Assert.True(ball.Velocity.Y > 7);
        Assert.Equal("piece +floor, piece -floor", ContactProbe.Take());
    }

    [Fact]
    public void Code_may_move_a_body_and_fingers_hold_it()
    {
        var ball = Ball(0, -400);
        var piece = ball.Object.Add<DragPiece>();
        stage.Frames(30);
        ball.Object.LocalPosition = new(200, 300, 0);
        stage.Frames(20);
        Assert.InRange(ball.Object.Y, -399, 290);
        Assert.Equal(200, ball.Object.X, 0.1f);
        Hold(piece, true);
        ball.Object.LocalPosition = new(0, 300, 0);
        stage.Frames(60);
        Assert.Equal(new Vector3(0, 300, 0), ball.Object.LocalPosition);
        Hold(piece, false);
        stage.Frames(5);
        Assert.InRange(ball.Object.Y, 200, 299.9f);
    }

    [Fact]
    public void What_is_carried_pushes_what_lies_in_its_way()
    {
        var (pusher, load) = (Box(-200, -400), Box(0, -400));
        pusher.Kind = BodyKind.Kinematic;
        stage.Frames(30);
        pusher.Object.MoveTo(100, -400, 1);
        stage.Frames(62);
        Assert.Equal(100, pusher.Object.X);
        Assert.InRange(load.Object.X, 198, 300);
    }

    [Fact]
    public void A_kick_moves_a_heavy_body_less_and_damping_slows_it()
    {
        var (light, heavy) = (Ball(0, 300), Ball(0, 0));
        (light.GravityScale, heavy.GravityScale, heavy.Mass) = (0, 0, 4);
        light.Kick(new(1, 0));
        heavy.Kick(new(1, 0));
        stage.Frames(31);
        Assert.Equal(480, light.Object.X, 20f);
        Assert.Equal(light.Object.X / 4, heavy.Object.X, 1f);
        light.Damping = 3;
        stage.Frames(60);
        Assert.InRange(light.Velocity.X, 0.01f, 0.1f);
    }

    [Fact]
    public void A_spring_flings_a_ball_past_its_anchor_and_back()
    {
        var ball = Ball(0, 0);
        ball.GravityScale = 0;
        var spring = ball.Object.Add<Spring>();
        spring.To = new("anchor", floor.Parent) { LocalPosition = new(0, 200, 0) };
        spring.Frequency = 1;
        var highest = 0f;
        for (var i = 0; i < 60; i++)
        {
            stage.Frames(1);
            highest = Math.Max(highest, ball.Object.Y);
        }
        Assert.Equal(400, highest, 8f);
        Assert.Equal(0, ball.Object.Y, 20f);
        spring.Enabled = false;
        ball.Velocity = new(0, 0.1f);
        stage.Frames(30);
        Assert.Equal(0.1f, ball.Velocity.Y, 0.001f);
    }

    [Fact]
    public void Bodies_may_grow_from_nothing_turn_and_go()
    {
        var box = Box(0, 200);
        box.Object.Angle = 30;
        box.Object.LocalScale = Vector3.Zero;
        box.GravityScale = 0;
        stage.Frames(5);
        box.Object.ScaleTo(1, 0.3f);
        stage.Frames(20);
        box.GravityScale = 1;
        stage.Frames(240);
        // It fell on a corner and came to lie on a side.
        Assert.Equal(-400, box.Object.Y, 2f);
        Assert.Equal(0, MathF.IEEERemainder(box.Object.Angle, 90), 2f);
        floor.Hide();
        stage.Frames(30);
        Assert.True(box.Object.Y < -600);
        box.Object.Destroy();
        stage.Frames(5);
        Assert.Empty(stage.Errors);
    }

    private static void Hold(DragPiece piece, bool held) => piece.OnPress(held);
}
