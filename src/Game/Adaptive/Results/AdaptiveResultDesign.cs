using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>What the result pages of adaptive games are made of.</summary>
abstract class AdaptiveResultDesign : ResultTemplate
{
    private static readonly Color Line = 0xE54888;

    /// <summary>Five places in a gentle arch, and the stars that come into them.</summary>
    protected void Stars(AdaptiveResultPage page, float y, int size)
    {
        page.s_starArr = [.. Enumerable.Repeat(Resources.Sound("star"), 5)];
        page.stars = new SceneObject[5];
        page.stars_On = new SceneObject[5];
        for (var i = 0; i < 5; i++)
            using (Inside(Group($"star {i + 1}", (i - 2) * size * 1.1f, y - Math.Abs(i - 2) * size * 0.09f)))
            {
                page.stars[i] = Here;
                Here.Angle = (2 - i) * 6;
                Pops(Here, 1.5f);
                Sprite("place", Look.StarEmpty(size));
                using (Inside(Sprite("lit", Look.Star(size)).Deep(1).Hidden()))
                {
                    page.stars_On[i] = Here;
                    Part<ParticleSystem>("burst").StarBurst().Deep(2);
                }
            }
    }

    /// <summary>A tween that lets a thing that was just reached swell and sink back.</summary>
    protected static void Pops(SceneObject thing, float scale = 1.35f)
    {
        var pop = thing.Add<ScaleTween>();
        (pop.From, pop.To, pop.Duration, pop.Method) = (new(scale), new(1), 0.25f, Ease.Out);
    }

    protected Label Popping(Label label)
    {
        Pops(label.Object);
        return label;
    }

    protected static PositionTween Slides(SceneObject thing, Vector3 from, Vector3 to, float seconds)
    {
        var slide = thing.Add<PositionTween>();
        (slide.From, slide.To, slide.Duration, slide.Method) = (from, to, seconds, Ease.BackOut);
        thing.LocalPosition = from;
        return slide;
    }

    /// <summary>A channel with what fills it, and the filling.</summary>
    protected Sprite FillBar(string name, float x, float y, int width, int height, Tint tint)
    {
        using (Inside(Sprite(name, Look.Bar(width, height), x, y)))
        {
            var filling = Sprite("filling", Look.BarFill(width - 12, height - 12, tint)).Deep(1);
            filling.Kind = SpriteKind.Filled;
            return filling;
        }
    }

    /// <summary>A card with the graph: stars upwards, progress to the right, the clock on its upper edge.</summary>
    protected AdaptiveLearningResultProgressGraph Graph(float x, float y, float scale)
    {
        const float width = AdaptiveLearningResultProgressGraph.Width, top = AdaptiveLearningResultProgressGraph.Ground + 5 * AdaptiveLearningResultProgressGraph.StarHeight;
        using (Inside(Card("graph", x, y, (int)((width + 190) * scale), (int)((top + 110) * scale))))
        {
            var graph = Here.Add<AdaptiveLearningResultProgressGraph>();
            using (Inside(Group("chart", -(width - 40) / 2 * scale, (-top / 2 - 4) * scale)))
            {
                Here.LocalScale = new(scale);
                for (var stars = 0; stars <= 5; stars++)
                {
                    var height = AdaptiveLearningResultProgressGraph.Ground + stars * AdaptiveLearningResultProgressGraph.StarHeight;
                    Sprite($"line {stars}", Look.Rounded(width + 20, 4, 2), width / 2, height).Tinted(stars == 0 ? Tint.Indigo.Upper : 0xDCDFF5).Deep(1);
                    Text($"number {stars}", $"{stars}", -62, height, Letters.Small with { Weight = 700 }, 40);
                    Sprite($"mark {stars}", Look.Star(36), -30, height).Deep(1);
                }
                Image("goal", "flag-chequered", width + 34, 30, 60).Deep(1);
                graph.chartLineContainer = Group("way");
                using (Inside(graph.chartLineContainer))
                using (Inside(Group("piece").Hidden()))
                {
                    graph.chartLine = Here;
                    var ink = Sprite("ink", Look.Rounded(14, 40, 7), 0, -7, 14, 0).Tinted(Line).Deep(2);
                    (ink.Pivot, ink.Kind, ink.Border) = (new(0.5f, 0), SpriteKind.Sliced, Edges.All(6.9f));
                }
                graph.endStar = Sprite("reached", Look.Star(170)).Deep(4).Hidden();
                graph.endPoint = Sprite("stopped", Look.Dot(90)).Deep(4).Hidden();
            }
            using (Inside(Sprite("clock", Look.Pill(300, 72), ((width + 190) / 2 - 190) * scale, ((top + 110) / 2 - 6) * scale).Deep(5)))
            {
                Image("stopwatch", "stopwatch", -112, 0, 56).Deep(6);
                graph.resultTimer = Text("time", "00:00:00", 28, 0, Letters.Counter with { Size = 42 }, 210).Deep(6);
            }
            return graph;
        }
    }
}
