using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>The handle on the rail. Let go near an end it is an answer; anywhere else it springs back.</summary>
public sealed class TimeMachineDrag_AL : CarriedPiece
{
    /// <summary>How far from the middle the handle can be drawn.</summary>
    public const float Reach = 185;

    private const string Pulsing = "Pulse", Held = "Held";

    public GameManager_P198_AL manager;

    /// <summary>Pulses while the handle waits.</summary>
    public Animator face;
    public AudioSource audiosource;

    /// <summary>How far from the middle a release counts as an answer.</summary>
    public float submitXThreshold = 180;

    /// <summary>How far the finger has gone past an end: the handle waits there until it comes back.</summary>
    private float beyond;

    /// <summary>The upper ten was chosen last, not the lower one.</summary>
    [NotCopied] public bool IsUp { get; private set; }

    protected override Vector2 Freedom => Vector2.UnitX;

    public void ComeBack(bool isHeard)
    {
        if (isHeard)
        {
            audiosource.Pitch = GameRandom.Range(0.85f, 1.2f);
            audiosource.PlayOneShot(Resources.Sound("release"));
        }
        Object.GlideTo(default);
        face.Play(Pulsing);
    }

    protected override void OnLifted()
    {
        beyond = 0;
        face.Play(Held);
    }

    protected override void OnCarried()
    {
        var wanted = Object.LocalPosition.X + beyond;
        var x = Math.Clamp(wanted, -Reach, Reach);
        (Object.LocalPosition, beyond) = (new(x, 0, 0), wanted - x);
    }

    protected override void OnLetGo(bool byChild)
    {
        if (byChild)
            OnCarried();
        var x = Object.LocalPosition.X;
        if (!byChild || Math.Abs(x) < submitXThreshold)
        {
            ComeBack(isHeard: true);
            return;
        }
        IsUp = x > 0;
        manager.TrySubmit();
    }

    /// <summary>Gives the handle's face its motions.</summary>
    public static Animator Dress(SceneObject face) => face.Animated()
        .State(Pulsing, clip => clip.Pulse(0, 3, 1.2f)).Loop()
        .State(Held, clip => clip.Scale((0, 1), (0.05f, 1.2f)));
}
