using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>The bolt flies on from the muzzle and fades. Nothing but an asteroid stops it.</summary>
public sealed class P326_Bullet : Behaviour, IContacted
{
    /// <summary>Interface units a second, and seconds.</summary>
    public const float Speed = 500, FlightTime = 1;

    private float flown;

    /// <summary>The asteroid that was hit; null while the bolt flies and after a miss.</summary>
    [NotCopied] public P326_Asteroid? Hit { get; private set; }

    public void Fire()
    {
        (flown, Hit) = (0, null);
        Place();
        Object.Show();
    }

    public void OnContactBegin(Collider own, Collider other)
    {
        if (Hit is not null || other.Object.Find<P326_Asteroid>() is not { } asteroid)
            return;
        Hit = asteroid;
        Object.Hide();
    }

    protected override void Update()
    {
        flown += GameClock.FrameTime;
        Place();
        if (flown >= FlightTime)
            Object.Hide();
    }

    private void Place()
    {
        Object.LocalPosition = new(0, Speed * flown, 0);
        Object.LocalScale = new(Math.Max(0, 1 - flown / FlightTime));
    }
}
