using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus.Older.Ring;

namespace Tolvik.Screens.Menus.Older.Tiers;

/// <summary>A camera that a swipe sends up or down. It goes on until it meets a planet, or the end of its way.</summary>
public sealed class MoveCamTouch : SwipeReader, IContacted
{
    /// <summary>World units a second.</summary>
    public float orgSpeed = 0.15f;

    /// <summary>The ends of its way, in the world.</summary>
    public float clampUp = 3.5f, clampDown;

    [NotCopied] public float speed;

    /// <summary>Whether the camera goes down. It does so after a swipe up, so that the picture follows the finger.</summary>
    [NotCopied] public bool go;

    public void OnContactBegin(Collider own, Collider other) => Meet(other.Object, isHere: true);

    public void OnContactEnd(Collider own, Collider other) => Meet(other.Object, isHere: false);

    protected override void OnCreated()
    {
        (minimumSwipeDistance, maximumSwipeTime) = (50, 0.5f);
        (OnSwipeUp, OnSwipeDown) = (() => Go(down: true), () => Go(down: false));
    }

    protected override void Update()
    {
        DetectSwipe();
        var place = Object.Position;
        Object.Position = place with { Y = Math.Clamp(place.Y + (go ? -speed : speed) * GameClock.FrameTime, clampDown, clampUp) };
    }

    private void Go(bool down) => (go, speed) = (down, orgSpeed);

    private void Meet(SceneObject thing, bool isHere)
    {
        if (thing.Tag != Tagger.Planets)
            return;
        if (isHere)
            speed = 0;
        if (thing.Find<SpriteAlphaController>() is { } fading)
            fading.AlphaControllerSwith = isHere;
        if (thing.Find<SpriteScaleControll>() is { } growing)
            growing.SpriteScaleSwithc = isHere;
    }
}

/// <summary>Fades what belongs to a planet in and out.</summary>
public sealed class SpriteAlphaController : Behaviour
{
    public Sprite[] sprites;
    public float fadeSpeed = 2;

    [NotCopied] public float alpha;

    public bool AlphaControllerSwith { get; set; }

    public void OffSprite() => Fade(0);

    protected override void Update() => Fade(Kit.Lerp(alpha, AlphaControllerSwith ? 1 : 0, fadeSpeed * GameClock.FrameTime));

    private void Fade(float to)
    {
        alpha = to;
        foreach (var sprite in sprites)
            sprite.Alpha = alpha;
    }
}

/// <summary>Lets a sprite grow while it is switched on.</summary>
public sealed class SpriteScaleControll : Behaviour
{
    public SceneObject trgt;
    public float speed = 2, scaleXRatio = 1.3f, scaleYRatio = 1.3f;

    /// <summary>It comes in from this size.</summary>
    public float scaleX, scaleY;

    private float OrgX, OrgY;

    public bool SpriteScaleSwithc { get; set; }

    protected override void Start() => (OrgX, OrgY) = (trgt.LocalScale.X, trgt.LocalScale.Y);

    protected override void Update()
    {
        var part = speed * GameClock.FrameTime;
        scaleX = Kit.Lerp(scaleX, SpriteScaleSwithc ? scaleXRatio : OrgX, part);
        scaleY = Kit.Lerp(scaleY, SpriteScaleSwithc ? scaleYRatio : OrgY, part);
        trgt.LocalScale = trgt.LocalScale with { X = scaleX, Y = scaleY };
    }
}

/// <summary>Goes round its target, in space.</summary>
public sealed class SolarCamera : Behaviour
{
    /// <summary>Degrees a second.</summary>
    public float snapSpeed = 20;

    public bool clockWise = true, rotate = true;
    public SceneObject trgt;

    protected override void Update()
    {
        if (!rotate)
            return;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians((clockWise ? 1 : -1) * snapSpeed * GameClock.FrameTime));
        Object.Position = trgt.Position + Vector3.Transform(Object.Position - trgt.Position, turn);
    }
}
