using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>Holds the batteries under its lid.</summary>
public sealed class ChargeBox : Behaviour
{
    private const string Closed = "Closed", Opening = "BoxOpen", Opened = "Open";

    public MaximumChargeHolding holding;
    public Animator lid;

    public void Close()
    {
        Object.MoveTo(0, 0, 0);
        lid.Play(Closed);
        holding.Arm();
    }

    public void Open()
    {
        lid.Play(Opening);
        Feel.Hear("open");
    }

    /// <summary>Into the floor, to make room for the batteries; for the entry all the way.</summary>
    public void Sink(bool isOut) => Object.MoveTo(0, isOut ? -500 : -205, 0.5f, Ease.InOut);

    /// <summary>The lid jumps up and slides behind the box.</summary>
    public static Animator Dress(SceneObject lid) => lid.Animated()
        .State(Closed, clip => clip.Offset((0, 0, 0)))
        .State(Opening, clip => clip.Wobble(0, 0.6f, 4)
            .Offset((0, 0, 0), (0.6f, 0, 0), (0.9f, 0, 130), (1.5f, 1300, 260)).Eased(Ease.InOut)).Then(Opened)
        .State(Opened, clip => clip.Offset((0, 1300, 260)));
}
