using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>The hero asks for charge, and the machine under him tells how much a battery holds.</summary>
public sealed class ChargeMachine : Behaviour
{
    public const float FillTime = 0.6f;

    private const string Null = "Null", Right = "MachineA_Correct", Wrong = "MachineA_Wrong";
    private const float Away = 900, WalkTime = 0.9f;

    private static readonly Color Charge = Tint.Yellow.Lower;

    public Hero hero;
    public SceneObject bubble;
    public Label wish;
    public SnapSlot bay;
    public Animator machine1Animator;
    public Sprite body;

    /// <summary>The battery's charge in the tall gauge.</summary>
    public Sprite fill;
    public int gaugeHeight;

    /// <summary>As much as was asked for.</summary>
    public SceneObject mark;

    private float heroX;

    public void Clear()
    {
        if (heroX == 0)
            heroX = hero.Object.X;
        hero.Object.MoveTo(Away, hero.Object.Y, 0);
        foreach (var thing in new[] { bubble, mark })
            thing.Hide();
        fill.Object.HeightTo(0, 0);
        machine1Animator.Play(Null);
    }

    public void EnterHero()
    {
        Feel.Hear("step");
        hero.Object.MoveTo(heroX, hero.Object.Y, WalkTime, Ease.Out);
    }

    public void Ask(string value, Fraction asked)
    {
        mark.MoveTo(mark.X, ((float)asked - 0.5f) * gaugeHeight, 0);
        mark.Show();
        bubble.Show();
        wish.ShowSum(value);
        Feel.Hear("pop");
    }

    public Tween Measure(Fraction held)
    {
        fill.Color = Charge;
        Feel.Hear("power-up");
        return fill.Object.HeightTo((int)(gaugeHeight * (float)held), FillTime, Ease.Out);
    }

    public void Answer(bool isRight)
    {
        machine1Animator.Play(isRight ? Right : Wrong, 0);
        Feel.Hear(isRight ? "bell" : "power-down");
        hero.Answer(isRight);
    }

    public void Drain() => fill.Object.HeightTo(0, FillTime, Ease.In);

    /// <param name="lights">Stay on until the next question.</param>
    public static void Animate(Animator machine, SceneObject lights) => machine
        .State(Null)
        .State(Right, clip => clip.Jump(20).On(lights).Shown((0, true)))
        .State(Wrong, clip => clip.ShakeNo(0, 0.8f, 14)).Then(Null);
}
