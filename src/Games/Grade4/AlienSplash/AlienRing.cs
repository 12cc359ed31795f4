using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>
/// The three aliens ride in a ring over three places, and rest above each. One after the other comes above its own place: there
/// its light goes on, and there alone it can be hit.
/// </summary>
public sealed class AlienRing : Behaviour
{
    /// <summary>How far the outer places are from the middle one.</summary>
    public const float Apart = 318;

    /// <summary>
    /// They go on in two hops. The light goes out as the first begins, but a shot still hits until it ends: whoever is that late
    /// has seen the light. Between the hops a shot hits nobody.
    /// </summary>
    private const float Resting = 0.95f, Hop = 0.2f, Between = 0.2f, Step = Resting + 2 * Hop + Between, Round = 3 * Step;

    /// <summary>How large an alien is in its light.</summary>
    private const float Swollen = 1.14f;

    /// <summary>From an outer place to beyond the edge.</summary>
    private const float Out = 390;

    /// <summary>In the order of <see cref="Relation"/>.</summary>
    public SignAlien[] aliens = [];
    public SceneObject[] lights = [];

    /// <summary>In the tutorial this one stays longer in its light, so who copies the hand is in time.</summary>
    public Relation? awaited;

    private float ridden;
    private bool rides;

    /// <summary>The alien that a shot would hit now.</summary>
    public SignAlien? InSight => aliens.FirstOrDefault(alien => alien.IsInWindow);

    /// <summary>The awaited one is in its light, and will be for a while.</summary>
    public bool HasJustCome => CameWithin(Resting / 2);

    public void Ride()
    {
        foreach (var alien in aliens)
            alien.Ready();
        rides = true;
        Advance(0);
    }

    public void Stop() => rides = false;

    protected override void Start() => Advance(0);

    protected override void Update()
    {
        if (rides)
            Advance(GameClock.FrameTime * (CameWithin(Resting) ? 0.15f : 1));
        foreach (var (light, alien) in lights.Zip(aliens))
        {
            var isLit = rides && alien.IsInWindow && Since(alien) is <= Resting or > Step;
            if (light.Active == isLit)
                continue;
            light.Active = isLit;
            alien.figure.Object.ScaleTo(isLit ? Swollen : 1, Hop);
        }
    }

    private bool CameWithin(float seconds) => awaited is { } sign && Since(aliens[(int)sign]) < seconds;

    /// <summary>Seconds of riding since it came above its own place.</summary>
    private float Since(SignAlien alien) => (ridden + Round - alien.Turn * Step) % Round;

    /// <summary>They go to the left, and come back from the right.</summary>
    private void Advance(float seconds)
    {
        ridden = (ridden + seconds) % Round;
        foreach (var alien in aliens)
        {
            // 0 is the right place, 1 the middle one, 2 the left one. The first has its own on the left, the last on the right.
            var place = (2 - alien.Turn + Since(alien) / Step) % 3;
            var from = (int)place;
            var moved = (place - from) * Step - Resting;
            var way = (Hopped(moved) + Hopped(moved - Hop - Between)) / 2;
            var x = from < 2 ? Apart * (1 - from - way) : way < 0.5f ? -Apart - 2 * way * Out : Apart + 2 * (1 - way) * Out;
            alien.Object.LocalPosition = new(x, 0, 0);
        }

        static float Hopped(float seconds) => Ease.InOut(Math.Clamp(seconds / Hop, 0, 1));
    }
}

/// <summary>One of the three, with its sign.</summary>
public sealed class SignAlien : Behaviour
{
    public Relation sign;
    public Sprite figure;
    public SceneObject sweat, splash;

    /// <summary>Between these two places it can be hit.</summary>
    private (float From, float To) Window => sign switch { Relation.Equal => (164, 469), Relation.More => (-158, 153), _ => (-481, -166) };

    public bool IsInWindow => Object.X >= Window.From && Object.X <= Window.To;

    /// <summary>Which one it is to come above its own place: 0, 1 or 2.</summary>
    public int Turn => sign switch { Relation.Less => 0, Relation.More => 1, _ => 2 };

    public void Ready()
    {
        Object.MoveTo(Object.LocalPosition, 0);
        Object.ScaleTo(1, 0);
        Object.Show();
        sweat.Hide();
        splash.Hide();
        figure.Picture = AlienArt.Alien(sign, AlienMood.Merry);
    }

    /// <summary>The alien that was hit is thrown up a little, and stretched for a moment.</summary>
    public void TakeDown()
    {
        const float thrown = 0.15f, height = 40;
        figure.Picture = AlienArt.Alien(sign, AlienMood.Dizzy);
        splash.Replay();
        Object.LocalScale = new(0.8f, 1.3f, 1);
        Object.MoveTo(Object.X, height, thrown);
    }

    public void Recover() => Object.ScaleTo(1, 0.1f);

    /// <summary>Rises above the proof.</summary>
    public void MakeRoom()
    {
        const float rising = 0.3f, height = 146, size = 0.56f;
        Object.MoveTo(Object.X, height, rising);
        Object.ScaleTo(size, rising);
    }

    public void TakeFright()
    {
        figure.Picture = AlienArt.Alien(sign, AlienMood.Frightened);
        sweat.Show();
    }

    public void Flee() => Object.MoveTo(Object.X, 2000, 2, Ease.In);

    public void Attack(Vector2 at) => Object.MoveTo(at.X, at.Y, 1, Ease.InOut);
}
