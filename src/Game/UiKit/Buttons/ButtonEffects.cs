using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.UiKit;

/// <summary>An icon that sinks while its button is held.</summary>
public sealed class PointerButtonBehaviour : Behaviour, IPressed
{
    public SceneObject iconParent;

    public void OnPress(bool isPressed) => iconParent.LocalPosition = new(0, isPressed ? -10 : 0, 0);
}

/// <summary>Pops in each time it is shown: a little too far, then back.</summary>
public sealed class Juicy_ObjectPop : Behaviour
{
    public float float_Timer1, float_Timer2, float_TimerDuration1, float_TimerDuration2;

    protected override void OnEnabled()
    {
        float_Timer1 = float_Timer2 = 0;
        Object.LocalScale = Vector3.Zero;
        float_TimerDuration1 = float_TimerDuration1 <= 0 ? 0.1f : float_TimerDuration1;
        float_TimerDuration2 = float_TimerDuration2 <= 0 ? 0.1f : float_TimerDuration2;
        StartRoutine(RunPop());
    }

    private IEnumerator<Wait> RunPop()
    {
        while (true)
        {
            yield return Wait.Frame;
            var scale = Object.LocalScale;
            if (scale is { X: < 1, Y: < 1 })
            {
                float_Timer1 += GameClock.FrameTime / float_TimerDuration1;
                Object.LocalScale = new(float_Timer1, float_Timer1, 0);
            }
            else if (scale is { X: > 1, Y: > 1 })
            {
                float_Timer2 += GameClock.FrameTime / float_TimerDuration2;
                scale -= float_Timer2 * (scale - Vector3.One);
                Object.LocalScale = scale is { X: < 1, Y: < 1 } ? new(1, 1, 0) : scale with { Z = 0 };
            }
            else
                yield break;
        }
    }
}

/// <summary>Shrinks under the finger and pops back; the scene binds both to a button.</summary>
public sealed class Juicy_ButtonShrinkPop : Behaviour
{
    [NotCopied] public Vector2 defaultScale;
    public float duration;

    protected override void OnCreated()
    {
        defaultScale = new(Object.LocalScale.X, Object.LocalScale.Y);
        duration = duration <= 0 ? 0.1f : duration;
    }

    public void Tween_Shrink() => Scale(defaultScale, defaultScale * 0.6f);

    public void Tween_Pop() => StartRoutine(RunPop());

    private IEnumerator<Wait> RunPop()
    {
        Scale(Now, defaultScale / 0.8f);
        yield return duration;
        Scale(Now, defaultScale);
    }

    private Vector2 Now => new(Object.LocalScale.X, Object.LocalScale.Y);

    private void Scale(Vector2 from, Vector2 to)
    {
        var tween = Object.Need<ScaleTween>();
        (tween.From, tween.To, tween.Duration) = (new(from, 1), new(to, 1), duration);
        tween.Restart();
    }
}

/// <summary>Takes no second tap for half a second after each release.</summary>
public sealed class SpamPreventScript : Behaviour, IPressed
{
    private const float Pause = 0.5f;

    [NotCopied] public BoxCollider? box2d;

    protected override void Start() => box2d = Object.Find<BoxCollider>();

    public void OnPress(bool isPressed)
    {
        if (isPressed || box2d is null)
            return;
        box2d.Enabled = false;
        // Counts on while the button is hidden, or it would come back dead.
        After(Pause, Unlock);
    }

    private void Unlock() => box2d!.Enabled = true;
}

/// <summary>Leaves a sparkle where the button was tapped.</summary>
public sealed class tapEffectForBtn : Behaviour, IPressed
{
    public void OnPress(bool isPressed)
    {
        if (!isPressed)
            Templates.Make("tapFx", Object);
    }
}

[Template("tapFx")]
sealed class TapEffectTemplate : GameDesign
{
    private const float Length = 0.45f;

    protected override void Build()
    {
        var ring = Sprite("ring", Look.Ring(160, 14), 0, 0).Deep(100);
        ring.Object.LocalScale = new(0.4f);
        ring.Object.ScaleTo(1.5f, Length, Ease.Out);
        ring.Object.FadeTo(0, Length);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            var spark = Sprite("spark", Look.Particle(Bit.Star), 0, 0).Deep(101).Tinted(0xFFE07A);
            spark.Object.MoveTo(cos * 140, sin * 140, Length, Ease.Out);
            spark.Object.FadeTo(0, Length, Ease.In);
        }
        Here.Destroy(Length + 0.1f);
    }
}

/// <summary>The pause menu's way back into the game.</summary>
public sealed class ResumeButtonScript : Behaviour, IPressed
{
    [NotCopied] public Action? onResumeCallback;

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            return;
        BackButtonScript.isEnablePauseMenu = false;
        GameClock.Scale = 1;
        Finder.Tagged("PauseMenu")?.ScaleTo(0, 0.1f, Ease.Out);
        onResumeCallback?.Invoke();
    }
}
