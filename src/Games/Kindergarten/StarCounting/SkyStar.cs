using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>A star with a face. Asleep it is pale; awake it is golden and glows.</summary>
public sealed class SkyStar : Behaviour
{
    public const string Resting = "Rest", Sparkling = "Sparkle", Missed = "Missed";
    public const float SparkleTime = 0.3f;

    /// <summary>The opacity of the gold while it sleeps.</summary>
    public const float BeforeAlpha = 0.5f;

    public SceneObject body, glow;
    public Sprite gold, face;
    public Animator motion;
    public CountBadge badge;

    /// <summary>Only a star in the sky takes taps.</summary>
    public CircleCollider? touch;

    public bool IsAwake
    {
        get => glow.Active;
        set => (glow.Active, gold.Alpha, face.Picture) = (value, value ? 1 : BeforeAlpha, StarArt.Face(value ? Mood.Happy : Mood.Blinking));
    }

    /// <summary>Puts it here, as it was before any tap or flight.</summary>
    public void Set(Vector2 place, float size, bool isAwake)
    {
        const float smallestBadge = 0.78f;
        (Object.LocalPosition, Object.LocalScale, Object.LocalAngles) = (new(place, 0), Vector3.One, Vector3.Zero);
        body.LocalScale = new(size / StarArt.StarSize);
        touch?.Radius = size / 2;
        badge.Object.LocalPosition = new(size * 0.3f, size * 0.38f, 0);
        badge.Object.LocalScale = new(MathF.Max(smallestBadge, size / StarArt.StarSize));
        IsAwake = isAwake;
    }

    public void Sparkle() => motion.Play(Sparkling, 0);

    /// <summary>It was left out: it opens its eyes and waves.</summary>
    public void CallOut()
    {
        face.Picture = StarArt.Face(Mood.Surprised);
        motion.Play(Missed);
    }
}
