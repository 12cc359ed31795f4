using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.SpaceshipDuel;

/// <summary>What both ships do: fly in, hover, and shake in flames when they are hit.</summary>
public abstract class DuelShip : Behaviour
{
    public const string Still = "Still", Hovering = "Hovering", Hit = "Hit";

    public const float EntryTime = 1;

    private const float WayBack = 0.35f;

    public Vector2 startPos, endPos;

    /// <summary>All parts of the ship. The other ship's shots hit it.</summary>
    public Animator hull;
    public SceneObject fireParticle;

    public virtual void ResetPosition()
    {
        TurnOff();
        Object.MoveTo(startPos.X, startPos.Y, 0);
    }

    public void PlayTweenAnim() => Object.MoveTo(endPos.X, endPos.Y, EntryTime, Ease.Out);

    public void PlayIdle() => hull.Play(Hovering);

    public virtual void GetHit()
    {
        hull.Play(Hit);
        fireParticle.Replay();
    }

    public virtual void ResetTurnOffParticle()
    {
        TurnOff();
        Object.MoveTo(startPos.X, startPos.Y, WayBack, Ease.In);
    }

    private void TurnOff()
    {
        fireParticle.Hide();
        hull.Play(Still);
    }
}

public sealed class PlayerShip_VezerEzazuro : DuelShip
{
    public const string ColliderName = "Player Spaceship";

    private const float CatchTime = 0.7f;

    public Hero pilot;
    public Bullet_VezerEzazuro[] bullets = [];

    /// <summary>The place above the pilot's head where he holds the star that he has won.</summary>
    public SceneObject prize;

    public bool isAllBulletsHit => bullets.All(bullet => bullet.isHit);

    public void LaunchBullets()
    {
        foreach (var bullet in bullets)
            bullet.Fly();
    }

    /// <summary>The star leaves the enemy and flies to the pilot.</summary>
    public void Catch(SceneObject loot)
    {
        loot.SetParent(prize, Keep.World);
        loot.MoveTo(0, 0, CatchTime, Ease.InOut);
    }

    public override void ResetPosition()
    {
        base.ResetPosition();
        ResetBullets();
    }

    public override void ResetTurnOffParticle()
    {
        base.ResetTurnOffParticle();
        ResetBullets();
    }

    private void ResetBullets()
    {
        foreach (var bullet in bullets)
            bullet.ResetBullet();
    }
}

public sealed class EnemyShip_VezerEzazuro : DuelShip
{
    public const string ColliderName = "Enemy Spaceship";

    public Label questionLabel;

    public Laser_VezerEzazuro laser;
    public Sprite pilot;
    public Picture merry, startled;

    /// <summary>On the screen while no question is there.</summary>
    public SceneObject flag;

    /// <summary>The stolen star, and the hook on which it hangs.</summary>
    public SceneObject loot, hook;

    public bool isLaserHit => laser.isHit;

    public void ShootLaser() => laser.ShootLaser();

    public override void GetHit()
    {
        base.GetHit();
        pilot.Picture = startled;
    }

    public override void ResetPosition()
    {
        base.ResetPosition();
        pilot.Picture = merry;
        loot.SetParent(hook, Keep.Local);
        loot.MoveTo(0, 0, 0);
        laser.ResetLaser();
    }
}
