using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>It flies from the machine to its nest. Without one it falls asleep at the ledge, where it stays to be counted.</summary>
public sealed class P120_Fly : Behaviour
{
    private const float Hatching = 0.15f, Fading = 1, Pale = 0.7f;

    /// <summary>Units per second.</summary>
    public float speed = 420;

    public Sprite body;
    public SceneObject wings, eye, deadEye, mouth;

    private Vector3 target;

    [NotCopied] public bool isReadyToFly { get; private set; }

    /// <summary>In its nest, or asleep.</summary>
    public bool IsAtRest => !isReadyToFly || Object.LocalPosition == target;

    public void Reset()
    {
        isReadyToFly = false;
        Object.Hide();
    }

    public void SetOut(Vector2 from, Vector2 to, float size, Tint tint)
    {
        (target, isReadyToFly, body.Picture) = (new(to, 0), true, CloneArt.Body(tint));
        Look(awake: true);
        Object.LocalPosition = new(from, 0);
        Object.LocalScale = default;
        Object.Alpha = 1;
        Object.Show();
        Object.ScaleTo(size, Hatching);
    }

    protected override void Update()
    {
        if (!isReadyToFly)
            return;
        Object.LocalPosition = Kit.MoveTowards(Object.LocalPosition, target, speed * GameClock.FrameTime);
        if (Object.Y < NestField.Ledge)
            FallAsleep();
    }

    private void FallAsleep()
    {
        isReadyToFly = false;
        Feel.Hear("fly-asleep");
        Look(awake: false);
        Object.FadeTo(Pale, Fading);
    }

    private void Look(bool awake)
    {
        (wings.Active, eye.Active, deadEye.Active) = (awake, awake, !awake);
        mouth.LocalScale = new(1, awake ? 1 : -1, 1);
    }
}
