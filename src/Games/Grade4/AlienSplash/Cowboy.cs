using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>Who shoots with water, and what is left of it.</summary>
public sealed class Cowboy : Behaviour
{
    public Hero hero;
    public Sprite pistol;
    public SceneObject sweat, wet;

    /// <summary>The splash where a shot lands.</summary>
    public Sprite boom;

    public Drop drop;

    /// <summary>The drops that are left.</summary>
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
        drop.Fly(pistol.Object.ToWorld(new(0, pistol.Height / 2, 0)), Object.ToWorld(new(at, 0)));
        pistol.Animated().Play("Shoot", 0);
        Feel.Hear("squirt");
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
