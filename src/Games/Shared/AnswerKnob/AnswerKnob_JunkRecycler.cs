using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// A small knob without an end and without a value: it only tells of steps, one for each <see cref="dragRequirementToSwitch"/>
/// that it is dragged sideways, and one for a tap on an arrow. While an arrow is held, more steps follow. The game decides what a
/// <see cref="Step"/> changes.
/// </summary>
public sealed class AnswerKnob_JunkRecycler : HandControl
{
    /// <summary>A finger that comes to rest has gone further than the last step: too far for a tap, and not as far as another step.</summary>
    private const float Beyond = 0.55f;

    /// <summary>The dial's face.</summary>
    public SceneObject spriteKnob;

    public float dragRequirementToSwitch = 60;

    /// <summary>Turns for each step.</summary>
    public float spriteKnobRotationMultiplier = -1;

    /// <summary>Its arrows stand above and below, not at the sides. It can be dragged along them too.</summary>
    public bool isUpright;

    /// <summary>Steps that were dragged and not taken yet; negative to the left. No more than one is taken in a frame.</summary>
    [NotCopied] public float currentAdjustment { get; private set; }

    /// <summary>1 up or -1 down: the step that <see cref="GameControl.Changed"/> tells of; 0 while a finger has made none.</summary>
    [NotCopied] public int Step { get; private set; }

    protected override bool IsUnmoved => Step == 0 && MathF.Abs(currentAdjustment) <= 1;

    private readonly HoldRepeat repeat = new();

    /// <summary>1 or -1 while a finger rests on an arrow.</summary>
    private int heldArrow;

    public void Reset()
    {
        LetGo();
        currentAdjustment = 0;
        Show();
    }

    /// <summary>How far a finger must go for so many steps.</summary>
    public float WayFor(int steps) => (steps + Math.Sign(steps) * Beyond - currentAdjustment) * dragRequirementToSwitch;

    protected override void OnGrab(Vector2 at)
    {
        Play("press");
        Step = 0;
        repeat.BeginAnew();
        heldArrow = MathF.Abs(Along(at)) > spriteKnob.Get<Sprite>().Width / 2f ? Math.Sign(Along(at)) : 0;
        spriteKnob.SwellTo(new(Feel.SlightlySwollen));
    }

    protected override void OnLetGo()
    {
        spriteKnob.SwellTo(Vector3.One);
        if (IsStill)
            currentAdjustment = 0;
    }

    protected override void OnMove(Vector2 from, Vector2 to)
    {
        var way = to - from;
        currentAdjustment += (way.X + (isUpright ? way.Y : 0)) / dragRequirementToSwitch;
    }

    protected override void OnLift(Vector2 at, bool isTap)
    {
        // The end of a long hold is no tap. Many a child taps the dial first: its middle counts up, or nothing would come of it at 0.
        if (isTap && repeat.Count == 0)
            Take(Along(at) < -spriteKnob.Get<Sprite>().Width / 4f ? -1 : 1);
    }

    protected override void Advance(float seconds)
    {
        // A finger that may still be tapping drags nothing, or one tap would count two.
        if (MathF.Abs(currentAdjustment) > 1 && !(IsHeld && IsStill))
        {
            var step = Math.Sign(currentAdjustment);
            currentAdjustment -= step;
            Take(step);
        }
        if (IsHeld && IsStill && heldArrow != 0 && repeat.IsDue())
            Take(heldArrow);
        Show();
    }

    private float Along(Vector2 at) => isUpright ? at.Y : at.X;

    private void Take(int step)
    {
        Step = step;
        Play("knob-click");
        Changed.Call();
    }

    private void Show() => spriteKnob.Angle = currentAdjustment * 360 * spriteKnobRotationMultiplier;
}

public static class AnswerKnobMoves
{
    private const int StepsInStroke = 4;

    /// <summary>Drags a knob so many steps up, or down if negative.</summary>
    public static IHand Turn(this IHand hand, AnswerKnob_JunkRecycler knob, int steps)
    {
        foreach (var stroke in Enumerable.Repeat(Math.Sign(steps), Math.Abs(steps)).Chunk(StepsInStroke))
        {
            var way = knob.WayFor(stroke.Sum());
            hand.Press(knob.Object.OnStage(Vector2.Zero)).MoveTo(knob.Object.OnStage(new(way, 0)), 0.05f * stroke.Length)
                .Until(() => MathF.Abs(knob.currentAdjustment) <= 1, $"{knob.Name} to take its steps").Release();
        }
        return hand;
    }
}
