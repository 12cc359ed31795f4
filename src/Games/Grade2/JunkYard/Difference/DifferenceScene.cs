using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

[Planet(YardSite.Difference, GameBuild.Adaptive, typeof(GameManager_JunkDifferenceV2))]
[Planet(YardSite.Difference, GameBuild.First, typeof(GameManager_JunkUniter))]
sealed class DifferenceScene : JunkScene<DifferenceGame, ResponseQuestion_P240>
{
    private const float First = -310, Apart = 366, DisplayY = 146, KnobY = -118;
    private const int Width = 348, ToolWidth = 244, ToolHeight = 200;

    /// <summary>A tool has a frame in the colour of the dial that takes its number.</summary>
    private static readonly Tint[] Tints = [Tint.Orange, Tint.Purple];

    protected override string HowToMeasure => "Tap a tool and lay it along the junk. Then take the other one.";

    protected override string HowToAnswer => "Set both lengths. Then pull the lever.";

    protected override void Console(DifferenceGame game)
    {
        for (var i = 0; i < 2; i++)
        {
            var (knobIndex, x) = (i, First + i * Apart);
            using (Inside(Sprite("display", Look.Display(Width, 210), x, DisplayY)))
            {
                game.labelCurrentAnswer.Add(Text($"length {i + 1}", "", 0, 0, Letters.Number with { Size = 120 }, 190, 130));
                game.labelCurrentAnswerUnit.Add(Text($"unit {i + 1}", "", 0, -60, Letters.Light with { Size = 56 }, 320, 70));
                game.unitPictures.Add(Sprite("unit", null, 84, 2));
            }
            var knob = AnswerKnob($"knob {i + 1}", x, KnobY, Width, 210, Tints[i]);
            knob.Calls(() => game.Turn(knobIndex, knob.Step));
            game.listAnswerKnob.Add(knob);
        }
        OnlyWhileOpen(game, [.. game.listAnswerKnob]);
    }

    protected override void Tools(DifferenceGame game)
    {
        for (var i = 0; i < 2; i++)
        {
            var index = i;
            var ruler = Ruler($"tool {i + 1}");
            var icon = RulerArt.RulerIcon("cm");
            var tool = Tool(ruler.picture, -382, 436 - i * 226, icon, () => game.EnableTool(index), ToolWidth, ToolHeight);
            (tool.Junk, tool.Side) = (game.spriteMeasureJunk, i == 0 ? MeasuringTool.Below : MeasuringTool.Above);
            tool.row = Row(ruler);
            game.rulers.Add(ruler);
            game.objectMeasuringTool.Add(tool);
            game.toolIcons.Add(tool.iconPicture.At(0, 36).Scaled(1.1f));
            using (Inside(tool.icon))
            {
                Sprite("frame", Look.Frame(ToolWidth + 12, ToolHeight + 12, Tints[i]), 0, 0);
                game.objectMeasuringToolIconLabel.Add(Text("name", "", 0, -49, Letters.Heading with { Size = 44 }, ToolWidth - 32, 54));
            }
        }
        OnlyWhileOpen(game, [.. game.objectMeasuringTool]);
    }

    private CountedRow Row(Ruler ruler)
    {
        var copies = Sprite("counted", null).Deep(4).Hidden();
        using var _ = Inside(ruler);
        var arrow = Sprite("move on", Look.Arrow(100, 76, Tint.Orange)).Deep(4).Hidden();
        arrow.Animated().State("Point", clip => clip.Scale((0, 1), (0.5f, 1.2f), (1, 1))).Loop();
        var grip = ruler.picture.Object.Add(new BoxCollider { Size = new(100, 100) });
        return copies.Object.Add(new CountedRow { copies = copies, onward = arrow.Object, grip = grip });
    }

