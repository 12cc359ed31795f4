using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A lever around its pivot, 190 wide and 440 high.</summary>
    protected Lever Lever(string name, float x, float y)
    {
        var lever = Control<Lever>(name, x, y, 190, 440);
        using (Inside(lever))
        {
            Sprite("plate", Look.Tile(Tint.Yellow).Up(140, 330), 0, -8);
            Sprite("slot", Look.Bar(48, 250));
            lever.rod = Sprite("rod", LeverArt.Rod());
            lever.rod.Pivot = new(0.5f, 0);
            Sprite("pivot", Look.Round(Tint.Grey).Up(70, 74));
            using (Inside(lever.ball = Sprite("ball", LeverArt.Ball(Tint.Red)).Object))
                lever.glow = Sprite("glow", Look.Ring(172, 14)).Tinted(Tint.Yellow.Upper).Object;
            lever.glow.Animated().State("Pulse", clip => clip.Pulse(seconds: 1)).Loop();
        }
        return lever;
    }

    /// <summary>The end of an example: after this move the lever at its right is pulled, and a tick comes.</summary>
    protected Gesture ThenPull(Gesture move, float y)
    {
        const float size = 0.52f, x = 335;
        var lever = Lever("lever", x, y).Scaled(size);
        lever.Enabled = false; // The hand takes the ball along.
        return move.Then(Gesture.Flick(lever.ball, 0, -2 * Shared.Lever.Arm * size)).Hides(lever.rod.Object)
            .Shows(Tick(x, y + 74, 84).Hidden().Object);
    }

    /// <summary>
    /// A machine's body of this size, with a funnel above and feet below. What is placed <c>Inside</c> it shakes with it.
    /// </summary>
    protected ShakingMachine Machine(string name, float x, float y, int width, int height, Tint? tint = null)
    {
        tint ??= Tint.Teal;
        var machine = Group(name, x, y);
        using (Inside(machine))
        {
            Sprite("funnel", LeverArt.Funnel(), 0, height / 2f + 55);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Sprite("foot", Look.Tile(Tint.Grey).Up(150, 110), side * (width / 2f - 150), -height / 2f - 5);
            Sprite("body", LeverArt.Body(width, height, tint));
        }
        return Shaking(machine, smokeAt: height / 2f + 120);
    }

    /// <summary>Makes a machine of a game's own picture. It takes the object's animator.</summary>
    protected ShakingMachine Shaking(SceneObject thing, float smokeAt = 0)
    {
        var machine = thing.Add<ShakingMachine>();
        machine.sound = thing.Need<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        thing.Animated()
            .State("Null")
            .State("Bump", clip => clip.Offset((0, 0, 0), (1.2f, 0, 0), (1.25f, 0, -5), (1.35f, 0, 0))).Loop()
            .State("Shake", clip => clip
                .Offset((0, 0, 0), (0.2f, -5, -14), (0.4f, 0, 0), (0.6f, 5, -14), (0.8f, 0, 0))
                .Turn((0, 0), (0.2f, 1), (0.6f, -1), (0.8f, 0))).Loop();
        using (Inside(thing))
            machine.smoke = Part<ParticleSystem>("smoke", 0, smokeAt).Smoke().Hidden().Object;
        return machine;
    }
}
