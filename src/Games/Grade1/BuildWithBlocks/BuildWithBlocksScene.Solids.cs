using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

// The layouts, and the solids on the buttons and in the hand.
sealed partial class BuildWithBlocksScene
{
    /// <summary>
    /// Solids are seen from this far above and from the right. A composite that sways never shows its left side, so drawing it
    /// in the order in which it is built is always right. Sorting by distance would not be: its solids differ in height.
    /// </summary>
    public const float FromAbove = 20, FromTheRight = 27;

    private const float Sway = 12;

    private P22_QuestionScript_315 Layout(string name, SolidLayout layout)
    {
        var script = Part<P22_QuestionScript_315>(name).Hidden();
        var slots = Enumerable.Range(0, layout.Slots.Length).ToArray();
        // Only a single solid turns all the way round: in a composite one slot would hide another.
        (script.layout, script.isRotate360, script.isRotateSide) = (layout, slots.Length == 1, slots.Length > 1);
        foreach (var slot in slots)
        {
            script.isAllowCone[slot] = layout.IsOnTop(slot);
            script.isAllowCuboid[slot] = layout.IsOnTop(slot) || layout.Slots[slot].X == 0;
        }
        using (Inside(script.questionParent = script.Object))
        {
            // A solid that goes all the way round leans only a little, or it would tumble.
            var lean = script.isRotate360 ? 5 : P22_QuestionScript_315.Tilt;
            using (Inside(Turned("view", -FromAbove - lean, 0)))
            using (Inside(script.rotateParent = Group("rotateParent")))
            using (Inside(Turned("composite", lean - P22_QuestionScript_315.Tilt, script.isRotateSide ? FromTheRight : 0)))
            {
                var places = layout.BuildingOrder.ToDictionary(slot => slot, slot => Group($"position {slot}"));
                script.positionObjectList = [.. slots.Select(slot => places[slot])];
                script.displayObjectScriptList = [.. slots.Select(Display)];
                // Slots sway with their solids. One that went all the way round would be seen from its edge.
                using (Inside(script.isRotateSide ? Here : script.Object))
                using (Inside(script.colliderParent = Group("colliderParent")))
                    script.colliderScriptList = [.. slots.Select(Slot)];
            }
        }
        return script;
    }

    private P22_DisplayObjectScript_315 Display(int index)
    {
        var display = Part<P22_DisplayObjectScript_315>($"display {index}");
        using (Inside(display.mainParent = Group("mainParent")))
        {
            Here.Animated().State("Idle").State("Land", clip => clip.Offset((0, 0, 30), (0.35f, 0, 0)).Eased(Ease.BounceIn));
            (display.questionCone, display.questionCube) = (Ghost("questionCone"), Ghost("questionCube"));
            (display.questionCylinder, display.questionCuboid) = (Ghost("questionCylinder"), Ghost("questionCuboid"));
            (display.answerCone, display.answerCube) = (Solid(ShapeType.CONE), Solid(ShapeType.CUBE));
            (display.answerCylinder, display.answerCuboid) = (Solid(ShapeType.CYLINDER), Solid(ShapeType.CUBOID));
        }
        return display;
    }

    private P22_SlotColliderScript_315 Slot(int index)
    {
        var slot = Part<P22_SlotColliderScript_315>($"slot {index}").Tagged(P22_SlotColliderScript_315.SlotTag);
        slot.Object.Add<BoxCollider>();
        using (Inside(slot))
            slot.mark = Sprite("mark", Look.Right(100), 0, -20).Deep(1).Hidden();
        slot.mark.Animated().State("Come", clip => clip.PopIn(0, 0.2f));
        return slot;
    }

    private P22_DraggedTriggerScript_315 DraggedShape()
    {
        const float size = 150;
        var dragged = Part<P22_DraggedTriggerScript_315>("dragged shape").Hidden();
        dragged.Animated().State("Lift", clip => clip.Scale((0, 0.7f), (0.15f, 1)).Eased(Ease.BackOut).Wobble());
        using (Inside(dragged))
        {
            (dragged.answerCone, dragged.answerCube) = (Sample(ShapeType.CONE, size), Sample(ShapeType.CUBE, size));
            (dragged.answerCylinder, dragged.answerCuboid) = (Sample(ShapeType.CYLINDER, size), Sample(ShapeType.CUBOID, size));
        }
        return dragged;
    }

    /// <summary>A solid by itself, about this high, that sways to show its sides.</summary>
    private SolidView Sample(ShapeType type, float size)
    {
        using (Inside(Turned("view", -FromAbove, 0)))
        {
            var solid = Solid(type);
            solid.Shape = BuildWithBlocksArt.Shape(type, size * type switch
            {
                ShapeType.CUBOID => new Vector3(1.5f, 0.6f, 0.75f),
                ShapeType.CUBE => new(0.9f),
                ShapeType.CONE => new(1.15f),
                _ => Vector3.One,
            });
            var sway = solid.Object.Add(new RotationTween { Duration = 3, Method = Ease.InOut, Style = TweenStyle.PingPong });
            (sway.From, sway.To) = (new(0, FromTheRight - Sway, 0), new(0, FromTheRight + Sway, 0));
            sway.Restart();
            return solid;
        }
    }

    private SolidView Solid(ShapeType type) =>
        Part<SolidView>("answer" + BuildWithBlocksRules.Name(type)).Tinted(BuildWithBlocksArt.ColorOf(type));

    private SolidView Ghost(string name) =>
        Group(name).Add(new SolidView { Color = BuildWithBlocksArt.Ghost, Lines = BuildWithBlocksArt.GhostLines });

    private SceneObject Turned(string name, float aboutX, float aboutY)
    {
        var group = Group(name);
        group.LocalAngles = new(aboutX, aboutY, 0);
        return group;
    }
}
