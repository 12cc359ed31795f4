using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>One layout on the stage: it stacks a question's solids, turns the composite and judges what the child put in.</summary>
public sealed class P22_QuestionScript_315 : Behaviour
{
    /// <summary>The tilt at which every composite turns.</summary>
    public const float Tilt = 15;

    /// <summary>No composite is larger than this, and no small cube.</summary>
    private const float Width = 560, Height = 730, LargestUnit = 390;

    /// <summary>How far a slot reaches beyond its solid where no other stands.</summary>
    private const float Reach = 130;

    /// <summary>Seen from above, the sides of a solid lie this part of a small cube lower than its middle.</summary>
    private const float Sag = 0.12f;

    public SolidLayout layout;
    public SceneObject questionParent, rotateParent, colliderParent;
    public List<SceneObject> positionObjectList = [];
    public List<P22_DisplayObjectScript_315> displayObjectScriptList = [];
    public List<P22_SlotColliderScript_315> colliderScriptList = [];
    public bool isRotate360, isRotateSide;

    /// <summary>What a random question may put into each slot.</summary>
    public bool[] isOnlyCuboid = new bool[5], isAllowCuboid = new bool[5], isAllowCone = new bool[5];

    [NotCopied] public Vector3 questionScale;
    [NotCopied] public RotationTween rotateParentTRotationClass;

    public int totalSlotObject => colliderScriptList.Count;

    public void InitializeData()
    {
        questionScale = questionParent.LocalScale;
        var turn = rotateParentTRotationClass = rotateParent.Need<RotationTween>();
        if (isRotate360)
            Turns(from: 0, to: 359, seconds: 10, TweenStyle.Loop, Ease.Linear);
        else if (isRotateSide)
            Turns(from: -15, to: 15, seconds: 5, TweenStyle.PingPong, Ease.InOut);
        turn.Restart();

        void Turns(float from, float to, float seconds, TweenStyle style, Func<float, float> curve) =>
            (turn.From, turn.To, turn.Duration, turn.Style, turn.Method) = (new(Tilt, from, 0), new(Tilt, to, 0), seconds, style, curve);
    }

    public void SetUpQuestion(IReadOnlyList<ShapeType> in_questionArray)
    {
        var boxes = layout.Stack(in_questionArray);
        var height = boxes.Max(box => box.Top);
        // A solid is deep as well, and so looks larger than its front.
        var depth = boxes.Max(box => box.Size.Z);
        var unit = Math.Min(LargestUnit, Math.Min(Width / (boxes.Max(box => box.Right) * 2 + depth / 4), Height / (height + depth / 4)));
        foreach (var (i, slot) in colliderScriptList.Index())
        {
            var display = displayObjectScriptList[i];
            // Below a deeper solid it stands at that one's front, where its whole shape is seen.
            var forward = boxes.Where(boxes[i].Carries).Select(above => (above.Size.Z - boxes[i].Size.Z) / 2).Append(0).Max();
            positionObjectList[i].LocalPosition = new Vector3(boxes[i].Middle - new Vector2(0, height / 2), -forward) * unit;
            slot.SetUpSlot(display, in_questionArray[i]);
            Cover(slot.Object.Get<BoxCollider>(), boxes[i], boxes, forward, unit);
            display.Measure(in_questionArray[i], solid => layout.SizeOf(solid, i) * unit);
            display.SetUpQuestionObject(positionObjectList[i], in_questionArray[i]);
        }
    }

    /// <returns>How many there are of each solid.</returns>
    public string SetUpRandomQuestion()
    {
        ShapeType[] drawn = [ShapeType.CONE, ShapeType.CUBE, ShapeType.CYLINDER, ShapeType.CUBOID];
        var solids = Enumerable.Range(0, totalSlotObject)
            .Select(i => isOnlyCuboid[i] ? ShapeType.CUBOID : drawn[GameRandom.Range(isAllowCone[i] ? 0 : 1, isAllowCuboid[i] ? 4 : 3)])
            .ToArray();
        SetUpQuestion(solids);
        return string.Join(", ",
            BuildWithBlocksRules.Solids.Select(kind => $"{solids.Count(solid => solid == kind)} {BuildWithBlocksRules.Name(kind)}"));
    }

    public void PutQuestionInScreen()
    {
        questionParent.ScaleTo(questionScale, 0.3f, Ease.BounceIn);
        foreach (var (i, slot) in colliderScriptList.Index())
            slot.ResetSlotPosition(positionObjectList[i]);
    }

    public void ResetQuestion()
    {
        foreach (var slot in colliderScriptList)
        {
            slot.displayObject.ResetUserAnswer();
            slot.ResetSlot();
        }
    }

    public bool CheckIsCorrect() => colliderScriptList.All(slot => slot.isCorrect);

    /// <param name="nameOf">How the build writes a solid.</param>
    public string ReturnUserAnswerString(Func<ShapeType, string> nameOf) =>
        string.Concat(colliderScriptList.Select(slot => nameOf(slot.userShapeType) + ", "));

    public void ShowMarks() => colliderScriptList.ForEach(slot => slot.ShowMark());

    public void ShowCorrectShape()
    {
        foreach (var slot in colliderScriptList)
        {
            slot.mark!.Object.Hide();
            slot.displayObject.ShowCorrectShape(slot.answerShapeType);
        }
    }

    /// <summary>A slot forgives a drop beside its solid, but never takes one that is meant for its neighbour.</summary>
    private static void Cover(BoxCollider area, SolidBox box, SolidBox[] all, float forward, float unit)
    {
        var (left, right) = (all.Any(other => other.TouchesLeftSideOf(box)) ? 0 : Reach, all.Any(box.TouchesLeftSideOf) ? 0 : Reach);
        var (below, above) = (all.Any(other => other.Carries(box)) ? 0 : Reach, all.Any(box.Carries) ? forward * unit / 2 : Reach);
        area.Size = new(box.Size.X * unit + left + right, box.Size.Y * unit + below + above);
        area.Center = new((right - left) / 2, (above - below) / 2 - Sag * unit);
    }
}
