using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SpaceshipDuel;

/// <summary>Waits on a wing, and flies up until it meets the enemy.</summary>
public sealed class Bullet_VezerEzazuro : Behaviour, IContacted
{
    private const float Speed = 1100;

    public SceneObject missileObject, flameObject, explosionEffect;
    public Vector2 resetPosition;

    private bool flies;

    [NotCopied] public bool isHit { get; private set; }

    public void ResetBullet()
    {
        flies = isHit = false;
        Object.LocalPosition = new(resetPosition, 0);
        explosionEffect.Hide();
        flameObject.Hide();
        missileObject.Show();
    }

    public void Fly()
    {
        flies = true;
        flameObject.Show();
    }

    public void OnContactBegin(Collider own, Collider other)
    {
        if (!flies || isHit || other.Object.Name != EnemyShip_VezerEzazuro.ColliderName)
            return;
        isHit = true;
        missileObject.Hide();
        flameObject.Hide();
        explosionEffect.Replay();
    }

    protected override void Update()
    {
        if (flies && !isHit)
            Object.LocalPosition += new Vector3(0, Speed * GameClock.FrameTime, 0);
    }
}

/// <summary>A beam that grows down out of the enemy until it meets the player's ship.</summary>
public sealed class Laser_VezerEzazuro : Behaviour, IContacted
{
    /// <summary>How many times its own length the beam grows in a second.</summary>
    private const float Speed = 2.4f;

    private static readonly Vector3 NoLength = new(1, 0, 1);

    public SceneObject explosionEffect;

    private bool shoots;

    [NotCopied] public bool isHit { get; private set; }

    public void ResetLaser()
    {
        shoots = isHit = false;
        Object.LocalScale = NoLength;
        Object.Show();
    }

    public void ShootLaser() => shoots = true;

    protected override void Start() => ResetLaser();

    public void OnContactBegin(Collider own, Collider other)
    {
        if (!shoots || isHit || other.Object.Name != PlayerShip_VezerEzazuro.ColliderName)
            return;
        isHit = true;
        Object.Hide();
        explosionEffect.Replay();
    }

    protected override void Update()
    {
        if (shoots && !isHit)
            Object.LocalScale += new Vector3(0, Speed * GameClock.FrameTime, 0);
    }
}
