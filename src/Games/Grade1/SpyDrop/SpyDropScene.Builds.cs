using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Art = Tolvik.Games.Grade1.SpyDrop.SpyDropArt;

namespace Tolvik.Games.Grade1.SpyDrop;

// What only some builds have: tutorial, story, hint and the picture of the right answer.
sealed partial class SpyDropScene
{
    /// <summary>Below the short drop of the tutorial's question.</summary>
    private const float StepY = -370;

    private void Tutorial(SpyDropGame game)
    {
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Drag the bag below the panda.", StepY),
            TutorialStep("Slide it down. How many bags fit? Set the number and tap GO!", StepY));
        game.closingCards = [WaitingCard("Well done, agent! Now for the real mission.")];
        const string again = "Not quite. How many bags fit?";
        if (game is GameManager_RivudadiMission)
            game.tutorialSteps.retryStep = TutorialStep(again, StepY);
        else
            game.retryCard = WaitingStep(again, 0);

        var (from, to) = (new Vector2(CaseX, CaseY), new Vector2(0, LineTop - HalfCase));
        var between = Vector2.Lerp(from, to, 0.52f);
        using var _ = Inside(game.view);
        using (Inside(game.objectTutorialArrow = Group("tutorial arrow", between.X, between.Y).Hidden()))
        {
            Here.Angle = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
            Sprite("arrow", Look.Arrow(170, 110, Tint.Orange)).Deep(Depth.Plans).Animated()
                .State("Point", clip => clip.Offset((0, -10, 0), (0.5f, 40, 0), (1, -10, 0))).Loop();
        }
    }

    private void Story(GameManager_RivudadiMission game)
    {
        game.story = StoryCard();
        using (Inside(game.story.firstCard))
            WorldBest(y: 616, Letters.Body);
    }

    private void BuildAdaptive(GameManager_RivudadiMissionV3 game, List<SceneObject>[] emblems)
    {
        (game.objectGroupLogo1, game.objectGroupLogo2, game.objectGroupLogo3) = (emblems[0], emblems[1], emblems[2]);
        Instruction(SpyDropRules.HowToPlay, Measuring);
        var length = game.labelCurrentLength.Object;
        game.tweenerLengthChange = length.Add(new ScaleTween { From = new(1.35f), To = Vector3.One, Duration = 0.2f, Method = Ease.Out });
        length.Add(new ColorTween { From = Color.White, To = Tint.Orange.Upper, Duration = 0.3f, Style = TweenStyle.PingPong });

        game.labelAnswerDisplayA = game.panelAnswerDisplay!.corrAnsUi_qLabel();
        using (AnswerPictures())
            RightAnswer(game);
    }

    private void RightAnswer(GameManager_RivudadiMissionV3 game)
    {
        const float dropX = -220, lengthX = 190, toUnit = 92;
        Sprite("niche", Look.Rounded(width: 400, height: 660, radius: 48), dropX - 10, 0).Tinted(0xFFE6A4);
        using (Inside(game.measuredDrop = Part<MeasuredDrop>("measured drop", dropX)))
            FillDrop(game.measuredDrop, MeasuredDrop.Beat);
        using (Inside(Sprite("display", Look.Display(width: 400, height: 220), lengthX + 20, 0)))
        {
            game.labelAnswerDisplayB = Text("length", "", -toUnit, 4, Letters.Number with { Size = 170 }, width: 180, height: 200);
            Sprite("unit", Art.Case, toUnit, 4);
            Tick(x: 170, y: 110);
        }
    }

    /// <summary>The case goes down a short drop and is counted; then the rope is set to as many.</summary>
    private Gesture Measuring()
    {
        const int cases = 2;
        const float dropX = -205, ropeX = 215, toolY = 190, goY = -200;
        Sprite("niche", Look.Rounded(width: 410, height: 620, radius: 40), dropX, 0).Tinted(0xFFE6A4);
        var drop = Part<MeasuredDrop>("drop", dropX + 20);
        using (Inside(drop))
            // Pale, since the game has one case, and nothing stays where it lay.
            FillDrop(drop, beat: 0, alpha: 0.4f);
        drop.Span(cases);
        var rope = SettingTheRope(cases, ropeX);
        var tool = Sprite("tool", Art.Case, ropeX, toolY).Deep(Depth.Case).Object;
        var moves = drop.counted.cases.Take(cases).Select(place => Gesture.Drag(tool, place).Shows(place));
        return ThenGo(moves.Concat(rope).InOrder(), ropeX, goY);
    }

    /// <summary>The console in small, and a tap on its arrow for each case.</summary>
    private Gesture[] SettingTheRope(int cases, float x)
    {
        const int size = 150, apart = 90;
        Sprite("display", Look.Display(size, size), x - apart, 0);
        var lengths = Enumerable.Range(0, cases + 1).Select(Length).ToArray();
        var arrow = Sprite("more", Look.Round(Icon.Next, Tint.Blue).Up(size, size), x + apart, 0).Object;
        return [.. lengths.Zip(lengths.Skip(1), (from, to) => Gesture.Tap(arrow).Hides(from).Shows(to.Hidden()))];

        SceneObject Length(int length) => Text("length", $"{length}", x - apart, 4, Letters.Number with { Size = 110 }, size, size).Object;
    }

    private void FillDrop(MeasuredDrop drop, float beat, float alpha = 1)
    {
        Sprite("agent", Art.Agent(Mood.Happy, MeasuredDrop.AgentHeight)).Pivot = new(0.5f, Cast.Soles);
        drop.counted = CountedCases("cases", 0, beat, alpha);
        drop.plans = Sprite("plans", Art.Plans(PlansHeight));
    }
}
