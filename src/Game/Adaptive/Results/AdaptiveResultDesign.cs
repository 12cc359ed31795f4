using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>What the result pages of adaptive games are made of.</summary>
abstract class AdaptiveResultDesign : ResultTemplate
{
    protected const int CardWidth = 960;

    private static readonly Color Line = 0xE54888;

    /// <summary>The stars that a page lights one by one, each with its sound.</summary>
    protected void StarsOf(AdaptiveResultPage page, float y, int size, float arch = 0)
    {
        (page.stars, page.stars_On) = Stars(y, size, arch);
        page.s_starArr = [.. Enumerable.Repeat(Resources.Sound("star"), page.stars.Length)];
    }

    /// <summary>Five places and the stars that come into them. The outer ones stand lower by <paramref name="arch"/>.</summary>
    protected (SceneObject[] Places, SceneObject[] Lit) Stars(float y, int size, float arch = 0)
    {
        var (places, lit) = (new SceneObject[5], new SceneObject[5]);
        for (var i = 0; i < 5; i++)
            using (Inside(places[i] = Group($"star {i + 1}", (i - 2) * size * 1.12f, y - (i - 2) * (i - 2) * arch / 4)))
            {
                Here.Angle = (2 - i) * arch / 14;
                Pops(Here, 1.5f);
                Sprite("place", Look.StarEmpty(size)).Deep(2);
                using (Inside(lit[i] = Sprite("lit", Look.Star(size)).Deep(3).Hidden().Object))
                    Part<ParticleSystem>("burst").StarBurst().Deep(4);
            }
        return (places, lit);
    }

    /// <summary>A card with the parts of the score side by side: what each is for, and how much.</summary>
    protected (SceneObject Card, Label Life, Label Star, Label Time, Label? Accuracy) PointsCard(string name, float y, bool withAccuracy)
    {
        var columns = withAccuracy ? 4 : 3;
        using (Inside(Card(name, 0, y, CardWidth, 236, Tint.Cream)))
            return (Here, Points(0, "heart", "Lives"), Points(1, "star", "Stars"), Points(2, "stopwatch", "Time"), withAccuracy ? Points(3, "bullseye", "Accuracy") : null);

        Label Points(int column, string picture, string word)
        {
            using (Inside(Group(word, (column - (columns - 1) / 2f) * (CardWidth - 50) / columns)))
            {
                Image("sign", picture, 0, 66, 72).Deep(1);
                Text("word", word, 0, 4, Letters.Value with { Size = 42, Color = Tint.Cream.Ink }, 220).Deep(1);
                return Text("points", "0", 0, -56, Letters.Value, 210).Deep(1);
            }
        }
    }

    /// <summary>On a golden card, the number that sums up a game.</summary>
    protected Label Total(float y)
    {
        Text("word", "Score", -420, y, Letters.Value with { Size = 72, Color = Tint.Cream.Ink, Align = TextAlign.Left }, 340).Deep(1).Pivot = new(0, 0.5f);
        var total = Popping(Text("number", "0", 420, y, Letters.Value with { Size = 104, Align = TextAlign.Right }, 480, 128)).Deep(1);
        total.Pivot = new(1, 0.5f);
        return total;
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

    /// <summary>A card with the skill, how much of it is learnt, and below it the way of this game.</summary>
    protected (Label Skill, Label Percent, Sprite Bar, AdaptiveLearningResultProgressGraph Graph) SkillCard(float y)
    {
        using (Inside(Card("skill card", 0, y, CardWidth, 520)))
        {
            var skill = Text("skill", "", -424, 194, Letters.Heading with { Size = 52, Align = TextAlign.Left }, 690, 84).Deep(1);
            var percent = Text("percent", "0%", 424, 194, Letters.Value with { Align = TextAlign.Right }, 150).Deep(1);
            (skill.Pivot, percent.Pivot) = (new(0, 0.5f), new(1, 0.5f));
            return (skill, percent, FillBar("skill bar", 0, 130, 856, 44, Tint.Green), Graph());
        }
    }

    /// <summary>Stars upwards, progress to the right, and the clock beside them.</summary>
    private AdaptiveLearningResultProgressGraph Graph()
    {
        const float width = AdaptiveLearningResultProgressGraph.Width;
        var graph = Here.Add<AdaptiveLearningResultProgressGraph>();
        using (Inside(Group("chart", -340, -214)))
        {
            for (var stars = 0; stars <= AdaptiveStanding.MostStars; stars++)
            {
                var height = AdaptiveLearningResultProgressGraph.Ground + stars * AdaptiveLearningResultProgressGraph.StarHeight;
                Sprite($"line {stars}", Look.Rounded(width, 4, 2), width / 2, height).Tinted(stars == 0 ? Tint.Indigo.Upper : 0xD5D6F2).Deep(1);
                Text($"number {stars}", $"{stars}", -72, height, Letters.Small with { Size = 40, Weight = 700 }, 40).Deep(1);
                Sprite($"mark {stars}", Look.Star(40), -36, height).Deep(1);
            }
            graph.chartLineContainer = Group("way");
            using (Inside(graph.chartLineContainer))
            using (Inside(Group("piece").Hidden()))
            {
                graph.chartLine = Here;
                var ink = Sprite("ink", Look.Rounded(14, 40, 7), 0, -2, 14, 0).Tinted(Line).Deep(2);
                (ink.Pivot, ink.Kind, ink.Border) = (new(0.5f, 0), SpriteKind.Sliced, Edges.All(6.9f));
                Sprite("joint", Look.Circle(20)).Tinted(Line).Deep(2);
            }
            graph.endStar = Sprite("reached", Look.Star(130)).Deep(4).Hidden();
            graph.endPoint = Sprite("stopped", Look.Dot(76)).Deep(4).Hidden();
        }
        Image("stopwatch", "stopwatch", 362, -44, 110).Deep(1);
        graph.resultTimer = Text("time", "00:00:00", 362, -134, Letters.Heading with { Size = 42 }, 180).Deep(1);
        return graph;
    }
}
