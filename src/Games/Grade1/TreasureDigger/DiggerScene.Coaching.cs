using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.TreasureDigger;

// What explains the game, and what shows the way after a mistake.
sealed partial class DiggerScene
{
    private void Tutorial(DiggerGame game)
    {
        const float y = 446;
        TaskVoice?.says = () => game.QuestionLines;
        TaskVoice?.mayRepeat = () => game.MayRepeatQuestion;
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Tap the arrows to drive to the number.", y),
            TutorialStep("Keep going until you are there.", y),
            TutorialStep("Now drive to the answer and dig!", y));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", y);
    }

    private void Coaching(GameManager_P196_Proto game)
    {
        game.narrator = Narrator;
        SpokenBy(game);
        // As the questions of these levels: counting on, counting back, and on again.
        foreach (var (fromLevel, hop) in new[] { (1, 1), (3, -1), (5, 1) })
            Instruction("Drive to the first number. Then drive to the answer and dig!", () => TwoHops(hop), fromLevel);
        Hint("Count your hops from the flag. Plus goes right, minus goes left.", () => TwoHops(1));
        game.panelAnswerDisplay!.restAfterOut = 0;
        using (AnswerPictures())
            game.solved = Solved();
    }

    /// <summary>From 1 to 3, or back: the sum tells how often the arrow is tapped.</summary>
    private Gesture TwoHops(int hop)
    {
        const float apart = SignRow.signOffsetX, lineY = 10, buttonY = -245;
        var (startX, middleX, answerX) = ((-hop - 0.5f) * apart, -0.5f * apart, (hop - 0.5f) * apart);
        Sum("sentence", hop > 0 ? "1+2=?" : "3-2=?", 0, 262, Letters.Heading with { Size = 96 }, 600, 110);
        Sprite("soil", Look.Rounded(820, 210, 36), 0, lineY - 72).Tinted(DiggerArt.Earth);
        Sprite("line", Look.Line(780, 12), 0, lineY).Tinted(DiggerArt.Chalk);
        for (var number = 1; number <= 4; number++)
            Peg((number - 2.5f) * apart, lineY, $"{number}");
        Flag(startX, lineY).Scaled(0.6f);
        var (before, between, after) = (SmallDigger(startX), SmallDigger(middleX).Hidden(), SmallDigger(answerX).Hidden());
        var gem = Sprite("gem", DiggerArt.Gem(DiggerArt.FinestGem), answerX + 108, 76, 88, 88).Hidden();
        var arrow = Sprite("picture of an arrow", ArrowLook(hop).Up(216, 140), -190, buttonY);
        using (Inside(arrow))
            ArrowFace(hop);
        var tap = Gesture.Tap(arrow.Object);
        return ThenGo(tap.Hides(before).Shows(between).Then(tap).Hides(between).Shows(after), 150, buttonY).Shows(gem.Object);

        SceneObject SmallDigger(float x)
        {
            using var _ = Inside(Group("digger", x, lineY + 22));
            using (Inside(Part<Widget>("size").Scaled(0.33f)))
            {
                Sprite("driver", Driver.Feeling(Mood.Happy, 430), -70, 330);
                Machine();
            }
            return Here;
        }
    }

    private SolvedTrail Solved()
    {
        const float signY = 225;
        var solved = Part<SolvedTrail>("solved");
        using var _ = Inside(solved);
        using (Inside(solved.sign = Group("result", 0, signY)))
        {
            using (Inside(Part<Widget>("size").Scaled(1.4f)))
                solved.sign_UiLabel = Sign(0, 0);
            Tick(190, 0);
        }
        using var __ = Inside(solved.line = NumberLine("line", 0, -135, length: 740));
        var places = Enumerable.Range(0, TreasureTrail.LastSign).ToArray();
        solved.hops = [.. places.Select(_ => Hop(0, 0))];
        solved.counts = [.. places.Select(place => Sum("count", $"{place + 1}", 0, 118, Letters.Heading with { Size = 52 }, 70, 64))];
        solved.flag = Flag(0, 0).Scaled(1.3f).Object;
        solved.gem = Sprite("gem", DiggerArt.Gem(DiggerArt.FinestGem), 0, -4, 72, 72).Object;
        return solved;
    }
}
