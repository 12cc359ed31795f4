using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Screens.Hub;
using static Tolvik.Screens.Hub.SpaceshipCharacter;

namespace Tolvik.Screens;

// What stands in a room of the ship, and in the hub's building of the same number. Both begin hidden, at their slot's spot.
public abstract partial class ScreenDesign
{
    protected SceneObject RoomItem(ShipItem item)
    {
        var (x, y, size) = ShipArt.Spot(item.Floor, item.Slot);
        var thing = Sprite($"item {item.Id}", item.Picture(size), x, y).Hidden().Object;
        var appear = thing.Animated().State(Appear, clip => clip.PopIn());
        if (item.IsAlive)
        {
            var idle = appear.Then(Idle).State(Idle, clip => clip.Breathe()).Loop();
            foreach (var action in Enumerable.Range(1, Actions))
                idle.When(animator => animator.Number(SpaceshipCharacter.Action) == action, $"Action_{action}");
            idle.State("Action_1", clip => clip.Joy(height: 26).Pictures(1, item.Picture(size, Mood.Cheering))).Then(Idle)
                .State("Action_2", clip => clip.Wobble(seconds: 1.2f, angle: 5).Pictures(1, item.Picture(size, Mood.Curious))).Then(Idle)
                .State("Action_3", 0.2f, clip => clip.Pictures(1, item.Picture(size, Mood.Blinking))).Then(Idle);
            thing.Add<SpaceshipCharacter>().characterAnimator = thing.Animated();
        }
        return thing;
    }

    /// <summary>The gift box of this item's slot. It takes a second to appear and half of one to open.</summary>
    protected Animator RoomGift(ShipItem item)
    {
        const int boxSize = 150;
        var (x, y, size) = ShipArt.Spot(item.Floor, item.Slot);
        var body = Sprite($"gift {item.Floor}.{item.Slot}", ShipArt.GiftBox(boxSize), x, y - (size - boxSize) / 2f).Hidden();
        Touchable(body);
        using var _ = Inside(body);
        var lid = Sprite("lid", ShipArt.GiftLid(boxSize));
        Part<ParticleSystem>("sparkle").Sparkle(boxSize, boxSize);
        return body.Animated()
            .State(ShipArt.BoxAppears, 1, clip => clip.PopIn(0.5f)).Then("Waiting")
            .State("Waiting", 1.4f, clip => clip.Wobble().Jump(16)).Loop()
            .State(ShipArt.BoxOpens, clip => clip.PopOut(0.2f).On(lid).Offset((0, 0, 0), (0.3f, 30, 120)).Turn((0, 0), (0.3f, -40)));
    }
}
