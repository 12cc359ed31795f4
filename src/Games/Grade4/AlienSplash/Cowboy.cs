using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>Who shoots with water, and what is left of it.</summary>
public sealed class Cowboy : Behaviour
{
    /// <summary>Of a drop, from the pistol to where it lands.</summary>
    public const float FlightTime = 0.12f;

    public Hero hero;
    public Sprite pistol;
    public SceneObject sweat, wet;

    /// <summary>The splash where a shot lands.</summary>
    public Sprite boom;

    /// <summary>The one in flight, and those that are left.</summary>
    public SceneObject drop;
    public SceneObject[] bullets = [];
    public Label ammocountlabel;

    public void Stand()
    {
        sweat.Hide();
        wet.Hide();
        boom.Object.Hide();
    }

    public void Shoot(Vector2 at)
    {
        boom.At(at.X, at.Y);
        boom.Object.Replay();
        StartRoutine(RunFlight(at));
        pistol.Animated().Play("Shoot", 0);
        Feel.Hear("squirt");
    }

    private IEnumerator<Wait> RunFlight(Vector2 at)
    {
        drop.MoveTo(pistol.Object.X, pistol.Object.Y + pistol.Height / 2, 0);
        drop.Show();
        yield return drop.MoveTo(at.X, at.Y, FlightTime);
        drop.Hide();
    }

    public void GetWet()
    {
        sweat.Hide();
        wet.Replay();
        hero.Answer(isRight: false);
    }

    /// <summary>The drops go from left to right.</summary>
    public void ShowShots(int left)
    {
        ammocountlabel.Text = $"{Math.Max(0, left)}";
        foreach (var (i, bullet) in bullets.Index())
            bullet.Active = i >= bullets.Length - left;
    }
}
