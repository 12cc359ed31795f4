using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>What the result pages of adaptive games are made of.</summary>
abstract class AdaptiveResultDesign : ResultTemplate
{
    private static readonly Color Line = 0xE54888;

    /// <summary>A tray that fills, and over it a place for each star.</summary>
    protected Sprite StarTray(AdaptiveResultPage page, string name, float y)
    {
        var filling = FillBar(name, 0, y - 18, 960, 170, Tint.Purple);
        filling.FillAmount = 0;
        (page.stars, page.stars_On) = Stars(y, 164);
        page.s_starArr = [.. Enumerable.Repeat(Resources.Sound("star"), page.stars.Length)];
        return filling;
    }

    /// <summary>Five places in a gentle arch, and the stars that come into them.</summary>
    protected (SceneObject[] Places, SceneObject[] Lit) Stars(float y, int size)
    {
        var (places, lit) = (new SceneObject[5], new SceneObject[5]);
        for (var i = 0; i < 5; i++)
            using (Inside(places[i] = Group($"star {i + 1}", (i - 2) * size * 1.1f, y - Math.Abs(i - 2) * size * 0.09f)))
            {
                Here.Angle = (2 - i) * 6;
                Pops(Here, 1.5f);
                Sprite("place", Look.StarEmpty(size)).Deep(2);
                using (Inside(lit[i] = Sprite("lit", Look.Star(size)).Deep(3).Hidden().Object))
                    Part<ParticleSystem>("burst").StarBurst().Deep(4);
            }
        return (places, lit);
    }

    /// <summary>A part of the score: what it is for, and how much.</summary>
    protected Label Points(string name, float x, float y, string picture, string word)
    {
        Image(name + " sign", picture, x - 186, y, 62);
        Text(name + " word", word, x - 145, y, Letters.Value with { Size = 42, Color = 0x6B2F6B, Align = TextAlign.Left }, 185).Pivot = new(0, 0.5f);
        var value = Text(name, "0", x + 210, y, Letters.Value with { Size = 50, Align = TextAlign.Right }, 160);
        value.Pivot = new(1, 0.5f);
        return value;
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
        using (Inside(Card("graph", x, y, 960, (int)((top + 110) * scale))))
        {
            var graph = Here.Add<AdaptiveLearningResultProgressGraph>();
            using (Inside(Group("chart", -(width - 46) / 2 * scale, (-top / 2 - 4) * scale)))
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
            using (Inside(Sprite("clock", Look.Pill(300, 72), 290, ((top + 110) / 2 - 6) * scale).Deep(5)))
            {
                Image("stopwatch", "stopwatch", -112, 0, 56).Deep(6);
                graph.resultTimer = Text("time", "00:00:00", 28, 0, Letters.Counter with { Size = 42 }, 210).Deep(6);
            }
            return graph;
        }
    }
}
