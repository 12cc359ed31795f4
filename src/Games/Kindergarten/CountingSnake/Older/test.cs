/*
 * Steers a snake's head towards the pointer while a flag is on, and passes angles down its body.
 * StartSnakeMove and EndSnakeMove set the flag; Update then turns the head, moves the object and,
 * if it stepped, calls UpdateSnakePartTransformList. Start must have run first, as it gives
 * list_Transforms one entry for each part, matched by index.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

public readonly record struct SnakePartTransform(Vector3 pos, float rot);

#pragma warning disable CS8981 // Its name is all in small letters.
/// <summary>A snake for trying out motion, without a game: it follows the pointer, and hands each turn down its parts.</summary>
public sealed class test : Behaviour
#pragma warning restore CS8981
{
    public SceneObject floor, head;
    public SceneObject[] list_Parts = [];

    private SnakePartTransform[] list_Transforms = [];
    private Vector3 oldPos;
    private bool isSnakeMoving;

    public void StartSnakeMove() => isSnakeMoving = true;

    public void EndSnakeMove() => isSnakeMoving = false;

    protected override void Start() =>
        list_Transforms = [.. list_Parts.Select(part => new SnakePartTransform(part.LocalPosition, part.Angle))];

    protected override void Update()
    {
        if (!isSnakeMoving)
            return;
        head.Angle = Kit.AngleOf(Pointer.In(head.Parent!) - head.LocalPosition.AsVector2()) + 90;
        // The frame time is the share of the way covered, so the step shrinks as the pointer
        // nears. The cap at 1 keeps a long frame from overshooting.
        var next = Vector3.Lerp(Object.LocalPosition, new(Pointer.In(floor), 0), Math.Min(1, GameClock.FrameTime));
        if (next == oldPos)
            return;
        (oldPos, Object.LocalPosition) = (Object.LocalPosition, next);
        UpdateSnakePartTransformList();
    }

    private void UpdateSnakePartTransformList()
    {
        var carried = new SnakePartTransform(Object.LocalPosition, head.Angle);
        // Each entry takes what the one before it held and hands on its own old value, so a turn
        // travels one part further with each call.
        foreach (var (i, part) in list_Parts.Index())
        {
            if (i > 0)
                carried = carried with { rot = carried.rot - float.Lerp(list_Transforms[i].rot, carried.rot, GameClock.FrameTime) };
            (list_Transforms[i], carried) = (carried, list_Transforms[i]);
            if (part != head)
                part.Angle = list_Transforms[i].rot;
        }
    }
}
