using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>A shape on the conveyor. A tap sends the claw for it.</summary>
public sealed class P61_OptionScript_297 : HandControl
{
    public Sprite card, optionSpriteClass;

    /// <summary>Shines behind the shape while the claw is after it, and when it is shown as right.</summary>
    public SceneObject glowSpriteObject;

    /// <summary>In its slot, or on the way there.</summary>
    public bool isLocatedSlot;

    [NotCopied] public ShapeCard Card { get; private set; } = null!;

    /// <summary>Its place on the conveyor, and that of its slot.</summary>
    [NotCopied] public Vector2 QuestionPosition { get; private set; }
    [NotCopied] public Vector2 SlotPosition { get; private set; }

    public void SetUpOption(ShapeCard card, Tint tint, Vector2 questionPosition, Vector2 slotPosition)
    {
        (Card, QuestionPosition, SlotPosition, isLocatedSlot) = (card, questionPosition, slotPosition, false);
        optionSpriteClass.Picture = card.Tile(ClawArt.ShapeSize, tint);
        ReturnToRow();
    }

    public void ReturnToRow()
    {
        Object.Show();
        glowSpriteObject.Hide();
        Object.ScaleTo(1, 0);
        Object.MoveTo(QuestionPosition.X, QuestionPosition.Y, 0);
    }

    protected override void OnGrab(Vector2 at) => card.Object.ScaleTo(Feel.Swollen, 0.1f);

    /// <summary>A finger that slides on it still means it, but not one that only rested there or came too early.</summary>
    protected override void OnLift(Vector2 at, bool isTap)
    {
        if (!Pointer.IsOutplayed)
            Changed.Call();
    }

    protected override void OnLetGo() => card.Object.ScaleTo(1, 0.1f);
}
