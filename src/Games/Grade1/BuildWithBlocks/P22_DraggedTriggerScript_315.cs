using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>The solid under the child's finger. It knows the slot that it is over.</summary>
public sealed class P22_DraggedTriggerScript_315 : Behaviour
{
    public SolidView answerCone, answerCube, answerCylinder, answerCuboid;

    /// <summary>In the order in which they were entered.</summary>
    private readonly List<P22_SlotColliderScript_315> touched = [];

    /// <summary>The slot that was entered last and hasn't been left since.</summary>
    public P22_SlotColliderScript_315? collidedObject => touched.LastOrDefault();

    public void OffAllShapes() => SetUpDraggedObject(ShapeType.NONE);

    public void SetUpDraggedObject(ShapeType in_userAnswer)
    {
        answerCone.Object.Active = in_userAnswer == ShapeType.CONE;
        answerCube.Object.Active = in_userAnswer == ShapeType.CUBE;
        answerCylinder.Object.Active = in_userAnswer == ShapeType.CYLINDER;
        answerCuboid.Object.Active = in_userAnswer == ShapeType.CUBOID;
        Touch([]);
    }

    /// <summary>Looks for slots at once: contacts would come a step late for a finger that flicks.</summary>
    public void MoveTo(Vector3 place)
    {
        Object.Position = place;
        var slots = Physics.At(place).Where(area => area.Object.Tag == P22_SlotColliderScript_315.SlotTag);
        Touch([.. slots.Select(area => area.Object.Get<P22_SlotColliderScript_315>())]);
    }

    public void FillShapeIntoSlot(ShapeType in_userAnswer)
    {
        collidedObject?.RegisterUserAnswer(in_userAnswer);
        Touch([]);
    }

    private void Touch(P22_SlotColliderScript_315[] slots)
    {
        collidedObject?.displayObject.Light(false);
        touched.RemoveAll(slot => !slots.Contains(slot));
        touched.AddRange([.. slots.Except(touched)]);
        collidedObject?.displayObject.Light(true);
    }
}
