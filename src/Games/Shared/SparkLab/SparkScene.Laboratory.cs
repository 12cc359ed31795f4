using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Games.Shared.Sleeper;

namespace Tolvik.Games.Shared;

// The sleeper on his plate between the electrodes, and the number above him.
public abstract partial class SparkScene
{
    private void Laboratory(SparkGame game, float x, float feet, float size)
    {
        const float electrodeX = 300, electrodeY = 250;
        using (Inside(Part<Widget>("laboratory", x, feet).Scaled(size)))
        {
            foreach (var side in new[] { -electrodeX, electrodeX })
                Sprite("electrode", SparkArt.Electrode(false), side, electrodeY).Animated()
                    .State("Flicker", clip => clip.Pictures(3, SparkArt.Electrode(false), SparkArt.Electrode(true))).Loop();
            Sprite("plate", SparkArt.Plate);
            game.sleeper = Sleeper();
        }
    }

    private void Display(SparkGame game, float x, float y, int width)
    {
        var display = Sprite("display", Look.Display(width, 150), x, y);
        using (Inside(display))
            game.question = Text("question", "", 0, 4, Letters.Number with { Size = 120 }, width - 50, 140);
        ShownWithText(display, game.question);
    }

    private Sleeper Sleeper()
    {
        const float height = 600, shock = 1.3f;
        Color dark = 0xAEA6CC;
        var sleeper = Part<Sleeper>("sleeper", 0, 10);
        using (Inside(sleeper))
        {
            var body = Sprite("body", Who(Mood.Blinking, height));
            body.Pivot = new(0.5f, Cast.Soles);
            var bolts = Group("bolts", 0, 420).Hidden();
            using (Inside(bolts))
                foreach (var side in new[] { -1, 1 })
                    Sprite("bolt", SparkArt.Bolt, side * 200, 0).Object.LocalScale = new(-side, 1, 1);
            sleeper.dreams = Image("dreams", "sleep", 170, 570, 120).Object;
            sleeper.dreams.Animated().State("Rise", clip => clip.Hover(2, 30)).Loop();
            sleeper.stars = Part<ParticleSystem>("stars", 0, 300).StarBurst().Hidden();
            sleeper.body = body.Animated()
                .State(Asleep, clip => clip.Breathe(3.4f, 0.04f)).Loop()
                .State(Sparked, shock, clip => clip
                    .Color((0, dark), (0.2f, Color.White), (0.4f, dark), (0.6f, Color.White), (0.8f, dark), (1, Color.White))
                    .Turn((0, 0), (0.1f, -6), (0.25f, 0), (0.45f, -6), (0.65f, 0), (0.85f, -6), (1.1f, 0))
                    .On(bolts).Shown((0, true), (0.2f, false), (0.4f, true), (0.6f, false), (0.8f, true), (1, false))).Loop()
                .State(Awake, clip => clip.Pictures(1, Who(Mood.Cheering, height)).Joy(0, 1.1f, 80)).Loop()
                .State(Dark, clip => clip.Color((0, dark)).Breathe(3.4f)).Loop();
        }
        return sleeper;
    }
}