    protected override void Coaching(DifferenceGame game)
    {
        game.totalGameTime = 390;
        const string howToPlay = "Measure the junk with both tools. Set both lengths.";
        Instruction(howToPlay, MeasuringTwice);
        Instruction(howToPlay, MeasuringWithRulers, fromLevel: 3);
        var adaptive = (GameManager_JunkDifferenceV2)game;
        using (Inside(Proof(game, height: 466)))
            (adaptive.proven = Solved()).thickness = 0.5f;
        // What the machine makes comes out below that card.
        game.machine.spriteResultSpawnPos.Y = 650;
        using (AnswerPictures())
        {
            (adaptive.measured = Solved()).thickness = 0.75f;
            using (Inside(adaptive.measured))
                adaptive.measured.reaches =
                    [Reach("first reach", 0, textY: -46, size: 60), Reach("second reach", 0, textY: 46, size: 60)];
            Tick(x: 395, y: 395, size: 84);
            var heading = game.panelAnswerDisplay!.corrAnsUi_qLabel();
            (heading.Object.X, heading.Width) = (-44, 720);
        }
    }

    private TwiceMeasured Solved()
    {
        var solved = Part<TwiceMeasured>("solved", 0, -5);
        using (Inside(solved))
        {
            solved.rulers = [Ruler("first measure"), Ruler("second measure")];
            solved.item = Sprite("item", null);
        }
        return solved;
    }

    /// <summary>Two phones are laid along a pipe. Two transistors are too short for it, so they are moved on. Each number is set.</summary>
    private Gesture MeasuringTwice()
    {
        const float phone = 140, pipeX = -210, pipeY = 120, aboveY = 198, belowY = 36, restX = 220;
        Sprite("junk", Junk.Pipe.Picture(2 * (int)phone), pipeX, pipeY, 2 * (int)phone, 64);
        var above = Group("above", pipeX, aboveY);
        var (start, end) = (Group("start", pipeX - phone / 2, belowY), Group("end", pipeX + phone / 2, belowY));
        var pair = RulerArt.Chain(Measure.Transistor, phone / 2, 2);
        var counted = Sprite("counted", pair, pipeX - phone / 2, belowY).Hidden().Object;
        var (phonesSet, transistorsSet) = (Setting("2", Measure.Phone, -255, Tints[0]), Setting("4", Measure.Transistor, 25, Tints[1]));
        var phones = Sprite("phones", RulerArt.Chain(Measure.Phone, phone, 2), restX, aboveY).Object;
        var transistors = Sprite("transistors", pair, restX, belowY).Object;
        return ThenPull(Gesture.Drag(phones, above).Then(phonesSet)
            .Then(Gesture.Drag(transistors, start)).Shows(counted).Then(Gesture.Drag(transistors, end)).Then(transistorsSet), ConsoleY);

        Gesture Setting(string length, Measure thing, float x, Tint tint)
        {
            var setting = Dialling("0", length, x, tint);
            Sprite("unit", RulerArt.Icon(thing), x + 74, ConsoleY + 46).Scaled(0.55f);
            return setting;
        }
    }

    /// <summary>A ruler is laid on each side of a pipe of 2 inches, or 5 centimetres. Each number is set.</summary>
    private Gesture MeasuringWithRulers()
    {
        const float centimeter = 55, inch = 2.54f * centimeter, rulerLength = 330, pipeX = -350, pipeY = 120, restX = 220;
        const int pipe = (int)(2 * inch), thickness = 64;
        Sprite("junk", Junk.Pipe.Picture(pipe), pipeX + pipe / 2, pipeY, pipe, thickness);
        var (below, above) = (RulerScale.OfLength(rulerLength, centimeter, "cm"), RulerScale.OfLength(rulerLength, inch, "in"));
        return ThenPull(Measure("5", below, MeasuringTool.Below, -255, Tints[0])
            .Then(Measure("2", above with { LiesAbove = true }, MeasuringTool.Above, 25, Tints[1])), ConsoleY);

        Gesture Measure(string length, RulerScale scale, int side, float x, Tint tint)
        {
            var y = pipeY + side * (thickness + RulerArt.Height) / 2f;
            var place = Group("place", pipeX + rulerLength / 2, y);
            var ruler = Ruler("ruler");
            ruler.Show(scale, 0);
            ruler.At(restX, y);
            return Gesture.Drag(ruler.Object, place).Then(Dialling($"0 {scale.Unit}", $"{length} {scale.Unit}", x, tint));
        }
    }
}
