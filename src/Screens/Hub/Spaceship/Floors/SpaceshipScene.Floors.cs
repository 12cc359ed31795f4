/*
 * Builds each floor of the spaceship scene, a room with items and gift boxes, a gate and an edit
 * button, and fills the fields that SpaceshipFloor works with. The Inside scopes set the parent of
 * what is created, so a line moved out of its scope ends up elsewhere. Clicks and clip times are
 * tied here to the methods of the floor, box and gate.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

sealed partial class SpaceshipScene
{
    private SpaceshipFloor Floor(int number)
    {
        // Centres the stack of floors on zero: with 4 floors, floor 1 lies 1.5 room heights below
        // and floor 4 as much above.
        var floor = Part<SpaceshipFloor>($"floor {number}", 0, (number - (ShipItems.Floors + 1) / 2f) * ShipArt.RoomHeight);
        using var _ = Inside(floor);
        using (Inside(floor.floorObjectContainer = Group("room").Hidden()))
        {
            Sprite("walls", ShipArt.Room(number));
            var slots = ShipItems.Of(number).Chunk(ShipItems.PerSlot);
            // Items are created from the last slot to the first, and the second Reverse puts the
            // groups back in slot order. Without it, animatorGroups would no longer match
            // giftBoxes by index.
            floor.animatorGroups = [.. slots.Reverse().Select(slot => new SpaceshipFloor.AnimatorGroup([.. slot.Select(Item)])).Reverse()];
            floor.giftBoxes = [.. slots.Select(slot => GiftBox(slot[0]))];
        }
        floor.floorGate = Gate(floor, number);
        floor.editButtonObject = PopsIn(Group("edit", 354, 96)).Hidden();
        using (Inside(floor.editButtonObject))
            IconButton($"edit {number}", 0, 0, Icon.Edit, 126, Tint.Green).Calls(floor.ClickToSelectFloor);
        return floor;
    }

    private SpaceshipFloor.AnimatorData Item(ShipItem item)
    {
        var thing = RoomItem(item);
        return new(thing, [thing.Animated()], [thing], 0.6f);
    }

    private SpaceshipGiftBox GiftBox(ShipItem first)
    {
        var animator = RoomGift(first);
        var box = animator.Object.Add(new SpaceshipGiftBox { animator = animator, particlePoint = animator.Object });
        // These two calls move the box on: the first makes it clickable, the second hides it and
        // brings the item.
        animator[ShipArt.BoxAppears].Clip.At(1, box.OnShowingBoxComplete);
        animator[ShipArt.BoxOpens].Clip.At(0.5f, box.OnOpeningBoxComplete);
        return box;
    }

    private SpaceshipFloorGate Gate(SpaceshipFloor floor, int number)
    {
        const float half = ShipArt.RoomWidth / 2f;
        var gate = Part<SpaceshipFloorGate>($"gate {number}");
        using var _ = Inside(gate);
        // Each group stands at an outer edge with its door shifted inwards, so shrinking the
        // group's width draws the door towards that edge.
        var (left, right) = (Group("left", -half), Group("right", half));
        using (Inside(left))
        {
            Sprite("door", ShipArt.Door(number), half / 2);
            Text("number", $"{number}", 166, 20, Letters.Title with { Size = 130 }, 140);
        }
        using (Inside(right))
        {
            Sprite("door", ShipArt.Door(number), -half / 2).FlipX = true;
            Image("padlock", "lock", -166, 20, 124);
        }
        var hub = Group("hub");
        using (Inside(hub))
            gate.doorVaultCollider = Dial(gate, Sprite("wheel", ShipArt.Wheel(236)));
        gate.gateCollider = Blocker("touch", ShipArt.RoomWidth, ShipArt.RoomHeight);
        gate.gateCollider.Object.Add<EventTrigger>().Calls(floor.Focus);
        // The wheel goes first, then both doors shrink from 0.5 to 1.1 seconds. The completion
        // call at 1.1 hides the gate, so it must not come before the doors are done.
        gate.animator = gate.Animated().State(SpaceshipFloorGate.Opening, clip => clip.At(1.1f, gate.OnGateOpeningComplete)
            .On(hub).Spin().PopOut(0.25f)
            .On(left).Stretch((0.5f, 1, 1), (1.1f, 0, 1))
            .On(right).Stretch((0.5f, 1, 1), (1.1f, 0, 1)));
        gate.animator.Enabled = false;
        return gate;
    }
}
