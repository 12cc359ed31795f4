using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>What is seen of one slot: the solid of light that asks, and the coloured one that answers.</summary>
public sealed class P22_DisplayObjectScript_315 : Behaviour
{
    private const float Growing = 0.1f;

    /// <summary>A solid of light is smaller by this much, so that the right answer covers its lines.</summary>
    public const float Seam = 14;

    /// <summary>A solid that doesn't belong fills only this part of the room, and leaves the question in sight.</summary>
    private const float Misfit = 0.78f;

    public SceneObject mainParent;
    public SolidView questionCone, questionCube, questionCylinder, questionCuboid;
    public SolidView answerCone, answerCube, answerCylinder, answerCuboid;

    private (ShapeType Type, SolidView Question, SolidView Answer)[] Solids => field ??=
    [
        (ShapeType.CONE, questionCone, answerCone), (ShapeType.CUBE, questionCube, answerCube),
        (ShapeType.CYLINDER, questionCylinder, answerCylinder), (ShapeType.CUBOID, questionCuboid, answerCuboid),
    ];

    /// <summary>Makes every solid fit into the room of the one that is asked for, and stand on its floor.</summary>
    /// <param name="sizeOf">How large a solid would be if it were asked for here.</param>
    public void Measure(ShapeType asked, Func<ShapeType, Vector3> sizeOf)
    {
        var room = sizeOf(asked);
        foreach (var (type, question, answer) in Solids)
        {
            var fit = room / sizeOf(type);
            var size = type == asked ? room : sizeOf(type) * Math.Min(fit.X, Math.Min(fit.Y, fit.Z)) * Misfit;
            (question.Shape, answer.Shape) = (BuildWithBlocksArt.Shape(type, size - new Vector3(Seam)), BuildWithBlocksArt.Shape(type, size));
            answer.At(0, (size.Y - room.Y) / 2);
        }
    }

    public void SetUpQuestionObject(SceneObject in_targetParent, ShapeType in_shapeType)
    {
        mainParent.Show();
        OffAllShapes();
        mainParent.SetParent(in_targetParent, Keep.Local);
        (mainParent.LocalPosition, mainParent.LocalAngles, mainParent.LocalScale) = (default, default, Vector3.One);
        foreach (var (type, question, _) in Solids)
            question.Object.Active = type == in_shapeType;
    }

    /// <summary>A solid that is held over the slot lights it up.</summary>
    public void Light(bool isLit)
    {
        foreach (var (_, question, _) in Solids)
            question.Color = isLit ? BuildWithBlocksArt.LitGhost : BuildWithBlocksArt.Ghost;
    }

    public void ResetUserAnswer()
    {
        foreach (var (_, _, answer) in Solids)
            answer.Object.ScaleTo(0, 0);
    }

    public void OffAllShapes()
    {
        foreach (var (_, question, _) in Solids)
            question.Object.Hide();
        ResetUserAnswer();
    }

    public void OnUserAnswer(ShapeType in_userAnswer)
    {
        ResetUserAnswer();
        foreach (var (type, _, answer) in Solids)
            if (type == in_userAnswer)
                answer.Object.ScaleTo(1, Growing);
        mainParent.Get<Animator>().Play("Land", 0);
    }

    public void ShowCorrectShape(ShapeType in_correctAnswer)
    {
        OffAllShapes();
        OnUserAnswer(in_correctAnswer);
    }
}
