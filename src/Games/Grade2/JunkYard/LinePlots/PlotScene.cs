using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

[Planet(YardSite.WholeInches, GameBuild.Adaptive, typeof(GameManager_JunkPlot2))]
[Planet(YardSite.Quarters, GameBuild.Adaptive, typeof(GameManager_JunkPlot))]
[Planet(YardSite.Eighths, GameBuild.Adaptive, typeof(GameManager_JunkPlot3))]
sealed class PlotScene : JunkScene<PlotGame, ResponseQuestion_JunkPlot>
{
    private const float PlotX = -114, PlotY = 128, KnobY = -166;
    private const int Column = 152, KnobHeight = 226;

    protected override int MostJunk => JunkPlot.MostPieces;

    protected override void Console(PlotGame game)
    {
        Sprite("plot display", Look.Display(Column * JunkPlot.Points + 16, 328), PlotX, PlotY);
        game.plot = Plot("plot", PlotX, PlotY - 52, Column, 58, PlotArt.Lit, PlotArt.Unlit, Letters.Number);
        game.listAnswerKnob = [.. Enumerable.Range(0, JunkPlot.Points).Select(point =>
        {
            var knob = AnswerKnob($"knob {point + 1}", PlotX + (point - 2) * Column, KnobY, Column - 8, KnobHeight, Tint.Yellow);
            knob.Calls(() => game.AnswerChange(point, knob.Step));
            return knob;
        })];
        OnlyWhileOpen(game, game.listAnswerKnob);
    }

    /// <summary>Its line lies at this height, the marks above and the numbers below.</summary>
    private LinePlot Plot(string name, float x, float y, float apart, float high, Picture lit, Picture unlit, TextStyle numbers)
    {
        var plot = Part<LinePlot>(name, x, y);
        (plot.objectPipSpriteActive, plot.objectPipSpriteInactive) = (lit, unlit);
        using var _ = Inside(plot);
        Sprite("line", Look.Rounded((int)(apart * JunkPlot.Points - 24), 8, 4)).Tinted(numbers.Color);
        plot.pips = [.. Enumerable.Range(0, JunkPlot.Points).Select(point => Enumerable.Range(0, JunkPlot.MostMarks)
            .Select(mark => Sprite("pip", unlit, (point - 2) * apart, 36 + mark * high)).ToArray())];
        plot.labelPlotPoint = [.. Enumerable.Range(0, JunkPlot.Points)
            .Select(point => Text($"point {point + 1}", "", (point - 2) * apart, -58, numbers with { Size = 58 }, (int)apart - 12, 100))];
        return plot;
    }

    protected override void Tools(PlotGame game)
    {
        game.ruler = Ruler("ruler");
        game.objectRuler = Tool(game.ruler.picture, -440, -60, RulerArt.RulerIcon("in"), game.EnableTool);
        game.objectRuler.Junk = game.spriteMeasureJunk;
        game.objectMeasuringTool = [game.objectRuler];
        OnlyWhileOpen(game, game.objectRuler);
    }

    protected override void Coaching(PlotGame game)
    {
        Instruction("Measure each piece. Put a mark over its length.", Marking);
        using (AnswerPictures())
            game.solved = Plot("solved plot", 0, -110, 168, 100, PlotArt.Large, PlotArt.None, Letters.Heading);
    }

    /// <summary>Pieces of 2, 2 and 3 inches: each tap puts a mark over a number.</summary>
    private Gesture Marking()
    {
        const int inch = 88;
        const float foot = 30, line = -200;
        int[] lengths = [2, 2, 3];
        foreach (var (i, length) in lengths.Index())
            Sprite("junk", new[] { Junk.Bolt, Junk.Cable, Junk.Pipe }[i].Picture(length * inch), -210 + i * 150, foot + length * inch / 2f).Turned(90);
        var ruler = Ruler("ruler");
        ruler.Show(new(3, inch, "in"), 90);
        ruler.picture.At(210, foot + 1.5f * inch).Turned(90);
        var plot = Plot("plot", 0, line, 150, 60, PlotArt.Lit, PlotArt.None, Letters.Heading);
        plot.Label(new(1, [1]));
        var marks = lengths.Select((length, i) => Sprite("mark", PlotArt.Lit, (length - 3) * 150, line + 36 + (i == 1 ? 58 : 0)).Hidden().Object).ToArray();
        return marks.Select(mark => Gesture.Tap(plot.labelPlotPoint[mark.LocalPosition.X < 0 ? 1 : 2].Object).Shows(mark)).Aggregate((all, next) => all.Then(next));
    }
}

static class PlotArt
{
    public static Picture Lit => Pip("lit", 52, canvas =>
    {
        canvas.Glow(26, 26, 26, 26, 0xC0FFC83A);
        canvas.Clay(Brush.Oval(26, 26, 20, 20), 0xFFD23A, 4);
    });

    public static Picture Unlit => Pip("unlit", 52, canvas =>
    {
        using var ring = Brush.Stroke(0x6C7CC8, 4);
        canvas.DrawCircle(26, 26, 17, ring);
    });

    public static Picture Large => Pip("large", 88, canvas => canvas.Clay(Brush.Oval(44, 44, 40, 40), 0xFFA62E, 7));

    public static Picture None => Pip("none", 8, _ => { });

    private static Picture Pip(string name, float size, Action<SKCanvas> paint) => Look.Paint($"{name} pip", size, size, paint);
}
