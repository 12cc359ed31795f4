using Tolvik.Engine;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>The friend sits on one end. With the muncher on the other it is level only if both have the same number.</summary>
public sealed class Seesaw : Behaviour
{
    /// <summary>Degrees, and the time in which it tips.</summary>
    public const float Tilt = 7, TippingTime = 0.4f;

    public SceneObject plank;

    /// <summary>Where the muncher sits.</summary>
    public SceneObject seat;

    public Muncher friend;

    /// <summary>The friend waits alone.</summary>
    public void Wait(int number, int foods)
    {
        friend.Show(number, foods, atOnce: true);
        plank.TurnTo(Tilt, 0);
    }

    /// <summary>The bigger number goes down.</summary>
    public void Weigh(Muncher muncher, int balance)
    {
        muncher.Object.SetParent(seat, Keep.World);
        muncher.Object.MoveTo(0, 0, TippingTime);
        muncher.Object.SwingTo(0, TippingTime);
        plank.TurnTo(-balance * Tilt, TippingTime, Ease.BackOut);
    }
}
