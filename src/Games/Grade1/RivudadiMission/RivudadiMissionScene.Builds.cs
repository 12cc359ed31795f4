using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Art = Tolvik.Games.Grade1.RivudadiMission.RivudadiMissionArt;

namespace Tolvik.Games.Grade1.RivudadiMission;

// What only some builds have: tutorial, story, hint and the picture of the right answer.
sealed partial class RivudadiMissionScene
{
    /// <summary>Below the short drop of the tutorial's question.</summary>
    private const float StepY = -160;

    private static Vector2 OnStage(float x, float y) => new(x * RoomScale, RoomY + y * RoomScale);

    private void Tutorial(RivudadiMissionGame game)
    {
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Drag the case below the agent.", StepY),
            TutorialStep("Slide it down and count the cases. Set the number and tap GO!", StepY));
        game.closingCards = [WaitingCard("Well done, agent! Now for the real mission.")];
        const string again = "Not quite. Count the cases once more!";
        if (game is GameManager_RivudadiMission)
            game.tutorialSteps.retryStep = TutorialStep(again, StepY);
        else
            game.retryCard = WaitingStep(again, 0);

        var (from, to) = (OnStage(CaseX, CaseY), OnStage(0, LineTop - Art.CaseLength / 2f));
        using (Inside(game.objectTutorialArrow = Group("tutorial arrow", (from.X + to.X) / 2 + 20, (from.Y + to.Y) / 2).Hidden()))
        {
            Here.Angle = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
            Sprite("arrow", Look.Arrow(170, 110, Tint.Green)).Deep(9).Animated().State("Point", clip => clip.Offset((0, -10, 0), (0.5f, 40, 0), (1, -10, 0))).Loop();
        }
    }

    private void Story(GameManager_RivudadiMission game)
    {
        game.story = StoryCard();
        using (Inside(game.story.firstCard))
        {
            Text("best word", "World best", -190, 616, Letters.Body, 300);
            game.labelWorldRecord = Counter("best", "0", 160, 616, 330, Resources.Picture("earth"));
        }
    }

    private void BuildAdaptive(GameManager_RivudadiMissionV3 game, List<SceneObject>[] paintings)
    {
        (game.objectGroupLogo1, game.objectGroupLogo2, game.objectGroupLogo3) = (paintings[0], paintings[1], paintings[2]);
        Instruction(RivudadiMissionRules.HowToPlay, Measuring);
        var top = OnStage(0, LineTop - Art.CaseLength / 2f);
        var firstSlot = Group("first slot", top.X, top.Y);
        game.idleHint = IdleHint(() => Gesture.Drag(game.objectCase.Object, firstSlot));
        var length = game.labelCurrentLength.Object;
        game.tweenerLengthChange = length.Add(new ScaleTween { From = new(1.35f), To = Vector3.One, Duration = 0.2f, Method = Ease.Out });
        length.Add(new ColorTween { From = Color.White, To = Tint.Green.Upper, Duration = 0.3f, Style = TweenStyle.PingPong });

        game.labelAnswerDisplayA = game.panelAnswerDisplay!.corrAnsUi_qLabel();
        using (AnswerPictures())
        {
            using (Inside(game.measuredDrop = Part<MeasuredDrop>("measured drop", -190)))
            {
                Sprite("agent", Art.Agent(Mood.Happy, MeasuredDrop.AgentHeight), 0, MeasuredDrop.AgentHeight * 0.47f);
                game.measuredDrop.cases = [.. Enumerable.Range(1, RivudadiMissionRules.LongestRope).Select(NumberedCase)];
                game.measuredDrop.plans = Sprite("plans", Art.Plans(PlansHeight));
            }
            using (Inside(Sprite("display", Look.Display(380, 220), 170, 0)))
            {
                game.labelAnswerDisplayB = Text("length", "", -80, 4, Letters.Number with { Size = 170 }, 190, 200);
                Sprite("unit", Art.Case, 92, 4).Scaled(1.2f);
                Tick(190, 100);
            }
        }
    }

    /// <summary>The case goes down a drop of three, and is counted.</summary>
    private Gesture Measuring()
    {
        const int cases = 3;
        using var _ = Inside(Part<Widget>("drop", 0, 120).Scaled(1.2f));
        Sprite("agent", Art.Agent(Mood.Happy, 150), 0, 70);
        Sprite("plans", Art.Plans(PlansHeight), 0, -cases * Art.CaseLength - PlansHeight / 2);
        var counted = Enumerable.Range(1, cases).Select(number => NumberedCase(number).Hidden()).ToArray();
        var tool = Sprite("tool", Art.Case, 220, -40).Object;
        return counted.Select(place => Gesture.Drag(tool, place).Shows(place)).Aggregate((all, next) => all.Then(next));
    }

    private SceneObject NumberedCase(int number)
    {
        using (Inside(Group($"case {number}", 0, (0.5f - number) * Art.CaseLength)))
        {
            Sprite("case", Art.Case);
            Text("number", $"{number}", -120, 2, Letters.Heading with { Size = 76 }, 110, 90);
            Here.Animated().State("Count", clip => clip.PopIn(0.3f + number * 0.1f, 0.25f));
            return Here;
        }
    }
}
