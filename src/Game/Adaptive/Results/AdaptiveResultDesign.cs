using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>What the result pages of adaptive games are made of.</summary>
abstract class AdaptiveResultDesign : ResultTemplate
{
    protected const int CardWidth = 960;

    /// <summary>How far from a card's middle its writing reaches.</summary>
    private const int Inner = 430;

    private static readonly Color Line = 0xE54888, Rule = 0xEBD3D6;
    private static readonly TextStyle Word = Letters.Value with { Size = 42, Color = 0x6B2F6B, Align = TextAlign.Left };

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

    /// <summary>Places what the page shows only after a game that was passed, or only after one that was lost.</summary>
    protected Within OnlyWhen(AdaptiveResultPage page, bool isPassed)
    {
        var part = Group(isPassed ? "passed" : "failed").Hidden();
        ref var parts = ref isPassed ? ref page.passedShow : ref page.failedShow;
        parts = [.. parts, part];
        return Inside(part);
    }

    /// <summary>A festive sky for a game that was passed, a quiet one for one that was lost.</summary>
    protected void Skies(AdaptiveResultPage page, Picture festive)
    {
        using (OnlyWhen(page, isPassed: true))
            Backdrop(festive);
        using (OnlyWhen(page, isPassed: false))
            Backdrop(QuietSky);
    }

    /// <summary>The parts of the score, for the right half of a <see cref="SkillCard"/> at the same height.</summary>
    protected (SceneObject Rows, Label Life, Label Star, Label Time, Label? Accuracy) Points(string name, float y, bool withAccuracy)
    {
        var gap = withAccuracy ? 74 : 100;
        using (Inside(Group(name, 0, y)))
            return (Here, Line(0, "heart", "Lives"), Line(1, "star", "Stars"), Line(2, "stopwatch", "Time"),
                withAccuracy ? Line(3, "bullseye", "Accuracy") : null);

        Label Line(int row, string picture, string word)
        {
            using (Inside(Group(word, 0, 54 - row * gap)))
            {
                Image("sign", picture, 56, 0, 58).Deep(1);
                Beginning(96, Text("word", word, 0, 0, Word, 176));
                return Ending(Text("points", "0", 0, 0, Letters.Value with { Size = 48 }, 146));
            }
        }
    }

    /// <summary>The number that sums up a game, on a card as wide as the others.</summary>
    protected Label Total(float y)
    {
        Beginning(-Inner, Text("word", "Score", 0, y, Word with { Size = 68 }, 240));
        return Ending(Popping(Text("number", "0", 0, y, Letters.Value with { Size = 96 }, 380, 116)));
    }

    /// <summary>Below a <see cref="Total"/>: the best score so far, and the attempts that it took.</summary>
    protected (Label Best, Label Attempts) Best(float y)
    {
        var small = Word with { Size = 40 };
        Beginning(-Inner, Text("best word", "Best Score", 0, y, small, 210));
        return (Beginning(-215, Popping(Text("best", "0", 0, y, small with { Color = Letters.Value.Color }, 170))),
            Ending(Popping(Text("attempts", "", 0, y, small, 450))).Hidden());
    }

    private static Label Beginning(float x, Label label) => Aligned(label, x, TextAlign.Left);

    private static Label Ending(Label label) => Aligned(label, Inner, TextAlign.Right);

    private static Label Aligned(Label label, float x, TextAlign side)
    {
        (label.Style, label.Pivot) = (label.Style with { Align = side }, new(side == TextAlign.Left ? 0 : 1, 0.5f));
        return label.At(x, label.Object.Y).Deep(1);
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
            return Sprite("filling", Look.BarFill(width - 12, height - 12, tint)).Deep(1).Filled(FillKind.Right);
    }

    /// <summary>A card, 480 high, with the skill, how much of it is learnt, and at the left below it the way of this game.</summary>
    protected (Label Skill, Label Percent, Sprite Bar, AdaptiveLearningResultProgressGraph Graph) SkillCard(float y)
    {
        using (Inside(Card("skill card", 0, y, CardWidth, 480, Tint.Cream)))
        {
            var skill = Beginning(-Inner, Text("skill", "", 0, 182, Word with { Size = 48 }, 700, 76));
            var percent = Ending(Text("percent", "0%", 0, 182, Letters.Value with { Size = 54 }, 150));
            return (skill, percent, FillBar("skill bar", 0, 124, Inner * 2, 36, Tint.Green), Graph());
        }
    }

    /// <summary>Stars upwards, progress to the right, and the clock below them.</summary>
    private AdaptiveLearningResultProgressGraph Graph()
    {
        const float width = AdaptiveLearningResultProgressGraph.Width, scale = 0.57f;
        var graph = Here.Add<AdaptiveLearningResultProgressGraph>();
        using (Inside(Part<Widget>("chart", -366, -104).Scaled(scale)))
        {
            for (var stars = 0; stars <= AdaptiveStanding.MostStars; stars++)
            {
                var height = AdaptiveLearningResultProgressGraph.Ground + stars * AdaptiveLearningResultProgressGraph.StarHeight;
                Sprite($"line {stars}", Look.Rounded(width, 4, 2), width / 2, height).Tinted(stars == 0 ? Word.Color : Rule).Deep(1);
                if (stars % 2 == 0)
                    continue;
                Text($"number {stars}", $"{stars}", -94, height, Word with { Size = 72, Align = TextAlign.Center }, 56).Deep(1);
                Sprite($"mark {stars}", Look.Star(56), -42, height).Deep(1);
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
            graph.endPoint = Sprite("stopped", Look.Circle(70)).Tinted(Line).Deep(4).Hidden();
        }
        graph.resultTimer = Text("time", "00:00:00", -202, -168, Word with { Align = TextAlign.Center }, 220).Deep(1);
        return graph;
    }
}
