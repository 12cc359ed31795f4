using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>The barrel that serves one apple at a time.</summary>
public sealed class AppleDispenser : Behaviour
{
    public const string PopOut = "TolvpleDispenser_ApplePopOut", Still = "Null";

    public static readonly Vector3 Seat = new(-5, 325, 0);

    public Animator barrel;

    private Routine? dispensing;

    /// <summary>The apple that waits on the barrel, or that the child is carrying away from it.</summary>
    [NotCopied] public TolvplePie_Tolvple? Apple { get; set; }

    /// <summary>Does nothing while it has an apple, or one is on its way.</summary>
    public void Dispense(Func<TolvplePie_Tolvple> newApple, float seconds)
    {
        if (Apple is null && dispensing is not { Running: true })
            dispensing = StartRoutine(DispenseIEnum(newApple, seconds));
    }

    public void Clear()
    {
        dispensing?.Stop();
        Apple?.Object.Destroy();
        Apple = null;
        barrel.Play(Still);
    }

    private IEnumerator<Wait> DispenseIEnum(Func<TolvplePie_Tolvple> newApple, float seconds)
    {
        barrel.Play(PopOut);
        Feel.Hear(Resources.Sound(PieSounds.DispenserCharge));
        yield return seconds;
        Apple = newApple();
        Apple.Object.SetParent(Object, Keep.World);
        Apple.Object.LocalPosition = Seat;
        Apple.Object.Pop(0.4f);
        Apple.Offer();
        barrel.Play(Still);
    }
}
