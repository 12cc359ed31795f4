using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    private static TextStyle SaucerNumber => Letters.Heading with { Size = 110 };

    /// <summary>A saucer at the height 0 with its ruler below it. Place what its finds hide behind after it, at about y −595.</summary>
    protected Saucer Saucer(Cast.Creature pilot, Tint tint)
    {
        // Neither the beam nor a find hides the numbers.
        var ruler = NumberLine("ruler", 0, -190, length: 760, rim: 104, depth: 1);
        var saucer = Part<Saucer>("ufo");
        using (Inside(saucer))
        {
            // From the pilot's cap down to the numbers, so that a finger may also take it by the ruler.
            Here.Add(new BoxCollider { Size = new(300, 660) });
            // Many a child taps the air where it should fly.
            saucer.marker = LineMarker(ruler, Here, above: 300);
            saucer.beam = Sprite("beam", SaucerArt.Beam, 0, -370).Faded(0).Object;
            saucer.pointer = Sprite("pointer", Look.Arrow(90, 80, Tint.Pink), 0, -104).Turned(-90).Object;
            using (Inside(saucer.marker.handle = saucer.craft = Group("craft")))
            {
                Here.Animated().State("Hover", clip => clip.Hover()).Loop();
                saucer.pilot = Hero(pilot, 0, y: -50, height: 380);
                Sprite("saucer", SaucerArt.Hull(tint));
            }
            saucer.stars = Part<ParticleSystem>("stars", 0, 120).StarBurst().Hidden().Object;
        }
        saucer.find = Sprite("find", null, 0, Shared.Saucer.Underground, width: 240, height: 240);
        return saucer;
    }

    /// <summary>For an instruction: a hand flies a small saucer to a mark, and taps GO.</summary>
    /// <param name="asked">Where the mark is asked for by another name than its line gives it.</param>
    protected Example SaucerExample(Tint tint, LineScale scale, int mark, int numberEvery = 1, string? asked = null) => () =>
    {
        const int flightY = 140;
        var ruler = NumberLine("example ruler", 0, 30, length: 560);
        ruler.Show(scale, numberEvery);
        Sum("wanted", asked ?? $"{scale.ValueAt(mark)}", 0, 228, SaucerNumber.In(Tint.Orange), width: 200, height: 160);
        var flight = Gesture.Drag(SmallSaucer(tint, ruler.XOf(0), flightY), Group("goal", ruler.XOf(mark), flightY));
        return ThenGo(flight, 0, -245);
    };

    /// <summary>For the answer's pictures.</summary>
    protected SolvedRuler SolvedRuler(Tint tint)
    {
        var solved = Part<SolvedRuler>("solved");
        using (Inside(solved))
        {
            solved.ruler = NumberLine("solved ruler", 0, -90, length: 700, rim: 90);
            using (Inside(solved.saucer = SmallSaucer(tint, 0, 20)))
            {
                solved.count = Sum("count", "", 0, 125, SaucerNumber, width: 200, height: 160);
                solved.tick = PopsIn(Tick(0, 250, size: 90)).Hidden().Object;
            }
        }
        return solved;
    }

    private SceneObject SmallSaucer(Tint tint, float x, float y)
    {
        using (Inside(Sprite("small saucer", SaucerArt.Hull(tint), x, y, width: 190)))
        {
            Sprite("pointer", Look.Arrow(50, 50, Tint.Pink), 0, -62).Turned(-90);
            return Here;
        }
    }
}
