/*
 * Builds one floor of the ship: walls, items, gift boxes, a gate and an edit button. Floor calls
 * Item for each item, GiftBox for each slot and Gate once, and keeps what they return in the
 * floor's fields. What is made while an Inside scope is open belongs to that scope's object, so
 * moving a line across a scope changes the tree. The room, its items and boxes and the edit button
 * start hidden, while the gate does not.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Hub.SpaceshipCharacter;

namespace Tolvik.Game.Hub;

sealed partial class SpaceshipScene
{
    private const int BoxSize = 150;

    private SpaceshipFloor Floor(int number)
    {
        // Centres the stack on 0: with three floors, numbers 1, 2 and 3 stand at -1, 0 and 1 room
        // heights.
        var floor = Part<SpaceshipFloor>($"floor {number}", 0, (number - (ShipItems.Floors + 1) / 2f) * ShipArt.RoomHeight);
        using var _ = Inside(floor);
        using (Inside(floor.floorObjectContainer = Group("room").Hidden()))
        {
            Sprite("walls", ShipArt.Room(number));
            var slots = ShipItems.Of(number).Chunk(ShipItems.PerSlot);
            // The first Reverse has the last slot's items made first, the second puts the groups
            // back in slot order. Three slots are made as 3, 2, 1 but stored as 1, 2, 3, so a
            // group and its gift box share an index.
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
        var (x, y, size) = ShipArt.Spot(item.Floor, item.Slot);
        var thing = Sprite($"item {item.Id}", item.Picture(size), x, y).Hidden().Object;
        var appear = thing.Animated().State(Appear, clip => clip.PopIn());
        if (item.IsAlive)
        {
            var idle = appear.Then(Idle).State(Idle, clip => clip.Breathe()).Loop();
            // The loop variable is new in each round, so each condition keeps its own number:
            // Action_2 starts when the animator's number is 2.
            foreach (var action in Enumerable.Range(1, Actions))
                idle.When(animator => animator.Number(SpaceshipCharacter.Action) == action, $"Action_{action}");
            idle.State("Action_1", clip => clip.Joy(height: 26).Pictures(1, item.Picture(size, Mood.Cheering))).Then(Idle)
                .State("Action_2", clip => clip.Wobble(seconds: 1.2f, angle: 5).Pictures(1, item.Picture(size, Mood.Curious))).Then(Idle)
                .State("Action_3", 0.2f, clip => clip.Pictures(1, item.Picture(size, Mood.Blinking))).Then(Idle);
            thing.Add<SpaceshipCharacter>().characterAnimator = thing.Animated();
        }
        return new(thing, [thing.Animated()], [thing], 0.6f);
    }

    private SpaceshipGiftBox GiftBox(ShipItem first)
    {
        var (x, y, size) = ShipArt.Spot(first.Floor, first.Slot);
        // Lowers the box until its bottom edge meets that of the item. For a size of 250 it moves
        // down 50, and both end 125 below y.
        var body = Sprite($"gift {first.Floor}.{first.Slot}", ShipArt.GiftBox(BoxSize), x, y - (size - BoxSize) / 2f).Hidden();
        Touchable(body);
        var box = body.Object.Add<SpaceshipGiftBox>();
        using var _ = Inside(body);
        var lid = box.particlePoint = Sprite("lid", ShipArt.GiftLid(BoxSize)).Object;
        Part<ParticleSystem>("sparkle").Sparkle(BoxSize, BoxSize);
        // No transition leads to the opening state, so it has to be played by name. The first
        // state lasts a full second though the pop takes half of it, and its callback comes at the
        // end.
        box.animator = body.Animated()
            .State(ShipArt.BoxAppears, 1, clip => clip.PopIn(0.5f).At(1, box.OnShowingBoxComplete)).Then("Waiting")
            .State("Waiting", 1.4f, clip => clip.Wobble().Jump(16)).Loop()
            .State(ShipArt.BoxOpens, clip => clip.PopOut(0.2f).At(0.5f, box.OnOpeningBoxComplete)
                .On(lid).Offset((0, 0, 0), (0.3f, 30, 120)).Turn((0, 0), (0.3f, -40)));
        return box;
    }

    private SpaceshipFloorGate Gate(SpaceshipFloor floor, int number)
    {
        const float half = ShipArt.RoomWidth / 2f;
        var gate = Part<SpaceshipFloorGate>($"gate {number}");
        using var _ = Inside(gate);
        // Each group stands on an outer edge of the room with its door a quarter of the room's
        // width inward, so shrinking the group to zero width draws the door into the side wall.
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
        gate.animator = gate.Animated().State(SpaceshipFloorGate.Opening, clip => clip.At(1.1f, gate.OnGateOpeningComplete)
            .On(hub).Spin().PopOut(0.25f)
            .On(left).Stretch((0.5f, 1, 1), (1.1f, 0, 1))
            .On(right).Stretch((0.5f, 1, 1), (1.1f, 0, 1)));
        // Opening is the only state, so the animator stays off until something enables it.
        gate.animator.Enabled = false;
        return gate;
    }
}
