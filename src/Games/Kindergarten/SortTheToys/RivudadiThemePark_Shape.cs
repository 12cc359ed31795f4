using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>One toy of the pool. The machine carries it; let go, it falls and tumbles, and where it rests it turns its face up.</summary>
public sealed class RivudadiThemePark_Shape : Behaviour, IContacted
{
    /// <summary>Of its picture, and of the round or square thing in it.</summary>
    public const int Size = 180, Diameter = 172, Side = 162;

    private const float CalmSpeed = 0.05f, CalmSpin = 25, RightingSpeed = 600, ReadableScale = 0.78f;

    public Sprite face;
    public Countable countable;
    public Body body;

    /// <summary>One is solid while it falls. The round one also lets a square be hit a little beside its edge.</summary>
    public Collider round, square;

    public AudioClip? landingSound;

    /// <summary>Holds the badge, which is never turned.</summary>
    public SceneObject upright;

    private bool hasLanded;

    [NotCopied] public ToyKind Kind { get; private set; }

    public bool IsCalm => !body.Enabled || hasLanded && body.Velocity.Length() < CalmSpeed && Math.Abs(body.Spin) < CalmSpin;

    private Collider Outline => Kind.IsCircle ? round : square;

    public void Become(ToyKind kind)
    {
        Freeze();
        (round.Enabled, square.Enabled, countable.Enabled) = (false, false, false);
        (Kind, face.Alpha, face.Object.Angle, Object.Angle) = (kind, 1, 0, 0);
        countable.badge.Object.LocalScale = Vector3.One;
        Feel(Mood.Happy);
    }

    public void Feel(Mood mood) => face.Picture = ParkArt.Toy(Kind, mood);

    /// <param name="velocity">Stage units a second. It rolls the way it goes.</param>
    public void Throw(Vector2 velocity)
    {
        (round.Enabled, Outline.Enabled, Outline.IsTrigger) = (true, true, false);
        (body.Enabled, hasLanded) = (true, false);
        (body.Velocity, body.Spin) = (velocity / Camera.UnitsPerWorld, -velocity.X / 2);
    }

    /// <summary>It stays as it lies, and still takes taps.</summary>
    public void Freeze() => (body.Enabled, Outline.IsTrigger) = (false, true);

    /// <summary>A small toy's number grows, to be read without the close look.</summary>
    public void KeepBadgeReadable(float seconds) =>
        countable.badge.Object.ScaleTo(Math.Max(1, ReadableScale / Object.LocalScale.X), seconds);

    public void OnContactBegin(Collider own, Collider other)
    {
        if (hasLanded || own.IsTrigger || other.IsTrigger)
            return;
        hasLanded = true;
        Shared.Feel.Hear(landingSound);
    }

    protected override void LateUpdate()
    {
        upright.Angle = -Object.Angle;
        if (!IsCalm)
            return;
        // A square can only turn by quarters, or it would leave its outline.
        var tilt = Kind.IsCircle ? Object.Angle : MathF.Round(Object.Angle / 90) * 90;
        var step = RightingSpeed * GameClock.FrameTime;
        face.Object.Angle += Math.Clamp(MathF.IEEERemainder(-tilt - face.Object.Angle, 360), -step, step);
    }
}
