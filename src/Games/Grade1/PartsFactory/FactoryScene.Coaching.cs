using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.PartsFactory;

// What tells the child how to play, and the panel with the right answer.
sealed partial class FactoryScene
{
    private const string HowToPlay = "Catch the parts in the bin. Pull the lever when you see the answer.";
    private const int BinSway = 200, StepY = -790;

    /// <summary>
    /// From the dial to the lever and down. When to pull is for the child to say, so the hand doesn't press. Only in the tutorial it waits
    /// below the number for the right answer.
    /// </summary>
    private static Gesture Pulling(FactoryGame game)
    {
        const float hasJustCome = 0.3f;
        var (dial, lever) = (game.machine.dial, game.machine.lever);
        return game.IsTutorial
            ? Gesture.TapWhen(lever.ball, () => dial.Current == game.Order.Answer && dial.ShownFor < hasJustCome, dial.timeLeft.Object)
            : Gesture.Choose(dial.labelCurrentAnswer.Object, lever.ball, lever.Object);
    }

    /// <summary>Only in the tutorial it brings a bin back that stands beside the parts.</summary>
    private static Gesture Pushing(FactoryGame game)
    {
        var bin = game.floor.draggableBin.Object;
        var toPart = game.IsTutorial && game.floor.NextPart is { } part ? part.XAt(FactoryFloor.BinY) - bin.X : 0;
        return MathF.Abs(toPart) > FactoryFloor.CatchRadius / 2 ? Gesture.Slide(bin, toPart, 0) : Gesture.Sway(bin, BinSway, 0);
    }

    private void Teach(GameManager_RivudadiFactory game)
    {
        game.story = WaitingCard(GameManager_RivudadiFactory.stringStoryText, pictures: () =>
        {
            Sprite("worker", Worker.Feeling(Mood.Cheering, 360), -150, 0);
            Sprite("toy", Toy, 160, 0, width: 260, height: 260);
        });
        Tutorial(game).retryStep = TutorialStep("Not quite. Look at the chart once more!", StepY);
        game.spriteScreenCover.spriteScreenCoverOpacityAdjustRate = 1 / FactoryGame.CoverTime;
    }

    private TutorialSteps Tutorial(FactoryGame game)
    {
        game.closingCards = [WaitingCard("Well done! Now the real work begins.")];
        return game.tutorialSteps = TutorialSteps(
            TutorialStep("Drag the bin to catch the parts."), TutorialStep("Pull the lever when you see the answer.", StepY));
    }

    private void Coach(GameManager_RivudadiFactoryV2 game)
    {
        if (Attribute.Build == GameBuild.Adaptive)
        {
            var difference = FactoryOrder.Difference([5, 2, 0], "Parts", 0, 1);
            if (!HasBars)
            {
                Instruction(HowToPlay, CatchingAndPulling);
                Instruction(HowToPlay, () => CatchingAndReading(FactoryOrder.Least([4, 2, 3]), "C"), fromLevel: 3);
            }
            Instruction(HowToPlay, () => CatchingAndReading(difference, "5"), fromLevel: HasBars ? 1 : 4);
            if (HasBars)
                Hint("Count how many more parts the longer bar has.", () => Reading(difference));
            SolvedChart(game);
            return;
        }
        Tutorial(game);
        game.retryCard = WaitingCard("Not quite. Here come the parts again!", "OK");
    }

    private void SolvedChart(GameManager_RivudadiFactoryV2 game)
    {
        var panel = game.panelAnswerDisplay!;
        panel.restAfterOut = 0.5f;
        using (AnswerPictures())
        {
            game.answerChart = Chart("solved chart", y: 110).Scaled(1.1f);
            game.labelAnswerDisplayB = Sum("working", "", -50, -190, Letters.Heading with { Size = 130 }, width: 640, height: 170);
            Tick(340, -190);
        }
        (panel.corrAnsUi_qLabel().FontSize, panel.corrAnsUi_qLabel().Height) = (58, 150);
    }

    /// <summary>The machine's window shows how many parts are caught.</summary>
    private Gesture CatchingAndPulling()
    {
        const int machineX = 235;
        var catching = Catching();
        Sprite("machine", Look.Tile(Paint).Up(270, 560), machineX, 10);
        return PullingAt("1", catching, other: "3", machineX, 185, machineX, -80);
    }

    /// <summary>Then the chart takes the place of the bin.</summary>
    private Gesture CatchingAndReading(FactoryOrder order, string other)
    {
        var (first, second) = (Group("first part"), Group("second part").Hidden());
        Gesture catching;
        using (Inside(first))
            catching = Catching();
        using (Inside(second))
            return PullingAt(
                $"{order.Answer}", catching.Hides(first).Shows(second).Then(Reading(order, -175, 100)), other, 165, -190, 335, -190, 0.7f);
    }

    /// <summary>In the window the hand lets another number pass, and pulls the lever when it shows the answer.</summary>
    private Gesture PullingAt(string answer, Gesture before, string other, int windowX, int windowY, int leverX, int leverY, float size = 1)
    {
        Card("window", windowX, windowY, width: 190, height: 150);
        var (passing, right) = (Shown(other), Shown(answer));
        var pulling = PullingDown(leverX, leverY, size);
        var lever = Group("lever's place", leverX, (int)(leverY + 100 * size));
        return before.Shows(passing).Then(Gesture.Choose(lever)).Hides(passing).Shows(right).Then(pulling);

        SceneObject Shown(string number) =>
            Text("shown", number, windowX, windowY + 5, Letters.Heading with { Size = 110 }, 150, 130).Hidden().Object;
    }

    /// <summary>The bin goes below a part and has it.</summary>
    private Gesture Catching()
    {
        const int partX = -250, binY = -190;
        var falling = Group("falling", partX, 170);
        using (Inside(falling))
        {
            Sprite("part", FactoryArt.Part(0));
            Sprite("arrow", Look.Arrow(110, 80, Tint.Blue), 0, -150).Turned(-90);
        }
        var caught = Sprite("caught", FactoryArt.Part(0, 110), partX, binY + 90).Hidden().Object;
        var bin = Sprite("bin", FactoryArt.Bin, -40, binY, width: 240).Object;
        return Gesture.Drag(bin, Group("below", partX, binY)).Hides(falling).Shows(caught);
    }

    private Gesture PullingDown(int x, int y, float size)
    {
        const int way = 100;
        using var _ = Inside(Part<Widget>("lever", x, y).Scaled(size));
        Sprite("slot", Look.Bar(48, 260));
        return Gesture.Drag(Sprite("knob", LeverArt.Ball(Tint.Red), 0, way).Object, Group("down", 0, -way));
    }

    /// <summary>The hand goes along the parts that make the answer: of two bars, along what only the longer one has.</summary>
    private Gesture Reading(FactoryOrder order, int answerX = 0, int answerSize = 130)
    {
        var chart = Chart("read", 110);
        chart.Arrange(order.Counts, needsC: order.C > 0, showsTotals: false);
        chart.Show(order.Counts);
        chart.PointOut(order);
        var answer = Sum("answer", "", answerX, -190, Letters.Heading with { Size = answerSize }, 640, 170).Hidden();
        answer.Text = GameManager_RivudadiFactoryV2.Solved(order);
        return Gesture.Trace(order.Counted.Select(part => chart.marks[part.Kind * FactoryOrder.MostOfAKind + part.Place]))
            .Shows(answer.Object);
    }
}
