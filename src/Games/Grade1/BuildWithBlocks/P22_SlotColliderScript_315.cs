using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>
/// One place of a composite: the solid that belongs there, and the one that the child put in. On a shape button it names the
/// button's solid.
/// </summary>
public sealed class P22_SlotColliderScript_315 : Behaviour
{
    public const string SlotTag = "One";

    /// <summary>A tick or a cross over the slot, once the answer is given.</summary>
    public Sprite? mark;
    public ShapeType answerShapeType = ShapeType.NONE;

    [NotCopied] public P22_DisplayObjectScript_315 displayObject;
    [NotCopied] public ShapeType userShapeType = ShapeType.NONE;

    public bool isOccupied => userShapeType != ShapeType.NONE;

    public bool isCorrect => isOccupied && userShapeType == answerShapeType;

    public void SetUpSlot(P22_DisplayObjectScript_315 in_displayObject, ShapeType in_answerShapeType)
    {
        (displayObject, answerShapeType) = (in_displayObject, in_answerShapeType);
        ResetSlot();
    }

    public void ResetSlot()
    {
        userShapeType = ShapeType.NONE;
        mark?.Object.Hide();
    }

    public void ResetSlotPosition(SceneObject in_positionObject) => Object.LocalPosition = in_positionObject.LocalPosition;

    public void RegisterUserAnswer(ShapeType in_userShapeType)
    {
        userShapeType = in_userShapeType;
        displayObject.OnUserAnswer(in_userShapeType);
    }

    public void ShowMark()
    {
        mark!.Picture = isCorrect ? Look.Right(mark.Width) : Look.Wrong(mark.Width);
        // The slot turns with its solid; the mark faces the child.
        mark.Object.WorldTurn = Quaternion.Identity;
        mark.Object.Show();
    }
}
